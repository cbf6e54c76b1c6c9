namespace Game;

/// <content>What a buff hears of its own life and of its unit.</content>
public abstract partial class Buff
{
    /// <summary>Once for each object: sets the gain type, the default get mode and the effect flags.</summary>
    protected virtual void OnNew() { }

    protected virtual void OnDelete() { }

    /// <summary>At each attachment: sets the duration.</summary>
    protected virtual void OnInit() { }

    protected virtual void OnFree() { }
    protected virtual void OnUpdate() { }

    /// <summary>Undoes what the start has done.</summary>
    protected virtual void OnCancel(BuffCancelReason reason) { }

    protected virtual void OnStart() { }
    protected virtual void OnRefresh() { }

    public virtual void OnCalcAttackInfo(AttackInfo orignInfo, AttackInfo buffedInfo) { }
    public virtual void OnCalcSkillAttackInfo(AttackInfo info) { }
    public virtual void OnCalcSkillMedicInfo(MedicInfo info) { }
    public virtual void OnFire(Weapon weapon, bool sustained, bool startOrEnd) { }
    public virtual void OnSkillCast(Skill skill) { }
    public virtual void OnDie() { }
    public virtual void OnShieldDestroy() { }
    public virtual void OnShieldRecovery() { }
    public virtual void OnArmorDestroy(Armor armor, PartSub slot) { }

    /// <summary>True keeps the unit alive.</summary>
    public virtual bool OnDyingCheck() => false;

    public virtual void Call(string method, object? data) { }
    public virtual object? Invoke(string method, object? data) => null;
}
