/*
 * Collects shield values from several sources and writes the result into a Shield. LoadInfo reads
 * sizes from XML, AdjustInfoFromMainFrameModel derives them from the hull, and Add and LoadChar
 * bring in the parts. Apply has to come after these: it forms the totals, picks the sizes and, if
 * given a shield, fills it through WriteInto. ToInfoText shows the totals as they stand, and Clear
 * empties the attributes for a new round.
 */
using System.Xml;

namespace Game;

/// <summary>The shield values of a unit, gathered from its parts.</summary>
public sealed class ShieldMainInfo
{
    /// <summary>
    /// Set by Apply, which picks each of the four from its FromInfo or FromMainframe value.
    /// </summary>
    public float shieldRadiusX;
    public float shieldRadiusY;
    public float shieldOffsetX;
    public float shieldOffsetY;

    /// <summary>From the table; 0 leaves it to the main frame.</summary>
    public float shieldRadiusXFromInfo;

    public float shieldRadiusYFromInfo;
    public float shieldOffsetXFromInfo;
    public float shieldOffsetYFromInfo;
    public float shieldRadiusXFromMainframe;
    public float shieldRadiusYFromMainframe;
    public float shieldOffsetXFromMainframe;
    public float shieldOffsetYFromMainframe;

    /// <summary>The unit has a shield generator.</summary>
    public bool shieldEnable;

    public readonly PartAttributeInt shieldHp = new("shieldHp", "ShieldHp", 0);
    public readonly PartAttributeInt shieldDefence = new("shieldDefence", "ShieldDefence", 0);
    public readonly PartAttributeInt shieldRps = new("shieldRps", "ShieldRps", 0);
    public readonly ResistanceListInfo resistanceListInfo = new();
    public int shieldExtraMedicAdd;
    public int shieldExtraMedicAddDps;
    public float shieldExtraMedicAddPercent;

    public void LoadInfo(XmlElement? element)
    {
        // An attribute that is absent gives 0, which Apply reads as not set.
        shieldRadiusXFromInfo = KestXmlUtils.ReadAttrFloat(element, "shieldRadiusX", 0);
        shieldRadiusYFromInfo = KestXmlUtils.ReadAttrFloat(element, "shieldRadiusY", 0);
        shieldOffsetXFromInfo = KestXmlUtils.ReadAttrFloat(element, "shieldOffsetX", 0);
        shieldOffsetYFromInfo = KestXmlUtils.ReadAttrFloat(element, "shieldOffsetY", 0);
    }

    /// <summary>Makes the shield as large as the hull needs it.</summary>
    public void AdjustInfoFromMainFrameModel(Unit unit)
    {
        // The unit must already have its main frame.
        var hull = unit.mainFrame!;
        // The x scale serves for both axes, so an evenly scaled hull is assumed.
        var scale = hull.sceneObject.worldScale.x;
        // Both radii are equal, which makes a circle: a boundRadius of 100, a scale of 2 and an
        // extend of 5 give 110.
        shieldRadiusXFromMainframe = shieldRadiusYFromMainframe = unit.boundRadius + scale * hull.shieldBoundExtend;
        (shieldOffsetXFromMainframe, shieldOffsetYFromMainframe) = (hull.shieldCenterOffset.x * scale, hull.shieldCenterOffset.y * scale);
    }

    /// <summary>
    /// Without this call WriteInto leaves the shield at zero, whatever other parts have added.
    /// </summary>
    public void ShieldEnable() => shieldEnable = true;

    /// <summary>The generator brings the base values, other parts raise them.</summary>
    public void Add(ShieldSubInfo other, bool isMain)
    {
        shieldHp.Add(other.shieldHp, isMain);
        shieldDefence.Add(other.shieldDefence, isMain);
        shieldRps.Add(other.shieldRps, isMain);
    }

    public void LoadChar(Part? part)
    {
        if (part == null) return;
        shieldHp.LoadChar(part, CharType.ShieldHpAdd, CharType.ShieldHpAddPercent);
        shieldDefence.LoadChar(part, CharType.ShieldDefenceAdd, CharType.ShieldDefenceAddPercent);
        // Has no plain percentage, hence CharType.None, but a share of the shield's maximum hit
        // points, which Apply supplies as shieldHp.total.
        shieldRps.LoadCharMaxPercent(part, CharType.ShieldRpsAdd, CharType.None, CharType.ShieldRpsAddMaxPercent);
        resistanceListInfo.LoadShield(part);
        // The out arguments replace the three values at each call, so the part loaded last decides
        // them.
        part.charList.GetCharGain(CharType.ShieldExtraMedicAdd, CharType.ShieldExtraMedicAddPercent, CharType.ShieldExtraMedicAddDps,
            out shieldExtraMedicAdd, out shieldExtraMedicAddPercent, out shieldExtraMedicAddDps);
    }

