/*
 * Collects hull values from several sources and hands the results to a Unit. LoadInfo sets class,
 * size and type; Add merges the values of each part, and LoadChar brings in characteristics and
 * resistances. Both must come before SumChar, which works out the totals, and Apply runs SumChar
 * itself before it copies them to the unit. ToInfoText shows the same totals, so it too needs
 * SumChar or Apply to have run after the last change.
 */
using System.Xml;

namespace Game;

/// <summary>The hull values of a unit, gathered from its parts.</summary>
public sealed class UnitMainInfo
{
    public readonly PartAttributeInt hp = new("hp", "Hp", 0);
    public readonly PartAttributeInt hpRps = new("hpRps", "HpRps", 0);
    public readonly PartAttributeInt defence = new("defence", "Defence", 0);
    public readonly PartAttributeInt powerSupply = new("powerSupply", "PowerSupply", 0);
    public readonly PartAttributePercent dodge = new("dodge", "Dodge", AttackCalc.dodgeMaxLimit);
    public int unitExtraMedicAdd;
    public int unitExtraMedicAddDps;
    public float unitExtraMedicAddPercent;
    public float damageReducePercent;
    public float realDamageReducePercent;
    public readonly ResistanceListInfo resistanceListInfo = new();
    public DefenceType defenceType;
    public UnitSize unitSize = UnitSize.Large;
    public UnitType unitType = UnitType.Ship;

    /// <summary>Reads the class, the size and the kind of hull; what is missing stays as it is.</summary>
    public void LoadInfo(XmlElement? infoNode, Unit? unit) => LoadInfo(infoNode, unit, _ => unitSize);

    /// <summary>Reads the values of a simple unit, whose size follows from its class.</summary>
    public void LoadInfoWithDefault(XmlElement? infoNode, Unit? unit) => LoadInfo(infoNode, unit, type => type switch
    {
        DefenceType.Mini => UnitSize.Mini,
        DefenceType.Light => UnitSize.Small,
        DefenceType.Middle => UnitSize.Middle,
        DefenceType.Super => UnitSize.Huge,
        _ => UnitSize.Large,
    });

    /// <summary>
    /// Both public loaders end here and differ in usualSize, which gives the size when the node
    /// names none: the present size for one, a size by class for the other.
    /// </summary>
    private void LoadInfo(XmlElement? infoNode, Unit? unit, Func<DefenceType, UnitSize> usualSize)
    {
        // A missing class becomes Mini and doesn't keep its former value, unlike the type below.
        defenceType = KestXmlUtils.ReadAttrEnum(infoNode, "defenceType", DefenceType.Mini);
        // The class has to be read first because usualSize may depend on it. With defenceType
        // Light and no unitSize, LoadInfoWithDefault gives Small while LoadInfo keeps the present
        // size.
        unitSize = KestXmlUtils.ReadAttrEnum(infoNode, "unitSize", usualSize(defenceType));
        unitType = KestXmlUtils.ReadAttrEnum(infoNode, "unitType", unitType);
        // Without a unit the values wait in this object until Apply writes them.
        if (unit != null)
        {
            unit.defenceType = defenceType;
            unit.unitSize = unitSize;
            unit.unitType = unitType;
        }
    }

    /// <summary>
    /// Class, size, type and resistances are kept; LoadUnit clears the resistances itself when
    /// LoadChar next runs with a part.
    /// </summary>
    public void Clear()
    {
        hp.Clear();
        hpRps.Clear();
        defence.Clear();
        powerSupply.Clear();
        dodge.Clear();
        unitExtraMedicAdd = 0;
        unitExtraMedicAddDps = 0;
        unitExtraMedicAddPercent = 0;
        damageReducePercent = 0;
        realDamageReducePercent = 0;
    }

    /// <summary>The hull brings the base values, other parts raise them.</summary>
    public void Add(UnitSubInfo other, bool isMainPart)
    {
        hp.Add(other.hp, isMainPart);
        hpRps.Add(other.hpRps, isMainPart);
        defence.Add(other.defence, isMainPart);
        powerSupply.Add(other.powerSupply, isMainPart);
        // Dodge comes from the main part alone; what other parts have of it is dropped here.
        if (isMainPart) dodge.Add(other.dodge, true);
    }

