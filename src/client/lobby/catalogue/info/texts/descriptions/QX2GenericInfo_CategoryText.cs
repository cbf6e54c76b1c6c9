namespace Game;

/// <summary>The part that a ship plays in a battle, in the colour of that part.</summary>
public class QX2GenericInfo_CategoryText : SourceText
{
    public override void MC_Show(QX2GenericSource source)
    {
        base.MC_Show(source);
        if (!source.isEmpty) text.color = Common.GetCategoryColor(source.positionCategory);
    }

    public void MC_Show(AssembleUnit unit)
    {
        var hull = unit.rootPart!.dataPart!;
        text.text = PartTexts.UseLine(hull);
        text.color = Common.GetCategoryColor(PartDefine.GetCategoryMain(hull.name));
    }

    protected override string TextOf(QX2GenericSource source) =>
        source.positionCategory == ""
            ? ""
            : $"{KestLocalization.Get("UnitCategoryMain", source.positionCategory)} {source.subMark}".TrimEnd();
}
