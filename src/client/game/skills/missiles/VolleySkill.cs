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
            var point = points[i];
            var info = Scattered();
            if (angleDiff) info.bulletRotateSpeed *= firstTurn + turnChange * i / points.Count;
            var delay = isAtOnce ? 0 : isRandom ? EngineRandom.Range(0, duration) : Spacing(points.Count) * i;
            After(delay, (skill: this, point, info), static shot => shot.skill.Fire(shot.point.up, shot.point.position, shot.info));
        }
    }
}
