namespace Game;

/// <summary>The economy of one side in a lane battle: what it can build, its points, and how they come back.</summary>
public class QX2PlayerBuilding
{
    /// <summary>What a living unit holds back of its side's skill points.</summary>
    public sealed record SkillPointHolder(Unit? unit, int skillPoint);

    private const float cleanUpInterval = 0.1f;
    private const float customUnitCDFirst = 5;
    private const float customUnitCD = 5;
    private const float buildInterval = 0.2f;

    public readonly KestLinkedList<SkillPointHolder> skillPointHolders = new();

    /// <summary>The build list; a place without a unit can't be built. The lists below go with it.</summary>
    public readonly List<DataGenericUnit?> unitInfos = [];

    public readonly List<int> unitBuildPoint = [];
    public readonly List<int> unitBuildSkillPoint = [];

    /// <summary>How many of a unit may live at once; 0 for any number.</summary>
    public readonly List<int> unitLimitCount = [];

    public readonly List<int> unitLimitCounter = [];
    public readonly List<KestLinkedList<Unit?>?> unitLimitCounterList = [];

    /// <summary>Points a second, before all that adds to them.</summary>
    public float recoverSpeed;

    public float skillRecoverSpeed;
    public bool disableRecover;
    public float captureRecoverSpeedAdd;
    public float captureSkillRecoverSpeedAdd;
    public float techRecoverSpeedAdd;
    public float techSkillRecoverSpeedAdd;
    public float buffRecoverSpeedAdd;
    public float buffSkillRecoverSpeedAdd;

    /// <summary>What a crowd of own ships on the lanes takes away, as long as it is there.</summary>
    public float crowdRecoverSpeedLoss;

    /// <summary>The parts of a point that have come back so far.</summary>
    public float recover;

    public float skillRecover;
    public int maxPoint = 30;
    public int skillMaxPoint = 30;
    public BaseSkill? _baseSkill;
    public int _playerId;

    /// <summary>What is left of the computer's recovery while one of its bosses lives.</summary>
    public float _rocoverScaleOnBoss = 1;

    /// <summary>The ids of the designs that are still to come.</summary>
    public readonly List<int> customUnitList = [];

    /// <summary>How many designs there were at the start.</summary>
    public int customUnitCount;

    public float customUnitCreateCDTimer;
    public float customUnitCreateCDDuration;

    /// <summary>The design that is on the field.</summary>
    public CustomUnit? _currentCustomUnit;

    private float _updateTimer;

    public int point { get; set; } = 6;
    public int skillPoint { get; set; } = 6;
    public int skillPointHold { get; set; }

    /// <summary>How fast build points come back unless that is switched off.</summary>
    public float fullRecoverSpeed =>
        recoverSpeed + captureRecoverSpeedAdd + techRecoverSpeedAdd + buffRecoverSpeedAdd - crowdRecoverSpeedLoss;

    public float realRecoverSpeed => disableRecover ? 0 : fullRecoverSpeed;

    public float realSkillRecoverSpeed =>
        disableRecover ? 0 : skillRecoverSpeed + captureSkillRecoverSpeedAdd + techSkillRecoverSpeedAdd + buffSkillRecoverSpeedAdd;

    public int currentCustomUnitId => isCustomUnitJoined ? _currentCustomUnit!.customUnitId : customUnitList.FirstOrDefault();
    public int currentCustomUnitCount => customUnitList.Count + (isCustomUnitJoined ? 1 : 0);
    public bool isNoneCustomUnit => currentCustomUnitCount == 0;
    public bool isCustomUnitReady => customUnitCreateCDTimer <= 0;
    public bool isCustomUnitJoined => _currentCustomUnit != null;
    public float custsomUnitRatio => customUnitCreateCDDuration > 0 ? customUnitCreateCDTimer / customUnitCreateCDDuration : 0;

