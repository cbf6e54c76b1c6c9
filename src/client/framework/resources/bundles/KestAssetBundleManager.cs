/*
 * Leads from virtual paths to assets in bundle files and keeps those files open by count.
 * InitAsync has to run first: it empties the tables, reads the index, then opens basic and scene
 * bundles over several frames. Dynamic bundles get their paths from list files and are opened by
 * the first load that needs them; basic ones are registered in TakeIn once open. A load finds a
 * KestAssetIndex, counts a use on it and gets the bundle through CheckAndUseBundle. Uses of assets
 * and openings of bundles are counted apart, so giving back an asset closes no file.
 */
namespace Game;

/// <summary>Knows every file of the updated resources and finds their assets by virtual paths; opens and closes the bundles.</summary>
public sealed class KestAssetBundleManager : Component
{
    /// <summary>A folder that exists only in the paths of assets.</summary>
    public sealed class VirtualPathInfo(string dirPath)
    {
        public string dirPath { get; } = dirPath;
        public List<KestAssetBundleInfo> assetBundles { get; } = [];
        /// <summary>
        /// Holds names without extension: relative to the bundle's folder in virBundleDirInfos,
        /// where they may contain slashes, and only the last part in virLeafDirInfos. Both tables
        /// share one KestAssetIndex per path.
        /// </summary>
        public Dictionary<string, KestAssetIndex> assetIndexTable { get; } = [];
    }

    private static KestAssetBundleManager? _instance;

    static KestAssetBundleManager() => Engine.OnReset(() => _instance = null);

    /// <summary>The manager; made when there is none.</summary>
    public static KestAssetBundleManager instance => _instance != null ? _instance : Create(null);

    /// <summary>The opening of the bundles has ended, successfully or not.</summary>
    public bool initialize { get; private set; }

    /// <summary>
    /// Set only by Fail, so for trouble with the index or a list file. A single bundle that can't
    /// be opened is logged and leaves this false.
    /// </summary>
    public bool error { get; private set; }

    public Dictionary<string, KestAssetBundleInfo> bundleInfos { get; } = [];

    /// <summary>The folders that bundles stand for.</summary>
    public Dictionary<string, VirtualPathInfo> virBundleDirInfos { get; } = [];

    /// <summary>The folders in which assets directly lie.</summary>
    public Dictionary<string, VirtualPathInfo> virLeafDirInfos { get; } = [];

    public Dictionary<string, KestAssetIndex> allFileInfos { get; } = [];
    public List<string> allSceneBundleNames { get; } = [];
    public List<KestSceneBundleInfo> sceneBundleLoaded { get; } = [];
    public string dataPath { get; private set; } = "";

    public static KestAssetBundleManager Create(SceneObject? attachTo) =>
        (attachTo.Living() ?? new SceneObject(nameof(KestAssetBundleManager))).Add<KestAssetBundleManager>();

    protected override void OnCreate() => _instance = this;

    /// <summary>Reads the index and opens all bundles that are always open; ask the returned object how far it is.</summary>
    public KestAssetBundleInitWait InitAsync(Action? onInitComplete = null)
    {
        dataPath = KestURConfig.updatableResourcePath;
        initialize = error = false;
        // Has to come before StartRoutine, since it stops the running routines and would stop the
        // new one too.
        Forget();
        var wait = new KestAssetBundleInitWait();
        StartRoutine(Init(wait));
        return wait;
    }

    /// <summary>Scripts may ask for it; bundles stay open all the same, as long as the game runs.</summary>
    public void Clear() { }

    /// <summary>Ends what an earlier opening began, so that nothing is found in files that the index no longer names.</summary>
    private void Forget()
    {
        // A routine still opening bundles would go on writing into the tables that are emptied
        // below.
        StopRoutines();
        // The query is lazy and runs only in the loop, so closing must precede the Clear calls;
        // afterwards it would find nothing and the files would stay open. OfType drops the nulls
        // of bundles that aren't open.
        var bundles = bundleInfos.Values.Select(info => info.assetBundle).Concat(sceneBundleLoaded.Select(scene => scene.assetBundle));
        foreach (var bundle in bundles.OfType<Bundle>()) Assets.Close(bundle);
        allSceneBundleNames.Clear();
        bundleInfos.Clear();
        virBundleDirInfos.Clear();
        virLeafDirInfos.Clear();
        allFileInfos.Clear();
        sceneBundleLoaded.Clear();
    }

