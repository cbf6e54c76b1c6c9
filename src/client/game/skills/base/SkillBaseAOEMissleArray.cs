namespace Game;

/// <summary>A zigzag of missiles up one lane.</summary>
public class SkillBaseAOEMissleArray() : MissileBaseSkill(CastType.Channel, "BigAOEMissile")
{
    private const float left = 300;
    private const float step = 120;
    private const float behind = 400;

    /// <summary>The missiles start from places that run so many steps across the lane, and back again.</summary>
    private const int stepsAcross = 5;

    protected override void OnStartCast()
    {
        base.OnStartCast();
        for (var i = 0; i < attackCount; i++) StartRoutine(Fire(i, LaneX(castChannel)));
    }

    private IEnumerator<Wait> Fire(int i, float laneX)
    {
        var place = stepsAcross - Math.Abs(i % (2 * stepsAcross) - stepsAcross);
        if (i > 0) yield return Wait.Seconds(Spacing(attackCount) * i);
        Fire(forward, new Vector3(laneX - left + step * place, BehindBase(behind)), attackInfo);
    }
}
