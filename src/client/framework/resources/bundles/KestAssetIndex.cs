namespace Game;

/// <summary>Where one asset of the updated resources lies.</summary>
public sealed class KestAssetIndex(string virFullPath)
{
    public KestAssetBundleInfo abInfo { get; internal set; } = null!;

    /// <summary>How often it was asked for and not given back.</summary>
    public uint refCount { get; internal set; }

    /// <summary>The file's name as the bundle lists it, with extension.</summary>
    public string pathInBundle { get; internal set; } = "";

    public string virFullPath { get; } = virFullPath;
}
