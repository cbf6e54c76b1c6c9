namespace Game;

/// <content>Units that come and die, who hears of it, and the lists of the lanes.</content>
public partial class QXBattle
{
    /// <summary>A unit that waits longer than this for its start is let go.</summary>
    private const float longestPause = 8;

    /// <summary>Put the foremost unit of a lane first, for the side that travels up the field and for the other one.</summary>
    private static readonly Comparison<QXUnitAI> upwards = (a, b) => LeadingEdge(b, 1).CompareTo(LeadingEdge(a, 1));
    private static readonly Comparison<QXUnitAI> downwards = (a, b) => LeadingEdge(a, -1).CompareTo(LeadingEdge(b, -1));

    /// <summary>Registers a created unit; nothing once the outcome is decided.</summary>
    public static void AddUnit(Unit unit, QXUnitAI unitAi)
    {
        if (isGameStop || isGameQuit) return;
        unit.onDie += OnUnitDead;
        Tell(onUnitCreated, unit, unitAi);
        // A unit that was freed without dying may still be listed from its last life.
        Unlist(unitAi, unit.playerId);
        if (unitAi.isOtherUnit) otherUnits?[unit.playerId].AddLast(unitAi.listNodes.Take());
        else if (unitAi.channel >= 0) Insert(chlUnits![unit.playerId][unitAi.channel], unitAi, unit.playerId == 0 ? 1 : -1);
        var ofSide = unit.playerId == 0 ? onUnitCreatedPlayer0 : onUnitCreatedEnemy1;
        Guarded.Run(nameof(QXBattle), (ofSide, unit, unitAi.channel), static it => it.ofSide?.Invoke(it.unit, it.channel));
        if (unit.defenceType != DefenceType.Mini) statistics!.UnitCame(unit.playerId, unitAi.buildPoint);
    }

    /// <summary>Puts a unit before the first one that stands behind it.</summary>
    private static void Insert(KestLinkedList<QXUnitAI> lane, QXUnitAI unitAi, int forward)
    {
        var y = unitAi.unit.sceneObject.position.y * forward;
        for (var node = lane.First; node is not null; node = node.Next)
        {
            if (node.Value == null || node.Value.unit == null) KestLog.Warning("QXBattle: node.Value == null || node.Value.unit == null");
            else if (y > node.Value.unit.sceneObject.position.y * forward)
            {
                lane.AddBefore(node, unitAi.listNodes.Take());
                return;
            }
        }
        lane.AddLast(unitAi.listNodes.Take());
    }

    public static void OnUnitDead(Unit unit)
    {
        var ai = unit.sceneObject.Get<QXUnitAI>();
        if (ai == null)
        {
            KestLog.Warning("OnUnitDead:ai == null,unit: " + UnitManager.DebugMsg(unit));
            return;
        }
        Tell(onUnitDie, unit, ai);
        Unlist(ai, unit.playerId);
        if (unit.defenceType != DefenceType.Mini) statistics!.UnitDied(unit.playerId, ai.buildPoint);
    }

    private static void Tell(UnitEventDelegate? listeners, Unit unit, QXUnitAI ai) =>
        Guarded.Run(nameof(QXBattle), (listeners, unit, ai.channel),
            static it => it.listeners?.Invoke(it.unit, it.unit.playerId, it.channel));

    /// <summary>Takes a unit off its lane. Those that die leave it by themselves.</summary>
    internal static void Unlist(QXUnitAI ai, int playerId)
    {
        otherUnits?[playerId].Remove(ai);
        foreach (var lane in chlUnits![playerId]) lane.Remove(ai);
    }

    public static Unit? CreateUnitSummon(Unit summoner, string name, Vector3 position, float faceZ) =>
        CreateUnitByCreator(summoner, name, summoner.level, summoner.star, position, faceZ, true, "QXUnitAI_Summoned");

    /// <summary>Makes a unit for the side of another one; it appears, and then moves on.</summary>
    public static Unit? CreateUnitByCreator(
        Unit creator, string name, int level, int star, Vector3 position, float faceZ, bool additionalUseCreatorDriver, string? defaultAi)
    {
        var unit = UnitManager.IfSound(
            UnitManager.CreateSimpleUnitByCreator(creator.player, name, level, star, creator, additionalUseCreatorDriver));
        if (unit == null)
        {
            KestLog.Error("QXBattle.CreateUnitByCreator: create unit fail, name=" + name);
            return null;
        }
        unit.channel = creator.channel;
        unit.ResetPosition(position, faceZ);
        var ai = QXUnitAI.Create(unit, QXUnitAI.ClassFor(name, defaultAi ?? nameof(QXUnitAI)));
        ai.Init(GetBase(1 - creator.playerId, creator.channel)!, creator.playerId, creator.channel, creator);
        ai.PushCmd(QXUnitAI.CreateStop, 0);
        unit.AppearEffect(() => LetGo(ai));
        AddUnit(unit, ai);
        return unit;
    }

    /// <summary>Ends the pause after a unit's creation; one that comes too late for the battle stands still like all others.</summary>
    internal static void LetGo(QXUnitAI ai)
    {
        ai.ClearCmd();
        if (isGameStop) ai.PushCmd(QXUnitAI.Stop, 0);
        else if (craftCreateCmd is null) ai.PushCmd(QXUnitAI.QXMove, 0);
        else foreach (var command in craftCreateCmd) ai.PushCmd(command, 0);
        ai.isEntered = true;
        ai.unit.Valid();
    }

    public static void Enemy1BossCreate()
    {
        if (statistics is null) return;
        statistics.enemy1BossCreated++;
        statistics.enemy1BossAlive++;
        Guarded.Run(nameof(onEnemy1BossCreate), static () => onEnemy1BossCreate?.Invoke(statistics!.enemy1BossCreated));
    }

    public static void Enemy1BossDead()
    {
        if (statistics is null) return;
        statistics.enemy1BossAlive--;
        statistics.enemy1BossDead++;
    }

    /// <summary>The walk over all units of each frame, which also keeps the lanes in order.</summary>
    public static void UpdateList(Action<QXUnitAI, int, int>? updateUnitListFunc)
    {
        for (var player = 0; player < 2; player++)
        {
            if (otherUnits is not null) PlaceOthers(player);
            for (var lane = 0; lane < chlUnits![player].Length; lane++)
            {
                Walk(player, lane, updateUnitListFunc);
                chlUnits[player][lane].Sort(player == 0 ? upwards : downwards);
            }
        }
    }

    private static float LeadingEdge(QXUnitAI ai, int forward) => ai.unit.position.y + ai.unit.boundRadius * forward;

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
            ai.unit.channel = ai.channel = nearest;
            chlUnits![player][nearest].AddLast(ai.listNodes.Take());
        }
    }

    private static int _CheckNearestChannel(float x)
    {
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
            if (ai.PeekCmd2() is { cmdType: QXUnitAI.InitStop or QXUnitAI.CreateStop, timer: > longestPause } pause)
                EndLongPause(ai, pause);
        }
    }

    /// <summary>Takes out what is no unit any more.</summary>
    private static bool Keep(KestLinkedList<QXUnitAI> list, QXUnitAI? ai, int player, int? lane)
    {
        var isFreed = ai != null && ai.unit != null && ai.unit.isFree && ai.unit.freeTime + 1 < Time.now;
        if (ai != null && ai.unit != null && !isFreed) return true;
        list.Remove(ai!);
        if (isFreed)
        {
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
        LetGo(ai);
    }
}