    /// <summary>
    /// Opens one bundle after the other. The whole index is read first, so that bundleCount is
    /// final before curCount moves and a dependency can be looked up whatever its place in the
    /// index.
    /// </summary>
    private IEnumerator<Wait> Init(KestAssetBundleInitWait wait)
    {
        if (!ReadIndex(wait, out var basics)) yield break;
        foreach (var info in basics)
        {
            wait.messageImp = $"Load {info.name}";
            wait.curCount++;
            yield return Wait.For(StartRoutine(LoadAssetBundleAsync(info)));
        }
        foreach (var scene in sceneBundleLoaded)
        {
            wait.messageImp = $"Load {scene.name}";
            OpenSceneBundle(scene);
            wait.curCount++;
            yield return Wait.frame;
        }
        wait.isDoneImp = true;
        initialize = true;
    }

    private bool ReadIndex(KestAssetBundleInitWait wait, out List<KestAssetBundleInfo> basics)
    {
        basics = [];
        if (!File.Exists(KestURConfig.updatableResourceIndexPath)) return Fail(wait, "KestAssetBundleManager, index file not found");
        try
        {
            foreach (var entry in IndexEntry.ReadAll(File.ReadLines(KestURConfig.updatableResourceIndexPath)))
                if (!Add(new KestAssetBundleInfo(entry.name, entry.disableTextEnc, entry.dependencies), wait, basics)) return false;
            return true;
        }
        catch (Exception wrong) when (wrong is FormatException or OverflowException or IOException or ArgumentException)
        {
            return Fail(wait, $"KestAssetBundleManager, index file can't be read: {wrong.Message}");
        }
    }

    private bool Add(KestAssetBundleInfo info, KestAssetBundleInitWait wait, List<KestAssetBundleInfo> basics)
    {
        // Add throws ArgumentException when the index holds a name twice, which ReadIndex turns
        // into a failed opening.
        bundleInfos.Add(info.name, info);
        // Types without a case, such as Manual and Extend, are only entered in bundleInfos:
        // OpenByName or a bundle that needs them opens them, and their assets get no virtual
        // paths.
        switch (info.type)
        {
            case KestAssetBundleInfo.Type.Basic:
                wait.bundleCount++;
                basics.Add(info);
                break;
            case KestAssetBundleInfo.Type.Dynamic:
                var list = $"{dataPath}/{info.name}{KestURConfig.assetBundleAssetsListFilePostfix}";
                if (!File.Exists(list)) return Fail(wait, $"KestAssetBundleManager, asset file not found:name={info.name}");
                BuildVirtualPaths(info, File.ReadLines(list));
                break;
            case KestAssetBundleInfo.Type.SceneBasic:
                wait.bundleCount++;
                sceneBundleLoaded.Add(new KestSceneBundleInfo(info.name));
                allSceneBundleNames.Add(info.name);
                break;
            case KestAssetBundleInfo.Type.SceneManual:
                allSceneBundleNames.Add(info.name);
                break;
        }
        return true;
    }

    private bool Fail(KestAssetBundleInitWait wait, string message)
    {
        wait.messageImp = message;
        wait.isDoneImp = wait.isErrorImp = true;
        initialize = error = true;
        KestLog.Error(message);
        return false;
    }

    private void OpenSceneBundle(KestSceneBundleInfo scene)
    {
        scene.assetBundle = Bundle.OpenFile($"{dataPath}/{scene.name}");
        if (scene.assetBundle is null) KestLog.Error($"KestAssetBundleManager.LoadAssetBundleSync load fail: {scene.name}");
        else Assets.Overlay(scene.assetBundle, "");
        if (scene.assetBundle is { hasScenes: false })
            KestLog.Warning(
                $"KestAssetBundleManager, a bunld is named as scene bunlde ({scene.name}), but is not a isStreamedSceneAssetBundle");
    }

    /// <summary>Makes a bundle's assets known by their paths; where two have one path, the later bundle wins.</summary>
    private void BuildVirtualPaths(KestAssetBundleInfo info, IEnumerable<string> assetNames)
    {
        var folder = FolderOf(virBundleDirInfos, info.virtualFolder);
        // A basic bundle that is closed and opened again passes here twice, but must not be listed
        // twice.
        if (!folder.assetBundles.Exists(other => other.name == info.name)) folder.assetBundles.Add(info);
        foreach (var name in assetNames)
            if (name.Length > 0) Register(info, folder, name);
    }