    /// <summary>Adds up all shares and writes the totals into the shield, if there is one.</summary>
    public void Apply(Shield? shield, Unit? unit, float genericLevel)
    {
        // A part shown without a unit comes here with null and gets no share from stat points.
        if (unit != null && unit.statPoint is not null)
        {
            shieldHp.LoadSp(unit, StatGainType.ShieldHp);
            shieldDefence.LoadSp(unit, StatGainType.ShieldDefence);
        }
        shieldHp.SumChar();
        shieldDefence.SumChar();
        // Needs the finished shieldHp.total, so shieldHp has to be summed first.
        shieldRps.SumChar(shieldHp.total);
        // Each axis is chosen by itself: 80 for X and 0 for Y in the table give 80 and the main
        // frame's Y.
        shieldRadiusX = shieldRadiusXFromInfo > 0 ? shieldRadiusXFromInfo : shieldRadiusXFromMainframe;
        shieldRadiusY = shieldRadiusYFromInfo > 0 ? shieldRadiusYFromInfo : shieldRadiusYFromMainframe;
        // Offsets may be negative, so the test is for not 0 instead of above 0. A 0 in the table
        // therefore can't centre a shield whose main frame has an offset.
        shieldOffsetX = shieldOffsetXFromInfo != 0 ? shieldOffsetXFromInfo : shieldOffsetXFromMainframe;
        shieldOffsetY = shieldOffsetYFromInfo != 0 ? shieldOffsetYFromInfo : shieldOffsetYFromMainframe;
        if (shield != null) WriteInto(shield, genericLevel);
    }

    private void WriteInto(Shield shield, float genericLevel)
    {
        // Zeroed first, so that a shield whose unit has lost its generator doesn't keep old
        // values. An hp of 0 then makes Recalc switch it off.
        shield.hp = 0;
        shield.defence = 0;
        shield.rps = 0;
        shield.genericLevel = 0;
        shield.extraMedicAdd = 0;
        shield.extraMedicAddDps = 0;
        shield.extraMedicAddPercent = 0;
        if (shieldEnable)
        {
            // Only the base values are written; curHp and the shares from buffs in the shield stay
            // as they are.
            shield.hp = shieldHp.total;
            shield.defence = shieldDefence.total;
            shield.rps = shieldRps.total;
            shield.genericLevel = genericLevel;
            shield.extraMedicAdd = shieldExtraMedicAdd;
            shield.extraMedicAddDps = shieldExtraMedicAddDps;
            shield.extraMedicAddPercent = shieldExtraMedicAddPercent;
            resistanceListInfo.Apply(shield.resistanceList);
        }
        (shield.shieldRadiusX, shield.shieldRadiusY) = (shieldRadiusX, shieldRadiusY);
        (shield.shieldOffsetX, shield.shieldOffsetY) = (shieldOffsetX, shieldOffsetY);
    }

    public void Clear()
    {
        // Has to be set again through ShieldEnable in the next round, or the unit ends up without
        // a shield.
        shieldEnable = false;
        shieldHp.Clear();
        shieldDefence.Clear();
        shieldRps.Clear();
    }

    public void ToInfoText(PartShowContentCollector collector)
    {
        collector.AddDefenceType(DefenceType.Shield);
        resistanceListInfo.ToInfoText(collector);
        // The three attributes are left out at a total of 0 or less. The totals come from the last
        // Apply, so changes made since then don't show here.
        if (shieldHp.total > 0) collector.AddMainAttr(shieldHp);
        if (shieldDefence.total > 0) collector.AddMainAttr(shieldDefence);
        if (shieldRps.total > 0) collector.Add(shieldRps, false);
        collector.AddGain("ShieldExtraMedicAdd", shieldExtraMedicAdd);
        collector.AddGain("ShieldExtraMedicAddDps", shieldExtraMedicAddDps);
        collector.AddGainPercent("ShieldExtraMedicAddPercent", shieldExtraMedicAddPercent);
    }

    public string ToHpText() => shieldHp.ToTextString();
    public string ToDefenceText() => shieldDefence.ToTextString();
    public string ToRpsText() => shieldRps.ToTextString();
}
