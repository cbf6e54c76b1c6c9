namespace Game;

/// <summary>Sends units without cost, on one lane or on all; the cast lasts as long as the last of them lives.</summary>
public class SkillBaseBuildUnit() : BaseSkill(CastType.Click)
{
    private const float usualStrength = 100;

    [Param("unitName")] protected string unitName = "";
    [Param("count")] protected int count;
    [Param("isAll")] protected bool isAll;

    /// <summary>Hull, shield and attack of its units, in percent of those of bought ones.</summary>
    [Attr("strength", keep = true)] protected float strength = usualStrength;

    private Unit? _unit;
    private bool _inCast;

    public override void ApplySkillAttrToUnitAttr()
    {
        var gain = strength - usualStrength;
        var gains = new C4UInfo(C4UType.Create, unit!) { hpAddPercent = gain, shieldHpAddPercent = gain, weaponAttackAddPercent = gain };
        gains.ApplyToCharList();
        unit!.c4uInfoCreate = gains;
    }

    protected override void OnStartCast()
    {
        base.OnStartCast();
        if (main == null || unitName == "") return;
        _inCast = true;
        for (var lane = 0; lane < QXConst.battleQXMoveChannelCount; lane++)
            if (isAll || lane == castChannel) Build(lane);
    }

    private void Build(int lane)
    {
        for (var i = 0; i < Math.Max(count, 1); i++)
        {
            var info = new DataGenericUnit(unitName, level, star);
            var ai = QX2BattleMain.RoleOf(unitName).ai;
            _unit = main!.CreateUnit(playerId, info, lane, offsetY: 0, center: false, offsetX: 0, mustCreate: true, ai, unit) ?? _unit;
        }
    }

    public override void OnUpdate()
    {
        if (_inCast && (_unit == null || _unit.isDie))
        {
            _inCast = false;
            Cancel();
        }
        base.OnUpdate();
    }
}
