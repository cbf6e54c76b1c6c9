using System.Xml.Serialization;

namespace Game;

/// <summary>A whole number that grows with a level.</summary>
public class KestXmlValueGrowthInt
{
    [XmlAttribute] public int basic, addition, addition2;
    [XmlAttribute] public GrowthFormula formula;

    /// <summary>Steps of the value, for those who draw between two of them.</summary>
    [XmlAttribute] public int align;

    /// <summary>The first addition by its other name.</summary>
    [XmlAttribute]
    public int addition1
    {
        get => addition;
        set => addition = value;
    }

    public int Get(int x, int y) => Get(formula, x, y);
    public float Get(float x, float y) => Get(formula, x, y);
    public int Get(GrowthFormula formula, int x, int y) => KestGrowthFormulaCalc.Calc(formula, basic, addition, addition2, x, y);

    public float Get(GrowthFormula formula, float x, float y) =>
        KestGrowthFormulaCalc.Calc(formula, (float)basic, addition, addition2, x, y);
}

/// <summary>A number that grows with a level.</summary>
public class KestXmlValueGrowthFloat
{
    [XmlAttribute] public float basic, addition, addition2;
    [XmlAttribute] public GrowthFormula formula;

    /// <summary>Steps of the value, for those who draw between two of them.</summary>
    [XmlAttribute] public int align;

    /// <summary>The first addition by its other name.</summary>
    [XmlAttribute]
    public float addition1
    {
        get => addition;
        set => addition = value;
    }

    public float Get(float x, float y) => Get(formula, x, y);
    public float Get(GrowthFormula formula, float x, float y) => KestGrowthFormulaCalc.Calc(formula, basic, addition, addition2, x, y);
    public int GetInt(int x, int y) => Numbers.Truncate(Get(x, y));
    public int GetInt(GrowthFormula formula, int x, int y) => Numbers.Truncate(Get(formula, x, y));
}

/// <summary>Random whole numbers between two bounds that grow with a level.</summary>
public class KestXmlValueGrowthRangeInt
{
    /// <summary>Steps of the drawn numbers; below 1 for those of the upper bound.</summary>
    [XmlAttribute] public int align;

    [XmlElement("Max")] public KestXmlValueGrowthInt max = new();
    [XmlElement("Min")] public KestXmlValueGrowthInt min = new();

    private int step => align >= 1 ? align : max.align;

    public int Get(int x, int y) => Aligned(KestRandom.Range(min.Get(x, y), max.Get(x, y)));
    public float Get(float x, float y) => Aligned(Numbers.Truncate(KestRandom.Range(min.Get(x, y), max.Get(x, y))));
    public int Get(GrowthFormula formula, int x, int y) => Aligned(KestRandom.Range(min.Get(formula, x, y), max.Get(formula, x, y)));

    public float Get(GrowthFormula formula, float x, float y) =>
        Aligned(Numbers.Truncate(KestRandom.Range(min.Get(formula, x, y), max.Get(formula, x, y))));

    private int Aligned(int drawn) => KestGrowthFormulaCalc.Align(drawn, step);
}

/// <summary>Random numbers between two bounds that grow with a level.</summary>
public class KestXmlValueGrowthRangeFloat
{
    /// <summary>Steps of the drawn numbers; below 1 for none, or for those of the upper bound where a formula is given.</summary>
    [XmlAttribute] public int align;

    [XmlElement("Max")] public KestXmlValueGrowthFloat max = new();
    [XmlElement("Min")] public KestXmlValueGrowthFloat min = new();

    private int step => align >= 1 ? align : max.align;

    public float Get(float x, float y) => Aligned(KestRandom.Range(min.Get(x, y), max.Get(x, y)), align);
    public int GetInt(float x, float y) => Numbers.Truncate(Get(x, y));

    /// <summary>Gives whole numbers only.</summary>
    public float Get(GrowthFormula formula, float x, float y) => KestGrowthFormulaCalc.Align(Numbers.Truncate(Draw(formula, x, y)), step);

    public float Get(GrowthFormula formula, int x, int y) => Aligned(Draw(formula, x, y), step);
    public int GetInit(GrowthFormula formula, int x, int y) => Numbers.Truncate(Get(formula, x, y));

    private float Draw(GrowthFormula formula, float x, float y) => KestRandom.Range(min.Get(formula, x, y), max.Get(formula, x, y));
    private static float Aligned(float drawn, int step) => step >= 1 ? KestGrowthFormulaCalc.Align(drawn, step) : drawn;
}
