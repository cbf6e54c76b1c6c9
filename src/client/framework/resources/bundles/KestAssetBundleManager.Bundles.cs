/*
 * Takes bundle entries through NoLoad, Loading and Loaded, with refCount telling how many closes
 * are still owed. The synchronous and the asynchronous way both open dependencies first and end in
 * TakeIn, which records the bundle or resets the entry. UnloadAssetBundle undoes one opening, so
 * callers must pair the two. A reload changes the file behind an entry but not its count.
 */
namespace Game;

/// <content>Opening and closing bundles.</content>
public sealed partial class KestAssetBundleManager
{
    /// <summary>Opens a bundle that is used by name; its entry comes back even when the file can't be opened.</summary>
    public KestAssetBundleInfo? LoadAssetBundleExtendSync(string assetBundleName) =>
        OpenByName(assetBundleName, KestAssetBundleInfo.Type.Extend);

    public KestAssetBundleInfo? LoadAssetBundleManualSync(string assetBundleName) =>
        OpenByName(assetBundleName, KestAssetBundleInfo.Type.Manual);

    public void UnloadAssetBundleManual(KestAssetBundleInfo info) => UnloadAssetBundle(info);

    /// <summary>Such bundles are never opened here.</summary>
    public bool LoadAssetBundleSceneManualSync(string assetBundleName) => false;

    public void UnloadAssetBundleSceneManual(string assetBundleName)
    {
        // The name is compared as written, with ".sm" added. Scene bundles are closed here without
        // regard to a count.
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
        foreach (var entry in IndexEntry.ReadAll(File.ReadAllLines(KestURConfig.updatableResourceIndexPath)))
        {
            // Both tests heed case, and a name matches when it holds a text anywhere.
            if (entry.extension != KestAssetBundleExt.basic || !nameTips.Any(entry.name.Contains)) continue;
            // Reloads run one after another, and a bundle that is not open is left closed.
            if (bundleInfos.TryGetValue(entry.name, out var info)) yield return Wait.For(StartRoutine(ReloadAssetBundleAsync(info)));
            yield return Wait.frame;
        }
    }

    private KestAssetBundleInfo? OpenByName(string name, KestAssetBundleInfo.Type type)
    {
        // "UI/Shop" opened as Manual is looked up as "ui/shop.abm"; an unknown name gives null and
        // opens nothing.
        var info = bundleInfos.GetValueOrDefault(name.ToLowerInvariant() + KestAssetBundleExt.GetExt(type));
        if (info is not null) LoadAssetBundleSync(info);
        return info;
    }

    private void LoadAssetBundleSync(KestAssetBundleInfo info)
    {
        if (info.state == KestAssetBundleInfo.State.Loading)
            KestLog.Warning($"KestAssetBundleManager.LoadAssetBundleSync, some async is loading {info.name}");
        // Whoever comes later only adds to the count. If the bundle is still loading, it is not
        // usable yet when this returns.
        if (info.state != KestAssetBundleInfo.State.NoLoad)
        {
            info.refCount++;
            return;
        }
        // Dependencies are opened just for the first opening, matching the last close, which gives
        // them back. They must not form a circle: the state is still NoLoad here, so the calls
        // would never end.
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
            // Counted before the wait, so that TakeIn finds this request already included.
            info.refCount++;
            while (info.state == KestAssetBundleInfo.State.Loading) yield return Wait.frame;
            // The wait also ends when the opening failed, so callers have to look at the state.
            yield break;
        }
        // Set before the wait, so that others asking for the bundle count themselves in rather
        // than open the file a second time.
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
            // Drops those who were waiting too; closes they still send are then ignored, as the
            // count is zero.
            info.refCount = 0;
            return;
        }
        Use(info, bundle);
        // Adds the one who opened the file: with two requests counted during the loading, the
        // result is 3.
        info.refCount++;
        // Only basic bundles have their asset names entered here, and by then the bundle is
        // already marked as loaded.
        if (info.type == KestAssetBundleInfo.Type.Basic) BuildVirtualPaths(info, bundle.names);
    }

    private static void Use(KestAssetBundleInfo info, Bundle bundle)
    {
        Assets.Overlay(bundle, info.virtualFolder);
        info.assetBundle = bundle;
        info.state = KestAssetBundleInfo.State.Loaded;
    }

    /// <summary>Takes back one opening. The last one closes the file, and only then what it needed; loaded objects live on.</summary>
    private void UnloadAssetBundle(KestAssetBundleInfo info)
    {
        // Ignores surplus closes; the count is unsigned and has no room below zero.
        if (info.state == KestAssetBundleInfo.State.NoLoad || info.refCount == 0) return;
        info.refCount--;
        // With a count of 2 the first close leaves 1 and the file open. During loading only the
        // count drops, and the opening runs on.
        if (info.refCount > 0 || info.state == KestAssetBundleInfo.State.Loading) return;
        if (info.assetBundle is not null) Assets.Close(info.assetBundle);
        info.assetBundle = null;
        info.state = KestAssetBundleInfo.State.NoLoad;
        // Runs once per real close, as the dependencies were opened once per real opening; others
        // may still keep them open.
        foreach (var needed in DependenciesOf(info, nameof(UnloadAssetBundle))) UnloadAssetBundle(needed);
    }

    /// <summary>
    /// Leaves refCount alone, so those who opened the bundle before still owe their closes. It
    /// calls Use and not TakeIn, so the virtual paths are not built again.
    /// </summary>
    private IEnumerator<Wait> ReloadAssetBundleAsync(KestAssetBundleInfo info)
    {
        if (info.state != KestAssetBundleInfo.State.Loaded || info.assetBundle is null) yield break;
        Assets.Close(info.assetBundle, destroyLoaded: true);
        info.assetBundle = null;
        // While the file is being reopened, asynchronous requests wait and synchronous ones get a
        // warning.
        info.state = KestAssetBundleInfo.State.Loading;
        var opening = Bundle.OpenFileAsync($"{dataPath}/{info.name}");
        yield return Wait.For(opening);
        info.state = KestAssetBundleInfo.State.Loaded;
        if (opening.bundle is { } bundle) Use(info, bundle);
        else KestLog.Error($"KestAssetBundleManager.ReloadAssetBundleAsync load fail: {info.name}");
    }

    /// <summary>
    /// Names missing from the index are logged and skipped, so one of them does not stop the rest;
    /// operation serves only the log.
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
