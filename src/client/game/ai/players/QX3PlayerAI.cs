namespace Game;

/// <summary>
/// The computer opponent of a lane battle: saves points for mass attacks, harasses in between, and sends help where it is in danger.
/// </summary>
public sealed partial class QX3PlayerAI
{
    /// <summary>Timers count in the time that points take to come back; without recovery they run by this speed.</summary>
    private const float slowestRecovery = 0.1f;

    private const int hardCheatLevel = 4;

    /// <summary>Seconds between two capture rushes on a lane.</summary>
    private const float captureInterval = 5;

    /// <summary>The computer counts as ahead when its advantages on all lanes add up to more.</summary>
    private const float ahead = 0.15f;

    /// <summary>In which order the lanes get their ships: the middle one first.</summary>
    private static readonly int[] openingLanes = [1, 0, 2];

    public readonly QX2PlayerBuilding building;
    public readonly BaseSkill? skill;
    public readonly QX3Analysis analysis = new();

    /// <summary>How it plays this battle, with what the dice have added to the mission's wish.</summary>
    public readonly AIPreference aiPreference;

    private readonly UnitRoles roles = new();
    private readonly float[] _captureTimers = new float[QXConst.battleQXMoveChannelCount];
    private float analysisTimer = 1;
    private float _rushTimer;
    private float _randomTimer;
    private int _randomBuildPoint;
    private bool _inOpenGambit = true;

    public QX3PlayerAI(QX2PlayerBuilding building, BaseSkill? skill, AIPreference aiPreference)
    {
        this.building = building;
        this.skill = skill;
        for (var i = 0; i < building.unitInfos.Count; i++)
            if (building.unitInfos[i] is { } info) roles.Add(i, info.name);
        this.aiPreference = new AIPreference
        {
            cheatLevel = QXSetting.isHard ? hardCheatLevel : aiPreference.cheatLevel,
            rushLevel = DrawRushLevel(aiPreference.rushLevel),
        };
        if (cheatLevel >= 1) building.buffSkillRecoverSpeedAdd += cheatLevel * QXConst.battleAICheatSkillPointSpeedAdd;
        if (QXSetting.isHard)
        {
            building.recoverSpeed = QXConst.battleHardModeBuildPointSpeed;
            building.point = QXConst.battleHardModeInitBuildPoint;
        }
        _SetNextRandomBuild(0);
        _SetNextRushBuild(0);
        _SetNextCheatBuild();
        Array.Fill(_captureTimers, captureInterval);
        Open();
    }

    private int cheatLevel => aiPreference.cheatLevel;
    private int rushLevel => aiPreference.rushLevel;
    private float advantage => analysis.adv[0] + analysis.adv[1] + analysis.adv[2];

    private void Open()
    {
        Action[] rushes = [_OpenGambit1, _OpenGambit2, _OpenGambit3];
        var gambit = rushLevel < 1 ? _OpenGambit0 : KestRandom.OneInArray(rushes);
        QXBattle.monoInstance!.StartRoutine(Open(gambit));
    }

    private IEnumerator<Wait> Open(Action gambit)
    {
        yield return Wait.Seconds(2);
        gambit();
        yield return Wait.Seconds(1);
        _inOpenGambit = false;
    }

    private void _OpenGambit0()
    {
        foreach (var lane in openingLanes) _BuildUnitPoints(QXUnitPosition.Main, lane, 0, 2);
    }

    private void _OpenGambit1()
    {
        foreach (var lane in openingLanes) _BuildUnitPoints(QXUnitPosition.Main, lane, 3, 6);
    }

    private void _OpenGambit2() => _BuildUnitMax(QXUnitPosition.Main, 1);

    private void _OpenGambit3()
    {
        for (var lane = 0; lane < openingLanes.Length; lane++)
            if (KestRandom.Range(0, 3) == 0) _BuildUnit(QXUnitPosition.Main, lane, 4, 6);
    }

    /// <summary>Decides once a second.</summary>
    public void Update()
    {
        if (_inOpenGambit) return;
        CountDown();
        if (analysisTimer > 0) return;
        analysisTimer = 1;
        analysis.Analysis(QXBattle.chlUnits![1], QXBattle.chlUnits[0], true);
        _Update_Cheat();
        _Update_UseSkill();
        if (_HasUnit(QXUnitPosition.Speed, onlyMainPosition: false)) TakeLanes();
        if (analysis.riskChl.Count > 0) Defend();
        if (_rushTimer <= 0) Rush();
        else if (_randomTimer <= 0) Harass();
    }

    private void CountDown()
    {
        analysisTimer -= Time.step;
        _randomTimer -= Time.step;
        _rushTimer -= Time.step;
        _cheatTimer -= Time.step;
        _cheatAtRiskTimer -= Time.step;
        for (var lane = 0; lane < _captureTimers.Length; lane++) _captureTimers[lane] -= Time.step;
    }

