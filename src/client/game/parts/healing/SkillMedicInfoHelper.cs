/*
 * Gathers what a skill heals on hull, shield and armour into three attributes and writes them out
 * as text. The constructor fills them from the heal record, the part and the skill's attributes,
 * so ToText needs no further preparation; it joins the lines of those whose total is above 0 and
 * gives an empty string when there are none.
 */
using static Game.CharType;

namespace Game;

/// <summary>The heal of a skill as attributes, for its texts.</summary>
public sealed class SkillMedicInfoHelper
{
    public readonly MedicInfo medicInfo;
    public readonly PartAttributeInt medicUnitAttr = new("unitMedic", "MedicUnit", 0);
    public readonly PartAttributeInt medicShieldAttr = new("shieldMedic", "MedicShield", 0);
    public readonly PartAttributeInt medicArmorAttr = new("armorMedic", "MedicArmor", 0);

    public SkillMedicInfoHelper(MedicInfo medicInfo, Part? part, SkillAttr attr)
    {
        this.medicInfo = medicInfo;
        Load(medicUnitAttr, SkillMedicUnitMedicAdd, SkillMedicUnitMedicAddPercent, SkillMedicUnitMedicAddDps);
        Load(medicShieldAttr, SkillMedicShieldMedicAdd, SkillMedicShieldMedicAddPercent, SkillMedicShieldMedicAddDps);
        Load(medicArmorAttr, SkillMedicArmorMedicAdd, SkillMedicArmorMedicAddPercent, SkillMedicArmorMedicAddDps);

        // Each layer gets its own three types and the same three for all heals; both sets must
        // keep the order flat, percent, per second.
        void Load(PartAttributeInt amount, CharType add, CharType percent, CharType perSecond) => amount.Load_SkillAttr(
            part, attr, medicInfo, add, percent, perSecond, SkillMedicAllMedicAdd, SkillMedicAllMedicAddPercent, SkillMedicAllMedicAddDps);
    }

    /// <summary>A line for each layer that the skill heals.</summary>
    public string ToText() => string.Join('\n',
        from attribute in (PartAttributeInt[])[medicUnitAttr, medicShieldAttr, medicArmorAttr]
        where attribute.total > 0
        select attribute.ToTextString());
}
