/*
 * Holds the values that describe an attack, for derived classes to share: strengths, chances,
 * penetrations, flags for what is ignored, a radius and a mode. It has no logic of its own. The
 * attribute objects are made together with the instance and their fields are readonly, so each
 * instance has its own set, whose contents change in place.
 */
namespace Game;

/// <summary>What the attacks of weapons and of skills are both described by.</summary>
public abstract class AttackAttributes
{
    public readonly AntiListInfo antiListInfo = new();
    public readonly PartAttributeInt attackAttr = new("attack", "Attack", 0);
    public readonly PartAttributeInt critProbAttr = new("critProb", "CritProb", 0);
    public readonly PartAttributePercent critAttackAddPercentAttr = new("critAttackAddPercent", "CritAttackAddPercent", 0);
    public readonly PartAttributeIntChar defencePenetration = new("DefencePenetration", 0);
    public readonly PartAttributeIntChar armorPenetration = new("ArmorPenetration", 0);
    public readonly PartAttributeIntChar resistancePenetration = new("ResistancePenetration", 0);
    public readonly PartAttributeIntChar backHitCrit = new("BackHitCrit", 0);
    public readonly PartAttributePercentChar backHitCritAttackAddPercent = new("BackHitCritAttackAddPercent", 0);
    public readonly PartAttributePercentChar hitStrengthAddPercent = new("HitStrengthAddPercent", 0);
    public readonly PartAttributePercentChar armorDestroyAddPercent = new("ArmorDestroyAddPercent", 0);
    public readonly PartAttributeBool armorIgnore = new("armorIgnore", "ArmorIgnore");
    public readonly PartAttributeBool shieldIgnore = new("shieldIgnore", "ShieldIgnore");
    public readonly PartAttributeBool dodgeIgnore = new("dodgeIgnore", "DodgeIgnore");
    public readonly PartAttributeBool shieldAbsorptivityIgnore = new("shieldAbsorptivityIgnore", "ShieldAbsorptivityIgnore");
    public readonly PartAttributeBool armorDeflectionIgnore = new("armorDeflectionIgnore", "ArmorDeflectionIgnore");
    /// <summary>
    /// Unlike the attributes above, this and attackMode are plain fields that can be assigned; the
    /// radius is 0 until something sets it.
    /// </summary>
    public float aoeRadius;
    public AttackMode attackMode;
}
