namespace Game;

/// <summary>The outcomes that the battle reports as numbers and words.</summary>
public enum BattleNumericalRecordType
{
    DamageArmor, DamageUnit, DamageShield, MedicArmor, MedicUnit, MedicShield, BuffAdd, BuffCancel, BuffDispel, SkillCast,
    ForbidSkill, ForbidWeapon, ForbidMove, ForbidMedic,
}
