namespace Game;

/// <summary>The blueprints that are held, and for what is locked how many it takes.</summary>
public class QX2GenericInfo_Blueprint : SourceText
{
    protected override string TextOf(QX2GenericSource source)
    {
        if (!source.isResearched) return " ";
        var label = KestLocalization.Get("Blueprint");
        if (source.isInFleet) return Labeled($"{label} {ConfigInlineIcon.Get("Blueprint")}", source.blueprintCount);
        var color = QXWorldData.units.Get(source.name) is { isReadyForUnlock: true } ? "#00FF00FF" : "#FF0000FF";
        return Labeled(label, $"<color={color}>{source.genericUnitData?.researchProgress}</color>");
    }
}
