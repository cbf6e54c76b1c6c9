namespace Game;

/// <summary>What a hit, a heal or a skill has done to a unit.</summary>
public enum BattleNumericalRecordType
{
    DamageArmor, DamageUnit, DamageShield, MedicArmor, MedicUnit, MedicShield, BuffAdd, BuffCancel, BuffDispel, SkillCast,
    ForbidSkill, ForbidWeapon, ForbidMove, ForbidMedic,
}
