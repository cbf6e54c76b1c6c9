namespace Game;

/// <summary>What a player is given together.</summary>
public class RewardList : List<IReward>
{
    public bool isAnyOverMaxLimit => IsAnyOverMaxLimit(out _);

    /// <summary>
    /// The amounts summed up, without parts and units. Unless they are copied, the first of each thing takes in the rest.
    /// </summary>
    public static RewardList MergeReward(List<IReward> rewards, bool deepCopy) =>
        [.. GoodsRules.Sum(rewards, first => deepCopy ? first.Copy() : first, (sum, next) => sum.Merge(next))];

    public int GetCount() => Count;

    /// <param name="msg">Tells of the first for which the player has no room.</param>
    public bool IsAnyOverMaxLimit(out string msg)
    {
        msg = "";
        foreach (var reward in this)
            if (reward.IsOverMaxLimit(out msg)) return true;
        return false;
    }

    public void Reset() => ForEach(reward => reward.Reset());

    /// <summary>Sums up the amounts in place; parts and units leave the list.</summary>
    public void Summary()
    {
        var sums = MergeReward(this, deepCopy: false);
        Clear();
        AddRange(sums);
    }
}
