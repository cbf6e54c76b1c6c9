using static Game.QXUnitPosition;

namespace Game;

/// <summary>
/// Builds for the player while he lets it: waves by plan, fast ships for lanes that can be taken, and help where there is danger.
/// </summary>
public sealed class QXAutoBattlePlayerAI
{
    private const int customUnitSlot = 4;

    /// <summary>Seconds before the first capture rush, and between two on a lane.</summary>
    private const float firstCapture = 20, captureInterval = 10;

    /// <summary>Up to so many enemies, by strength, a lane can be taken.</summary>
    private const int weakForce = 5;

    private const int captureBudget = 10;

    public readonly QX2PlayerBuilding building;
    public readonly QX3Analysis analysis = new();

    /// <summary>What is paid with build points, and what with skill points.</summary>
    private Purse[] purses = [];

    private readonly float[] _captureTimers = new float[QXConst.battleQXMoveChannelCount];
    private float analysisTimer = 1;

    public bool enableSimpleUnit { get; private set; }
    public bool enableCustomUnit { get; private set; }

    public QXAutoBattlePlayerAI(QX2PlayerBuilding building, bool[] autoBuild)
    {
        this.building = building;
        Array.Fill(_captureTimers, firstCapture);
        InitSimpleUnit(autoBuild);
        InitCustomUnit(autoBuild);
    }

    /// <summary>Takes the slots that may build, and plans anew.</summary>
    public void InitSimpleUnit(bool[] autoBuild)
    {
        purses = [new Purse(building, isSkillPoint: false), new Purse(building, isSkillPoint: true)];
        enableSimpleUnit = false;
        for (var i = 0; i < building.unitInfos.Count; i++)
        {
            if (!autoBuild[i]) continue;
            enableSimpleUnit = true;
            if (building.unitInfos[i] is { } info) purses[building.IsSkillPointUnit(i) ? 1 : 0].Add(i, info.name);
        }
        if (!enableSimpleUnit) return;
        foreach (var purse in purses) purse.PlanNext();
    }

    public void InitCustomUnit(bool[] autoBuild) => enableCustomUnit = autoBuild[customUnitSlot];

    /// <summary>Decides once a second.</summary>
    public void Update()
    {
        analysisTimer -= Time.step;
        for (var lane = 0; lane < _captureTimers.Length; lane++) _captureTimers[lane] -= Time.step;
        if (analysisTimer > 0) return;
        if (enableCustomUnit && !building.isNoneCustomUnit && building.isCustomUnitReady) building.CreateCustomUnit(1, 0);
        if (!enableSimpleUnit) return;
        analysisTimer = 1;
        analysis.Analysis(QXBattle.chlUnits![0], QXBattle.chlUnits[1], false);
        TakeLanes();
        if (analysis.riskChl.Count > 0) Defend();
        else FollowPlans();
    }

    private void TakeLanes()
    {
        if (!Array.Exists(purses, static purse => purse.roles.Has(QXUnitPosition.Speed))) return;
        for (var lane = 0; lane < _captureTimers.Length; lane++)
        {
            if (_captureTimers[lane] > 0 || IsMine(lane) || analysis.oppData[lane].point > weakForce) continue;
            foreach (var purse in purses)
                if (purse.roles.Has(QXUnitPosition.Speed)) purse.Rush(lane, captureBudget);
            Note($"抢攻 =>{lane}");
            _captureTimers[lane] = captureInterval;
        }
    }

    private static bool IsMine(int lane) => QX2BattleMain.instance!.channelCaptures[lane].curOwn == QX2ChannelCapture.Own.Player;

    /// <summary>Carries out the plans that it can pay. One can pull the other along with fewer ships, an empty one too.</summary>
    private void FollowPlans()
    {
        var paysFirst = purses[0].canPayPlan;
        var paysSecond = purses[1].canPayPlan;
        if (paysFirst) CarryOut(purses[0]);
        if (paysSecond) CarryOut(purses[1]);
        if (paysFirst == paysSecond || KestRandom.Range(0, 3) != 0) return;
        var late = paysFirst ? purses[1] : purses[0];
        Note($"连带执行{late.name}计划");
        late.BuildPlan(analysis, isReduced: true);
    }

