/*
 * Moves the player's own progress: experience and level, fuel, mission counters, dialogs and
 * tutorials, talents and renown. The methods change the client's state at once and write the
 * change into the body that is queued. Where something is paid, the cost stands before the gain.
 * Experience is the one change here that is taken back by its answer.
 */
using static Game.QXWorldData;

namespace Game;

/// <content>Experience, fuel, research, renown, and what the player has been through.</content>
public static partial class DataAPI
{
    /// <summary>The server may still turn it down, with a code of its own in a good answer.</summary>
    public static KestRequest? PlayerBase_ExpAdd(int expAdd) =>
        Queue("playerBase.expAdd", body => playerBase.AS_ExpAdd(expAdd, body), Refusal.Quiet)?.AddRspSucc(request =>
        {
            // Success here means only that an answer came. With an expAdd of 50 and a code other
            // than 0, the same 50 are handed to the rollback, as AS_ExpAdd had already applied
            // them.
            if (request.rspCodeApp != 0) playerBase.ASRollback_ExpAdd(expAdd);
        });

    public static KestRequest PlayerBase_LevelUp(int levelAdd, int exp) => Queue("playerBase.levelUp", body =>
    {
        playerBase.AS_LevelUp(levelAdd, exp, body);
        // Has to follow AS_LevelUp, because it checks the talents against playerBase as it is
        // after the new level.
        talentTech.Check(playerBase);
    });

    public static KestRequest? PlayerInfo_FuelCost(int fuelCost) =>
        Queue("playerInfo.fuelCost", body => playerInfo.AS_FuelCost(fuelCost, body), Refusal.ErrorRequest);

    /// <summary>
    /// The consumes are paid before the fuel, and the fuel cost carries a label of its own,
    /// "EndlessSuperStart".
    /// </summary>
    public static KestRequest? PlayerInfo_SuperFuelCost(int fuelCost, List<IConsume> consumes) =>
        Queue("playerInfo.fuelSuperCost", body =>
            Pay(consumes, "SuperFuelCost", body) && playerInfo.AS_FuelCost(fuelCost, body, "EndlessSuperStart"), Refusal.ErrorRequest);

    /// <summary>
    /// The item is spent first; without it no fuel is added.
    /// </summary>
    public static KestRequest? PlayerInfo_FuelAdd(int fuelAdd, PlayerItemChange itemCost) =>
        Queue("playerInfo.fuelAdd", body => items.AS_Cost(itemCost, body) && playerInfo.AS_FuelAdd(fuelAdd, body), Refusal.NoRequest);

    public static KestRequest? PlayerInfo_FuelRefresh(int fuelAdd, DateTime fuelRefreshTime) =>
        Queue("playerInfo.fuelRefresh", body => playerInfo.AS_FuelRefresh(fuelAdd, fuelRefreshTime, body), Refusal.NoRequest);

    public static KestRequest MissionCounters_Set(List<DataMissionCounter> setList) =>
        Queue("missionCounters.set", body => missionCounters.AS_Set(setList, body));

    public static KestRequest UserState_DialogAdd(string name) => Queue("userState.dialogAdd", body => userState.AS_DialogAdd(name, body));

    public static KestRequest? UserState_TutorialAdd(string name) =>
        Queue("userState.tutorialAdd", body => userState.AS_TutorialAdd(name, body), Refusal.Quiet);

    public static KestRequest TalentTech_Push() => Queue("talentTech.push", body => talentTech.DP_Save(body));

    public static KestRequest? TalentTech_Reset(IAmountChange amount) => Queue("talentTech.reset", body =>
    {
        // The reset itself cannot refuse, so the payment alone decides whether the request goes
        // on.
        if (!amount.AS_Cost(body)) return false;
        talentTech.AS_Reset(body);
        return true;
    }, Refusal.ErrorRequest);

    /// <summary>
    /// The claim has to succeed before Grant runs, or a level that AS_ClaimLevelReward turns down
    /// would still give its rewards.
    /// </summary>
    public static KestRequest? PlayerRenown_LevelRewardClaim(int level, DataPlayerRenown renown, List<IReward> rewardList) =>
        Queue("playerRenown.levelClaim", body => renown.AS_ClaimLevelReward(level, body) && Grant(rewardList, body), Refusal.ErrorRequest);

    /// <summary>
    /// Shares its event with the reward claim above; the two differ in what the renowns write into
    /// the body. All that are due go into one request.
    /// </summary>
    public static KestRequest PlayerRenown_LevelAffixUnlock(List<DataPlayerRenown> due) =>
        Queue("playerRenown.levelClaim", body => due.ForEach(renown => renown.AS_ClaimLevelAffix(body)));

    public static KestRequest NewUserMailGift_Require(DtrlPlayerStateNewMailGift dtrl) =>
        Queue("newUserMailGift.require", DtrlPlayerStateNewMailGift.AS_SetState);
}
