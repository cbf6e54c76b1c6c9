using System.Xml.Serialization;

namespace Game;

/// <summary>An amount that follows a growth formula.</summary>
[XmlType("Growth")]
public class InfoNumberGrowth
{
    [XmlAttribute] public GrowthFormula formula;

    /// <summary>The amount is cut off to a multiple of it; 0 for none.</summary>
    [XmlAttribute] public int align;

    [XmlAttribute] public float basic, addition, addition2;

    public InfoNumberGrowth()
    {
    }

    public InfoNumberGrowth(Json data)
    {
        formula = KestJSONObjectReader.ReadEnum<GrowthFormula>(data, "formula");
        addition = KestJSONObjectReader.ReadInt(data, "addition", KestJSONObjectReader.ReadInt(data, "addition1"));
        addition2 = KestJSONObjectReader.ReadInt(data, "addition2");
        basic = KestJSONObjectReader.ReadInt(data, "basic");
        align = KestJSONObjectReader.ReadInt(data, "align");
    }

    /// <summary>The first addition by its other name.</summary>
    [XmlAttribute]
    public float addition1
    {
        get => addition;
        set => addition = value;
    }

    /// <summary>The amount at x, mostly a level, and y, a quality.</summary>
    public int Calc(int x, int y) =>
        Numbers.Truncate(KestGrowthFormulaCalc.CalcAlign(formula, basic, addition, addition2, x, y, (float)align));
}