    private void CarryOut(Purse purse)
    {
        purse.BuildPlan(analysis, isReduced: false);
        purse.PlanNext();
    }

    /// <summary>With few points all of them go to the worst lane, else each lane gets its share.</summary>
    private void Defend()
    {
        var surplus = analysis.RiskSurplus();
        var isPoor = (float)building.point / surplus < 0.7f;
        foreach (var lane in analysis.riskChl)
        {
            var share = isPoor ? 1 : (float)analysis.Surplus(lane) / surplus;
            // Both are read before the first purse is opened.
            var buildPoints = Numbers.Truncate(share * purses[0].points);
            var skillPoints = Numbers.Truncate(share * purses[1].points);
            purses[0].Defend(lane, buildPoints);
            purses[1].Defend(lane, skillPoints);
            if (isPoor) return;
        }
    }

    private static void Note(string text) => KestLog.Info2("QXAutoBattlePlayerAI: " + text);

    /// <summary>A wave: how many of which units. A unit can be in it twice.</summary>
    public sealed class Plan
    {
        /// <summary>What it costs in all.</summary>
        public int point;

        /// <summary>The planned wave goes down two lanes.</summary>
        public bool twoChannel;

        public readonly List<int> unitIdx = [];
        public readonly List<int> count = [];

        public void Clear()
        {
            point = 0;
            twoChannel = false;
            unitIdx.Clear();
            count.Clear();
        }

        internal void Add(int unit, int number, int cost)
        {
            unitIdx.Add(unit);
            count.Add(number);
            point += number * cost;
        }

        internal string ToText() => string.Concat(unitIdx.Zip(count, (unit, number) => $"{unit}({number}) "));
    }

    /// <summary>One of the two currencies: what it can pay, and its next plan.</summary>
    private sealed class Purse(QX2PlayerBuilding building, bool isSkillPoint)
    {
        private const int smallestBudget = 8;

        /// <summary>The roles of a wave in the order in which they are paid; the last one gets what is left.</summary>
        private static readonly KestWeightEvent<QXUnitPosition[]> pairs = Table(
            ([Support, Carry], 1), ([Support, Tank], 1), ([Support, Main], 1), ([Carry, Main], 1), ([Main, Carry], 1),
            ([Tank, Main], 1), ([Main], 1));

        private static readonly KestWeightEvent<QXUnitPosition[]> oneLane = Table(
            ([Speed], 1), ([Support, Carry], 1), ([Support, Tank], 1), ([Support, Main], 1), ([Support, Carry, Main], 1),
            ([Support, Main, Tank], 1), ([Support, Tank, Main], 1),
            ([Carry, Main], 0.5f), ([Main, Carry], 0.5f), ([Tank, Main], 0.5f), ([Main], 0.5f));

        private static readonly KestWeightEvent<QXUnitPosition[]> skillPointWaves = Table(
            ([Speed], 1), ([Support, Carry], 1), ([Support, Tank], 1), ([Support, Main], 1), ([Carry, Main], 0.5f), ([Main, Carry], 0.5f),
            ([Tank, Main], 0.5f), ([Main], 1));

        internal readonly UnitRoles roles = new();
        internal readonly Plan plan = new();
        private readonly Plan help = new();
        private int highestCost;

        internal string name => isSkillPoint ? "辐能" : "电力";
        internal int points => isSkillPoint ? building.skillPoint : building.point;
        internal bool canPayPlan => points >= plan.point;

        private static KestWeightEvent<QXUnitPosition[]> Table(params (QXUnitPosition[] roles, float weight)[] entries)
        {
            var table = new KestWeightEvent<QXUnitPosition[]>();
            foreach (var (roles, weight) in entries) table.AddEvent(roles, weight);
            return table;
        }

        internal void Add(int unit, string unitName)
        {
            roles.Add(unit, unitName);
            highestCost = Math.Max(highestCost, CostOf(unit));
        }

        private int CostOf(int unit) => isSkillPoint ? building.unitBuildSkillPoint[unit] : building.unitBuildPoint[unit];

        /// <summary>One with the role, else one that can stand in for it, else any.</summary>
        private int GetUnit(QXUnitPosition role)
        {
            if (roles.Get(role) is >= 0 and var unit) return unit;
            return roles.Get(role == Support ? Tank : Main) is >= 0 and var other ? other : roles.GetAny();
        }

