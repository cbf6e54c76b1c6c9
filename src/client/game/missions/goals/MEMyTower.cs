namespace Game;

/// <summary>The battle is won by holding out, and lost with too many of the player's towers.</summary>
public sealed class MEMyTower() : TowerEvent(player: 0, "EventPlayerTowerDead")
{
    /// <summary>The seconds that are left to hold out.</summary>
    public float timer;

    private readonly QuestLines lines = new("EventHoldMinutes", "EventPlayerTowerDeadCount");

    public override void OnStart(QXMissionList.Mission mission, string paramStr)
    {
        timer = mission.quest.questParam1;
        base.OnStart(mission, paramStr);
    }

    public override void OnUpdate()
    {
        main.eventTurretShieldLock_ME = true;
        timer -= Time.step;
        if (timer < 0 && !QXBattle.isGameStop) main.safeBox.GameWin();
        if (_towerDeadCount >= _mission.quest.loseQuestParam1) main.GameLose();
        main.meQuestInfo += lines.Text((Numbers.Truncate(timer), 0), (_towerDeadCount, _mission.quest.loseQuestParam1));
    }

    public override bool QuestCompleteTest(MissionQuestType type, int param) =>
        type == MissionQuestType.TowerLive && towerList.Count - _towerDeadCount >= param;
}
