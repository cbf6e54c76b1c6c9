/*
 * Gathers a part's resistances by damage class, then shows them as text or copies them into the
 * ResistanceList that the battle reads. One of the three loaders fills the object for a hull, a
 * shield or an armour plate; Apply and ToInfoText then work on what was loaded last. Each loader
 * clears everything first, so kinds that it doesn't read, such as deflection for a shield, don't
 * linger from an earlier load.
 */
namespace Game;

/// <summary>The resistances of a part as attributes, for its texts and for the battle.</summary>
public sealed class ResistanceListInfo
{
    /// <summary>
    /// The order must match the bits that ResistanceList tests from DamageType.Kinetic upwards, and
    /// the length its five slots, because Apply copies index by index.
    /// </summary>
    public static readonly string[] types = ["Kinetic", "Energy", "Explosive", "Particle", "Quantum"];

    public readonly PartAttributeIntArray resistance = new("resistance", "Resistance", types);
    public readonly PartAttributeIntArray absorptivity = new("absorptivity", "Absorptivity", types);
    public readonly PartAttributeIntArray deflection = new("deflection", "Deflection", types);
    public readonly PartAttributeBoolArray immune = new("immune", "Immune", "DamageType", types);
    public readonly PartAttributeBoolArray resist = new("resist", "Resist", "DamageType", types);

    /// <summary>
    /// With no part the earlier values stay, as the return comes before Clear; the other two
    /// loaders do the same.
    /// </summary>
    public void LoadUnit(Part? part)
    {
        if (part == null) return;
        Clear();
        Load(resistance, part, CharType.ResistanceKinetic, CharType.ResistanceAll);
        Load(immune, part, CharType.ImmuneKinetic);
        // ResistAll sets every flag at once, and the flags of the single classes aren't read.
        if (part.charList.GetCharBool(CharType.ResistAll)) Array.Fill(resist.array, true);
        else Load(resist, part, CharType.ResistKinetic);
    }

    public void LoadShield(Part? part)
    {
        if (part == null) return;
        Clear();
        Load(resistance, part, CharType.ShieldResistanceKinetic, CharType.ShieldResistanceAll);
        Load(absorptivity, part, CharType.ShieldAbsorptivityKinetic, CharType.ShieldAbsorptivityAll);
        Load(immune, part, CharType.ShieldImmuneKinetic);
    }

    public void LoadArmor(Part? part)
    {
        if (part == null) return;
        Clear();
        Load(resistance, part, CharType.ArmorResistanceKinetic, CharType.ArmorResistanceAll);
        Load(deflection, part, CharType.ArmorDeflectionKinetic, CharType.ArmorDeflectionAll);
        Load(immune, part, CharType.ArmorImmuneKinetic);
    }

    /// <summary>Writes the totals into what the battle reads.</summary>
    public void Apply(ResistanceList l)
    {
        for (var i = 0; i < types.Length; i++)
        {
            l.resistanceList[i] = resistance.GetTotal(i);
            l.absorptivityList[i] = absorptivity.GetTotal(i);
            l.deflectionList[i] = deflection.GetTotal(i);
        }
        // The flags are copied, so loading this object again doesn't change a list already filled.
        immune.array.CopyTo(l.immuneList, 0);
        resist.array.CopyTo(l.resistList, 0);
    }

    public void ToInfoText(PartShowContentCollector pi)
    {
        foreach (var numbers in new[] { resistance, absorptivity, deflection })
            if (numbers.valid) pi.Add(numbers, true);
        foreach (var flags in new[] { immune, resist })
            if (flags.valid) pi.Add(flags, false);
    }

    private void Clear()
    {
        resistance.Clear();
        absorptivity.Clear();
        deflection.Clear();
        immune.Clear();
        resist.Clear();
    }

    // The characteristics of the five classes follow each other.
    private static void Load(PartAttributeIntArray numbers, Part part, CharType first, CharType forAll)
    {
        // Index 2, for instance, is "Explosive" and reads the characteristic two after first, so
        // CharType must keep the order of types; forAll is passed along for each class.
        for (var i = 0; i < types.Length; i++) numbers.LoadChar(part, i, first + i, forAll);
    }

    private static void Load(PartAttributeBoolArray flags, Part part, CharType first)
    {
        for (var i = 0; i < types.Length; i++) flags.LoadChar(part, i, first + i);
    }
}
