/*
 * Works out how many fast fights the player can pay for and rolls what they bring, without
 * charging or granting anything itself. GenRecordReward fills two lists in one pass: a row of
 * rewards per fight for display, and the total that goes to the player. Each fight gets money,
 * then either mission drops or finds from the fast reward table. One QXBattleLoot serves the whole
 * batch, so the finds of all its fights draw on the same good-luck state, which is also handed
 * back to the caller.
 */
namespace Game;

/// <summary>Rolls what battles bring that are won without being played.</summary>
public static class QXFastFight
{
    private const int percent = 100;
    private const int aThird = 33;
    private const int missionDropRolls = 2;

    public static int GetFastFightCount(int maxCount) =>
        Affordable(maxCount, ConfigMisc._.BattleFuelCost, ConfigMisc._.BattleFastFightTokenCost);

    public static int GetFastFightCount_Pirate(int maxCount) =>
        Affordable(maxCount, ConfigMisc._.BattlePirateFuelCost, ConfigMisc._.BattlePirateTokenCost);

    /// <summary>
    /// The scarcest of three limits decides. With most 10, 45 fuel at 10 a fight and 3 tokens at 1
    /// a fight, it is min(10, 4, 3) = 3.
    /// </summary>
    private static int Affordable(int most, int fuelCost, int tokenCost)
    {
        // A cost of 0 gives no fights at all, and keeps the divisions below from throwing.
        if (fuelCost == 0 || tokenCost == 0) return 0;
        var byFuel = QXWorldData.playerInfo.fuel / fuelCost;
        var byTokens = QXWorldData.items[PlayerItemName.FastFightToken] / tokenCost;
        return Math.Min(most, Math.Min(byFuel, byTokens));
    }

    /// <param name="recordRewardShow">Gets what is shown for each fight.</param>
    /// <param name="totalRewardList">Gets what the player is given: all that was found, then experience and money as sums.</param>
    public static void GenRecordReward(
        BattleEnterInfo data, int fightCount, List<List<IReward>> recordRewardShow, List<IReward> totalRewardList,
        out DtrlPlayerStateGoodLuckBattleDrop glDrop)
    {
        var loot = new QXBattleLoot(isBattleQX: true);
        loot.Use(ConfigBattleQXDrop._);
        loot.questMoneyBase = ConfigBattleQXDrop.GetQuestMoneyBase(data.mode, data.diffcult, data.id);
        // RollFind checks and reduces this good-luck state, and the caller sends it along with the
        // rewards.
        glDrop = loot.dtrlGoodLuckBattleDrop;
        var isPirate = data.mode == QXGameMode.Pirate;
        // Other modes have no mission drop; their null makes RollMissionDrops return an empty
        // list, so they go on to RollFinds.
        var missionDrop = data.mode == QXGameMode.Mission ? InfoMissionDrop.GetReward(data.diffcult, data.id) : null;
        var experience = new RewardPlayerBaseExp(loot.questPlayerBaseExp);
        var allMoney = 0;
        // The lists belong to the caller and may hold an earlier batch, so both are emptied first.
        recordRewardShow.Clear();
        totalRewardList.Clear();
        for (var i = 0; i < fightCount; i++)
        {
            // Pirates pay their money twice, in place of a second find.
            var purse = new RewardAccount(AccountType.Money, RollMoney(loot.questMoneyBase));
            IReward[] pay = isPirate ? [purse, purse] : [purse];
            var found = RollMissionDrops(missionDrop);
            // A mission drop takes the place of the ordinary finds; they are rolled only when it
            // yields nothing.
            if (found.Count == 0) found = RollFinds(loot, isPirate ? 1 : 2);
            recordRewardShow.Add([experience, .. pay, .. found]);
            totalRewardList.AddRange(found);
            // For pirates the same purse stands in the row twice and counts twice: a purse of 150
            // adds 300.
            allMoney += pay.Sum(money => money.amount);
        }
        // Experience and money go in once as sums, while the rows show them per fight: 3 fights at
        // 20 experience give one reward of 60.
        totalRewardList.Add(new RewardPlayerBaseExp(fightCount * loot.questPlayerBaseExp));
        totalRewardList.Add(new RewardAccount(AccountType.Money, allMoney));
    }

    /// <summary>
    /// The second test is made only when the first has failed, so the bonuses don't add up. A base
    /// of 101 pays 202, 151 (151.5 truncated) or 101.
    /// </summary>
    private static int RollMoney(int moneyBase)
    {
        if (KestProbability.FastNewAndTest(aThird, percent)) return moneyBase * 2;
        return KestProbability.FastTest(aThird) ? Numbers.Truncate(moneyBase * 1.5f) : moneyBase;
    }

    private static List<IReward> RollMissionDrops(InfoReward? entry)
    {
        if (entry is null) return [];
        // Each roll is tested by itself, so the same entry can come 0, 1 or 2 times.
        var hits = Enumerable.Range(0, missionDropRolls)
            .Count(_ => KestProbabilityFloat.FastNewAndTest(ConfigBattleQXDrop._.MissionDropRewardProb, percent));
        return [.. Enumerable.Repeat(entry, hits).Select(RewardFactory.CreateFromQuest).OfType<IReward>()];
    }

    private static List<IReward> RollFinds(QXBattleLoot loot, int count)
    {
        // The level is rolled once per call, so both finds of a fight share it.
        var cLevel = ConfigCLevel.RandomByMaxPass() + QXWorldData.player.GetCLevelAdd();
        var mfLevel = QXWorldData.player.GetMFLevelAdd();
        // OfType drops the nulls, so there may be fewer finds than asked for.
        return [.. Enumerable.Range(0, count).Select(_ => RollFind(loot, mfLevel, cLevel)).OfType<IReward>()];
    }

    private static IReward? RollFind(QXBattleLoot loot, int mfLevel, int cLevel)
    {
        var luck = loot.dtrlGoodLuckBattleDrop;
        // A lucky draw returns here and skips the reduction below; it is null when there is no
        // good-luck table.
        if (luck.CheckGoodLuck(useMaxStep: true)) return loot.goodLuckDropRandom?.Create(mfLevel, cLevel, loot.questMoneyBase);
        var find = ConfigBattleQXDrop._.FastRewardRandom.Create(mfLevel, cLevel, loot.questMoneyBase);
        // An ordinary find of this quality or better reduces the good luck too. A null find
        // compares as false and leaves it alone.
        if (find?.quality >= PartQuality.Peerless4) luck.ReduceGoodLuck();
        return find;
    }
}
