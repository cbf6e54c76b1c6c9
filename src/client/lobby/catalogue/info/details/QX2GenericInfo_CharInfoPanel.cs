/*
 * Gathers in OnCreate the direct children that carry an item; a child added later isn't included.
 * An entry without a unit hides all items, otherwise each item gets the unit and decides for
 * itself whether to show.
 */
namespace Game;

/// <summary>The values of a standard unit, one in each child.</summary>
public class QX2GenericInfo_CharInfoPanel : InfoWidget
{
    private List<QX2GenericInfo_CharInfoItem> items = [];

    protected override void OnCreate() =>
        items = [.. sceneObject.children.Select(child => child.Get<QX2GenericInfo_CharInfoItem>()).OfType<QX2GenericInfo_CharInfoItem>()];

    public void MC_Show(QX2GenericSource source)
    {
        foreach (var item in items)
            if (source.unit == null) item.DisableItem();
            else item.Show(source.unit, isHighHp: source.type is GenericType.Turret or GenericType.Base);
    }

    public void Show(Unit unit)
    {
        foreach (var item in items) item.Show(unit, isHighHp: false);
    }
}
