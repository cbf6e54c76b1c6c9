namespace Game;

/// <summary>Puts small units of its own kind onto the lane, from a stock that fills up again. The unit's AI says when.</summary>
public class SkillSummonUnit : Skill
{
    private const float depth = -0.8f;

    /// <summary>The end of the name of what it summons; the beginning is that of its unit.</summary>
    [Param("unitSummonSubType")] public string unitSummonSubType = "";

    /// <summary>Seconds before the first one.</summary>
    [Param("delay")] public float delay = 10;

    [Param("destoryUnitOnDie")] public bool destoryUnitOnDie = true;
    [Param("randomPoint")] public bool randomPoint;

    /// <summary>How many it can have, in stock and on the field.</summary>
    [Attr("maxCount")] public int maxCount = 1;

    /// <summary>Seconds in which one comes into the stock.</summary>
    [Attr("unitRenewDuration", keep = true)] public float unitRenewDuration = 1;

    /// <summary>The least number of seconds between two.</summary>
    [Attr("unitSummonDuation", keep = true)] public float unitSummonDuation = 0.5f;

    public readonly KestLinkedList<Unit> _units = new();

    protected readonly List<SceneObject> _summonPoints = [];
    private int _unitLeftCount;
    private int _curSummmonPoint;
    private float _unitRenewTimer;
    private float _unitSummonTimer;
    private string? summonedName;

    protected override void OnNew()
    {
        mode = SkillMode.Special;
        FindPoints(unit!.sceneObject);
        if (_summonPoints.Count == 0) _summonPoints.Add(unit.sceneObject);
    }

    private void FindPoints(SceneObject place)
    {
        if (!place.activeSelf) return;
        if (place.name.StartsWith("Summon", StringComparison.Ordinal)) _summonPoints.Add(place);
        foreach (var child in place.children) FindPoints(child);
    }

    protected override void OnInit()
    {
        _unitLeftCount = maxCount;
        _unitRenewTimer = unitRenewDuration;
        _unitSummonTimer = 0;
        WarmUp(delay);
    }

    public override void OnUpdate()
    {
        _units.RemoveIf(static summoned => summoned == null || summoned.isDie);
        if (_units.Count + _unitLeftCount < maxCount) Restock();
        _unitSummonTimer = MathF.Max(_unitSummonTimer - Time.step, 0);
    }

    private void Restock()
    {
        _unitRenewTimer -= Time.step;
        if (_unitRenewTimer >= 0) return;
        _unitRenewTimer += unitRenewDuration;
        _unitLeftCount++;
    }

    /// <summary>Puts one unit onto the lane; null while the skill isn't ready.</summary>
    public virtual Unit? Summon()
    {
        if (unit!.isForbidSkill || !TakeFromStock(1)) return null;
        if (randomPoint) _curSummmonPoint = KestRandom.Range(0, _summonPoints.Count);
        var summoned = Make(_summonPoints[_curSummmonPoint]);
        if (!randomPoint) _curSummmonPoint = (_curSummmonPoint + 1) % _summonPoints.Count;
        return summoned;
    }

    /// <summary>False when it isn't ready to summon so many.</summary>
    protected bool TakeFromStock(int count)
    {
        if (_unitLeftCount < count || _unitSummonTimer > 0 || !allowCast) return false;
        _unitLeftCount -= count;
        _unitSummonTimer = unitSummonDuation;
        return true;
    }

    protected SimpleUnit Make(SceneObject point)
    {
        var own = unit!.sceneObject.Get<QXUnitAI>()!;
        summonedName ??= $"{unit.unitName.Split('_')[0]}_{unitSummonSubType}";
        var summoned = UnitManager.CreateSimpleUnitSummoned(unit.player, summonedName, unit.level, part!.star, unit);
        summoned.ResetPosition(KestMath.Z(point.position, depth), unit.playerId == 0 ? 0 : 180);
        var ai = QXUnitAI.Create(summoned, QXUnitAI.ClassFor(summonedName, nameof(QXUnitAI_Summoned)));
        ai.Init(QXBattle.GetBase(1 - unit.playerId, own.channel)!, unit.playerId, own.channel, unit);
        ai.PushCmd(QXUnitAI.QXMove, 0);
        ai.isEntered = true;
        summoned.Valid();
        QXBattle.AddUnit(summoned, ai);
        _units.AddLast(summoned.listNodes.Take());
        return summoned;
    }

    /// <summary>Takes a craft that has come back into the stock.</summary>
    public virtual void Unsummon(Unit craft)
    {
        _unitLeftCount++;
        _units.Remove(craft);
        if (craft.sceneObject.Get<QXUnitAI>() is { } pilot) QXBattle.Unlist(pilot, craft.playerId);
        craft.Free();
    }

    protected override void OnFree()
    {
        if (destoryUnitOnDie)
            foreach (var summoned in _units)
                if (summoned != null) summoned.curHp = 0;
        _units.Clear();
        _unitLeftCount = 0;
    }
}
