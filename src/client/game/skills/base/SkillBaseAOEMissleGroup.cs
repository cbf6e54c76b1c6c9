/*
 * Spreads the missiles at random over the duration and over a circle of castRadius. The centre is
 * passed in at the start, so aiming anew doesn't move missiles that still wait.
 */
namespace Game;

/// <summary>Missiles that rain on an area.</summary>
public class SkillBaseAOEMissleGroup() : MissileBaseSkill(CastType.Click, "PositionAOEMissile")
{
    private const float behind = 400;

    protected override void OnStartCast()
    {
        base.OnStartCast();
        for (var i = 0; i < attackCount; i++) StartRoutine(Fire(castPosition));
    }

    private IEnumerator<Wait> Fire(Vector3 center)
    {
        yield return Wait.Seconds(EngineRandom.Range(0, duration));
        // Each missile gets its own positionDest, so the shared attackInfo must stay as it is.
        var info = attackInfo.Copy();
        var target = center + (Vector3)EngineRandom.insideUnitCircle * castRadius;
        info.positionDest = new Vector3(target.x, target.y);
        Fire(forward, new Vector3(target.x, BehindBase(behind)), info);
    }
}
