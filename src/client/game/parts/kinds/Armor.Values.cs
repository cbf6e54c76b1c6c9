/*
 * Calculates the plate's own values from its XML attributes, the characteristics of its part and
 * the unit's stat points. There are two ways in: MC_CalAttributeAtPart for a plate that is a part
 * of its own, and MC_CalAttributeAtUnit for a plate whose values come from the definition of a
 * simple unit. Both set part and m_myUnit, which the battle code relies on, and leave the sums to
 * _Load. MC_WriteInfoText shows the results, so it has to run after one of them.
 */
using System.Xml;

namespace Game;

/// <content>What the plate is worth, and what it gives to its unit at a recalculation.</content>
public partial class Armor
{
    public void MC_CalAttributeAtPart()
    {
        part = sceneObject.Get<Part>()!;
        m_myUnit = part.unit;
        var (values, levelUp, starUp) = partAttributes;
        _Load(values, levelUp, starUp, part, m_myUnit);
        unitSubInfo.Load(values, levelUp, starUp, part);
        shieldSubInfo.Load(values, levelUp, starUp, part);
        // Without a unit the plate still has its own values, enough to show it; only the shares
        // for the unit are left out.
        if (m_myUnit == null) return;
        m_myUnit.mainInfo.Add(unitSubInfo, false);
        m_myUnit.shieldInfo.Add(shieldSubInfo, false);
    }

    /// <summary>
    /// Loads neither unitSubInfo nor shieldSubInfo and adds nothing to the unit, unlike the
    /// calculation at a part.
    /// </summary>
    public void MC_CalAttributeAtUnit()
    {
        var unit = sceneObject.Get<Unit>()!;
        m_myUnit = unit;
        part = sceneObject.Get<Part>()!;
        var (values, levelUp, starUp) = SimpleUnitAttributes(unit, PartType.Armor);
        _Load(values, levelUp, starUp, part, unit);
    }

    private void _Load(XmlElement? e_base, XmlElement? e_levelup, XmlElement? e_starup, Part part, Unit? unit)
    {
        genericLevel = part.genericLevel;
        armorAttr.LoadBase(part, e_base, e_levelup, e_starup, 0);
        armorHpAttr.LoadBase(part, e_base, e_levelup, e_starup, 0);
        armorRpsAttr.LoadBase(part, e_base, e_levelup, e_starup, 0);
        armorAttr.LoadChar(part, CharType.ArmorAdd, CharType.ArmorAddPercent);
        armorHpAttr.LoadChar(part, CharType.ArmorHpAdd, CharType.ArmorHpAddPercent);
        armorRpsAttr.LoadCharMaxPercent(part, CharType.ArmorRpsAdd, CharType.None, CharType.ArmorRpsAddMaxPercent);
        part.charList.GetCharGain(CharType.ArmorExtraMedicAdd, CharType.ArmorExtraMedicAddPercent, CharType.ArmorExtraMedicAddDps,
            out extraMedicAdd, out extraMedicAddPercent, out extraMedicAddDps);
        if (unit != null && unit.statPoint is not null)
        {
            armorAttr.LoadSp(unit, StatGainType.Armor);
            armorHpAttr.LoadSp(unit, StatGainType.ArmorHp);
        }
        armorAttr.SumChar();
        armorHpAttr.SumChar();
        // Regeneration is summed last because it takes the finished total of the hit points as its
        // input.
        armorRpsAttr.SumChar(armorHpAttr.total);
        resistanceListInfo.LoadArmor(part);
        resistanceListInfo.Apply(resistanceList);
        armor = armorAttr.total;
        // curArmorHp is left alone, so a recalculation in battle does not refill the plate; a
        // surplus over a lowered maximum is cut at the next hit, healing or regeneration.
        armorHp = armorHpAttr.total;
        armorRps = armorRpsAttr.total;
    }

    public void MC_WriteInfoText(PartInfoCollector collector)
    {
        collector.AddDefenceType(DefenceType.Armor);
        resistanceListInfo.ToInfoText(collector);
        // Totals of zero are left out, and buffs do not show because the attributes do not contain
        // them.
        if (armorAttr.total > 0) collector.AddMainAttr(armorAttr);
        if (armorHpAttr.total > 0) collector.AddMainAttr(armorHpAttr);
        if (armorRpsAttr.total > 0) collector.Add(armorRpsAttr, false);
        unitSubInfo.ToInfoText(collector);
        shieldSubInfo.ToInfoText(collector);
        collector.AddGain("ArmorExtraMedicAdd", extraMedicAdd);
        collector.AddGain("ArmorExtraMedicAddDps", extraMedicAddDps);
        collector.AddGainPercent("ArmorExtraMedicAddPercent", extraMedicAddPercent);
    }
}
