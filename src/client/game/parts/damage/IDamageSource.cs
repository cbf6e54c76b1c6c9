namespace Game;

/// <summary>A source of damage beside the attacking unit that hears about its hits and colours their numbers.</summary>
public interface IDamageSource
{
    void OnAttackOn(TargetPick pick);
    void OnDamageOn(Unit target, int realDamage);
    void OnShieldDamageOn(Unit target, int realDamage);
    void OnArmorDamageOn(Unit target, int realDamage);
    void OnForbidSkillOn(Unit target, List<Skill> forbidden);
    void OnDispelBuffOn(Unit target, List<Buff> dispel);
    void OnForbidMoveOn(Unit target);
    void OnForbidMedicOn(Unit target);
    void OnForbidWeaponOn(Unit target);
    int tipsColorIndexOnUnit { get; }
    int tipsColorIndexOnShield { get; }
    int tipsColorIndexOnArmor { get; }
    string name { get; }
    string category { get; }
}