    /// <summary>
    /// With folder ui/icons and name big/star.png, bare is big/star and fullPath is
    /// ui/icons/big/star; the entry goes into the bundle folder as big/star and into the leaf
    /// folder ui/icons/big as star. Keys keep the letters of name, while lookups ask in small ones,
    /// so bundles have to list names in small letters.
    /// </summary>
    private void Register(KestAssetBundleInfo info, VirtualPathInfo folder, string name)
    {
        // Dropping the extension gives star.png and star.txt the same path; the one registered
        // later takes it.
        var bare = name.LastIndexOf('.') is >= 0 and var dot ? name[..dot] : name;
        var fullPath = $"{folder.dirPath}/{bare}";
        // A known path keeps its entry, so its refCount survives and the other tables see the new
        // bundle as well. Folder ui with icons/star and folder ui/icons with star meet in one
        // entry this way.
        if (!allFileInfos.TryGetValue(fullPath, out var entry)) allFileInfos.Add(fullPath, entry = new KestAssetIndex(fullPath));
        entry.abInfo = info;
        entry.pathInBundle = name;
        var cut = fullPath.LastIndexOf('/');
        folder.assetIndexTable[bare] = entry;
        FolderOf(virLeafDirInfos, fullPath[..cut]).assetIndexTable[fullPath[(cut + 1)..]] = entry;
    }

    private static VirtualPathInfo FolderOf(Dictionary<string, VirtualPathInfo> folders, string path) =>
        folders.TryGetValue(path, out var known) ? known : folders[path] = new VirtualPathInfo(path);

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
    /// LoadParts turns an empty result into null, so an array that comes back has at least one
    /// element. Cast throws on a part that isn't a T.
    /// </summary>
    public T[]? LoadSubAssetsSync<T>(string path, string name) where T : EngineObject =>
        LoadSubAssetsSync(path, name, typeof(T))?.Cast<T>().ToArray();

    public T[]? LoadSubAssetsSync<T>(string filePath) where T : EngineObject => LoadSubAssetsSync(filePath, typeof(T))?.Cast<T>().ToArray();

