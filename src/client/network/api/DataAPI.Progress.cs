/*
 * Changes the player's progress in the local world data and tells the server about it in the same
 * step. A method hands Queue a function that applies the change and writes it into the request
 * body; where a step can fail, the function returns false and the given Refusal settles what the
 * caller gets. In functions that both pay and grant, the payment comes first, so a refused cost
 * leaves the reward ungranted. The fund claims share ClaimFund, while the VIP reward, the mail
 * list and the gift code call Guard and the sending methods themselves.
 */
using static Game.QXWorldData;

namespace Game;

/// <content>Experience, fuel, research, renown, rewards, letters and trades, and what the player has been through.</content>
public static partial class DataAPI
{
    /// <summary>The server may still turn it down, with a code of its own in a good answer.</summary>
    public static KestRequest? PlayerBase_ExpAdd(int expAdd) =>
        Queue("playerBase.expAdd", body => playerBase.AS_ExpAdd(expAdd, body), Refusal.Quiet)?.AddRspSucc(request =>
        {
            // The experience was added when the request was built, so a refusal inside a
            // successful answer has to take the same amount back. With expAdd 50, code 0 keeps the
            // 50 and any other code removes them.
            if (request.rspCodeApp != 0) playerBase.ASRollback_ExpAdd(expAdd);
        });

    public static KestRequest PlayerBase_LevelUp(int levelAdd, int exp) => Queue("playerBase.levelUp", body =>
    {
        playerBase.AS_LevelUp(levelAdd, exp, body);
        // Comes after the level-up because it checks the talents against playerBase, which has to
        // hold the new level by then.
        talentTech.Check(playerBase);
    });

    public static KestRequest? PlayerInfo_FuelCost(int fuelCost) =>
        Queue("playerInfo.fuelCost", body => playerInfo.AS_FuelCost(fuelCost, body), Refusal.ErrorRequest);

    /// <summary>
    /// The consumables are paid before the fuel, and "EndlessSuperStart" goes along with the fuel
    /// cost, which PlayerInfo_FuelCost leaves out.
    /// </summary>
    public static KestRequest? PlayerInfo_SuperFuelCost(int fuelCost, List<IConsume> consumes) =>
        Queue("playerInfo.fuelSuperCost", body =>
            Pay(consumes, "SuperFuelCost", body) && playerInfo.AS_FuelCost(fuelCost, body, "EndlessSuperStart"), Refusal.ErrorRequest);

    public static KestRequest? PlayerInfo_FuelAdd(int fuelAdd, PlayerItemChange itemCost) =>
        Queue("playerInfo.fuelAdd", body => items.AS_Cost(itemCost, body) && playerInfo.AS_FuelAdd(fuelAdd, body), Refusal.NoRequest);

    public static KestRequest? PlayerInfo_FuelRefresh(int fuelAdd, DateTime fuelRefreshTime) =>
        Queue("playerInfo.fuelRefresh", body => playerInfo.AS_FuelRefresh(fuelAdd, fuelRefreshTime, body), Refusal.NoRequest);

    public static KestRequest MissionCounters_Set(List<DataMissionCounter> setList) =>
        Queue("missionCounters.set", body => missionCounters.AS_Set(setList, body));

    public static KestRequest UserState_DialogAdd(string name) => Queue("userState.dialogAdd", body => userState.AS_DialogAdd(name, body));

    /// <summary>
    /// Unlike a dialog, a tutorial can be refused by the user state, in which case the refusal is
    /// Quiet.
    /// </summary>
    public static KestRequest? UserState_TutorialAdd(string name) =>
        Queue("userState.tutorialAdd", body => userState.AS_TutorialAdd(name, body), Refusal.Quiet);

    public static KestRequest TalentTech_Push() => Queue("talentTech.push", body => talentTech.DP_Save(body));

