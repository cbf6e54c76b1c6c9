namespace Game;

/// <summary>A pirate battle: a time limit, a slow enemy, hardly any skill points, and turrets that can be hurt from the start.</summary>
public sealed class MEPirate : MissionEvent
{
    public Skill? eventSkill;

    public override void OnStart(QXMissionList.Mission mission, string paramStr)
    {
        eventSkill = EventSkills.ForBase("EventPirate", player: 1);
        // Only its cast slows the pirates down; at full speed their waves overrun any fleet.
        eventSkill.Cast();
        QXBattle.gameTime = mission.quest.loseQuestParam2;
        if (QX2BattleMain.instance.Living() is not { } main) return;
        main.player0Building.skillPoint = 0;
        main.player0Building.skillRecoverSpeed = 0.1f;
    }

    public override void OnUpdate()
    {
        var main = QX2BattleMain.instance!;
        main.eventTurretFirstShieldLock = main.eventTurretShieldLock_ME = false;
    }
}
