/*
 * Keeps the quest line up to date and judges the quests of a mission. PlayEvents lets the events
 * write their part, and WriteQuest joins it with the boss count, but only when one of the values
 * has changed. _QuestCompleteTest answers from statistics and turrets where it can and leaves
 * other quest types to the mission's events.
 */
namespace Game;

/// <content>The line that tells the player what to do, and whether he has done it.</content>
public partial class QX2BattleMain
{
    /// <summary>All that the line is made of, so that it is only written anew when one of them has changed.</summary>
    private (int dead, int total, bool killAll, bool killLeast, int least, string events)? shownQuest;

    private void PlayEvents()
    {
        // Cleared before the events run, so that text from the round before doesn't stay in the
        // line.
        meQuestInfo = "";
        UpdateEvents();
        WriteQuest();
    }

    private void WriteQuest()
    {
        var statistics = QXBattle.statistics!;
        var now = (statistics.enemy1BossDead, statistics.enemy1BossTotalCount,
            bossKillMission, bossKillLeastMission, bossKillLeastCount, meQuestInfo);
        // Before the first writing shownQuest is null and equals nothing, so the line is written
        // at least once.
        if (now == shownQuest) return;
        shownQuest = now;
        var aim = KestLocalization.FormatScene("Aim");
        var text = (aim + BossQuest(statistics) + meQuestInfo).Trim();
        // With nothing after the heading, the line is left empty instead of showing the heading
        // alone.
        questInfo = text == aim ? "" : text;
    }

    private string BossQuest(QXBattleStatistics statistics)
    {
        var dead = statistics.enemy1BossDead;
        if (bossKillMission) return KestLocalization.FormatScene("EventBossKillCount", dead, statistics.enemy1BossTotalCount);
        if (!bossKillLeastMission) return "";
        // Capped at the goal: 5 dead bosses with a goal of 3 show as 3 of 3.
        return KestLocalization.FormatScene("EventBossKillLeastCount", Math.Min(bossKillLeastCount, dead), bossKillLeastCount);
    }

    private bool _QuestCompleteTest(MissionQuestType questType, int param)
    {
        var statistics = QXBattle.statistics!;
        // The first group needs no test here and counts as met. Time is cut to whole seconds, so
        // 300.9 still meets a limit of 300. Losses must stay below the parameter: 3 allows two
        // lost ships.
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

        // One event that says yes is enough, and later ones are no longer asked; without events
        // the quest isn't met.
        void Ask(MissionEvent missionEvent) => isMet = isMet || missionEvent.QuestCompleteTest(questType, param);
    }

    private IEnumerable<SimpleUnitTurret?> Turrets(int player) => baseHulls[player].unitBase.Select(lane => lane.turret);

    /// <summary>
    /// A lane without a turret counts as one whose turret is dead, also when the enemy's losses are
    /// counted.
    /// </summary>
    private static bool IsAlive(Unit? unit) => unit != null && unit.isAlive;
}
