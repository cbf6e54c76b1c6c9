using System.Xml.Serialization;

namespace Game;

/// <summary>Several amounts, with the same rule as for a single one: what a table holds never changes.</summary>
public class AmountChangeList : IAmountChange
{
    [XmlElement("Amount")] public List<AmountChange> amountChanges = [];

    /// <summary>Whether this is somebody's own copy and may be changed.</summary>
    public bool isInstance { get; private init; }

    public static AmountChangeList Create() => new() { isInstance = true };
    public static AmountChangeList Create(IEnumerable<AmountChange> instances) =>
        new() { isInstance = true, amountChanges = [.. instances] };

    public AmountChangeList Instantiate() => Create(amountChanges.Select(change => change.Instantiate()));

    public AmountChangeList CopyFrom(AmountChangeList src) => isInstance ? EachWith(src, (own, other) => own.CopyFrom(other)) : this;
    public AmountChangeList CopyAmountFrom(AmountChangeList src) =>
        isInstance ? EachWith(src, (own, other) => own.CopyAmountFrom(other)) : this;

    public AmountChangeList Multiply(float m) => Each(change => change.Multiply(m));
    public AmountChangeList Amount0() => Each(change => change.Amount0());
    public AmountChangeList Add(int a) => Each(change => change.Add(a));

    /// <summary>Adds entry by entry; a list of another length adds nothing.</summary>
    public AmountChangeList Add(AmountChangeList other) =>
        other.amountChanges.Count == amountChanges.Count ? Own().EachWith(other, (own, added) => own.Add(added)) : Own();

    /// <summary>Tells to which unit the blueprints belong.</summary>
    public AmountChangeList BindType(string type) =>
        amountChanges.Exists(change => change.clazz == AmountClazz.Blueprint) ? Each(change => change.BindType(type)) : this;

    public bool CheckBalance() => totals.All(total => total.CheckBalance());

    public bool CheckBalance(out string errMsg)
    {
        var lacking = totals.FirstOrDefault(total => !total.CheckBalance());
        errMsg = lacking?.balanceNoEnoughMsg ?? "";
        return lacking is null;
    }

    // All or nothing: the whole price is tested before the first entry is paid. Points of purchases can't be spent.
    public bool AS_Cost(Json req) =>
        positive.All(change => change.clazz != AmountClazz.TopUpPoint) && CheckBalance() && positive.All(change => change.AS_Cost(req));

    public void AS_Add(Json req) => amountChanges.ForEach(change => change.AS_Add(req));

    public override string ToString() => ToString(KestAmount.Format.Abbreviated);

    public string ToString(
        KestAmount.Format amountFormat, string separator = " ", bool errorCheck = true, bool costAndBalanceFormat = false,
        AmountStringFormat strFormat = AmountStringFormat.PrefixInlineIcon) =>
        string.Join(separator,
            positive.Select(change => change.ToString(amountFormat, separator, errorCheck, costAndBalanceFormat, strFormat)));

    /// <summary>Amounts below 1 cost nothing and aren't shown.</summary>
    private IEnumerable<AmountChange> positive => amountChanges.Where(change => change.amount > 0);

    /// <summary>Entries that ask for the same thing are paid from the same balance.</summary>
    private IEnumerable<AmountChange> totals => positive
        .AggregateBy(change => (change.clazz, change.name), 0, (sum, change) => int.CreateSaturating((long)sum + change.amount))
        .Select(total => AmountChange.Create(total.Key.clazz, total.Key.name, total.Value));

    private AmountChangeList Own() => isInstance ? this : Instantiate();

    private AmountChangeList Each(Func<AmountChange, AmountChange> change)
    {
        var own = Own();
        for (var i = 0; i < own.amountChanges.Count; i++) own.amountChanges[i] = change(own.amountChanges[i]);
        return own;
    }

    private AmountChangeList EachWith(AmountChangeList other, Func<AmountChange, AmountChange, AmountChange> change)
    {
        for (var i = 0; i < amountChanges.Count; i++) amountChanges[i] = change(amountChanges[i], other.amountChanges[i]);
        return this;
    }
}
