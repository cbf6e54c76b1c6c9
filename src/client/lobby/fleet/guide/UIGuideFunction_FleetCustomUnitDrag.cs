namespace Game;

/// <summary>Leads the first of the player's own ships into the first of their slots, and ends the step when that holds one.</summary>
public sealed class UIGuideFunction_FleetCustomUnitDrag : FleetGuideStep
{
    public override void OnFocusCheck(KestUIGuideFocus[] focus) =>
        AimDrag(focus, FirstCard, () => SlotOf(page.panelCustomUnitInUseList, 0));

    public override bool LeaveCondition() => QXWorldData.fleetInUse.customUnits[0] > 0;

    private static SceneObject? FirstCard() => QX2FleetUIEvent.curItemType == GenericType.CustomUnit
        ? page.itemSelectView.GetInCurPage(0).Get<QX2FleetItemListSlot>()!.itemButton.sceneObject
        : null;
}
