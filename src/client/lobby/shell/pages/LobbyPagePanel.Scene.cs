namespace Game;

/// <content>A scene of the page's own, which is loaded beside the lobby while the page is shown.</content>
public partial class LobbyPagePanel
{
    [Authored] public bool isSceneLoad;
    [Authored] public bool keepSceneLoaded;

    /// <summary>Without one the scene is named like the page.</summary>
    [Authored] public string sceneName = "";

    private Scene? scene;

    public bool sceneLoaded { get; private set; }
    public bool needLoad => isSceneLoad && !sceneLoaded;

    /// <summary>Takes over the scene that the loading screen has loaded ahead.</summary>
    public virtual IEnumerator<Wait> LoadScenePreLoad(Action onLoadCompleteAndSwitchHidden)
    {
        KestLog.Debug2("LobbyPagePanel: Page scene load(pre-load) complete: " + sceneName);
        yield return Wait.Until(() => Scenes.Find(sceneName) is not null);
        TakeScene(Scenes.Find(sceneName));
        onLoadCompleteAndSwitchHidden();
    }

    /// <summary>Loads the scene, and lets it begin when the screen is covered.</summary>
    public virtual IEnumerator<Wait> LoadScene(float delay, Action onLoadCompleteAndSwitchHidden)
    {
        yield return Wait.RealSeconds(delay);
        var load = KestResourceManager.instance!.LoadSceneAsync(sceneName, SceneMode.Additive);
        if (load is not null)
        {
            load.allowActivation = false;
            yield return Wait.Until(() => load.progress >= SceneLoad.readyProgress && LobbyPageManager.instance!.switchHidden);
            load.allowActivation = true;
            KestLog.Debug2("LobbyPagePanel: Page scene load complete: " + sceneName);
            yield return Wait.For(load);
        }
        TakeScene(load?.scene);
        onLoadCompleteAndSwitchHidden();
    }

    private void TakeScene(Scene? loaded)
    {
        scene = loaded;
        sceneLoaded = true;
        var bridge = loaded?.roots.Select(root => root.Get<LobbyPageSceneBridge>()).FirstOrDefault(each => each != null);
        if (bridge != null)
        {
            KestLog.Debug2("LobbyPagePanel: Apply from bridge  " + bridge.name);
            ApplyFromBridge(bridge);
        }
        else EngineLog.Error("LobbyPagePanel: cannot found bridge from sub-scene:" + sceneName, this);
    }

    public virtual void ApplyFromBridge(LobbyPageSceneBridge bridge)
    {
        goWorldObject = bridge.goWorldObject;
        Offer(nameof(ApplyFromBridge), bridge);
    }

    private void UnloadScene()
    {
        if (scene is not null) Scenes.Unload(scene);
        KestLog.Debug2("LobbyPagePanel: Page scene unload complete: " + sceneName);
        scene = null;
        sceneLoaded = false;
        goWorldObject = null;
    }
}
