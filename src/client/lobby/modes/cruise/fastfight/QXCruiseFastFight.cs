/*
 * Settles a run of cruise battles by rolling their rewards instead of playing them. FastFight has
 * _GenRecordReward make one Fight for each enemy, then sums the fights into a single request with
 * their rewards and costs. The same pass fills the static record lists, which hold the last run
 * only and are what a window shows. Quests hear of the wins through TellQuests, and only after the
 * request has succeeded.
 */
using static Game.QXWorldData;

namespace Game;

/// <summary>Wins a cruise fleet's next battles without fighting them, until it meets an enemy that has to be fought.</summary>
public static class QXCruiseFastFight
{
    public const int stars = 1;

    /// <summary>
    /// This is the number of rolls; a roll that yields nothing is dropped, so a fight may bring
    /// fewer finds.
    /// </summary>
    private const int findsPerFight = 2;

    private static readonly QXCruiseMode[] modes = [QXCruiseMode.Guerrilla, QXCruiseMode.Normal, QXCruiseMode.Boss];

    /// <summary>For each fight of the last run, what is shown of it and whom it met.</summary>
    public static List<List<IReward>> recordRewardShowList { get; } = [];
    /// <summary>
    /// Filled in step with recordRewardShowList, so that one index means the same fight in both.
    /// </summary>
    public static List<string> fleetNameKeyList { get; } = [];

    /// <summary>
    /// The number asked for; when realFightCount stays below it, the run was stopped early.
    /// </summary>
    public static int requireFightCount { get; private set; }
    public static int realFightCount => recordRewardShowList.Count;

    private static int fuelCost => ConfigMisc._.BattleCruiseFuelCost;
    private static int tokenCost => ConfigMisc._.BattleCruiseFastFightTokenCost;

    /// <summary>One fight against an enemy of a kind, with what was found in it.</summary>
    private sealed record Fight(QXCruiseMode mode, IReward[] finds)
    {
        /// <summary>
        /// Read once when the fight is made, so its row and the total count the same sum.
        /// </summary>
        internal int money { get; } = ConfigCruiseDrop.GetQuestMoneyBase(mode);
        internal int winPoints => ConfigCruise._.WinPointRewardList[(int)mode];
    }

    /// <summary>How many fights the player can pay for.</summary>
    public static int GetFastFightCount(int maxCount, int battleCount)
    {
        // A token cost of 0 allows no fights at all, while a fuel cost below 1 sets no limit. With
        // a maximum of 10, 6 battles left, 25 tokens at 5 each and 40 fuel at 10 each, the limits
        // are 10, 6, 5 and 4, so the answer is 4.
        var byTokens = tokenCost == 0 ? 0 : items[PlayerItemName.FastFightToken] / tokenCost;
        var byFuel = fuelCost < 1 ? maxCount : playerInfo.fuel / fuelCost;
        return Math.Min(Math.Min(maxCount, battleCount), Math.Min(byTokens, byFuel));
    }

    /// <summary>Rolls the fights, applies what they cost and bring, and tells the server.</summary>
    public static KestRequest? FastFight(DataCruiseFleet playerFleet, QXCruiseEnemyInfo curEnemyInfo, int fightCount,
        out int realFightCount)
    {
        requireFightCount = fightCount;
        var fights = _GenRecordReward(playerFleet, curEnemyInfo, fightCount);
        realFightCount = fights.Count;
        var winPoints = fights.Sum(fight => fight.winPoints);
        // The finds stay separate, but experience, money and medals are each joined into one
        // reward for the whole run.
        List<IReward> totalRewardList =
        [
            .. fights.SelectMany(fight => fight.finds),
            Experience(fights.Count), Money(fights.Sum(fight => fight.money)), Medals(winPoints),
        ];
        var tokens = new PlayerItemChange(PlayerItemName.FastFightToken, fights.Count * tokenCost);
        var id = playerFleet.winPoint;
        var diffcult = (int)curEnemyInfo.mode;
        var mission = QXUtils.GetMissionStr(QXGameMode.Cruise, diffcult, id);
        var request = DataAPI.Mission_FastFight(QXGameMode.Cruise, id, diffcult, mission, fights.Count, totalRewardList, tokens,
            fights.Count * fuelCost, playerFleet, winPoints, glDrop: null);
        // The fights are held by the callback itself, so a new run that clears the static lists
        // doesn't change what the quests are told.
        request?.AddRspSucc(_ => TellQuests(playerFleet, fights));
        return request;
    }

