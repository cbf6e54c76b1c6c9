namespace Game;

/// <summary>Puts the hit-point bars over units.</summary>
public static class UnitHpBars
{
    /// <summary>
    /// Gives a unit the bar of a template, or the one that it has from an earlier life; turrets and towers name their player as slot.
    /// </summary>
    public static IUnitHpBar? Create(string template, Unit unit, int playerTurretPos = -1)
    {
        var bar = unit.sceneObject.GetInChildren<UnitHpBarBase>(inactive: true);
        if (bar == null && KestResourceLoad.LoadAsset<SceneObject>($"Prefab/HpBar/{template}") is { } made)
            bar = SceneObject.Instantiate(made).Get<UnitHpBarBase>();
        return bar == null ? null : bar.Init(unit, playerTurretPos);
    }
}