        /// <summary>Two in three waves are large, and one in three of these goes down two lanes.</summary>
        internal void PlanNext()
        {
            if (roles.isEmpty) return;
            var isSmall = isSkillPoint || KestRandom.Range(0, 3) == 2;
            var twoChannel = !isSmall && KestRandom.Range(0, 3) == 0;
            var wave = WavesFor(twoChannel).Get()!;
            Compose(plan, wave, DrawBudget(isSmall), lastGetsAll: false);
            plan.twoChannel = twoChannel;
            // Only this line of the log names the currencies the other way round.
            Note($"生成新{(isSkillPoint ? "电力" : "辐能")}舰计划 => twoChannel={twoChannel}, point={plan.point}, units={plan.ToText()}");
        }

        private KestWeightEvent<QXUnitPosition[]> WavesFor(bool twoChannel)
        {
            if (isSkillPoint) return skillPointWaves;
            return twoChannel ? pairs : oneLane;
        }

        private int DrawBudget(bool isSmall)
        {
            if (!isSmall) return KestRandom.Range(15, 25);
            var least = Math.Max(smallestBudget, highestCost);
            var beyond = isSkillPoint ? 21 : 16;
            return KestRandom.Range(least, Math.Max(least + 1, beyond));
        }

        /// <summary>Shares a budget out among the roles, not quite evenly; the last one gets the rest, or as much as it can.</summary>
        private void Compose(Plan into, QXUnitPosition[] wave, int budget, bool lastGetsAll)
        {
            into.Clear();
            for (var i = 0; i < wave.Length; i++)
            {
                var unit = GetUnit(wave[i]);
                var cost = unit < 0 ? 0 : CostOf(unit);
                if (cost <= 0) continue;
                var rest = lastGetsAll ? budget : budget - into.point;
                var isLast = i == wave.Length - 1;
                var count = isLast ? rest / cost : Numbers.Round(KestRandom.Range(0.75f, 1.25f) * budget / wave.Length / cost);
                if (count >= 1) into.Add(unit, count, cost);
            }
        }

        internal void BuildPlan(QX3Analysis analysis, bool isReduced)
        {
            if (plan.point == 0) return;
            var scale = isReduced ? (float)points / plan.point : 1;
            var (first, second) = ChooseLanes(analysis);
            for (var i = 0; i < plan.unitIdx.Count; i++)
            {
                var unit = plan.unitIdx[i];
                var count = Numbers.Truncate(MathF.Ceiling(scale * plan.count[i]));
                if (plan.twoChannel) building.CreateUnit(unit, second, count / 2, 0);
                building.CreateUnit(unit, first, plan.twoChannel ? count - count / 2 : count, 0);
            }
            Note($"{(isReduced ? "减配" : "")}执行计划：{name}=> channel={first}{(plan.twoChannel ? $",{second}" : "")}");
        }

        /// <summary>The weakest lane; the strongest only when it is ahead everywhere.</summary>
        private static (int first, int second) ChooseLanes(QX3Analysis analysis)
        {
            var (best, worst) = (analysis.mostAdv, analysis.leastAdv);
            if (analysis.adv[worst] > 0) return (best, worst);
            var next = (worst + 1) % analysis.adv.Length;
            return (worst, next == best ? (worst + 2) % analysis.adv.Length : next);
        }

        /// <summary>Sends fast ships to a lane.</summary>
        internal void Rush(int lane, int budget)
        {
            var unit = GetUnit(Speed);
            var count = CostOf(unit) is > 0 and var cost ? budget / cost : 0;
            building.CreateUnit(unit, lane, count, 0);
            Note($"按{name}point建造 => channel={lane}: {unit}({count})");
        }

        /// <summary>Sends a mixed group to a lane in danger.</summary>
        internal void Defend(int lane, int budget)
        {
            if (budget < 1) return;
            Compose(help, pairs.Get()!, budget, lastGetsAll: true);
            for (var i = 0; i < help.unitIdx.Count; i++) building.CreateUnit(help.unitIdx[i], lane, help.count[i], 0);
            Note($"危险防御制造: {name} => channel={lane}, point={budget}, units={help.ToText()}");
        }
    }
}
