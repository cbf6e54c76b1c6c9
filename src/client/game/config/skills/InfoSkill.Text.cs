namespace Game;

/// <content>What the texts of a skill tell about the values with which it grows.</content>
public partial class InfoSkill
{
    public static string Float(float v) => Numbers.Text(Math.Round((double)(v * 100), 4)) + "%";

    /// <summary>A title and a line for each attribute that grows; empty when none does.</summary>
    public string GetSAGainText(bool isAssemblyUnit)
    {
        if (gainUnitSummaryAttr.Length == 0) return "";
        var format = KestLocalization.Get("SkillText", "SAGainFormula");
        var lines =
            from gain in gainUnitSummaryAttr
            let summary = AttributeValueFmt.Highlight2(SummaryText(gain, isAssemblyUnit))
            from attribute in gain.name == "" ? attrGain!.Keys : (IEnumerable<string>)[gain.name]
            select Numbers.Format(format, KestLocalization.GetCore("SkillAttr", attribute), summary, Float(gain.factor));
        return string.Join('\n', [KestLocalization.Get("SkillText", "SAGainTitle"), .. lines]).Trim();
    }

    /// <summary>The summed values with which one attribute grows, such as "Damagex15%+Armourx5%".</summary>
    public string GetSAList(Unit unit, string attrName)
    {
        var pieces = gainUnitSummaryAttr
            .Where(gain => gain.name == "" ? attrGain!.ContainsKey(attrName) : gain.name == attrName)
            .Select(gain => (gain, text: SummaryText(gain, unit is AssembleUnit)))
            .Select(entry =>
                (entry.gain.name == "" ? entry.text : AttributeValueFmt.Highlight2(entry.text)) + "x" + Float(entry.gain.factor));
        return string.Join('+', pieces);
    }

    private static string SummaryText(GainUnitSummaryAttr gain, bool isAssemblyUnit) =>
        KestLocalization.GetCore(isAssemblyUnit ? "UnitSummaryAttr" : "UnitSummaryAttr_Simple", gain.type.ToString());
}
