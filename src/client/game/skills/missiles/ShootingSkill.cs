namespace Game;

/// <summary>Base of skills of ships that fire one kind of shot with an attack of their own. They take no exclusive lock.</summary>
public abstract class ShootingSkill : Skill
{
    [Param("bullet")] public string flyerTypeName;
    public AttackInfo attackInfo = null!;
    private AttackInfo? nextShot;

    protected ShootingSkill(string flyerTypeName, SkillMode mode = SkillMode.TriggerCast)
    {
        this.flyerTypeName = flyerTypeName;
        this.mode = mode;
    }

    protected override void OnNew() => attackInfo = SkillAttackInfoLoader.LoadAttackInfo(this);
    protected override void OnStartCast() { }
    protected override void OnEndCast() { }

    /// <summary>A ship that is only shown fires from none of its points.</summary>
    protected List<SceneObject> PointsInBattle(string prefix) => Common.isInBattle ? PointsNamed(prefix) : [];

    protected IBullet? Fire(Vector3 direction, Vector3 from, AttackInfo info) =>
        BulletManager.CreateBullet(flyerTypeName, direction, from, unit!, info);

    /// <summary>An attack for one missile, which flies and turns a little unlike the others; it holds until the next call.</summary>
    /// <param name="turnSpread">The part by which its turning may differ.</param>
    protected AttackInfo Scattered(float turnSpread = 0, float rangeSpread = 0.2f)
    {
        var info = attackInfo.CopyInto(ref nextShot);
        info.bulletDistance *= EngineRandom.Range(1 - rangeSpread, 1 + rangeSpread);
        if (turnSpread > 0) info.bulletRotateSpeed *= EngineRandom.Range(1 - turnSpread, 1 + turnSpread);
        return info;
    }

    /// <summary>Missiles that leave a circle in all directions.</summary>
    protected void FireRing(Vector3 center, int count, float firstAngle = 0)
    {
        const float radius = 200;
        for (var i = 0; i < count; i++)
        {
            var direction = QXUtils.AngleToDir(360f / count * i + firstAngle);
            Fire(direction, center + direction * radius, Scattered(turnSpread: 0.3f));
        }
    }

    protected static void PlayFireSound() => QXAudioPlayer.Play(QXAudio.FireNormal, loop: false, 1);

    protected static Vector3 Direction(Vector3 from, Vector3 to) => ((Vector2)(to - from)).normalized;

    /// <summary>Turns counter-clockwise.</summary>
    protected static Vector3 Turned(Vector3 direction, float degrees) => QXUtils.AngleToDir(KestDir2D.DirToAngle(direction) + degrees);
}