    public void LoadChar(Part? part)
    {
        if (part == null) return;
        hp.LoadChar(part, CharType.HpAdd, CharType.HpAddPercent);
        defence.LoadChar(part, CharType.DefenceAdd, CharType.DefenceAddPercent);
        // This characteristic gives a share of the maximum hit points, which is why SumChar later
        // needs hp.total for it.
        hpRps.LoadCharMaxPercent(part, CharType.HpRpsAdd, CharType.None, CharType.HpRpsAddMaxPercent);
        powerSupply.LoadChar(part, CharType.PowerSupplyAdd, CharType.PowerSupplyAddPercent);
        dodge.LoadChar(part, CharType.Dodge);
        // These gains, and the two reductions below, are assigned and not added up, so a second
        // call with another part replaces those of the first.
        part.charList.GetCharGain(CharType.UnitExtraMedicAdd, CharType.UnitExtraMedicAddPercent, CharType.UnitExtraMedisAddDPS,
            out unitExtraMedicAdd, out unitExtraMedicAddPercent, out unitExtraMedicAddDps);
        damageReducePercent = part.charList.GetCharGainFloat(CharType.DamageReducePercent);
        realDamageReducePercent = part.charList.GetCharGainFloat(CharType.RealDamageReducePercent);
        resistanceListInfo.LoadUnit(part);
    }

    /// <summary>Works out what the hull's characteristics add to each value.</summary>
    internal void SumChar()
    {
        hp.SumChar();
        defence.SumChar();
        // Must follow hp.SumChar, since the regeneration is worked out from the finished hit
        // points.
        hpRps.SumChar(hp.total);
        powerSupply.SumChar();
        dodge.SumChar();
    }

    /// <summary>Adds up all shares and writes the totals into the unit.</summary>
    public void Apply(Unit unit)
    {
        // Stat points have to be loaded before SumChar so that the totals copied below contain
        // them; a unit without statPoint skips this step.
        if (unit.statPoint is not null)
        {
            hp.LoadSp(unit, StatGainType.Hp);
            defence.LoadSp(unit, StatGainType.Defence);
            powerSupply.LoadSp(unit, StatGainType.PowerSupply);
        }
        SumChar();
        unit.hp = hp.total;
        unit.hpRps = hpRps.total;
        unit.defence = defence.total;
        unit.powerSupply = powerSupply.total;
        unit.dodge = dodge.total;
        unit.extraMedicAdd = unitExtraMedicAdd;
        unit.extraMedicAddDps = unitExtraMedicAddDps;
        unit.extraMedicAddPercent = unitExtraMedicAddPercent;
        unit.damageReducePercent = damageReducePercent;
        unit.realDamageReducePercent = realDamageReducePercent;
        // Fills the arrays of the list that the unit already holds; the list itself isn't
        // replaced.
        resistanceListInfo.Apply(unit.resistanceList);
        // Written here as well because LoadInfo may have run without a unit.
        unit.defenceType = defenceType;
        unit.unitType = unitType;
        unit.unitSize = unitSize;
    }

    /// <summary>
    /// Totals of 0 or less are left out, while the gains at the end are handed to the collector
    /// whatever their value.
    /// </summary>
    public void ToInfoText(PartShowContentCollector collector)
    {
        collector.AddDefenceType(defenceType);
        resistanceListInfo.ToInfoText(collector);
        if (hp.total > 0) collector.AddMainAttr(hp);
        if (defence.total > 0) collector.AddMainAttr(defence);
        if (hpRps.total > 0) collector.Add(hpRps, false);
        if (powerSupply.total > 0) collector.Add(powerSupply, true);
        if (dodge.total > 0) collector.Add(dodge, false);
        collector.AddGain("UnitExtraMedicAdd", unitExtraMedicAdd);
        collector.AddGain("UnitExtraMedicAddDps", unitExtraMedicAddDps);
        collector.AddGainPercent("UnitExtraMedicAddPercent", unitExtraMedicAddPercent);
        collector.AddGainPercent("DamageReducePercent", damageReducePercent);
        collector.AddGainPercent("RealDamageReducePercent", realDamageReducePercent);
    }

    /// <summary>What is added to a value: b by other parts, and c, in green, by characteristics.</summary>
    public static string BaseChar(int b, int c) => (b >= 1, c >= 1) switch
    {
        (true, true) => string.Format(Numbers.culture, Const.BASE_CHAR_ADD_FORMAT_STR, b, c),
        (true, false) => string.Format(Numbers.culture, Const.BASE_ADD_FORMAT_STR, b),
        (false, true) => string.Format(Numbers.culture, Const.CHAR_ADD_FORMAT_STR, c),
        _ => "",
    };

    public string ToHpText() => hp.ToTextString();
    public string ToDefenceText() => defence.ToTextString();
    public string ToPowerSupplyText() => powerSupply.ToTextString();
}
