/*
 * The cast walks through State: OnStartCast fires and sets Flying, OnUpdate follows the missile
 * until it is gone and sets Building, the delayed Build sets Standing, and OnUpdate calls End once
 * the platform is dead. The aimed point is only the first value of _buildPoint, which then takes
 * the missile's position for as long as that is active.
 */
namespace Game;

/// <summary>Fires a missile to a place and builds a gun platform where it lands; the cast lasts as long as the platform.</summary>
public sealed class SkillBaseShootGuard() : MissileBaseSkill(CastType.Click, "BigPositionAOEMissile")
{
    private enum State { Idle, Flying, Building, Standing }

    private const string unitName = "Human_ShootGuard";
    private const float behind = 400;
    private const float buildTime = 0.25f;

    [Attr("lifeDuration")] public float lifeDuration;

    private State state;
    private MissilePositionAOE? _bullet;
    private Unit? _shootGuard;
    private Vector3 _buildPoint;
    private int _channel;

    protected override void OnNew()
    {
        base.OnNew();
        mode = SkillMode.Active;
        cancelable = true;
        // Replaces the castRadius that BaseSkill read from the settings; attackInfo is loaded by
        // base.OnNew, so this must come after it.
        castRadius = attackInfo.aoeRadius;
    }

    public override void ApplySkillAttrToUnitAttr() => Strengthen(unitName,
    [
        CharType.WeaponAttackAddPercent, CharType.HpAddPercent, CharType.DefenceAddPercent, CharType.WeaponCritProbAdd,
        CharType.WeaponCritAttackAddPercent,
    ]);

    protected override void OnStartCast()
    {
        _buildPoint = castPosition = KestMath.Z(castPosition, 0);
        attackInfo.positionDest = castPosition;
        _bullet = Fire(forward, new Vector3(castPosition.x, BehindBase(behind)), attackInfo) as MissilePositionAOE;
        // The lane whose x is nearest to the aim; halfway between two lanes the lower index wins.
        _channel = Enumerable.Range(0, QXConst.battleQXMoveChannelCount).MinBy(lane => MathF.Abs(LaneX(lane) - castPosition.x));
        state = State.Flying;
    }

    protected override void OnEndCast() { }

    public override void OnUpdate()
    {
        if (state == State.Flying) FollowMissile();
        else if (state == State.Standing && (_shootGuard == null || _shootGuard.isDie)) End();
        base.OnUpdate();
    }

    /// <summary>With another kind of missile the platform is built at once, where it was aimed.</summary>
    private void FollowMissile()
    {
        if (_bullet != null && _bullet.sceneObject.activeSelf)
        {
            _buildPoint = _bullet.sceneObject.position;
            return;
        }
        // Flying must end before the delay begins, otherwise each update within the 0.25 s would
        // order another platform.
        state = State.Building;
        _bullet = null;
        After(buildTime, this, static skill => skill.Build());
    }

    private void Build()
    {
        if (QXBattle.isGameQuit || main == null) return;
        var platform = new DataGenericUnit(unitName, level, star);
        _shootGuard = main.CreateUnit(unit!.playerId, platform, _channel, -behind, true, 0, mustCreate: true);
        state = State.Standing;
        // The state is Standing already, so a platform that could not be made ends the cast at the
        // next update.
        if (_shootGuard == null) return;
        _shootGuard.ResetPosition(_buildPoint, unit.playerId == 1 ? 180 : 0);
        _shootGuard.sceneObject.Get<QXUnitAI_ShootGuard>()?.InitShootGuard(lifeDuration);
    }

    private void End()
    {
        state = State.Idle;
        _shootGuard = null;
        Cancel();
    }
}
