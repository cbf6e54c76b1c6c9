/*
 * Counts a timer down from the quest's first parameter and wins the battle when it falls below
 * zero. OnStart sets the points and recovery of both sides once, while OnUpdate sets the shield
 * locks anew each time.
 */
namespace Game;

/// <summary>A retreat: the player has to hold out with the points that he begins with.</summary>
public sealed class MELeave : MissionEvent
{
    /// <summary>The seconds that are left to hold out.</summary>
    public float timer;

    /// <summary>
    /// Made in OnStart but not cast here, unlike the one in MEPirate.
    /// </summary>
    public Skill? eventSkill;

    private readonly QuestLine line = new("EventHoldMinutes");

    public override void OnStart(QXMissionList.Mission mission, string paramStr)
    {
        timer = mission.quest.questParam1;
        eventSkill = EventSkills.ForBase("EventLeave", player: 0);
        if (QX2BattleMain.instance.Living() is not { } main) return;
        main.enemy1Building.point = 0;
        var building = main.player0Building;
        building.point = 25;
        building.skillPoint = 0;
        building.recoverSpeed = building.skillRecoverSpeed = 0.1f;
        building.disableRecover = true;
    }

    public override void OnUpdate()
    {
        // Without a living battle the timer stands still too.
        if (QX2BattleMain.instance.Living() is not { } main) return;
        main.eventTurretShieldLock_ME = main.eventTurretShieldLock = true;
        main.eventTurretFirstShieldLock = false;
        timer -= Time.step;
        if (timer < 0 && !QXBattle.isGameStop) main.safeBox.GameWin();
        // QuestLine formats again only when the truncated number changes, so 12.9 and 12.1 share
        // one text.
        main.meQuestInfo += line.Text(Numbers.Truncate(timer));
    }
}
