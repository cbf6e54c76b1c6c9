/*
 * Tidies and sorts the lane lists while handing each listed unit to the caller's update function.
 * For each player, UpdateList first assigns the units of otherUnits to their nearest lane, then
 * walks and sorts that player's lanes. Both walks go over a rented copy, because entries leave the
 * real lists on the way. Keep decides which entries stay. InitChlUnit must have made the lists,
 * and Init errorUnits, before the first call.
 */
namespace Game;

/// <content>Keeps the lists of the lanes in order, and free of what is no unit any more.</content>
public partial class QXBattle
{
    /// <summary>A unit that waits longer than this for its start is let go.</summary>
    private const float longestPause = 8;

    /// <summary>
    /// Player 0 sorts by falling y + radius, player 1 by rising y - radius. With y 100, radius 20
    /// against y 110, radius 5, the first unit leads both ways: 120 beats 115, and 80 comes before
    /// 85.
    /// </summary>
    private static readonly Comparison<QXUnitAI> upwards = (a, b) => LeadingEdge(b, 1).CompareTo(LeadingEdge(a, 1));
    private static readonly Comparison<QXUnitAI> downwards = (a, b) => LeadingEdge(a, -1).CompareTo(LeadingEdge(b, -1));

    private static float LeadingEdge(QXUnitAI ai, int forward) => ai.unit.position.y + ai.unit.boundRadius * forward;

    /// <summary>The walk over all units of each frame, which also keeps the lanes in order.</summary>
    public static void UpdateList(Action<QXUnitAI, int, int>? updateUnitListFunc)
    {
        for (var player = 0; player < 2; player++)
        {
            // Runs before the lanes, so a unit placed here is walked and sorted in the same call.
            if (otherUnits is not null) PlaceOthers(player);
            for (var lane = 0; lane < chlUnits![player].Length; lane++)
            {
                Walk(player, lane, updateUnitListFunc);
                // Sorted after the walk, since the update function may move units.
                chlUnits[player][lane].Sort(player == 0 ? upwards : downwards);
            }
        }
    }

    /// <summary>Units without a lane count for the one that they are nearest to.</summary>
    private static void PlaceOthers(int player)
    {
        var list = otherUnits![player];
        using var walk = Scratch<QXUnitAI>.Rent();
        walk.list.AddRange(list);
        foreach (var ai in walk.list)
        {
            if (!Keep(list, ai, player, lane: null)) continue;
            var nearest = _CheckNearestChannel(ai.unit.position.x);
            if (nearest == ai.channel) continue;
            // Only the new lane gains an entry here; Walk drops the one in the old lane once it
            // sees that the channel differs.
            ai.unit.channel = ai.channel = nearest;
            chlUnits![player][nearest].AddLast(ai.listNodes.Take());
        }
    }

    private static int _CheckNearestChannel(float x)
    {
        // The strict comparison gives a tie to the lower lane: with lanes at -300, 0 and 300, x =
        // 150 yields lane 1. Without any lane the result is 0.
        var (nearest, best) = (0, 99999f);
        for (var lane = 0; lane < channelPosX.Length; lane++)
        {
            var distance = Math.Abs(x - channelPosX[lane]);
            if (distance < best) (nearest, best) = (lane, distance);
        }
        return nearest;
    }

    private static void Walk(int player, int lane, Action<QXUnitAI, int, int>? update)
    {
        var list = chlUnits![player][lane];
        using var walk = Scratch<QXUnitAI>.Rent();
        walk.list.AddRange(list);
        foreach (var ai in walk.list)
        {
            // Whoever died during the walk has left the lane already.
            if (ai != null && ai.unit != null && ai.unit.state == UnitState.Dying) continue;
            if (!Keep(list, ai, player, lane)) continue;
            if (ai!.isOtherUnit && ai.channel != lane) list.Remove(ai);
            Guarded.Run(nameof(UpdateList), (update, ai, player, lane), static to => to.update?.Invoke(to.ai, to.player, to.lane));
            // Checked after the update, which may have changed the command; a timer of exactly 8
            // still waits.
            if (ai.PeekCmd2() is { cmdType: QXUnitAI.InitStop or QXUnitAI.CreateStop, timer: > longestPause } pause)
                EndLongPause(ai, pause);
        }
    }

    /// <summary>Takes out what is no unit any more.</summary>
    private static bool Keep(KestLinkedList<QXUnitAI> list, QXUnitAI? ai, int player, int? lane)
    {
        // A freed unit gets a grace of 1: freed at 10, it stays listed through 11 and goes at the
        // first check after that.
        var isFreed = ai != null && ai.unit != null && ai.unit.isFree && ai.unit.freeTime + 1 < Time.now;
        if (ai != null && ai.unit != null && !isFreed) return true;
        list.Remove(ai!);
        if (isFreed)
        {
            // Freed units are kept in errorUnits, whereas entries without a unit are only logged.
            errorUnits![player].AddLast(ai!);
            KestLog.Warning(
                $"QXBattle{(lane is null ? "" : $"[{gameMode}]")}: unit is free but in chlList,unit={UnitManager.DebugMsg(ai!.unit)}");
            return false;
        }
        var missing = ai == null ? "node" : "node.unit";
        KestLog.Warning(lane is null
            ? $"QXBattle[{gameMode}][Other]: chlList {missing} is null"
            : $"QXBattle[{gameMode}]: chlList {missing} is null,playerId={player},channel={lane},missionId={missionId},mode={gameMode}");
        return false;
    }

    private static void EndLongPause(QXUnitAI ai, QXUnitAI.Cmd pause)
    {
        var name = pause.cmdType == QXUnitAI.CreateStop ? nameof(QXUnitAI.CreateStop) : nameof(QXUnitAI.InitStop);
        KestLog.Error(
            $"QXBattle[{gameMode}]: unit is {name} for long time, timer={Numbers.Text(pause.timer)}, gameTimer={Numbers.Text(gameTimer)}" +
            $", unit={UnitManager.DebugMsg(ai.unit)},battleTimerDebug={BattleTimer.DebugTimer(ai.unit.model)}");
        // Replaces the pending pause with the commands that follow a normal creation, or with Stop
        // once the outcome is decided.
        LetGo(ai);
    }
}
