/*
 * Compares the enemy's losses with the target from the quest on each update and ends the battle
 * once they reach it. The quest text is formatted only when the number changes, but added to
 * meQuestInfo each time.
 */
namespace Game;

/// <summary>The battle is won when enough enemies are destroyed; until then their turrets can't be hurt.</summary>
public class MEDestroy : MissionEvent
{
    private const int noticeEvery = 10;

    private int target;
    /// <summary>
    /// Starts at -1 so that the first update, with 0 dead, already writes the text.
    /// </summary>
    private int _preEnemyDeadCount = -1;
    private string progress = "";

    public override void OnStart(QXMissionList.Mission mission, string paramStr)
    {
        target = mission.quest.questParam1;
        if (QX2BattleMain.instance.Living() is not { } main) return;
        main.player0Building.recoverSpeed *= 2;
        main.player0Building.skillRecoverSpeed *= 2;
    }

    public override void OnUpdate()
    {
        var main = QX2BattleMain.instance!;
        var dead = QXBattle.statistics!.enemy1Dead;
        if (dead != _preEnemyDeadCount) Tell(dead);
        _preEnemyDeadCount = dead;
        main.eventTurretShieldLock_ME = true;
        if (dead >= target && !QXBattle.isGameStop) main.safeBox.GameWin();
        main.meQuestInfo += progress;
    }

    private void Tell(int dead)
    {
        progress = KestLocalization.FormatScene("EventEnemyDeadCount", dead, target);
        // Shows a notice at 10, 20, 30 and so on; the first test keeps 0 out, which 10 also
        // divides.
        if (dead > 0 && dead % noticeEvery == 0)
            KestMsgScrollManager.ShowMsg(KestLocalization.FormatScene("EventEnemyDestroy", dead, target));
    }

    /// <summary>
    /// The limit itself fails: with a param of 5, four lost ships pass and five do not.
    /// </summary>
    public override bool QuestCompleteTest(MissionQuestType type, int param) =>
        type == MissionQuestType.PlayerShipDead && QXBattle.statistics!.player0Dead < param;
}
