/*
 * Describes the same five kinds of resistance as ResistanceList, but as named part attributes.
 * Each is an array labelled by the shared type names. The Load methods take the part to read, and
 * Apply takes the list for the battle.
 */
namespace Game;

/// <summary>The resistances of a part as attributes, for its texts and for the battle.</summary>
public sealed class ResistanceListInfo
{
    /// <summary>
    /// One array serves all five attributes, so a change of order or length reaches them all; its
    /// five names match the five entries in the arrays of ResistanceList.
    /// </summary>
    public static readonly string[] types = ["Kinetic", "Energy", "Explosive", "Particle", "Quantum"];

    public readonly PartAttributeIntArray resistance = new("resistance", "Resistance", types);
    public readonly PartAttributeIntArray absorptivity = new("absorptivity", "Absorptivity", types);
    public readonly PartAttributeIntArray deflection = new("deflection", "Deflection", types);
    public readonly PartAttributeBoolArray immune = new("immune", "Immune", "DamageType", types);
    public readonly PartAttributeBoolArray resist = new("resist", "Resist", "DamageType", types);

    public void LoadUnit(Part? part) => throw new NotImplementedException();
    public void LoadShield(Part? part) => throw new NotImplementedException();
    public void LoadArmor(Part? part) => throw new NotImplementedException();
    public void Apply(ResistanceList l) => throw new NotImplementedException();
    public void ToInfoText(PartShowContentCollector pi) => throw new NotImplementedException();
}