    /// <summary>Hands over all assets of the bundles that stand for a folder, and whether their texts are plain.</summary>
    public void LoadAllAssetSync(string path, Action<EngineObject, bool> action, bool exclusionSubdirAsset, Type? type = null)
    {
        if (!virBundleDirInfos.TryGetValue(path.ToLowerInvariant(), out var folder)) return;
        // Opening a basic bundle or running action can add to this list, which would break a loop
        // over the list itself; hence the copy.
        foreach (var info in folder.assetBundles.ToArray())
            foreach (var asset in CheckAndUseBundle(info, nameof(LoadAllAssetSync))?.LoadAll(type ?? typeof(EngineObject)) ?? [])
            {
                if (exclusionSubdirAsset && asset.name.Contains('/')) continue;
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
            // Counts the use even if the bundle then can't be opened and action isn't called.
            entry.refCount++;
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
        // refCount is unsigned: taking 1 from 0 would wrap to 4294967295. Unknown assets arrive as
        // null and fail the pattern too. The bundle's own count isn't touched.
        if (entry is { refCount: > 0 }) entry.refCount--;
    }

    /// <summary>
    /// UI/Icons and Star find the same entry as ui/icons and star; the name has to come without
    /// extension, as in the table.
    /// </summary>
    private KestAssetIndex? InFolder(string path, string name) =>
        virBundleDirInfos.GetValueOrDefault(path.ToLowerInvariant())?.assetIndexTable.GetValueOrDefault(name.ToLowerInvariant());

    private KestAssetIndex? AtPath(string filePath) => allFileInfos.GetValueOrDefault(filePath.ToLowerInvariant());

    /// <summary>
    /// The entry can't be null where it is read: BundleOf returns null for a null entry, and the ?.
    /// then skips the arguments too.
    /// </summary>
    private EngineObject? Load(KestAssetIndex? entry, Type? type, out bool disableTextEnc) =>
        BundleOf(entry, out disableTextEnc)?.Load(type ?? typeof(EngineObject), entry!.pathInBundle);

    private EngineObject[]? LoadParts(KestAssetIndex? entry, Type? type, out bool disableTextEnc) =>
        BundleOf(entry, out disableTextEnc)?.LoadWithParts(type ?? typeof(EngineObject), entry!.pathInBundle) is { Count: > 0 } found
            ? [.. found]
            : null;

    private Bundle? BundleOf(KestAssetIndex? entry, out bool disableTextEnc)
    {
        disableTextEnc = entry?.abInfo.disableEncrypt ?? false;
        if (entry is null) return null;
        entry.refCount++;
        return CheckAndUseBundle(entry.abInfo);
    }

    /// <summary>The open bundle of an entry, opened now if need be.</summary>
    private Bundle? CheckAndUseBundle(KestAssetBundleInfo info, string operation = nameof(CheckAndUseBundle))
    {
        // Only the first load opens the bundle and raises its count; later ones find it Loaded and
        // leave the count alone. After a failed opening the state is NoLoad again, so the next
        // load tries anew.
        if (info.state == KestAssetBundleInfo.State.NoLoad) LoadAssetBundleSync(info);
        // A synchronous load can't wait for the routine, so it gets null until that has ended.
        if (info.state == KestAssetBundleInfo.State.Loading)
            KestLog.Warning($"KestAssetBundleManager.{operation}, some async is loading {info.name}");
        return info.state == KestAssetBundleInfo.State.Loaded ? info.assetBundle : null;
    }

    /// <summary>Opens a bundle that is used by name; its entry comes back even when the file can't be opened.</summary>
    public KestAssetBundleInfo? LoadAssetBundleExtendSync(string assetBundleName) =>
        OpenByName(assetBundleName, KestAssetBundleInfo.Type.Extend);

    public KestAssetBundleInfo? LoadAssetBundleManualSync(string assetBundleName) =>
        OpenByName(assetBundleName, KestAssetBundleInfo.Type.Manual);

    public void UnloadAssetBundleManual(KestAssetBundleInfo info) => UnloadAssetBundle(info);

    /// <summary>Bundles of scenes are never opened by hand.</summary>
    public bool LoadAssetBundleSceneManualSync(string assetBundleName) => false;

    public void UnloadAssetBundleSceneManual(string assetBundleName)
    {
        var scene = sceneBundleLoaded.Find(info => info.name == assetBundleName + KestAssetBundleExt.sceneManual);
        if (scene?.assetBundle is null) return;
        Assets.Close(scene.assetBundle);
        sceneBundleLoaded.Remove(scene);
    }

    /// <summary>The bundle of a name if it is open.</summary>
    public Bundle? GetABTest(string assetBundleName) => bundleInfos.GetValueOrDefault(assetBundleName)?.assetBundle;

    /// <summary>Opens those basic bundles anew whose names hold one of the texts; all that was loaded from them is destroyed.</summary>
    public IEnumerator<Wait> ReloadBasic(string[] nameTips)
    {
        // ReadAllLines has the file closed before the first yield, whereas ReadLines would hold it
        // open over many frames.
        foreach (var entry in IndexEntry.ReadAll(File.ReadAllLines(KestURConfig.updatableResourceIndexPath)))
        {
            if (entry.extension != KestAssetBundleExt.basic || !nameTips.Any(entry.name.Contains)) continue;
            if (bundleInfos.TryGetValue(entry.name, out var info)) yield return Wait.For(StartRoutine(ReloadAssetBundleAsync(info)));
            yield return Wait.frame;
        }
    }

    private KestAssetBundleInfo? OpenByName(string name, KestAssetBundleInfo.Type type)
    {
        var info = bundleInfos.GetValueOrDefault(name.ToLowerInvariant() + KestAssetBundleExt.GetExt(type));
        // Raises the count on each call, also when the bundle is open already, so each call has to
        // be taken back once.
        if (info is not null) LoadAssetBundleSync(info);
        return info;
    }

    private void LoadAssetBundleSync(KestAssetBundleInfo info)
    {
        if (info.state == KestAssetBundleInfo.State.Loading)
            KestLog.Warning($"KestAssetBundleManager.LoadAssetBundleSync, some async is loading {info.name}");
        // An open bundle or one being opened is only counted; in the second case the caller goes
        // on before the file is open.
        if (info.state != KestAssetBundleInfo.State.NoLoad)
        {
            info.refCount++;
            return;
        }
        // What it needs opens first and is counted once, however often info is asked for while it
        // is open. info is still NoLoad during this recursion, so dependencies must not form a
        // circle.
        foreach (var needed in DependenciesOf(info, nameof(LoadAssetBundleSync))) LoadAssetBundleSync(needed);
        TakeIn(info, Bundle.OpenFile($"{dataPath}/{info.name}"), nameof(LoadAssetBundleSync));
    }

    private IEnumerator<Wait> LoadAssetBundleAsync(KestAssetBundleInfo info)
    {
        if (info.state == KestAssetBundleInfo.State.NoLoad)
            foreach (var needed in DependenciesOf(info, nameof(LoadAssetBundleAsync)))
                yield return Wait.For(StartRoutine(LoadAssetBundleAsync(needed)));
        // Somebody else may have opened it meanwhile.
        if (info.state != KestAssetBundleInfo.State.NoLoad)
        {
            // The count rises at once and TakeIn adds the opener's own: with one waiter it goes
            // from 0 to 1 here and to 2 there.
            info.refCount++;
            while (info.state == KestAssetBundleInfo.State.Loading) yield return Wait.frame;
            yield break;
        }
        // Set before the next yield, so that others wait for this opening instead of starting a
        // second one on the same file.
        info.state = KestAssetBundleInfo.State.Loading;
        var opening = Bundle.OpenFileAsync($"{dataPath}/{info.name}");
        yield return Wait.For(opening);
        TakeIn(info, opening.bundle, nameof(LoadAssetBundleAsync));
    }

    /// <summary>Ends an opening; who asked for the bundle meanwhile is counted already.</summary>
    private void TakeIn(KestAssetBundleInfo info, Bundle? bundle, string operation)
    {
        if (bundle is null)
        {
            KestLog.Error($"KestAssetBundleManager.{operation} load fail: {info.name}");
            info.state = KestAssetBundleInfo.State.NoLoad;
            // Drops the counts of those who waited as well, since nobody holds a bundle that
            // didn't open.
            info.refCount = 0;
            return;
        }
        Use(info, bundle);
        info.refCount++;
        // Dynamic bundles were registered from their list files; for basic ones no list is read,
        // so their names come from the open bundle.
        if (info.type == KestAssetBundleInfo.Type.Basic) BuildVirtualPaths(info, bundle.names);
    }

    /// <summary>
    /// Shared with ReloadAssetBundleAsync, which keeps the old count and virtual paths; counting
    /// and registering are therefore left to TakeIn.
    /// </summary>
    private static void Use(KestAssetBundleInfo info, Bundle bundle)
    {
        Assets.Overlay(bundle, info.virtualFolder);
        info.assetBundle = bundle;
        info.state = KestAssetBundleInfo.State.Loaded;
    }

    /// <summary>Takes back one opening. The last one closes the file, and only then what it needed; loaded objects live on.</summary>
    private void UnloadAssetBundle(KestAssetBundleInfo info)
    {
        // Surplus calls end here, so the count can't fall below 0.
        if (info.state == KestAssetBundleInfo.State.NoLoad || info.refCount == 0) return;
        // Opened twice, a bundle has count 2 and one that only it needs has 1: the first call
        // leaves 1 and 1, the second closes both.
        info.refCount--;
        if (info.refCount > 0 || info.state == KestAssetBundleInfo.State.Loading) return;
        // Null is possible in state Loaded after a failed reload.
        if (info.assetBundle is not null) Assets.Close(info.assetBundle);
        info.assetBundle = null;
        info.state = KestAssetBundleInfo.State.NoLoad;
        foreach (var needed in DependenciesOf(info, nameof(UnloadAssetBundle))) UnloadAssetBundle(needed);
    }

    private IEnumerator<Wait> ReloadAssetBundleAsync(KestAssetBundleInfo info)
    {
        if (info.state != KestAssetBundleInfo.State.Loaded || info.assetBundle is null) yield break;
        Assets.Close(info.assetBundle, destroyLoaded: true);
        info.assetBundle = null;
        info.state = KestAssetBundleInfo.State.Loading;
        var opening = Bundle.OpenFileAsync($"{dataPath}/{info.name}");
        yield return Wait.For(opening);
        // Loaded even if the opening failed: the count and those of the dependencies still stand,
        // and UnloadAssetBundle gives them back only in a state other than NoLoad. Until then
        // loads from the bundle give null.
        info.state = KestAssetBundleInfo.State.Loaded;
        if (opening.bundle is { } bundle) Use(info, bundle);
        else KestLog.Error($"KestAssetBundleManager.ReloadAssetBundleAsync load fail: {info.name}");
    }

    /// <summary>
    /// Missing dependencies are warned of and passed over, so the bundle itself is still opened or
    /// closed. The work is lazy: a warning comes when the caller's loop reaches the name.
    /// </summary>
    private IEnumerable<KestAssetBundleInfo> DependenciesOf(KestAssetBundleInfo info, string operation)
    {
        foreach (var name in info.dependencies ?? [])
        {
            if (bundleInfos.TryGetValue(name, out var needed)) yield return needed;
            else KestLog.Warning($"KestAssetBundleManager.{operation}, AssetBundleInfo not found {name}");
        }
    }
}
