namespace Game;

/// <summary>Answers hits on the hull with seeking missiles that have the attack of its unit's weapon.</summary>
public sealed class SkillThorns() : BuffGivingSkill<BuffThorns>("Thorns")
{
    [Param("bullet")] public string flyerTypeName = "";

    /// <summary>Attackers farther up or down the field get no answer.</summary>
    [Attr("radius")] public float radius;

    public AttackInfo attackInfo = null!;

    protected override void OnNew()
    {
        base.OnNew();
        var ofWeapon = unit!.sceneObject.Get<Weapon>()?.attackInfo ?? throw new InvalidOperationException("its unit has no weapon");
        attackInfo = ofWeapon.Copy();
        attackInfo.bulletSpeed = 700;
        attackInfo.bulletRotateSpeed = 270;
        attackInfo.bulletDistance = 1100;
        attackInfo.missileType = MissileType.Trace;
    }
}
