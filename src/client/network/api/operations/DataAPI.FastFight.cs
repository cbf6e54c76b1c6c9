/*
 * Settles several battles in one request, without play. Both overloads send the same event and
 * start with a record of the fight from FightRecord, then take the costs, note the progress and
 * end with GrantLoot. The plain one keeps its progress in missionCounters, the other in a cruise
 * fleet. A cost that gives false ends the chain before any loot is granted.
 */
using static Game.QXWorldData;

namespace Game;

/// <content>Battles that are settled without being played.</content>
public static partial class DataAPI
{
    public static KestRequest? Mission_FastFight(
        string mode, int id, int diffcult, string label, int fightCount, List<IReward>? rewards, PlayerItemChange playerItemCost,
        int fuelCost, DtrlPlayerStateGoodLuckBattleDrop? glDrop) =>
        Queue("mission.fastFight", body =>
        {
            body.Add("mission", FightRecord(mode, label, id, diffcult, fightCount));
            if (!items.AS_Cost(playerItemCost, body) || !PayFuel(fuelCost, body)) return false;
            // Only the mode "Mission" has its counter set, under the big mission's id; other modes
            // go straight to the loot.
            if (mode == "Mission") missionCounters.AS_Set(QXUtils.GetBigMissionId(mode, diffcult, id), fightCount, body);
            return GrantLoot(rewards, glDrop, body);
        }, Refusal.ErrorRequest);

    /// <summary>Settles battles of a patrol, which count as won.</summary>
    public static KestRequest? Mission_FastFight(
        string mode, int id, int diffcult, string label, int fightCount, List<IReward>? rewards, PlayerItemChange playerItemCost,
        int fuelCost, DataCruiseFleet fleet, int winPointAdd, DtrlPlayerStateGoodLuckBattleDrop? glDrop) =>
        Queue("mission.fastFight", body =>
        {
            body.Add("mission", FightRecord(mode, label, id, diffcult, fightCount));
            // One fightCount serves twice: 5 battles use up 5 of the fleet's battles and add 5
            // wins. Loot comes last, since GrantLoot cannot fail.
            return items.AS_Cost(playerItemCost, body)
                && PayFuel(fuelCost, body)
                && fleet.AS_BattleUse(fightCount, body)
                && fleet.AS_WinPointAdd(winPointAdd, body)
                && fleet.AS_WinCountAdd(fightCount, body)
                && GrantLoot(rewards, glDrop, body);
        }, Refusal.ErrorRequest);

    private static Json FightRecord(string mode, string label, int id, int diffcult, int fightCount) =>
        new() { { "mode", mode }, { "label", label }, { "id", id }, { "diffcult", diffcult }, { "fightCount", fightCount } };

    private static bool GrantLoot(List<IReward>? rewards, DtrlPlayerStateGoodLuckBattleDrop? glDrop, Json body)
    {
        if (glDrop is not null)
        {
            // Read before AS_SetState runs, so the body carries the count as it stood until then.
            body.Add("goodLuck", glDrop.GetGoodLuckCount());
            glDrop.AS_SetState(body);
        }
        return Grant(rewards, body);
    }
}
