namespace Game;

/// <summary>The button that raises all parts of the ship, as it is seen while a layer is chosen.</summary>
public class QXUnitEditorSlotLayerUpgradeAllButton : QXUnitEditorUnitMainUpgradeAllButton
{
    private CoreFleetSuggestUpgradeCustomUnit? upgrade;

    public override void SceneInit()
    {
        QXUnitEditorUIEvent.onSlotLayerChange += OnSlotLayerChange;
        base.SceneInit();
    }

    public void OnSlotLayerChange(int unitId, SlotLayer slotLayer) => sceneObject.SetActive(slotLayer != SlotLayer.None);

    protected override CoreFleetSuggestUpgradeCustomUnit PlannerFor(CustomUnit ship)
    {
        upgrade ??= base.PlannerFor(ship);
        upgrade.Reset(ship);
        return upgrade;
    }
}
