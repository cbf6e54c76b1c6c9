using System.Xml.Serialization;

namespace Game;

/// <summary>An amount of something that grows by a formula.</summary>
public class AmountGrowth
{
    private AmountChange? amountChange;

    [XmlAttribute] public GrowthFormula formula;
    [XmlAttribute] public AmountClazz clazz;
    [XmlAttribute] public string name = "";
    [XmlAttribute] public float basic, addition, addition2;

    /// <summary>The name by its other name.</summary>
    [XmlAttribute]
    public string type
    {
        get => name;
        set => name = value;
    }

    /// <summary>The first addition by its other name.</summary>
    [XmlAttribute]
    public float addition1
    {
        get => addition;
        set => addition = value;
    }

    public int Calc(int x, int y) => Numbers.Truncate(KestGrowthFormulaCalc.Calc(formula, basic, addition, addition2, x, y));
    public AmountChange Get(int x, int y) => AmountChange.Create(clazz, name, Calc(x, y));
    public AmountChange GetAmount0() => AmountChange.Create(clazz, name, 0);

    /// <summary>The same object at each call, so that many levels can be summed up; to keep an amount, use <see cref="Get"/>.</summary>
    public AmountChange FastGet(int x, int y)
    {
        amountChange ??= GetAmount0();
        amountChange.clazz = clazz;
        amountChange.name = name;
        amountChange.amount = Calc(x, y);
        return amountChange;
    }
}
