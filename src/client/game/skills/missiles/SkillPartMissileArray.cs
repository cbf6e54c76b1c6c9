/*
 * Spreads its missiles over a fan around the unit's heading and fires them in one loop.
 */
namespace Game;

/// <summary>A fan of missiles, all at once.</summary>
public sealed class SkillPartMissileArray() : ShootingSkill("Missile")
{
    private const float fan = 90;

    [Attr("attackCount")] public int attackCount;

    protected override void OnInit() => WarmUp(3);

    protected override void OnStartCast()
    {
        PlayFireSound();
        for (var i = 0; i < attackCount; i++)
        {
            // Five missiles stand 18 degrees apart, from -36 to 36. With a count of 0 the loop
            // doesn't run, so nothing is divided by it.
            var direction = QXUtils.AngleToDir(unit!.rotateZ + fan / attackCount * (i - attackCount / 2));
            var muzzle = unit.sceneObject.position + direction * (1.5f * unit.boundRadius);
            Fire(direction, muzzle, Scattered(turnSpread: 0.1f));
        }
    }
}
