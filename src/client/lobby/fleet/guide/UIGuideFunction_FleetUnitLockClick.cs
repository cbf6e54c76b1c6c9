namespace Game;

/// <summary>Points at the card of the first unit that has the blueprints to be unlocked.</summary>
public sealed class UIGuideFunction_FleetUnitLockClick : FleetGuideStep
{
    static UIGuideFunction_FleetUnitLockClick() => Engine.OnReset(() => targetUnit = "");

    /// <summary>The unit that was pointed at, for the step that leads it into the fleet.</summary>
    public static string targetUnit { get; set; } = "";

    public override void OnFocusCheck(KestUIGuideFocus[] focus) => Aim(focus[0], ReadyCard);

    private static SceneObject? ReadyCard()
    {
        // Turrets and base skills can be ready too, but the list of units has no card for them.
        var ready = QXWorldData.units.allUnits
            .FirstOrDefault(unit => unit is { isReadyForUnlock: true, research.genericType: GenericType.Unit });
        if (ready is null || QX2FleetUIEvent.curItemType != GenericType.Unit) return null;
        targetUnit = ready.name;
        return CardOf(targetUnit);
    }
}
