namespace Game;

/// <content>What a defeat teaches; the script of its screen asks.</content>
public partial class QX2BattleMain
{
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
}
