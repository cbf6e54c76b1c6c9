/*
 * Shows the icon of a ship's battle category and explains it on a click. Both MC_Show overloads
 * store the category before the picture is drawn, because PictureOf and the click handler read
 * that field and not the source.
 */
namespace Game;

/// <summary>The sign of the part that a ship plays in a battle; a click explains it.</summary>
public class QX2GenericInfo_CategoryIcon : InfoPicture
{
    private string category = "";

    protected override void OnCreate() => OnClick(ExplainCategory);

    public override void MC_Show(QX2GenericSource source)
    {
        category = source.isEmpty ? "" : source.positionCategory;
        base.MC_Show(source);
    }

    public void MC_Show(AssembleUnit unit)
    {
        category = PartDefine.GetCategoryMain(unit.rootPart!.dataPart!.name);
        ShowPicture(CategoryIcon(category));
    }

    protected override Sprite? PictureOf(QX2GenericSource source) => CategoryIcon(category);

    private void ExplainCategory()
    {
        // An empty slot leaves the category empty, so a click on it does nothing.
        if (category == "") return;
        var title = QXUtils.TextColor(KestLocalization.Get("UnitCategoryMain", category), Common.GetCategoryColor(category));
        ExplainBelow($"{title}\n{KestLocalization.GetEmptyIfNull(KestLocalization.Common, "UnitCategoryMainDesc", category)}");
    }
}
