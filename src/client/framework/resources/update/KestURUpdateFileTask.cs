namespace Game;

/// <summary>One file to download.</summary>
public sealed class KestURUpdateFileTask(IndexEntry entry, string baseUrl)
{
    public const int State_NoStart = 0;
    public const int State_Downloaded = 1;
    public const int State_Processed = 2;
    public const int State_Error = -1;

    // Downloaders that work on a thread of their own set it too.
    private volatile int now;

    public int state { get => now; set => now = value; }

    public string abName => entry.name;

    /// <summary>The name on the server.</summary>
    public string fileName => entry.remoteName;

    /// <summary>The name in the folder of updated resources, still packed.</summary>
    public string fileNameOut => entry.packedName;

    public string url { get; } = baseUrl + entry.remoteName;
    public string savePath { get; } = $"{KestURConfig.updatableResourcePath}/{entry.packedName}";
    public bool isGZ => entry.isGZ;
    public string abHash => entry.hash;
    public string abSign => entry.sign;
    public bool disableTextEnc => entry.disableTextEnc;
    public long size => entry.size;

    internal IndexEntry entry { get; } = entry;
}