    public static KestRequest? TalentTech_Reset(IAmountChange amount) => Queue("talentTech.reset", body =>
    {
        // The amount pays for itself, whatever kind it is. Only after that is the tree reset, so a
        // player who cannot pay keeps his talents.
        if (!amount.AS_Cost(body)) return false;
        talentTech.AS_Reset(body);
        return true;
    }, Refusal.ErrorRequest);

    /// <summary>
    /// The claim goes before the grant: a level that the renown refuses yields no rewards.
    /// </summary>
    public static KestRequest? PlayerRenown_LevelRewardClaim(int level, DataPlayerRenown renown, List<IReward> rewardList) =>
        Queue("playerRenown.levelClaim", body => renown.AS_ClaimLevelReward(level, body) && Grant(rewardList, body), Refusal.ErrorRequest);

    /// <summary>
    /// Uses the same event name as the reward claim, but carries all the renowns that are due in
    /// one body and grants nothing.
    /// </summary>
    public static KestRequest PlayerRenown_LevelAffixUnlock(List<DataPlayerRenown> due) =>
        Queue("playerRenown.levelClaim", body => due.ForEach(renown => renown.AS_ClaimLevelAffix(body)));

    public static KestRequest NewUserMailGift_Require(DtrlPlayerStateNewMailGift dtrl) =>
        Queue("newUserMailGift.require", DtrlPlayerStateNewMailGift.AS_SetState);

