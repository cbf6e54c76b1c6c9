/*
 * Joins path and file into one resource path and passes each request on to Assets or
 * KestResourceLoad, keeping no state of its own. Bundles play no part here: the manual bundle
 * calls only log a warning, so whoever opens one must cope with a null entry. LoadAll is the form
 * that hands assets to a callback instead of returning them.
 */
using System.Xml;

namespace Game;

/// <summary>Reads all content from what comes with the game; for development.</summary>
public sealed class KestResourceManager_Resources : KestResourceManager
{
    public override EngineObject? LoadAsset(string path, string file, Type type) => Assets.Load(type, $"{path}/{file}");
    public override EngineObject[] LoadSubAssets(string path, string file, Type type) => [.. Assets.LoadWithParts(type, $"{path}/{file}")];
    /// <summary>
    /// The script is fetched as a TextAsset and its bytes are returned as stored, with no
    /// deciphering; a missing script gives null.
    /// </summary>
    public override byte[]? LoadLua(string path, string file) => LoadAsset<TextAsset>(path, file)?.bytes;
    public override string? LoadText(string path, string file, string postfix = "") => KestResourceLoad.LoadText($"{path}/{file}");
    public override object? LoadXmlData(string path, string file, Type type) => KestResourceLoad.LoadXmlData($"{path}/{file}", type);
    public override XmlDocument? LoadXmlDoc(string path, string file) => KestResourceLoad.LoadXmlDoc($"{path}/{file}");

    public override void LoadAllXmlData(string dirPath, Action<string, object?> action, Type type) =>
        KestResourceLoad.LoadAllXmlData(dirPath, action, type);

    public override Dictionary<string, XmlDocument> LoadAllXmlDoc(string dirPath) => KestResourceLoad.LoadAllXmlDoc(dirPath);

    protected override void LoadAll(string path, Action<EngineObject> action, bool exclusionSubdirAsset, Type type, string form)
    {
        foreach (var asset in Assets.LoadAll(type, path)) action(asset);
        // The warning does not stop the load: what was found has already gone to action.
        if (!exclusionSubdirAsset) Warn($"{form}: exclusionSubdirAsset==false is not supported: {path}");
    }

    public override KestAssetBundleInfo? LoadAssetBundleManual(string assetBundleName)
    {
        Warn($"{nameof(LoadAssetBundleManual)}:  not supported : {assetBundleName}");
        return null;
    }

    public override void UnloadAssetBundleManual(KestAssetBundleInfo info) => Warn($"{nameof(UnloadAssetBundleManual)}:  not supported");

    private static void Warn(string text) => KestLog.Warning($"{nameof(KestResourceManager_Resources)}.{text}");
}