    // The next enemy is rolled after the last fight too: one that has to be fought then waits for the fleet.
    private static List<Fight> _GenRecordReward(DataCruiseFleet fleet, QXCruiseEnemyInfo? enemy, int fightCount)
    {
        recordRewardShowList.Clear();
        fleetNameKeyList.Clear();
        List<Fight> fights = [];
        // Ends at the asked count or when no further enemy is handed out. If 5 fights are asked
        // for and the third is followed by null, 3 are returned.
        while (enemy is not null && fights.Count < fightCount)
        {
            fights.Add(_FillOne(fleet, enemy));
            fleet.GetForFastFight(out enemy);
        }
        return fights;
    }

    private static Fight _FillOne(DataCruiseFleet fleet, QXCruiseEnemyInfo enemy)
    {
        // An empty name is only logged: the fight still counts, and the empty key goes into the
        // list to keep the indexes aligned.
        if (enemy.nameKey == "") EngineLog.Error($"有一个BUG无法重现:{enemy.nameKey}:{enemy.MFLevel}");
        var fight = new Fight(enemy.mode, RollFinds(fleet, enemy.mode));
        IReward[] pay = [Experience(1), Medals(fight.winPoints), Money(fight.money)];
        // Pay of zero is left out of the row, though the request's total still holds such rewards.
        recordRewardShowList.Add([.. pay.Where(reward => reward.amount > 0), .. fight.finds]);
        fleetNameKeyList.Add(enemy.nameKey);
        return fight;
    }

    private static IReward[] RollFinds(DataCruiseFleet fleet, QXCruiseMode mode)
    {
        var drops = ConfigCruiseDrop._;
        var table = mode switch
        {
            QXCruiseMode.Boss => drops.FastRewardBossRandom,
            QXCruiseMode.Normal => drops.FastRewardNormalRandom,
            _ => drops.FastRewardRandom,
        };
        var contentLevel = ConfigCLevel.GetRandom_Cruise(mode) + player.GetCruiseCLevelAdd(fleet);
        var luck = drops.FleetMFLevel[fleet.id] + player.GetCruiseMFLevelAdd(fleet);
        var money = ConfigCruiseDrop.GetQuestMoneyBase(mode);
        // The content level and luck are worked out once and shared by both rolls of the fight.
        return [.. Enumerable.Range(0, findsPerFight).Select(_ => table.Create(luck, contentLevel, money)).OfType<IReward>()];
    }

    /// <summary>
    /// Makes one call for each kind of enemy that was beaten. Normal, Normal and Boss give two
    /// calls: Boss with 1 win and, before it, Normal with 2.
    /// </summary>
    private static void TellQuests(DataCruiseFleet fleet, List<Fight> fights)
    {
        foreach (var mode in modes)
        {
            var won = fights.FindAll(fight => fight.mode == mode);
            IReward[] finds = [.. won.SelectMany(fight => fight.finds)];
            if (won.Count > 0)
                KestLuaClient.Call("QuestSystem.OnFastGameWin", QXGameMode.Cruise, (int)mode, fleet.winPoint, stars, won.Count, finds);
        }
    }

    private static RewardPlayerBaseExp Experience(int fights) => new(fights * ConfigCruiseDrop._.QuestPlayerBaseExp);
    private static RewardAccount Money(int amount) => new(AccountType.Money, amount);
    private static RewardPlayerItem Medals(int amount) => new(PlayerItemName.CruiseWinPoint, amount);
}
