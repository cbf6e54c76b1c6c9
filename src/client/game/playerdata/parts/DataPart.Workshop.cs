namespace Game;

/// <content>Giving a part stars, and taking it apart.</content>
public partial class DataPart
{
    private static ConfigPartPrice prices => ConfigPartPrice._;
    private bool isMainFrame => type == PartType.MainFrame;

    public KestRequest? DTRL_StarUp(ConsumeList consumes) => DataAPI.Parts_StarUp(this, consumes);

    /// <summary>Which of the table's costs of a star apply to this part: all do.</summary>
    public bool StarUpConsumeFilter(InfoConsume consume) => true;

    public RewardList GetResolveReward() =>
        RewardFactory.CreateByBaseList((isMainFrame ? prices.ResolveMainFrame : prices.Resolve)[quality].rewards, star, 0, this);

    /// <param name="rewards">What it has brought; nothing when it was refused.</param>
    public KestRequest? DTRL_Resolve(out RewardList rewards)
    {
        rewards = GetResolveReward();
        var request = DataAPI.Parts_Resolve(this, rewards);
        if (request is null or { isError: true }) rewards = [];
        return request;
    }

    /// <summary>Takes a part with stars apart and, for bills, gets back the material of its stars.</summary>
    public KestRequest? DTRL_ResolveStarUp()
    {
        var price = new AccountChange(AccountType.Bill, resolveBillCost);
        return PartQuality.IsRandomQuality(quality)
            ? DataAPI.Parts_ResolveStarUpRQ(this, price, StarMaterial(withOwn: true))
            : DataAPI.Parts_ResolveStarUpSQ(this, price, StarMaterial(withOwn: false));
    }

    public void GetResolveStarUp_RandomQuality(out int billCost, out RewardPlayerItem? reward)
    {
        var fits = PartQuality.IsRandomQuality(quality)
            || Refused.Because("DataPart: a special quality part use GetResolveStarUp_RandomQuality");
        (billCost, reward) = fits ? (resolveBillCost, StarMaterial(withOwn: true)) : default;
    }

    public void GetResolveStarUp_SpecialQuality(out int billCost, out RewardPlayerItem? reward)
    {
        var fits = !PartQuality.IsRandomQuality(quality)
            || Refused.Because("DataPart: a random quality part use GetResolveStarUp_SpecialQuality");
        (billCost, reward) = fits ? (resolveBillCost, StarMaterial(withOwn: false)) : default;
    }

    private int resolveBillCost => star * prices.ResolvePrice_BillCostPerStar[quality];

    /// <param name="withOwn">Adds what the part itself and the parts that went into its stars bring.</param>
    private RewardPlayerItem? StarMaterial(bool withOwn)
    {
        if (star < 1 || (isMainFrame ? prices.StarUpMainFrame : prices.StarUp)[quality].consumes is not [var material, ..]) return null;
        var amount = Enumerable.Range(0, star).Sum(step => ConsumeFactory.Create(material, step, 0, null, null)?.amount ?? 0);
        if (withOwn && prices.Resolve[quality].rewards is [var own, ..])
            amount += (RewardFactory.Create(own, 0, 0, this)?.amount ?? 0) * (star + 1);
        return new RewardPlayerItem(material.name, amount, -1);
    }
}
