using KestLua;

namespace Game;

/// <content>What the player has to do, whether he has done it, and how the battle ends.</content>
public partial class QX2BattleMain
{
    private const float baseFallWinDelay = 2;
    private const float baseFallLoseDelay = 1.2f;
    private const float atOnceDelay = 1.25f;
    private const float tutorialQuitDelay = 0.1f;

    /// <summary>All that the quest line is made of, so that it is only written anew when something of it has changed.</summary>
    private (int dead, int total, bool killAll, bool killLeast, int least, string events)? shownQuest;

    /// <summary>The ways to win, which are kept apart from what every script may call.</summary>
    public sealed class SafeBox(QX2BattleMain main)
    {
        /// <summary>The enemy's base blows up.</summary>
        public void GameWin()
        {
            if (!main.DecideByEvent(winner: 0)) return;
            main.baseHulls[1].SetDestroy();
            main.Win(winDelay);
        }

        public void GameWinAtOnce()
        {
            if (main.DecideByEvent(winner: 0)) main.Win(atOnceDelay);
        }

        /// <summary>The base of this player has fallen.</summary>
        public void BaseDestroy(int playerId)
        {
            if (!main.Decide(winner: playerId == 0 ? 1 : 0)) return;
            if (playerId == 0) main.Lose(baseFallLoseDelay);
            else main.Win(baseFallWinDelay);
        }
    }

    public void GameLose()
    {
        if (!DecideByEvent(winner: 1)) return;
        baseHulls[0].SetDestroy();
        Lose(winDelay);
    }

    private bool DecideByEvent(int winner)
    {
        if (!Decide(winner)) return false;
        QXBattle.eventGameEnd = true;
        return true;
    }

    protected override void _GameStop()
    {
        base._GameStop();
        // What is being dragged now has no effect any more.
        if (uiPlay != null) uiPlay.EndDrags();
    }

    protected override void ResultSettlement()
    {
        var quest = mission.quest;
        var hasSecond = !isTutorial && _QuestCompleteTest(quest.quest2, quest.questParam2);
        var hasThird = !isTutorial && _QuestCompleteTest(quest.quest3, quest.questParam3);
        resultQuest = [true, hasSecond, hasThird];
        resultStar = resultQuest.Count(met => met);
        resultStarOld = gameMode == QXGameMode.Mission ? QXWorldData.missionPass.GetStarCount(missionId, diffcult) : 0;
        base.ResultSettlement();
    }

    protected override void ResultSettlement_Fail()
    {
        if (gameMode == QXGameMode.Endless) QXWorldData.endless.Lose();
        base.ResultSettlement_Fail();
    }

    protected override void OnQuit()
    {
        if (gameMode != QXGameMode.Mission) return;
        var baseLeft = ShareOf(baseHulls[0].curHp, baseHulls[0].hp);
        KestLuaClient.Call("QXBattleSettlement.MissionQuit", diffcult, missionId, baseLeft, WeakestTurret());
    }

    private static float ShareOf(float left, float all) => all > 0 ? left / all : 0;

    /// <summary>The share of hit points that the player's weakest turret has left.</summary>
    private float WeakestTurret()
    {
        var least = 1f;
        foreach (var lane in baseHulls[0].unitBase)
        {
            if (!lane.isAlive || lane.turret == null) return 0;
            least = Math.Min(least, ShareOf(lane.turret.curHp, lane.turret.hp));
        }
        return least;
    }

    /// <summary>Leaving the tutorial leads back to the first menu; there is no lobby yet for a player without a ship.</summary>
    public void TutorialQuit()
    {
        if (QXBattle.isGameStop) return;
        _GameStop();
        FullScreenBlockController.instance.Living()?.blackMask.Show(1, true);
        Tweens.Call(tutorialQuitDelay, () => QXBattleSceneMain.instance!.QuitBattle(ReturnToLobby_Toturial)).Unscaled();
    }

    public override void ReturnToLobby() => QXLobbyMain.LeaveBattle(gameMode, missionId, diffcult, openBattleInfoWindow: false);