    public void Init(
        int playerId, int initPoint, float recoverSpeed, int initSkillPoint, float skillRecoverSpeed, BaseSkill? baseSkill,
        float rocoverScaleOnBoss)
    {
        _playerId = playerId;
        _baseSkill = baseSkill;
        _rocoverScaleOnBoss = rocoverScaleOnBoss;
        point = initPoint;
        this.recoverSpeed = recoverSpeed;
        recover = 0;
        skillPoint = initSkillPoint;
        this.skillRecoverSpeed = skillRecoverSpeed;
        skillRecover = 0;
        customUnitCreateCDTimer = customUnitCreateCDDuration = customUnitCDFirst;
    }

    public void AddUnitInfo(DataGenericUnit? unitInfo)
    {
        var config = unitInfo is null ? new QXUnitConfig() : ConfigOf(unitInfo.name);
        unitInfos.Add(unitInfo);
        unitBuildPoint.Add(config.buildPoint);
        unitBuildSkillPoint.Add(config.buildSkillPoint);
        unitLimitCount.Add(config.limitCount);
        unitLimitCounter.Add(0);
        unitLimitCounterList.Add(config.limitCount > 0 ? new KestLinkedList<Unit?>() : null);
    }

    private static QXUnitConfig ConfigOf(string name)
    {
        if (SimpleUnitDefine.GetItem(name) is not null && QXUnitConfigDefine.Get(name) is { } config) return config;
        KestLog.Error($"Create UnitCreateInfo fail [{name}]");
        return new QXUnitConfig { buildPoint = 1 };
    }

    public void AddPoint(int pointAdd) => point = Math.Min(point + pointAdd, maxPoint);

    public void Update()
    {
        if (QXBattle.isGameStop) return;
        Recover();
        CoolDownCustomUnit();
        _updateTimer -= Time.step;
        if (_updateTimer >= 0) return;
        _updateTimer = cleanUpInterval;
        ForgetTheDead();
    }

    private void Recover()
    {
        var scale = _playerId == 1 && QXBattle.statistics is { enemy1BossAlive: >= 1 } ? _rocoverScaleOnBoss : 1;
        recover += realRecoverSpeed * scale * Time.step;
        skillRecover += realSkillRecoverSpeed * scale * Time.step;
        point = Math.Min(point + TakeWhole(ref recover), maxPoint);
        skillPoint = Math.Min(skillPoint + TakeWhole(ref skillRecover), skillMaxPoint - skillPointHold);
    }

    /// <summary>Takes the whole points out of what has come back.</summary>
    private static int TakeWhole(ref float recovered)
    {
        var points = 0;
        for (; recovered > 1; recovered--) points++;
        return points;
    }

    private void ForgetTheDead()
    {
        foreach (var holder in skillPointHolders)
            if (IsGone(holder.unit)) skillPointHold -= holder.skillPoint;
        skillPointHolders.RemoveIf(static holder => IsGone(holder.unit));
        for (var i = 0; i < unitLimitCounterList.Count; i++)
            if (unitLimitCounterList[i] is { } living) unitLimitCounter[i] -= RemoveGone(living);
    }

    private static int RemoveGone(KestLinkedList<Unit?> units)
    {
        var before = units.Count;
        units.RemoveIf(IsGone);
        return before - units.Count;
    }

    private static bool IsGone(Unit? unit) => unit == null || unit.isDie;

    public void SetCustomUnit(IEnumerable<int> customUnitInUse)
    {
        customUnitList.AddRange(customUnitInUse.Where(id => id >= 1));
        customUnitCount = customUnitList.Count;
    }

    /// <summary>Sends the next one, if it is ready.</summary>
    public void CreateCustomUnit(int channelIdx, float offsetX)
    {
        if (customUnitList.Count == 0 || !isCustomUnitReady || isCustomUnitJoined) return;
        var id = customUnitList[0];
        customUnitList.RemoveAt(0);
        _currentCustomUnit = QX2BattleMain.instance!.CreateCustomUnit(_playerId, id, channelIdx, 0, offsetX);
        customUnitCreateCDTimer = customUnitCreateCDDuration = customUnitCD;
    }

    private void CoolDownCustomUnit()
    {
        if (isCustomUnitJoined) return;
        _currentCustomUnit = null;
        customUnitCreateCDTimer = Math.Max(0, customUnitCreateCDTimer - Time.step);
    }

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
