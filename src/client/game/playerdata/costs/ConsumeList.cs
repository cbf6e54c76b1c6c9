namespace Game;

/// <summary>The costs of one action.</summary>
public class ConsumeList : List<IConsume>
{
    public bool isAllBalanceEnoughOrPicked => TrueForAll(cost => cost.isBalanceEnoughOrPicked);
    public bool isAllBalanceEnoughOrHasPickable => TrueForAll(cost => cost.isBalanceEnoughOrHasPickable);

    /// <summary>The amounts summed up, without parts; the first cost of each thing takes in the rest.</summary>
    public static List<IConsume> MergeConsume(List<IConsume> costs) =>
        GoodsRules.Sum(costs, first => first, (sum, next) => sum.Merge(next));

    /// <param name="msg">Tells of the first cost that can't be paid.</param>
    public bool CheckBalanceOrPicked(out string msg) => NoneLacks(cost => !cost.isBalanceEnoughOrPicked, out msg);

    public bool CheckBalanceOrHasPickable(out string msg) => NoneLacks(cost => !cost.isBalanceEnoughOrHasPickable, out msg);

    /// <summary>The amounts of one kind.</summary>
    public AmountChangeList ToAmountList(RewardClazz clazz) =>
        AmountChangeList.Create(this.Where(cost => cost.clazz == clazz).Select(cost => cost.ToAmountChange()).OfType<AmountChange>());

    /// <summary>The costs of all other kinds.</summary>
    public ConsumeList Cull(RewardClazz clazz) => [.. this.Where(cost => cost.clazz != clazz)];

    public void Reset() => ForEach(cost => cost.Reset());

    private bool NoneLacks(Predicate<IConsume> lacks, out string msg)
    {
        var lacking = Find(lacks);
        msg = lacking?.checkFailMsg ?? "";
        return lacking is null;
    }
}
