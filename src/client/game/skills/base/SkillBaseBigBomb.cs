/*
 * Launches its single missile right in OnStartCast, from 450 behind the base at the x of
 * castChannel.
 */
namespace Game;

/// <summary>One big missile up one lane.</summary>
public class SkillBaseBigBomb() : MissileBaseSkill(CastType.Click, "BigAOEMissile")
{
    private const float behind = 450;

    protected override void OnStartCast()
    {
        base.OnStartCast();
        Fire(forward, new Vector3(LaneX(castChannel), BehindBase(behind)), attackInfo);
    }
}
