using System.Text;

namespace Game;

/// <summary>Compares the forces of both sides lane by lane, for players that decide by themselves.</summary>
public sealed class QX3Analysis
{
    /// <summary>What a unit of a player's own design counts.</summary>
    private const int assembledPoint = 30;

    /// <summary>A lane isn't in danger as long as the enemy has no more than this much more there.</summary>
    private const int safeSurplus = 3;

    public readonly ChlForce[] myData = [new(), new(), new()];
    public readonly ChlForce[] oppData = [new(), new(), new()];

    /// <summary>By lane, from -1, where only the enemy is, to 1.</summary>
    public readonly float[] adv = new float[QXConst.battleQXMoveChannelCount];

    /// <summary>The lanes in danger, the worst first.</summary>
    public readonly List<int> riskChl = [];

    public int mostAdv;
    public int leastAdv;

    /// <summary>Where the enemy is strongest; -1 when he has nothing.</summary>
    public int mostEnemyPoint;

    /// <summary>Where the enemy's lead is largest; -1 when he leads nowhere.</summary>
    public int mostEnemyPointDiff;

    /// <summary>One side's force on one lane.</summary>
    public sealed class ChlForce
    {
        public int point;
        public int count;

        /// <summary>How far the foremost unit has come: 0 at its start line, 1 at the enemy's base.</summary>
        public float maxDisRate;

        public float averageDisRate;

        public void Calc(KestLinkedList<QXUnitAI> units, bool up2down)
        {
            point = 0;
            count = 0;
            maxDisRate = 0;
            averageDisRate = 0;
            var forward = up2down ? -1 : 1;
            var way = QXConst.battleQXBasePosY + QXBattle.battleStartPosY;
            for (var node = units.First; node is not null; node = node.Next)
            {
                if (node.Value == null || node.Value.isOtherUnit || node.Value.unit.isSpecial) continue;
                var rate = (node.Value.unit.position.y * forward + QXBattle.battleStartPosY) / way;
                count++;
                averageDisRate += rate;
                maxDisRate = MathF.Max(rate, maxDisRate);
                point += PointOf(node.Value.unit);
            }
            if (count > 0) averageDisRate /= count;
        }

        private static int PointOf(Unit unit)
        {
            if (QXUnitConfigDefine.Get(unit.unitName) is { } config) return Numbers.Round(config.strength);
            return unit.isAssemblyUnit ? assembledPoint : 0;
        }
    }

    public void Analysis(KestLinkedList<QXUnitAI>[] myChlUnits, KestLinkedList<QXUnitAI>[] oppChlUnits, bool isEnemy)
    {
        mostAdv = 0;
        leastAdv = 0;
        mostEnemyPoint = -1;
        mostEnemyPointDiff = -1;
        for (var lane = 0; lane < adv.Length; lane++)
        {
            myData[lane].Calc(myChlUnits[lane], isEnemy);
            oppData[lane].Calc(oppChlUnits[lane], !isEnemy);
            Rank(lane);
        }
        FindRisks();
    }

    /// <summary>Works out the advantage on a lane, and compares the lane with those before it.</summary>
    private void Rank(int lane)
    {
        var sum = myData[lane].point + oppData[lane].point;
        adv[lane] = sum != 0 ? (float)-Surplus(lane) / sum : 0;
        if (adv[lane] > adv[mostAdv]) mostAdv = lane;
        if (adv[lane] < adv[leastAdv]) leastAdv = lane;

        var mostPoints = mostEnemyPoint < 0 ? 0 : oppData[mostEnemyPoint].point;
        if (oppData[lane].point > mostPoints) mostEnemyPoint = lane;
        var mostSurplus = mostEnemyPointDiff < 0 ? 0 : Surplus(mostEnemyPointDiff);
        if (Surplus(lane) > mostSurplus) mostEnemyPointDiff = lane;
    }

    /// <summary>How much more the enemy has on a lane.</summary>
    public int Surplus(int lane) => oppData[lane].point - myData[lane].point;

    /// <summary>By how many points the opponent is stronger in all lanes in danger together.</summary>
    public int RiskSurplus()
    {
        var sum = 0;
        foreach (var lane in riskChl) sum += Surplus(lane);
        return sum;
    }

    /// <summary>Lanes that are equally bad come in random order.</summary>
    private void FindRisks()
    {
        riskChl.Clear();
        var start = KestRandom.Range(0, adv.Length);
        for (var i = 0; i < adv.Length; i++)
        {
            var lane = (start + i) % adv.Length;
            if (!IsAtRisk(lane)) continue;
            var place = riskChl.Count;
            while (place > 0 && adv[riskChl[place - 1]] > adv[lane]) place--;
            riskChl.Insert(place, lane);
        }
    }

    private bool IsAtRisk(int lane)
    {
        var isPressed = oppData[lane].averageDisRate > 0.7f && adv[lane] <= -0.25f;
        var isBreached = oppData[lane].maxDisRate > 0.85f && adv[lane] <= -0.333f;
        return Surplus(lane) > safeSurplus && (isPressed || isBreached);
    }

    public string ToText()
    {
        var text = new StringBuilder("危险路:");
        foreach (var lane in riskChl) text.Append(lane).Append(',');
        return text.Append('\n').ToString();
    }
}
