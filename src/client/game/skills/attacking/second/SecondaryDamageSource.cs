namespace Game;

/// <summary>Gives the numbers of second hits a colour of their own; it needs to hear nothing of them.</summary>
internal sealed class SecondaryDamageSource(string name) : IDamageSource
{
    private const int color = 3;

    public string name { get; } = name;
    public string category => "Buff";
    public int tipsColorIndexOnUnit => color;
    public int tipsColorIndexOnShield => color;
    public int tipsColorIndexOnArmor => color;

    public void OnAttackOn(TargetPick pick) { }
    public void OnDamageOn(Unit target, int realDamage) { }
    public void OnShieldDamageOn(Unit target, int realDamage) { }
    public void OnArmorDamageOn(Unit target, int realDamage) { }
    public void OnForbidSkillOn(Unit target, List<Skill> forbidden) { }
    public void OnDispelBuffOn(Unit target, List<Buff> dispel) { }
    public void OnForbidMoveOn(Unit target) { }
    public void OnForbidMedicOn(Unit target) { }
    public void OnForbidWeaponOn(Unit target) { }
}
