namespace Game;

/// <summary>The frames of a unit's slots at one place of the page: those of weapons stand around the model, all others lie on it.</summary>
public abstract class UnitPartList<THub> : KestSceneLoadBehaviour where THub : UnitHub<THub>
{
    /// <summary>How much farther from the middle a frame lies than its slot does on the hull. The dock scales the model to match.</summary>
    internal const float insideSpread = 1.35f;

    [Authored] public SlotShowPosition showPosition;
    [Authored] public SceneObject prefabPartSlotFrame = null!;

    public override void SceneInit() => UnitHub<THub>.onSlotLayerChange += OnSlotLayerChange;

    public void OnSlotLayerChange(int unitId, SlotLayer slotLayer)
    {
        foreach (var frame in sceneObject.children) frame.Get<UnitSlotFrame>()!.Free();
        sceneObject.FreeChildren();
        var liesInside = showPosition == SlotShowPosition.Inside;
        if (liesInside == (slotLayer == SlotLayer.Weapon) || UnitHub<THub>.FindUnit() is not { } unit) return;
        var slots = unit.rootPart!.sceneObject.GetAllInChildren<Slot>().Where(slot => slot.ShowInLayer(slotLayer)).ToList();
        if (liesInside) LayOnModel(unit, slots, withHull: slotLayer == SlotLayer.Defence);
        else StandBeside(unit, slots);
    }

    protected override void OnCreate()
    {
        while (sceneObject.children is [.., var last]) Destroy(last);
    }

    /// <summary>The frame of a slot that the hull hasn't opened yet; null to leave it out.</summary>
    protected abstract SceneObject? LockedFrame();

    /// <summary>The level by which the slots of weapons count as open.</summary>
    protected virtual int WeaponLevelOf(Part hull) => hull.dataPart!.level;

    private void LayOnModel(CustomUnit unit, List<Slot> slots, bool withHull)
    {
        var hull = unit.rootPart!;
        var middle = unit.sceneObject.position;
        foreach (var slot in slots)
        {
            var template = slot.IsUnlock(hull.star, hull.dataPart!.level) ? prefabPartSlotFrame : LockedFrame();
            if (template != null) PutOver(Add(template, unit, slot), middle + slot.sceneObject.localPosition * insideSpread);
        }
        if (withHull) PutOver(Add(prefabPartSlotFrame, unit, unit.rootSlot), middle);
    }

    private void StandBeside(CustomUnit unit, List<Slot> slots)
    {
        foreach (var slot in slots)
            if (slot.showPosition == showPosition && slot.IsUnlock(unit.rootPart!.star, WeaponLevelOf(unit.rootPart)))
                Add(prefabPartSlotFrame, unit, slot);
    }

    private UnitSlotFrame Add(SceneObject template, CustomUnit unit, Slot slot)
    {
        var frame = sceneObject.AddPooled<UnitSlotFrame>(template)!;
        frame.Set(unit, slot, showPosition);
        return frame;
    }

    private void PutOver(UnitSlotFrame frame, Vector3 inWorld) =>
        frame.sceneObject.localPosition = sceneObject.uiRect!.FromScreen(Camera.main!.ToScreen(inWorld));
}