    private static void ReturnToLobby_Toturial()
    {
        NetProblemGameStop.EndErrorCheck();
        GameClient.LoginOut();
    }

    private void PlayEvents()
    {
        meQuestInfo = "";
        UpdateEvents();
        WriteQuest();
    }

    private void WriteQuest()
    {
        var statistics = QXBattle.statistics!;
        var now = (statistics.enemy1BossDead, statistics.enemy1BossTotalCount,
            bossKillMission, bossKillLeastMission, bossKillLeastCount, meQuestInfo);
        if (now == shownQuest) return;
        shownQuest = now;
        var aim = KestLocalization.FormatScene("Aim");
        var text = (aim + BossQuest(statistics) + meQuestInfo).Trim();
        questInfo = text == aim ? "" : text;
    }

    private string BossQuest(QXBattleStatistics statistics)
    {
        var dead = statistics.enemy1BossDead;
        if (bossKillMission) return KestLocalization.FormatScene("EventBossKillCount", dead, statistics.enemy1BossTotalCount);
        if (!bossKillLeastMission) return "";
        return KestLocalization.FormatScene("EventBossKillLeastCount", Math.Min(bossKillLeastCount, dead), bossKillLeastCount);
    }

    /// <summary>Of the lanes whose turret has fallen, the one with most enemies; -1 while all turrets stand.</summary>
    public int BrokenLane() => Enumerable.Range(0, chlCount)
        .Where(lane => !IsAlive(baseHulls[0].unitBase[lane].turret))
        .OrderByDescending(lane => QXBattle.chlUnits?[1][lane].Count ?? 0)
        .FirstOrDefault(-1);

    /// <summary>How far the player has come, a line for each thing that counts; in a plain attack what is left of the enemy's base.</summary>
    public string Progress()
    {
        var counts = questInfo == "" ? "" : questInfo[KestLocalization.FormatScene("Aim").Length..].Trim();
        if (mission.quest.quest1 != MissionQuestType.DestroyBase) return counts;
        var left = Numbers.Round(ShareOf(baseHulls[1].curHp, baseHulls[1].hp) * 100);
        return $"{KestLocalization.FormatScene("EventEnemyBaseLeft", left)}\n{counts}".Trim();
    }

    private bool _QuestCompleteTest(MissionQuestType questType, int param)
    {
        var statistics = QXBattle.statistics!;
        return questType switch
        {
            MissionQuestType.DestroyBase or MissionQuestType.MerchantPass or MissionQuestType.MerchantAttack
                or MissionQuestType.FiveMinutesLive => true,
            MissionQuestType.TurretLive => Turrets(0).Count(IsAlive) >= param,
            MissionQuestType.TurretNoDamaged => Turrets(0).Count(turret => IsAlive(turret) && turret!.curHp >= turret.hp) >= param,
            MissionQuestType.WinInTime => Numbers.Truncate(QXBattle.gameTimer) <= param,
            MissionQuestType.EnemyBossKill => statistics.enemy1BossDead >= statistics.enemy1BossTotalCount,
            MissionQuestType.EnemyTurretKill => Turrets(1).Count(turret => !IsAlive(turret)) >= param,
            MissionQuestType.PlayerShipDead => statistics.player0Dead < param,
            MissionQuestType.EnemyBossKillLeast => statistics.enemy1BossDead >= param,
            _ => AskEvents(questType, param),
        };
    }

    private bool AskEvents(MissionQuestType questType, int param)
    {
        var isMet = false;
        TellEvents(nameof(MissionEvent.QuestCompleteTest), Ask);
        return isMet;

        void Ask(MissionEvent missionEvent) => isMet = isMet || missionEvent.QuestCompleteTest(questType, param);
    }

    private IEnumerable<SimpleUnitTurret?> Turrets(int player) => baseHulls[player].unitBase.Select(lane => lane.turret);

    private static bool IsAlive(Unit? unit) => unit != null && unit.isAlive;
}
