namespace Game;

/// <summary>Base of the guide's steps that point at the cards and slots of the fleet's page.</summary>
public abstract class FleetGuideStep : KestUIGuideFunction
{
    protected const string firstFlagship = QX2FleetPage.firstFlagship;

    protected static QX2FleetPage page => QX2FleetPage.instance!;

    /// <summary>The card of a standard unit; none unless the list shows such units.</summary>
    protected static SceneObject? CardOf(string unit) =>
        QX2FleetUIEvent.curItemType == GenericType.Unit ? page.itemSelectView.Find(unit) : null;

    protected static QX2FleetInUseSlot SlotOf(SceneObject row, int slotId) =>
        row.GetAllInChildren<QX2FleetInUseSlot>().Single(slot => slot.slotId == slotId);

    /// <summary>Without a card to drag there is no place to drop it either.</summary>
    protected void AimDrag(KestUIGuideFocus[] focus, Func<SceneObject?> card, Func<QX2FleetInUseSlot> slot)
    {
        Aim(focus[0], card);
        Aim(focus[1], () => focus[0].isValid ? slot().sceneObject : null);
        if (!focus[1].isValid) focus[0].Invalid();
    }
}
