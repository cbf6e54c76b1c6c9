/*
 * Collects the hull values of a unit in one object: attributes that carry their own keys, plain
 * numbers, and the unit's kinds. The text methods for hp, defence and power supply leave the
 * wording to the attribute itself.
 */
using System.Xml;

namespace Game;

/// <summary>The hull values of a unit, gathered from its parts.</summary>
public sealed class UnitMainInfo
{
    /// <summary>
    /// Readonly fixes the object and not its content, so these attributes can be changed in place
    /// but never replaced.
    /// </summary>
    public readonly PartAttributeInt hp = new("hp", "Hp", 0);
    public readonly PartAttributeInt hpRps = new("hpRps", "HpRps", 0);
    public readonly PartAttributeInt defence = new("defence", "Defence", 0);
    public readonly PartAttributeInt powerSupply = new("powerSupply", "PowerSupply", 0);
    /// <summary>
    /// Takes its third argument from the damage rules, where the attributes above pass 0, so a new
    /// limit there reaches this one too.
    /// </summary>
    public readonly PartAttributePercent dodge = new("dodge", "Dodge", AttackCalc.dodgeMaxLimit);
    public int unitExtraMedicAdd;
    public int unitExtraMedicAddDps;
    public float unitExtraMedicAddPercent;
    public float damageReducePercent;
    public float realDamageReducePercent;
    public readonly ResistanceListInfo resistanceListInfo = new();
    /// <summary>
    /// Has no initial value and so starts as the enum's zero member, unlike the size and type
    /// below.
    /// </summary>
    public DefenceType defenceType;
    public UnitSize unitSize = UnitSize.Large;
    public UnitType unitType = UnitType.Ship;

    public void LoadInfo(XmlElement? infoNode, Unit? unit) => throw new NotImplementedException();
    public void LoadInfoWithDefault(XmlElement? infoNode, Unit? unit) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public void Add(UnitSubInfo other, bool isMainPart) => throw new NotImplementedException();
    public void LoadChar(Part? part) => throw new NotImplementedException();
    public void Apply(Unit unit) => throw new NotImplementedException();
    public void ToInfoText(PartShowContentCollector collector) => throw new NotImplementedException();
    /// <summary>
    /// Built from the attribute at each call, so the text follows later changes of hp.
    /// </summary>
    public string ToHpText() => hp.ToTextString();
    public string ToDefenceText() => defence.ToTextString();
    public string ToPowerSupplyText() => powerSupply.ToTextString();
}
