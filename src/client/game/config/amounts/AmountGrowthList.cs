using System.Xml.Serialization;

namespace Game;

/// <summary>Amounts that grow by formulas, such as the cost of a level.</summary>
public class AmountGrowthList
{
    private AmountChangeList? amountChangeList;

    [XmlElement("Amount")] public List<AmountGrowth> amountGrowths = [];

    public AmountChangeList Get(int x, int y) => AmountChangeList.Create(amountGrowths.Select(growth => growth.Get(x, y)));
    public AmountChangeList GetAmount0() => AmountChangeList.Create(amountGrowths.Select(growth => growth.GetAmount0()));

    /// <summary>The same list at each call, so that many levels can be summed up; to keep the amounts, use <see cref="Get"/>.</summary>
    public AmountChangeList FastGet(int x, int y)
    {
        amountChangeList ??= GetAmount0();
        for (var i = 0; i < amountGrowths.Count; i++) amountChangeList.amountChanges[i].amount = amountGrowths[i].Calc(x, y);
        return amountChangeList;
    }
}
