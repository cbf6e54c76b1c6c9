/*
 * Names the techs that the table refers to. QXTechFunc turns some of them into characteristics and
 * QXTechSkillFunc reads some as skill unlocks; CommonReinforceLight and CommonReinforceHeavy serve
 * in both.
 */
namespace Game;

/// <summary>The talent techs.</summary>
public enum QXTalentTechType
{
    LightAttackAdd, LightHpAdd, LightSpeedUp, LightDodge,
    MiddleAttackAdd, MiddleHpAdd, MiddleDefencePenetrate, MiddleCrit,
    HeavyAttackAdd, HeavyHpAdd, HeavyHP, HeavyShield,
    CommonBasePowerUp, CommonBuildPointRecoverAdd, CommonSkillPointRecoverAdd, CommonBuildPointInit,
    CommonReinforceLight, CommonReinforceMiddle, CommonReinforceHeavy, CommonTurretGetSkillPoint, CommonAntiDamageAdd,
    CritProbAdd, CritAttackAddPercent, Greed, AllDefenceAddPercent, AllAttackAddPercent,
}
