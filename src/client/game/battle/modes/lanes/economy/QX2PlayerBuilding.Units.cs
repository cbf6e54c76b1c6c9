namespace Game;

/// <content>What it buys.</content>
public partial class QX2PlayerBuilding
{
    private const float buildInterval = 0.2f;

    /// <summary>A unit that is paid with skill points, and holds them back while it lives.</summary>
    public bool IsSkillPointUnit(int index) => unitBuildSkillPoint[index] >= unitBuildPoint[index];

    public bool IsLimit(int index) => unitLimitCount[index] > 0 && unitLimitCounter[index] >= unitLimitCount[index];

    /// <summary>How many of a unit its points would pay.</summary>
    public int MaxBuildCount(int idx)
    {
        var cost = CostOf(idx);
        return cost == 0 ? 0 : PointsFor(idx) / cost;
    }

    private int CostOf(int idx) => IsSkillPointUnit(idx) ? unitBuildSkillPoint[idx] : unitBuildPoint[idx];
    private int PointsFor(int idx) => IsSkillPointUnit(idx) ? skillPoint : point;

    /// <summary>
    /// Buys units for a lane, the first at once and the others one after another; the caller has to ask whether the limit allows them.
    /// </summary>
    /// <param name="offsetX">Where a single unit begins; 0 lets the battle choose.</param>
    /// <returns>0 when nothing was bought.</returns>
    public int CreateUnit(int idx, int channelIdx, int count, float offsetX)
    {
        if (idx < 0 || QXBattle.isGameStop || idx >= unitInfos.Count || unitInfos[idx] is null) return 0;
        if (Pay(idx)) Build(idx, channelIdx, count == 1 ? offsetX : 0);
        else if (count == 1) return 0;
        for (var i = 1; i < count && Pay(idx); i++) QXBattle.monoInstance!.StartRoutine(BuildLater(idx, channelIdx, i * buildInterval));
        return Math.Max(count, 1);
    }

    /// <summary>From its payment on, a unit counts against its limit.</summary>
    private bool Pay(int idx)
    {
        var cost = CostOf(idx);
        if (PointsFor(idx) < cost) return false;
        if (IsSkillPointUnit(idx)) HoldSkillPoints(cost);
        else point -= cost;
        if (unitLimitCount[idx] > 0) unitLimitCounter[idx]++;
        return true;
    }

    private void HoldSkillPoints(int amount)
    {
        skillPoint -= amount;
        skillPointHold += amount;
    }

    private IEnumerator<Wait> BuildLater(int idx, int channelIdx, float delay)
    {
        yield return Wait.Seconds(delay);
        Build(idx, channelIdx, 0);
    }

    private void Build(int idx, int channelIdx, float offsetX)
    {
        var main = QX2BattleMain.instance!;
        var unit = main.CreateUnit(_playerId, unitInfos[idx]!, channelIdx, offsetY: 0, center: false, offsetX, mustCreate: false);
        unitLimitCounterList[idx]?.AddLast(unit);
        if (IsSkillPointUnit(idx)) skillPointHolders.AddLast(new SkillPointHolder(unit, CostOf(idx)));
    }
}
