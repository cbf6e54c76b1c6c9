/*
 * Asks the bundle manager for a single asset first and turns to Assets under the base folder when
 * that gives null. Texts go through Read or ReadAll, which pair the bytes with the encryption mode
 * of the source they came from, because bundles and base resources have separate settings. Scripts
 * take their own way in LoadLua, with a name postfix and modes of their own. The only state kept
 * here is the set of folders already warned about.
 */
using System.Xml;
using static Game.KestFile;

namespace Game;

/// <summary>Reads content from the updated bundles, and what they don't have from the base folder of what comes with the game.</summary>
public sealed class KestResourceManager_Updatable : KestResourceManager
{
    /// <summary>
    /// Folders that LoadAll has warned about; Add gives false for a known path, which keeps the
    /// warning from being repeated.
    /// </summary>
    private readonly HashSet<string> __pathWarning = [];

    private static KestAssetBundleManager bundles => KestAssetBundleManager.instance;

    protected override void OnCreate()
    {
        base.OnCreate();
        abLoader = new KestAssetBundleLoader();
    }

    public override EngineObject? LoadAsset(string path, string file, Type type) =>
        bundles.LoadAssetSync(path, file, type) ?? Assets.Load(type, BasePath($"{path}/{file}"));

    /// <summary>
    /// The fallback depends on the manager giving null, not an empty array, when it finds no parts.
    /// </summary>
    public override EngineObject[] LoadSubAssets(string path, string file, Type type) =>
        bundles.LoadSubAssetsSync(path, file, type) ?? [.. Assets.LoadWithParts(type, BasePath($"{path}/{file}"))];

    public override string? LoadText(string path, string file, string postfix = "") =>
        Read(path, file, (bytes, mode) => TextAsset.Decode(Decryption(bytes, mode)));

    public override object? LoadXmlData(string path, string file, Type type) =>
        Read(path, file, (bytes, mode) => KestXmlSerialize.Deserialize($"{path}/{file}", bytes, mode, type));

    public override XmlDocument? LoadXmlDoc(string path, string file) =>
        Read(path, file, (bytes, mode) => KestXmlRead.ReadContent($"{path}/{file}", bytes, mode));

    public override byte[]? LoadLua(string path, string file)
    {
        // The postfix becomes part of the asset name: in mode 2 "main" is looked up as "main.64".
        // Values other than 1 and 2 leave the name alone and count as text.
        var postfix = KestURConfig.luaBitCodeMode switch
        {
            1 => KestURConfig.luaBitCode32FilePostfix,
            2 => KestURConfig.luaBitCode64FilePostfix,
            _ => ""
        };
        file += postfix;
        // Kept apart from the fallback, because whether it is null later decides which encryption
        // mode applies.
        var updated = bundles.LoadAssetSync<TextAsset>(path, file);
        if ((updated ?? Assets.Load<TextAsset>(BasePath($"{path}/{file}"))) is not { } asset)
        {
            KestLog.Error($"KestResourceManager_Updatable, loadLua fail: {file}");
            return null;
        }
        Assets.Unload(asset);
        // Compiled scripts are never enciphered.
        if (postfix != "") return asset.bytes;
        // A null here means that the script came from the base folder, which has its own mode.
        return Decryption(asset.bytes, updated is null ? KestURConfig.luaFileEncModeBaseResource : KestURConfig.luaFileEncMode);
    }

    public override void LoadAllXmlData(string dirPath, Action<string, object?> action, Type type) =>
        ReadAll(dirPath, (name, bytes, mode) =>
    {
        action(name, KestXmlSerialize.Deserialize($"{dirPath}/{name}", bytes, mode, type));
        // The name counts as taken even if the deserializer gave null, so a built-in text of the
        // same name is not handed over as well.
        return true;
    });

