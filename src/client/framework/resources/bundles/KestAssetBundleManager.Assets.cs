/*
 * Finds the index entry of an asset by folder and name or by whole path, opens its bundle if need
 * be, and loads by the entry's pathInBundle. The single-asset overloads end in Load or LoadParts,
 * which both go through BundleOf. Two counts are kept apart: an entry counts uses of its asset, a
 * bundle counts openings. UnloadAssetSync lowers only the first, so it does not close a bundle.
 * Lookups for loading turn paths and names into small letters, so the tables must hold their keys
 * that way.
 */
namespace Game;

/// <content>Loading assets out of bundles.</content>
public sealed partial class KestAssetBundleManager
{
    /// <summary>An asset by the folder that its bundle stands for and its name in it; null when there is none.</summary>
    public EngineObject? LoadAssetSync(string path, string name, out bool disableTextEnc, Type? type = null) =>
        Load(InFolder(path, name), type, out disableTextEnc);

    public EngineObject? LoadAssetSync(string path, string name, Type? type = null) => LoadAssetSync(path, name, out _, type);

    public T? LoadAssetSync<T>(string path, string name, out bool disableTextEnc) where T : EngineObject =>
        (T?)LoadAssetSync(path, name, out disableTextEnc, typeof(T));

    public T? LoadAssetSync<T>(string path, string name) where T : EngineObject => LoadAssetSync<T>(path, name, out _);

    /// <summary>An asset by its whole virtual path.</summary>
    public EngineObject? LoadAssetSync(string filePath, out bool disableTextEnc, Type? type = null) =>
        Load(AtPath(filePath), type, out disableTextEnc);

    public EngineObject? LoadAssetSync(string filePath, Type? type = null) => LoadAssetSync(filePath, out _, type);

    public T? LoadAssetSync<T>(string filePath, out bool disableTextEnc) where T : EngineObject =>
        (T?)LoadAssetSync(filePath, out disableTextEnc, typeof(T));

    public T? LoadAssetSync<T>(string filePath) where T : EngineObject => LoadAssetSync<T>(filePath, out _);

    /// <summary>An asset with its parts, such as the sprites of a sheet.</summary>
    public EngineObject[]? LoadSubAssetsSync(string path, string name, out bool disableTextEnc, Type? type = null) =>
        LoadParts(InFolder(path, name), type, out disableTextEnc);

    public EngineObject[]? LoadSubAssetsSync(string path, string name, Type? type = null) => LoadSubAssetsSync(path, name, out _, type);

    public EngineObject[]? LoadSubAssetsSync(string filePath, out bool disableTextEnc, Type? type = null) =>
        LoadParts(AtPath(filePath), type, out disableTextEnc);

    public EngineObject[]? LoadSubAssetsSync(string filePath, Type? type = null) => LoadSubAssetsSync(filePath, out _, type);

    /// <summary>
    /// A missing asset stays null, while a part that is not a T makes the cast throw.
    /// </summary>
    public T[]? LoadSubAssetsSync<T>(string path, string name) where T : EngineObject =>
        LoadSubAssetsSync(path, name, typeof(T))?.Cast<T>().ToArray();

    public T[]? LoadSubAssetsSync<T>(string filePath) where T : EngineObject => LoadSubAssetsSync(filePath, typeof(T))?.Cast<T>().ToArray();

    /// <summary>Hands over all assets of the bundles that stand for a folder, and whether their texts are plain.</summary>
    public void LoadAllAssetSync(string path, Action<EngineObject, bool> action, bool exclusionSubdirAsset, Type? type = null)
    {
        // For an unknown folder action is not called at all.
        if (!virBundleDirInfos.TryGetValue(path.ToLowerInvariant(), out var folder)) return;
        // Looping over a copy keeps the loop valid if opening a bundle or the action changes the
        // list. A bundle that is not available is passed over.
        foreach (var info in folder.assetBundles.ToArray())
            foreach (var asset in CheckAndUseBundle(info, nameof(LoadAllAssetSync))?.LoadAll(type ?? typeof(EngineObject)) ?? [])
            {
                // A slash in the name means a subfolder: "a" passes, "icons/a" is left out.
                if (exclusionSubdirAsset && asset.name.Contains('/')) continue;
                // Only assets with an entry in the folder's table are counted; the others are
                // handed over all the same.
                if (folder.assetIndexTable.TryGetValue(asset.name.ToLowerInvariant(), out var entry)) entry.refCount++;
                action(asset, info.disableEncrypt);
            }
    }

