/*
 * Holds the resistance values as parallel arrays with one entry per damage class. A new list is
 * all zeros and false, thus without any resistance. The arrays can't be replaced but their entries
 * can, so whoever shares a list sees each change.
 */
namespace Game;

/// <summary>How a hull, a shield or an armour plate resists the five damage classes.</summary>
public sealed class ResistanceList
{
    public readonly int[] resistanceList = new int[5];
    public readonly int[] absorptivityList = new int[5];
    public readonly int[] deflectionList = new int[5];
    public readonly bool[] immuneList = new bool[5];
    public readonly bool[] resistList = new bool[5];

    public int Resistance(DamageType type) => throw new NotImplementedException();
    public int Absorptivity(DamageType type) => throw new NotImplementedException();
    public int Deflection(DamageType type) => throw new NotImplementedException();
    public bool Immune(DamageType type) => throw new NotImplementedException();
    public bool Resist(DamageType type) => throw new NotImplementedException();
}
