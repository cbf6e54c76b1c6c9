namespace Game;

/// <content>Units that come and die, and who hears of it.</content>
public partial class QXBattle
{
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
}