    /// <summary>Sends fast ships to lanes that are hardly defended.</summary>
    private void TakeLanes()
    {
        for (var lane = 0; lane < _captureTimers.Length; lane++)
        {
            if (_captureTimers[lane] >= 0 || building.point <= 10 || analysis.oppData[lane].point > 3 || IsMine(lane)) continue;
            var budget = Math.Min(building.point, KestRandom.Range(3, 11));
            if (_BuildUnitPoints(QXUnitPosition.Speed, lane, budget, -1) <= 0) continue;
            _SetNextRushBuild(budget);
            _captureTimers[lane] = captureInterval;
        }
    }

    private static bool IsMine(int lane) => QX2BattleMain.instance!.channelCaptures[lane].curOwn == QX2ChannelCapture.Own.Enemy;

    /// <summary>
    /// With few points it helps all lanes in danger a little and rarely, with more the worst one, with enough all of them.
    /// </summary>
    private void Defend()
    {
        var surplus = analysis.RiskSurplus();
        var wealth = (float)building.point / surplus;
        if (wealth < 0.35f || building.point < 4)
        {
            DefendPoorly();
            return;
        }
        if (wealth < 0.7f) _BuildGroup(building.point, analysis.riskChl[0]);
        else DefendAll(surplus);
        _SetNextRushBuild(0);
    }

    /// <summary>Each lane in danger gets its share of the points that are left when its turn comes.</summary>
    private void DefendAll(int surplus)
    {
        foreach (var lane in analysis.riskChl)
        {
            var share = (float)analysis.Surplus(lane) / surplus;
            _BuildGroup(Numbers.Truncate(share * building.point), lane);
        }
    }

    /// <summary>Saves its points until they are enough for more than a harassment.</summary>
    private void Rush()
    {
        _rushTimer = 0;
        var point = building.point;
        if (point <= _randomBuildPoint) return;
        var isSplit = point >= 20 && Toss();
        var lane = analysis.mostEnemyPointDiff >= 0 && Toss() ? analysis.mostEnemyPointDiff : RandomLane();
        _BuildGroup(isSplit ? point / 2 : point, lane);
        if (isSplit) _BuildGroup(point / 2 + 1, NextLane(lane));
        _SetNextRushBuild(0);
    }

    private void Harass()
    {
        _BuildGroup(Math.Min(_randomBuildPoint, building.point), RandomLane());
        _SetNextRandomBuild(0);
    }

    private static int RandomLane() => KestRandom.Range(0, QXConst.battleQXMoveChannelCount);
    private static int NextLane(int lane) => (lane + 1) % QXConst.battleQXMoveChannelCount;
    private static bool Toss() => KestRandom.Range(0, 2) == 1;

    /// <summary>A mission that asks for rushes gets them at its level, 2 at most, or one lower.</summary>
    private static int DrawRushLevel(int wanted) => wanted < 1 ? wanted : Math.Min(wanted, 2) - 1 + KestRandom.Range(0, 2);

    /// <summary>How long so many points take to come back.</summary>
    private float SecondsFor(int points) => points / MathF.Max(building.realRecoverSpeed, slowestRecovery);

    /// <summary>Rolls the next harassment, or puts it off by the time that points spent take to come back.</summary>
    private void _SetNextRandomBuild(int pointDelay)
    {
        if (pointDelay != 0)
        {
            _randomTimer += SecondsFor(pointDelay);
            return;
        }
        if (rushLevel < -1) return;
        _randomBuildPoint = rushLevel < 1 ? 3 : KestRandom.Range(3, rushLevel == 1 ? 6 : 8);
        _randomTimer = SecondsFor((rushLevel + 2) * _randomBuildPoint);
    }

    /// <summary>Sets the time of the next mass attack; the harassment goes along.</summary>
    private void _SetNextRushBuild(int pointDelay)
    {
        if (pointDelay != 0) _rushTimer += SecondsFor(pointDelay);
        else _rushTimer = DrawRushPause();
        _SetNextRandomBuild(pointDelay);
    }

    private int DrawRushPause() => rushLevel switch
    {
        2 => KestRandom.Range(25, 40),
        1 => KestRandom.Range(15, 25),
        _ => KestRandom.Range(6, 15),
    };

    public string ToText() => analysis.ToText() + string.Join('\n',
        $"蓄兵等级:{rushLevel}作弊等级:{cheatLevel}",
        $"电:{building.point}/{building.realRecoverSpeed}",
        $"技:{building.skillPoint}/{building.realSkillRecoverSpeed}",
        $"小波骚扰CD: {_randomTimer:f0}/{_randomBuildPoint}",
        $"大波蓄兵CD: {_rushTimer:f0}",
        $"周期作弊CD: {_cheatTimer:f0}/{_cheatBuildPoint}",
        $"危险作弊CD: {_cheatAtRiskTimer:f0}");
}
