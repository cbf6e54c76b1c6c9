namespace Game;

/// <summary>One file of the update index, and its bundle while it is open.</summary>
public sealed class KestAssetBundleInfo(string name, bool disableEncrypt = false, string[]? dependencies = null)
{
    /// <summary>What the manager does with a bundle.</summary>
    public enum Type { _None, Basic, Dynamic, Extend, Manual, SceneBasic, SceneManual, CommonResRef }

    public enum State { NoLoad, Loading, Loaded }

    public Type type { get; } = KestAssetBundleExt.GetAssetBundleType(Path.GetExtension(name));
    public State state { get; internal set; }
    public Bundle? assetBundle { get; internal set; }

    /// <summary>The file's path below the folder of updated resources.</summary>
    public string name { get; } = name;

    /// <summary>Opens that no close has answered yet.</summary>
    public uint refCount { get; internal set; }

    /// <summary>For scripts, which may count down to a close of their own.</summary>
    public float unloadTimer { get; set; }

    /// <summary>The texts of this bundle are plain, whatever the settings say.</summary>
    public bool disableEncrypt { get; } = disableEncrypt;

    /// <summary>Files that have to be open before this one.</summary>
    public string[]? dependencies { get; } = dependencies;

    /// <summary>The folder that its assets seem to lie in: "ui~common.abb" and "ui/common.abb" both stand for "ui/common".</summary>
    internal string virtualFolder => name.Split('.')[0].Replace('~', '/');
}
