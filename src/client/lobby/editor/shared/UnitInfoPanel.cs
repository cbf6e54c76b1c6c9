namespace Game;

/// <summary>Keeps the info widgets below it up to date with the page's unit.</summary>
public abstract class UnitInfoPanel<THub> : AssembleUnitInfo_MainPanel, IKestSceneInit where THub : UnitHub<THub>
{
    // Another unit needs no listener of its own: its layer is raised with it.
    public void SceneInit()
    {
        UnitHub<THub>.onUnitRecalc += _ => ShowUnit();
        UnitHub<THub>.onSlotLayerChange += OnSlotLayerChange;
    }

    protected virtual void OnSlotLayerChange(int unitId, SlotLayer slotLayer) => ShowUnit();

    private void ShowUnit()
    {
        if (UnitHub<THub>.FindUnit() is { } unit) Show(unit);
    }
}