    /// <summary>
    /// The cost is taken before the items are added. Account_TokenToMoney mirrors this, taking the
    /// items first and then paying out the money.
    /// </summary>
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
        // Stands before any change, so a request that the guard turns away leaves the claim and
        // the rewards untouched.
        if (Guard() is { } refused) return refused;
        var body = Body();
        if (!topUp.AS_VipLevelRewardClaim(vipLevel, body)) return Refuse(Refusal.NoRequest);
        // The rewards come from the configuration for this VIP level and not from the caller, as
        // they do in the other claims.
        Grant(RewardFactory.CreateByArray(ConfigPrivilege.GetVipReward(vipLevel)), body);
        // LineUp gets the first chance to take the request; only if it returns null does SendKey
        // send it.
        return LineUp(eventName, body) ?? SendKey(eventName, body);
    }

    public static KestRequest? Fund_LevelRewardClaim(int rewardId, int level, List<IReward> rewardList) =>
        ClaimFund(fund.IsGrowthClaim(rewardId), body => fund.AS_GrowthLevelClaim(rewardId, level, body), rewardList);

    /// <summary>
    /// Normal and advance rewards are claimed separately, so each branch pairs its own test with
    /// its own claim. Mixing them would test one track and claim on the other.
    /// </summary>
    public static KestRequest? Fund_MissionRewardClaim(int rewardId, int level, List<IReward> rewardList, bool isNormal) => isNormal
        ? ClaimFund(fund.IsMissionNormalClaim(rewardId), body => fund.AS_MissionNormalClaim(rewardId, level, body), rewardList)
        : ClaimFund(fund.IsMissionAdvanceClaim(rewardId), body => fund.AS_MissionAdvanceClaim(rewardId, level, body), rewardList);

    public static KestRequest Settlement_Collect(AccountChange add, bool isDouble) => Queue("settlement.collect", body =>
    {
        account.AS_Add(add, body);
        // Without a settlement the text is empty. The state's text thus tells up to when money was
        // paid, and its number counts the collections: 4 becomes 5.
        var paidUntil = QXWorldData.settlement?.lastMoneyAdd.ToTimestamp() ?? "";
        states.AS_SetValueOne(QXSettlementData.stateName, paidUntil, states.GetInt(QXSettlementData.stateName) + 1, body);
        // Only reported to the server. The amount in add was booked above as given and is not
        // doubled here.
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
        // The test was made by the caller before the body was built. A reward already claimed ends
        // here, with neither the fund nor the rewards changed.
        if (isClaimed) return false;
        claim(body);
        return Grant(rewards, body);
    }, Refusal.NoRequest);

    public static KestRequest Mail_Get() => Guard() ?? SendKey("mails.get", Body(body =>
    {
        // The language goes along with the request for the letters, as a name and as the file in
        // use.
        body.Add("lang", KestLocalization.languageName);
        body.Add("langFile", KestLocalization.langFileName);
    }));

    public static KestRequest Mail_Open(DataMail dataMail) => Queue("mails.open", body => mails.AS_Open(dataMail, body));
    public static KestRequest Mail_Delete(DataMail dataMail) => Queue("mails.delete", body => mails.AS_Delete(dataMail, body));

    /// <summary>
    /// There is no Grant here, unlike in the other claims; the whole claim is left to
    /// mails.AS_Claim.
    /// </summary>
    public static KestRequest? Mail_Claim(DataMail dataMail) =>
        Queue("mails.claim", body => mails.AS_Claim(dataMail, body), Refusal.NoRequest);

    /// <summary>Null when there is nothing to delete.</summary>
    public static KestRequest? Mail_DeleteAll() => Queue("mails.deleteAll", mails.AS_DeleteAll, Refusal.Quiet);

    /// <summary>Null when there is nothing to claim.</summary>
    public static KestRequest? Mail_ClaimAll() => Queue("mails.claimAll", mails.AS_ClaimAll, Refusal.Quiet);

    public static KestRequest? Shop_Buy(InfoShopProduct product, List<IReward> rewards) => Queue("shop.buy", body =>
    {
        body.Add("product", product.name);
        // Only for products with a gameCost, as the ! takes it for granted. The rewards are the
        // caller's, while the server is told just the product's name.
        return product.gameCost!.AS_Cost(body) && Grant(rewards, body);
    }, Refusal.NoRequest);

    /// <param name="chest">Named like the item that it costs.</param>
    /// <param name="luck">Has counted these openings; none for a chest without good luck.</param>
    public static KestRequest? Chest_Open(string chest, int count, List<IReward> rewards, DtrlPlayerStateGoodLuckOpenChest? luck) =>
        Queue("chest.open", body =>
        {
            body.Add("chest", chest);
            body.Add("count", count);
            // One item named like the chest is paid for each opening, so count 10 costs 10 of
            // them. Good luck and rewards follow only once that is paid.
            if (!QXWorldData.items.AS_Cost(new PlayerItemChange(chest, count), body)) return false;
            luck?.AS_SetState(body);
            return Grant(rewards, body);
        }, Refusal.NoRequest);

    /// <summary>
    /// The setters from here on differ in what they store: a text, a number, both, or prepared
    /// sets. In each the states may refuse, which gives an error request.
    /// </summary>
    public static KestRequest? PlayerStates_SetStrOne(string stateName, string valueStr) =>
        Queue("playerStates.setStrOne", body => states.AS_SetStrOne(stateName, valueStr, body), Refusal.ErrorRequest);

    public static KestRequest? PlayerStates_SetIntOne(string stateName, int valueInt) =>
        Queue("playerStates.setIntOne", body => states.AS_SetIntOne(stateName, valueInt, body), Refusal.ErrorRequest);

    public static KestRequest? PlayerStates_SetValueOne(string stateName, string valueStr, int valueInt) =>
        Queue("playerStates.setValueOne", body => states.AS_SetValueOne(stateName, valueStr, valueInt, body), Refusal.ErrorRequest);

    public static KestRequest? PlayerStates_SetValueOne(PlayerStateValueSet set) =>
        Queue("playerStates.setValueOne", body => states.AS_SetValueOne(set, body), Refusal.ErrorRequest);

    public static KestRequest? PlayerStates_SetValue(PlayerStateValueSet set) =>
        Queue("playerStates.setValue", body => states.AS_SetValue(set, body), Refusal.ErrorRequest);

    /// <summary>
    /// Sends the same event as the overload for a single set, with the whole list in one request.
    /// </summary>
    public static KestRequest? PlayerStates_SetValue(List<PlayerStateValueSet> setList) =>
        Queue("playerStates.setValue", body => states.AS_SetValue(setList, body), Refusal.ErrorRequest);
}
