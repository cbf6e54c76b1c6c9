namespace Game;

/// <summary>Knows every file of the updated resources and finds their assets by virtual paths; opens and closes the bundles.</summary>
public sealed partial class KestAssetBundleManager : Component
{
    /// <summary>A folder that exists only in the paths of assets.</summary>
    public sealed class VirtualPathInfo(string dirPath)
    {
        public string dirPath { get; } = dirPath;
        public List<KestAssetBundleInfo> assetBundles { get; } = [];
        public Dictionary<string, KestAssetIndex> assetIndexTable { get; } = [];
    }

    private static KestAssetBundleManager? _instance;

    static KestAssetBundleManager() => Engine.OnReset(() => _instance = null);

    /// <summary>The manager; made when there is none.</summary>
    public static KestAssetBundleManager instance => _instance != null ? _instance : Create(null);

    /// <summary>The opening of the bundles has ended, successfully or not.</summary>
    public bool initialize { get; private set; }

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
        StopRoutines();
        var bundles = bundleInfos.Values.Select(info => info.assetBundle).Concat(sceneBundleLoaded.Select(scene => scene.assetBundle));
        foreach (var bundle in bundles.OfType<Bundle>()) Assets.Close(bundle);
        allSceneBundleNames.Clear();
        bundleInfos.Clear();
        virBundleDirInfos.Clear();
        virLeafDirInfos.Clear();
        allFileInfos.Clear();
        sceneBundleLoaded.Clear();
    }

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
        bundleInfos.Add(info.name, info);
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
        if (!folder.assetBundles.Exists(other => other.name == info.name)) folder.assetBundles.Add(info);
        foreach (var name in assetNames)
            if (name.Length > 0) Register(info, folder, name);
    }

    private void Register(KestAssetBundleInfo info, VirtualPathInfo folder, string name)
    {
        var bare = name.LastIndexOf('.') is >= 0 and var dot ? name[..dot] : name;
        var fullPath = $"{folder.dirPath}/{bare}";
        if (!allFileInfos.TryGetValue(fullPath, out var entry)) allFileInfos.Add(fullPath, entry = new KestAssetIndex(fullPath));
        entry.abInfo = info;
        entry.pathInBundle = name;
        var cut = fullPath.LastIndexOf('/');
        folder.assetIndexTable[bare] = entry;
        FolderOf(virLeafDirInfos, fullPath[..cut]).assetIndexTable[fullPath[(cut + 1)..]] = entry;
    }

    private static VirtualPathInfo FolderOf(Dictionary<string, VirtualPathInfo> folders, string path) =>
        folders.TryGetValue(path, out var known) ? known : folders[path] = new VirtualPathInfo(path);
}
