/*
 * Fills the list from the part of the player's catalogue that the current unit filter picks. A new
 * filter takes the same path as a new kind, which ends early unless units are the kind chosen.
 */
namespace Game;

/// <summary>The standard units that are not in the fleet, or those of them that pass the filter.</summary>
public class QX2FleetItemUnitListView : QX2FleetItemListView
{
    protected override void OnEnable()
    {
        base.OnEnable();
        // OnDisable must take off the same handler, or each return to the page would add one more
        // call.
        arrangement.onUnitFilterChange += OnUnitFilterChange;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        arrangement.onUnitFilterChange -= OnUnitFilterChange;
    }

    public override void OnItemTypeChange(GenericType type)
    {
        if (type == GenericType.Unit) base.OnItemTypeChange(type);
    }

    public void OnUnitFilterChange(FleetUnitFilter filter) => OnItemTypeChange(arrangement.curItemType);

    protected override IEnumerable<QX2GenericSource> Candidates()
    {
        var catalogue = QXWorldData.player.sourceMainPlayerList!;
        // None, like a value without a case, gives all units.
        return arrangement.curUnitFilter switch
        {
            FleetUnitFilter.Light => catalogue.lightUnits,
            FleetUnitFilter.Middle => catalogue.middleUnits,
            FleetUnitFilter.Heavy => catalogue.heavyUnits,
            FleetUnitFilter.SkillPoint => catalogue.allUnits.Where(source => source.isSkillPointUnit),
            _ => catalogue.allUnits,
        };
    }
}
