namespace Game;

/// <summary>The qualities of parts, which are numbers, and how they rank.</summary>
public static class PartQuality
{
    public const int Common0 = 0;
    public const int Superior1 = 1;
    public const int Excellent2 = 2;
    public const int Epic3 = 3;
    public const int Peerless4 = 4;
    public const int Rare5 = 5;
    public const int Legendary6 = 6;

    /// <summary>A unit bears one of them.</summary>
    public const int Artifact7 = 7;

    public const int Set8 = 8;

    /// <summary>A unit bears one of them.</summary>
    public const int Unique9 = 9;

    public const int Immortal10 = 10;
    public const int ImmortalSet11 = 11;
    public const int ExImmortal12 = 12;
    public const int ExImmortalSet13 = 13;
    public const int QualityMaxCount = 14;

    /// <summary>The rank of each quality; the numbers themselves tell no order.</summary>
    public static readonly int[] sort = [0, 10000, 20000, 30000, 40000, 60000, 40000, 90000, 50000, 70000, 80000, 90000, 100000, 110000];

    /// <summary>The quality that follows each.</summary>
    public static readonly int[] next = [1, 2, 3, 6, 6, 5, 4, 7, 10, 9, 10, 11, 12, 13];

    public static Color GetColor(int q) => ConfigPartQuality.Get_Color(q);

    public static bool IsRandomQuality(int quality) => quality is >= Common0 and <= Epic3;
    public static bool IsAdvRandomQuality(int quality) => quality is >= Immortal10 and <= ExImmortalSet13;

    /// <summary>Whether a part of the quality looks up its set.</summary>
    public static bool IsSetQuality(int quality) => quality is Set8 or ImmortalSet11;
}
