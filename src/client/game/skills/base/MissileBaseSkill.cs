/*
 * Loads attackInfo once in OnNew and lets subclasses launch through Fire, which passes the given
 * info on to BulletManager.
 */
namespace Game;

/// <summary>Base skills that fire missiles from behind their base.</summary>
public abstract class MissileBaseSkill : BaseSkill
{
    [Param("bullet")] protected string flyerTypeName;
    [Attr("attackCount")] protected int attackCount;
    protected AttackInfo attackInfo = new();

    protected MissileBaseSkill(CastType castType, string flyerTypeName) : base(castType) => this.flyerTypeName = flyerTypeName;

    protected override void OnNew()
    {
        base.OnNew();
        attackInfo = SkillAttackInfoLoader.LoadAttackInfo(this);
    }

    /// <summary>
    /// Null without a unit, so callers must cope with that; a caller that varies the info per
    /// missile passes a copy.
    /// </summary>
    protected IBullet? Fire(Vector3 direction, Vector3 from, AttackInfo info) =>
        unit != null ? BulletManager.CreateBullet(flyerTypeName, direction, from, unit, info) : null;
}
