/*
 * Takes the time limit and the number of towers to destroy from the quest, and leaves building and
 * counting to TowerEvent. The count rises when a foot falls, and OnUpdate compares it with the
 * goal.
 */
namespace Game;

/// <summary>The battle is won by destroying enough of the enemy's towers in time.</summary>
public sealed class METower() : TowerEvent(player: 1, "EventEnemyTowerDead")
{
    private readonly QuestLine line = new("EventEnemyTowerDeadCount");

    /// <summary>
    /// Reads _mission, which the base OnStart sets before it builds the first foot.
    /// </summary>
    protected override string footName => _mission.faction == QXConst.alienFaction ? "Alien_TowerBase" : base.footName;

    public override void OnStart(QXMissionList.Mission mission, string paramStr)
    {
        QXBattle.gameTime = mission.quest.loseQuestParam1;
        base.OnStart(mission, paramStr);
    }

    public override void OnUpdate()
    {
        if (_towerDeadCount >= _mission.quest.questParam1 && !QXBattle.isGameStop) main.safeBox.GameWin();
        main.eventTurretShieldLock_ME = true;
        main.meQuestInfo += line.Text(_towerDeadCount, _mission.quest.questParam1);
    }
}
