namespace Game;

/// <summary>
/// Builds for the player while he lets it: waves by plan, fast ships for lanes that can be taken, and help where there is danger.
/// </summary>
public sealed partial class QXAutoBattlePlayerAI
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
}
