namespace Game;

/// <summary>Base of skills that fire one missile from each of a row of points, at once or spread over the cast.</summary>
public abstract class VolleySkill(string flyerTypeName, SkillMode mode = SkillMode.TriggerCast) : ShootingSkill(flyerTypeName, mode)
{
    /// <summary>The beginning of the names of its points.</summary>
    [Param("firePoint")] public string firePoint = "";

    /// <summary>Each missile of a row turns at a rate of its own, so that they fan out.</summary>
    [Param("angleDiff")] public bool angleDiff;

    protected List<SceneObject> firePoints = [];

    /// <summary>Missiles leave at random moments, not one after another.</summary>
    protected abstract bool isRandom { get; }

    private bool isAtOnce => duration < 0.001f;

    protected override void OnStartCast() => FireRow(firePoints, firstTurn: 1.2f, turnChange: isAtOnce ? -0.4f : -0.2f);

    /// <param name="firstTurn">How fast the first missile turns, in parts of the usual rate.</param>
    /// <param name="turnChange">How that changes along the row.</param>
    protected void FireRow(List<SceneObject> points, float firstTurn, float turnChange)
    {
        for (var i = 0; i < points.Count; i++)
        {
            var turn = angleDiff ? firstTurn + turnChange * i / points.Count : 1;
            After(DelayOf(i, points.Count), (skill: this, point: points[i], turn), static shot => shot.skill.Launch(shot.point, shot.turn));
        }
    }

    private float DelayOf(int missile, int count)
    {
        if (isAtOnce) return 0;
        return isRandom ? EngineRandom.Range(0, duration) : Spacing(count) * missile;
    }

    private void Launch(SceneObject point, float turn)
    {
        var info = Scattered();
        info.bulletRotateSpeed *= turn;
        Fire(point.up, point.position, info);
    }
}
