namespace Game;

/// <summary>Puts the hit-point bars over units; there are none yet.</summary>
public static class UnitHpBars
{
    /// <summary>Makes a bar from its template; turrets and towers name their player as slot.</summary>
    public static IUnitHpBar? Create(string template, Unit unit, int playerTurretPos = -1) => null;
}
