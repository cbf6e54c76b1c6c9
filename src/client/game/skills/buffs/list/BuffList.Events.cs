/*
 * Passes attack calculation, firing, casting, death and the loss or return of protection on to the
 * buffs. These events have no flag in front, so each call goes straight to Tell or Ask. The two
 * attack calculations also end in KeepFloor, which has to run after the buffs to limit their joint
 * result.
 */
namespace Game;

/// <content>What happens to the unit and around it, apart from hits, heals and control effects.</content>
public sealed partial class BuffList
{
    /// <summary>However many buffs weaken an attack, this part of it stays.</summary>
    private const float attackFloor = 0.05f;

    public void OnCalcAttackInfo(AttackInfo orignInfo, AttackInfo buffedInfo)
    {
        Tell((orignInfo, buffedInfo), static (buff, a) => buff.OnCalcAttackInfo(a.orignInfo, a.buffedInfo));
        KeepFloor(orignInfo, buffedInfo);
    }

    public void OnCalcSkillAttackInfo(AttackInfo info)
    {
        Tell(info, static (buff, info) => buff.OnCalcSkillAttackInfo(info));
        // Here the original is taken from the info itself; if it has none, the minimum of 1
        // applies.
        KeepFloor(info.infoOrign, info);
    }

    /// <summary>
    /// An original attack of 100 weakened to 3 is raised to 5, while 8 stays 8. Without an
    /// original, -2 becomes 1.
    /// </summary>
    private static void KeepFloor(AttackInfo? orignInfo, AttackInfo buffedInfo)
    {
        if (orignInfo is null) buffedInfo.attack = Math.Max(1, buffedInfo.attack);
        else if (orignInfo.attack * attackFloor > buffedInfo.attack) buffedInfo.attack = Numbers.Truncate(orignInfo.attack * attackFloor);
    }

    public void OnCalcSkillMedicInfo(MedicInfo info) => Tell(info, static (buff, info) => buff.OnCalcSkillMedicInfo(info));

    public void OnFire(Weapon weapon, bool sustained, bool startOrEnd) =>
        Tell((weapon, sustained, startOrEnd), static (buff, a) => buff.OnFire(a.weapon, a.sustained, a.startOrEnd));

    public void OnSkillCast(Skill skill) => Tell(skill, static (buff, skill) => buff.OnSkillCast(skill));
    /// <summary>
    /// The 0 only fills the argument that Tell expects; the lambda ignores it.
    /// </summary>
    public void OnDie() => Tell(0, static (buff, _) => buff.OnDie());
    public bool OnDyingCheck() => Ask(0, static (buff, _) => buff.OnDyingCheck());
    public void OnShieldDestroy() => Tell(0, static (buff, _) => buff.OnShieldDestroy());
    public void OnShieldRecovery() => Tell(0, static (buff, _) => buff.OnShieldRecovery());
    public void OnArmorDestroy(Armor armor, PartSub slot) => Tell((armor, slot), static (buff, a) => buff.OnArmorDestroy(a.armor, a.slot));
}