    public void LoadAllAssetSync<T>(string path, Action<T, bool> action, bool exclusionSubdirAsset) where T : EngineObject =>
        LoadAllAssetSync(path, (asset, isPlain) => action((T)asset, isPlain), exclusionSubdirAsset, typeof(T));

    /// <summary>Hands over all assets that lie directly in a virtual folder, whatever their bundles.</summary>
    public void LoadAllAssetSync2(string path, Action<EngineObject?, bool> action, Type? type = null)
    {
        if (!virLeafDirInfos.TryGetValue(path.ToLowerInvariant(), out var folder)) return;
        foreach (var entry in folder.assetIndexTable.Values.ToArray())
        {
            // The use is counted before the bundle is tried, so it counts even if action is not
            // called.
            entry.refCount++;
            // No action follows when the bundle is not available. When it is open but the load
            // finds nothing, action gets null, so it has to check.
            if (CheckAndUseBundle(entry.abInfo) is { } bundle)
                action(bundle.Load(type ?? typeof(EngineObject), entry.pathInBundle), entry.abInfo.disableEncrypt);
        }
    }

    public void LoadAllAssetSync2<T>(string path, Action<T?, bool> action) where T : EngineObject =>
        LoadAllAssetSync2(path, (asset, isPlain) => action((T?)asset, isPlain), typeof(T));

    /// <summary>The names of all that lies directly in a virtual folder, in small letters.</summary>
    internal string[] NamesIn(string path) =>
        virLeafDirInfos.TryGetValue(path.ToLowerInvariant(), out var folder) ? [.. folder.assetIndexTable.Keys] : [];

    /// <summary>Counts one use less; the name counts as it is written.</summary>
    public void UnloadAssetSync(string path, string name) =>
        GiveBack(virBundleDirInfos.GetValueOrDefault(path.ToLowerInvariant())?.assetIndexTable.GetValueOrDefault(name));

    public void UnloadAssetSync(string filePath) => GiveBack(AtPath(filePath));

    private static void GiveBack(KestAssetIndex? entry)
    {
        // Stops at zero, so surplus unloads and unknown assets do nothing.
        if (entry is { refCount: > 0 }) entry.refCount--;
    }

    /// <summary>
    /// Null for an unknown folder or name. "UI/Common" with "Icon" is looked up as "ui/common" with
    /// "icon".
    /// </summary>
    private KestAssetIndex? InFolder(string path, string name) =>
        virBundleDirInfos.GetValueOrDefault(path.ToLowerInvariant())?.assetIndexTable.GetValueOrDefault(name.ToLowerInvariant());

    private KestAssetIndex? AtPath(string filePath) => allFileInfos.GetValueOrDefault(filePath.ToLowerInvariant());

    /// <summary>
    /// A null entry gives a null bundle, and then the argument with entry! is not evaluated.
    /// </summary>
    private EngineObject? Load(KestAssetIndex? entry, Type? type, out bool disableTextEnc) =>
        BundleOf(entry, out disableTextEnc)?.Load(type ?? typeof(EngineObject), entry!.pathInBundle);

    /// <summary>
    /// An empty result becomes null, so that callers can fall back with a null check alone.
    /// </summary>
    private EngineObject[]? LoadParts(KestAssetIndex? entry, Type? type, out bool disableTextEnc) =>
        BundleOf(entry, out disableTextEnc)?.LoadWithParts(type ?? typeof(EngineObject), entry!.pathInBundle) is { Count: > 0 } found
            ? [.. found]
            : null;

    private Bundle? BundleOf(KestAssetIndex? entry, out bool disableTextEnc)
    {
        // Set before the bundle is tried, so the flag is right even when the opening fails;
        // without an entry it is false.
        disableTextEnc = entry?.abInfo.disableEncrypt ?? false;
        if (entry is null) return null;
        // Each request for a known entry counts as a use, whether or not its bundle can be opened.
        entry.refCount++;
        return CheckAndUseBundle(entry.abInfo);
    }

    /// <summary>The open bundle of an entry, opened now if need be.</summary>
    private Bundle? CheckAndUseBundle(KestAssetBundleInfo info, string operation = nameof(CheckAndUseBundle))
    {
        // Only a closed bundle is opened, so ten assets from one bundle add one opening to its
        // count, not ten.
        if (info.state == KestAssetBundleInfo.State.NoLoad) LoadAssetBundleSync(info);
        // A synchronous call can't wait for an opening under way, so the caller gets null after
        // the warning.
        if (info.state == KestAssetBundleInfo.State.Loading)
            KestLog.Warning($"KestAssetBundleManager.{operation}, some async is loading {info.name}");
        return info.state == KestAssetBundleInfo.State.Loaded ? info.assetBundle : null;
    }
}
