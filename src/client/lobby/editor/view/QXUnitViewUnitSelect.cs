namespace Game;

/// <summary>Steps through the ships of the player who is looked at, in the order of their making.</summary>
public class QXUnitViewUnitSelect : UnitSelect<QXUnitViewUIEvent>
{
    protected override List<int> order => [.. QXUnitViewUIEvent.player!.customUnits!.unitIdList];

    public override void OnUnitChange(int unitId)
    {
        base.OnUnitChange(unitId);
        buttonPrev.sceneObject.SetActive(order.Count > 1);
        buttonNext.sceneObject.SetActive(order.Count > 1);
    }
}
