namespace Game;

/// <summary>Makes new parts.</summary>
public static partial class PartRandom
{
    private const int lastRolledQuality = PartQuality.Peerless4;

    /// <summary>A part as its definition has it, without affixes; null for an unknown name.</summary>
    public static DataPart? CreatePart_DefaultQPI(string name) =>
        Create(name, PartDefine.GetDefaultQuality(name), PartDefine.GetDefaultPotential(name), PartDefine.GetDefaultIlvl(name));

    /// <summary>A part of a quality with the affixes that go with it; qualities that aren't rolled give the usual part.</summary>
    /// <param name="cLevel">How far the player is; below 0 for the usual potential and the best item level.</param>
    public static DataPart? CreatePart_NameQuality(string name, int quality, int cLevel)
    {
        if (quality is < PartQuality.Superior1 or > lastRolledQuality) return CreatePart_DefaultQPI(name);
        var part = cLevel < 0
            ? Create(name, quality, ConfigPartRandom.ProtentialStandard(), ConfigPartRandom.IlvlMax(quality))
            : Create(name, quality, ConfigPartRandom.RandomGet_Protential(cLevel), ConfigPartRandom.RandomGet_Ilvl(quality, cLevel));
        if (part is not null) new AffixRoll(part).Run();
        return part;
    }

    private static DataPart? Create(string name, int quality, int potential, int ilvl)
    {
        if (!PartDefine.Exists(name))
        {
            EngineLog.Error($"partDefine is not exists: {name}");
            return null;
        }
        var part = new DataPart { name = name, quality = quality, potential = potential, ilvl = ilvl, level = 1 };
        part.CalcMemoryData();
        return part;
    }
}
