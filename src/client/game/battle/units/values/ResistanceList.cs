namespace Game;

/// <summary>
/// How a hull, a shield or an armour plate resists the five damage classes. An attack of several counts as the first of them.
/// </summary>
public sealed class ResistanceList
{
    private const int classCount = 5;

    public readonly int[] resistanceList = new int[classCount];
    public readonly int[] absorptivityList = new int[classCount];
    public readonly int[] deflectionList = new int[classCount];
    public readonly bool[] immuneList = new bool[classCount];
    public readonly bool[] resistList = new bool[classCount];

    public int Resistance(DamageType type) => Of(resistanceList, type);
    public int Absorptivity(DamageType type) => Of(absorptivityList, type);
    public int Deflection(DamageType type) => Of(deflectionList, type);
    public bool Immune(DamageType type) => Of(immuneList, type);
    public bool Resist(DamageType type) => Of(resistList, type);

    private static T Of<T>(T[] list, DamageType type) where T : struct
    {
        for (var i = 0; i < classCount; i++)
            if (((int)type & ((int)DamageType.Kinetic << i)) != 0) return list[i];
        return default;
    }
}
