namespace Game;

/// <content>Exchanges, and rewards that wait to be claimed. Where the cost or the claim is refused, nothing is gained or sent.</content>
public static partial class DataAPI
{
    public static KestRequest? Account_MoneyToToken(AccountChange accuntCost, PlayerItemChange itemAdd) => Queue(
        "account.moneyToToken",
        body => QXWorldData.account.AS_Cost(accuntCost, body) && QXWorldData.items.AS_Add(itemAdd, body),
        Refusal.NoRequest);

    public static KestRequest? Account_TokenToMoney(AccountChange accuntAdd, PlayerItemChange itemCost) => Queue(
        "account.tokenToMoney",
        body => QXWorldData.items.AS_Cost(itemCost, body) && Earn(accuntAdd, body),
        Refusal.NoRequest);

    public static KestRequest? TopUp_VipLevelRewardClaim(int vipLevel)
    {
        if (Guard() is { } refused) return refused;
        var body = Body();
        if (!QXWorldData.topUp.AS_VipLevelRewardClaim(vipLevel, body)) return Refuse(Refusal.NoRequest);
        RewardFactory.CreateByArray(ConfigPrivilege.GetVipReward(vipLevel)).ForEach(reward => reward.AS_ApplyAdd(body));
        return SendKey("topUp.vipLevelRewardClaim2", body);
    }

    public static KestRequest Fund_LevelRewardClaim(int rewardId, int level, List<IReward> rewardList) =>
        ClaimFund(QXWorldData.fund.AS_GrowthLevelClaim, rewardId, level, rewardList);

    public static KestRequest Fund_MissionRewardClaim(int rewardId, int level, List<IReward> rewardList, bool isNormal) =>
        ClaimFund(isNormal ? QXWorldData.fund.AS_MissionNormalClaim : QXWorldData.fund.AS_MissionAdvanceClaim, rewardId, level, rewardList);

    public static KestRequest Settlement_Collect(AccountChange add, bool isDouble) => Queue("settlement.collect", body =>
    {
        QXWorldData.account.AS_Add(add, body);
        body.Add("isDouble", isDouble);
    });

    /// <summary>Changes nothing here; the answer, which may be a refusal of the code, is the caller's.</summary>
    public static KestRequest CDKeyReward_Redeem(string cdKey) => Guard() ?? SendParallel("cdKeyReward.redeem", Body(body =>
    {
        body.Set("cdKey", cdKey);
        body.Set("serverEntryId", QXWorldData.user.createEntryId);
        body.Set("serverId", DataUser.serverId);
    }), allowError: true);

    public static KestRequest ServerState_Get() => Queue("serverState.get");

    private static KestRequest ClaimFund(Action<int, int, Json> claim, int rewardId, int level, List<IReward> rewards) =>
        Queue("fund.claim", body =>
        {
            claim(rewardId, level, body);
            rewards.ForEach(reward => reward.AS_ApplyAdd(body));
        });
}
