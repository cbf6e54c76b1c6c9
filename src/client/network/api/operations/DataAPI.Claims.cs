/*
 * Applies exchanges and claims to the local data and reports them. Most go through Queue; the VIP
 * claim and the code redemption are sent at once instead, the former only if no queued request is
 * waiting. Fund claims share ClaimFund, which checks for an earlier claim before it changes
 * anything.
 */
using static Game.QXWorldData;

namespace Game;

/// <content>Exchanges, and rewards that wait to be claimed. Where the cost or the claim is refused, nothing is gained or sent.</content>
public static partial class DataAPI
{
    public static KestRequest? Account_MoneyToToken(AccountChange accuntCost, PlayerItemChange itemAdd) => Queue(
        "account.moneyToToken",
        body => account.AS_Cost(accuntCost, body) && items.AS_Add(itemAdd, body),
        Refusal.NoRequest);

    public static KestRequest? Account_TokenToMoney(AccountChange accuntAdd, PlayerItemChange itemCost) => Queue(
        "account.tokenToMoney",
        body => items.AS_Cost(itemCost, body) && Earn(accuntAdd, body),
        Refusal.NoRequest);

    public static KestRequest? TopUp_VipLevelRewardClaim(int vipLevel)
    {
        const string eventName = "topUp.vipLevelRewardClaim2";
        if (Guard() is { } refused) return refused;
        var body = Body();
        if (!topUp.AS_VipLevelRewardClaim(vipLevel, body)) return Refuse(Refusal.NoRequest);
        // The reward is looked up by level in the config, not given by the caller, and is granted
        // only after the claim above succeeded.
        Grant(RewardFactory.CreateByArray(ConfigPrivilege.GetVipReward(vipLevel)), body);
        return LineUp(eventName, body) ?? SendKey(eventName, body);
    }

    /// <summary>
    /// Whether the reward is already claimed is worked out before ClaimFund starts, and so before
    /// the login guard.
    /// </summary>
    public static KestRequest? Fund_LevelRewardClaim(int rewardId, int level, List<IReward> rewardList) =>
        ClaimFund(fund.IsGrowthClaim(rewardId), body => fund.AS_GrowthLevelClaim(rewardId, level, body), rewardList);

    public static KestRequest? Fund_MissionRewardClaim(int rewardId, int level, List<IReward> rewardList, bool isNormal) => isNormal
        ? ClaimFund(fund.IsMissionNormalClaim(rewardId), body => fund.AS_MissionNormalClaim(rewardId, level, body), rewardList)
        : ClaimFund(fund.IsMissionAdvanceClaim(rewardId), body => fund.AS_MissionAdvanceClaim(rewardId, level, body), rewardList);

    public static KestRequest Settlement_Collect(AccountChange add, bool isDouble) => Queue("settlement.collect", body =>
    {
        account.AS_Add(add, body);
        // Counts collections by writing the old value plus one: 2 becomes 3.
        states.AS_SetIntOne(QXSettlementData.stateName, states.GetInt(QXSettlementData.stateName) + 1, body);
        // Only tells the server. The account has gained add as given, so the caller must pass the
        // amount that fits this flag.
        body.Add("isDouble", isDouble);
    });

    /// <summary>Changes nothing here; the answer, which may be a refusal of the code, is the caller's.</summary>
    public static KestRequest CDKeyReward_Redeem(string cdKey) => Guard() ?? SendParallel("cdKeyReward.redeem", Body(body =>
    {
        body.Set("cdKey", cdKey);
        body.Set("serverEntryId", user.serverEntryId);
        body.Set("serverId", DataUser.serverId);
    }), allowError: true);

    public static KestRequest ServerState_Get() => Queue("serverState.get");

    private static KestRequest? ClaimFund(bool isClaimed, Action<Json> claim, List<IReward> rewards) => Queue("fund.claim", body =>
    {
        // Stops a second claim before anything is written. The claim itself is an Action and can't
        // refuse, so this is the only check.
        if (isClaimed) return false;
        claim(body);
        return Grant(rewards, body);
    }, Refusal.NoRequest);
}