    public override Dictionary<string, XmlDocument> LoadAllXmlDoc(string dirPath)
    {
        var found = new Dictionary<string, XmlDocument>();
        // The reader accepts a text only if it gives a document and its name is new. A bundle text
        // that yields no document therefore leaves room for the built-in one, and of two documents
        // with one name the first stays.
        ReadAll(dirPath,
            (name, bytes, mode) => KestXmlRead.ReadContent($"{dirPath}/{name}", bytes, mode) is { } doc && found.TryAdd(name, doc));
        return found;
    }

    protected override void LoadAll(string path, Action<EngineObject> action, bool exclusionSubdirAsset, Type type, string form)
    {
        var names = new HashSet<string>();
        bundles.LoadAllAssetSync(path, (asset, _) =>
        {
            names.Add(asset.name);
            action(asset);
        }, exclusionSubdirAsset, type);
        // An asset from a bundle hides the built-in one of the same name. The comparison heeds
        // case, so "Icon" does not hide "icon".
        var builtIn = Assets.LoadAll(type, path).FindAll(asset => !names.Contains(asset.name));
        builtIn.ForEach(action);
        // Add stands last so that a path is remembered only when the warning is really logged.
        if (builtIn.Count > 0 && !exclusionSubdirAsset && __pathWarning.Add(path))
            KestLog.Warning(
                $"KestResourceManager_Updatable.{form}: some asset is in base-resource and exclusionSubdirAsset is false, "
                + "but resources is not supported with exclusionSubdirAsset(false), please check bundle's asset and config. "
                + $"this warning is not appear next time. path={path}");
    }

    public override KestAssetBundleInfo? LoadAssetBundleManual(string assetBundleName) =>
        bundles.LoadAssetBundleManualSync(assetBundleName);
    public override void UnloadAssetBundleManual(KestAssetBundleInfo info) => bundles.UnloadAssetBundleManual(info);

    private static string BasePath(string path) => $"{KestURConfig.baseResourceDirName}/{path}";

    /// <summary>
    /// The plain mark of a bundle wins over the global setting.
    /// </summary>
    private static EncryptionMode BundleMode(bool isPlain) => isPlain ? EncryptionMode.None : KestURConfig.textFileEncMode;

    /// <summary>Hands the bytes of a text to its reader and lets go of it.</summary>
    private static T? Read<T>(string path, string file, Func<byte[], EncryptionMode, T?> read) where T : class
    {
        var asset = bundles.LoadAssetSync<TextAsset>(path, file, out var isPlain);
        // Holds only for an asset from a bundle; the fallback below replaces it along with the
        // asset.
        var mode = BundleMode(isPlain);
        if (asset is null)
        {
            asset = Assets.Load<TextAsset>(BasePath($"{path}/{file}"));
            mode = KestURConfig.textFileEncModeBaseResource;
        }
        // With no asset in either place the reader is not called.
        if (asset is null) return null;
        Assets.Unload(asset);
        return read(asset.bytes, mode);
    }

    /// <summary>
    /// The same for all texts of a folder: those of the bundles first, then the built-in ones of which the reader took none.
    /// </summary>
    private static void ReadAll(string dirPath, Func<string, byte[], EncryptionMode, bool> read)
    {
        var names = new HashSet<string>();
        bundles.LoadAllAssetSync(dirPath, (asset, isPlain) =>
        {
            Assets.Unload(asset);
            // The cast relies on the type filter passed below. Only accepted names are noted, so a
            // text that the reader refuses is offered again from the base folder if one of that
            // name exists there.
            if (read(asset.name, ((TextAsset)asset).bytes, BundleMode(isPlain))) names.Add(asset.name);
        }, exclusionSubdirAsset: true, typeof(TextAsset));
        foreach (var asset in Assets.LoadAll<TextAsset>(BasePath(dirPath)))
        {
            Assets.Unload(asset);
            if (!names.Contains(asset.name)) read(asset.name, asset.bytes, KestURConfig.textFileEncModeBaseResource);
        }
    }
}
