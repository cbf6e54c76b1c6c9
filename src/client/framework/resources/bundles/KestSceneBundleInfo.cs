namespace Game;

/// <summary>A bundle of scenes that stays open.</summary>
public sealed class KestSceneBundleInfo(string name)
{
    public Bundle? assetBundle { get; internal set; }
    public string name { get; } = name;
}
