namespace Game;

/// <summary>Glows while the player has the blueprints to unlock something.</summary>
public class QXResearchToDo : GlowingToDo
{
    /// <summary>Only things of one type count, and of ships only one class if that is set.</summary>
    [Authored] public bool useType;
    [Authored] public GenericType type;
    [Authored] public DefenceType? unitType;

    protected override bool isLit => (useType, unitType) switch
    {
        (false, _) => QXWorldData.units.HasReady(),
        (true, null) => QXWorldData.units.HasReady(type),
        (true, { } shipClass) => QXWorldData.units.HasReady(type, shipClass),
    };
}
