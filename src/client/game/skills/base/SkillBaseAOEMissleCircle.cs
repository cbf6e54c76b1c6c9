/*
 * Starts one routine for each missile of each wave; it waits for its wave, with a little random
 * delay, and fires outward from an arc around a point behind lane 1.
 */
namespace Game;

/// <summary>Waves of missiles that fan out from behind the base.</summary>
public class SkillBaseAOEMissleCircle() : MissileBaseSkill(CastType.Click, "Missile")
{
    private const float behind = 500;
    private const float radius = 300;
    private const float fan = 60;

    [Attr("circleCount")] protected int circleCount;

    protected override void OnStartCast()
    {
        base.OnStartCast();
        for (var wave = 0; wave < circleCount; wave++)
            for (var i = 0; i < attackCount; i++) StartRoutine(Fire(wave, i));
    }

    private IEnumerator<Wait> Fire(int wave, int i)
    {
        // A copy, since the random distance below belongs to this missile alone while attackInfo
        // serves them all.
        var info = attackInfo.Copy();
        var spacing = Spacing(circleCount);
        yield return Wait.Seconds(spacing * (wave + EngineRandom.Range(0f, 0.1f)));
        info.bulletDistance *= EngineRandom.Range(0.8f, 1.2f);
        var start = isPlayer0 ? 0 : 180;
        // Four missiles point -30, -10, 10 and 30 degrees off the start angle; a single one goes
        // straight, which also avoids a division by zero.
        var direction = QXUtils.AngleToDir(start + (attackCount > 1 ? fan / (attackCount - 1) * i - fan / 2 : 0));
        Fire(direction, new Vector3(LaneX(1), BehindBase(behind)) + direction * radius, info);
    }
}
