namespace Game;

/// <summary>
/// Base of skills that switch on a zone of damage at their unit for each cast, and may keep a buff on the unit meanwhile.
/// </summary>
public abstract class SustainedAreaSkill<T> : Skill where T : SustainedArea
{
    [Param("bullet")] public string bulletType = "";

    /// <summary>What the zone leaves on those that it hits.</summary>
    [Param("debuff")] public string debuffName = "";

    [Param("buff")] public string buffTypeName = "";
    protected AttackInfo attackInfo = null!;
    protected T fixAOE = null!;

    private readonly KeptBuff buff;

    protected SustainedAreaSkill() =>
        buff = new KeptBuff(this, () => buffTypeName == "" ? null : Buff.CreateAndAdd(unit, this, buffTypeName, BuffGetMode.SkillPassive));

    protected abstract void StartZone();

    protected override void OnNew()
    {
        mode = SkillMode.TriggerCast;
        attackInfo = SkillAttackInfoLoader.LoadAttackInfo(this);
        fixAOE = Mount<T>(bulletType, unit!.sceneObject, "FixAOE_" + name);
        fixAOE.Init(unit, unit.playerId, debuffName, this);
    }

    protected override void OnInit() => buff.Reset();

    protected override void OnStartCast()
    {
        base.OnStartCast();
        StartZone();
        buff.Give();
    }

    protected override bool OnCasting()
    {
        buff.Keep();
        return base.OnCasting();
    }

    protected override void OnEndCast()
    {
        base.OnEndCast();
        buff.TakeBack();
        fixAOE.Living()?.EndAttack();
    }

    protected override void OnDelete() => Unmount(fixAOE);
}
