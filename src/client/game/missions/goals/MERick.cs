namespace Game;

/// <summary>The battle is won by holding out, and lost with too many of the player's ships.</summary>
public sealed class MERick : MissionEvent
{
    /// <summary>The seconds that are left to hold out.</summary>
    public float timer;

    public Skill? eventSkill;

    private readonly QuestLines lines = new("EventHoldMinutes", "EventPlayerDeadCount");
    private int lossLimit;

    public override void OnStart(QXMissionList.Mission mission, string paramStr)
    {
        eventSkill = EventSkills.ForBase("EventLeave", player: 0);
        timer = mission.quest.questParam1;
        lossLimit = mission.quest.loseQuestParam1;
    }

    public override void OnUpdate()
    {
        var main = QX2BattleMain.instance!;
        var losses = QXBattle.statistics!.player0Dead;
        timer -= Time.step;
        main.eventTurretShieldLock_ME = true;
        if (timer <= 0 && !QXBattle.isGameStop) main.safeBox.GameWin();
        if (losses >= lossLimit) main.GameLose();
        main.meQuestInfo += lines.Text((Numbers.Truncate(timer), 0), (losses, lossLimit));
    }
}
