namespace Game;

/// <summary>A missile from each point that bursts into a ring of smaller ones.</summary>
public sealed class SkillBossSecondaryMissile() : BossPointSkill("MissileShort", "SecondaryPoint")
{
    /// <summary>The smaller missiles: their kind, their part of the attack, their speed.</summary>
    [Param("bullet2")] public string flyerTypeName2 = "";

    [Param("attack2scale")] public float attack2scale = 0.5f;
    [Param("speed2")] public float speed2 = 1000;
    public float attackDistance2;

    protected override void OnNew()
    {
        base.OnNew();
        attackDistance2 = attr.info.GetFloat("attackDistance2", attackInfo.bulletDistance);
    }

    protected override void FireFrom(SceneObject point) =>
        After(EngineRandom.Range(0, duration), (skill: this, point), static shot => shot.skill.Launch(shot.point));

    private void Launch(SceneObject point)
    {
        var info = Scattered(rangeSpread: 0.3f);
        info.bulletSpeed *= EngineRandom.Range(0.8f, 1.2f);
        if (Fire(point.up, point.position, info) is not MissileSecondary missile) return;
        missile.flyerTypeName = flyerTypeName2;
        missile.speed2 = speed2;
        missile.attack2scale = attack2scale;
        missile.attackDistance2 = attackDistance2;
        missile.attackCount = attackCount;
    }
}
