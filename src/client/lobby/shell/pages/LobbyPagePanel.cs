namespace Game;

/// <summary>
/// A page of the lobby, with the world object or scene that is seen behind it. Each step of its life is also offered to a script
/// on the same object, so a page can be written in either language or in both.
/// </summary>
public class LobbyPagePanel : Component
{
    private const string worldFolder = "Lobby";
    private const string noChange = "$NoChange";
    private const float pageLabelTime = 0.4f;
    private const float quickTime = 0.1f;
    private const float slideTime = 0.25f;
    private const int mostSubWindows = 30;

    /// <summary>Shown with the page; it brings its own camera.</summary>
    [Authored] public SceneObject? goWorldObject;

    /// <summary>Names the world object: a child of "MainLobby", or a template of the folder "Lobby" that becomes one.</summary>
    [Authored] public string worldObjectName = "";

    [Authored] public SceneObject? goBackground;

    /// <summary>Names the background in the same way.</summary>
    [Authored] public string backgroundObjectName = "";

    /// <summary>The page is the root of its main label, and has no way back.</summary>
    [Authored] public bool isMainPage = true;

    [Authored] public LobbyMainLabel mainLabelBelong;

    /// <summary>Where the way back leads without a history; without one to the main page of the label.</summary>
    [Authored] public string goBackPage = "";

    [Authored] public string goBackPageSubWindow = "";

    /// <summary>No way back leads to it.</summary>
    [Authored] public bool disableHistory;

    /// <summary>Opening it leaves the main label as it is.</summary>
    [Authored] public bool freePage;

    [Authored] public bool hideMainLabel;
    [Authored] public QXAudio goBackAudio = QXAudio.UIMenuSwitch;
    [Authored] public bool showSideButtonPanel;

    /// <summary>What the currency bar shows, see <see cref="QXAccountStatePanel.Show"/>; "$NoChange" leaves it alone.</summary>
    [Authored] public string? accountStateFlag = "";

    [Authored] public bool isSceneLoad;
    [Authored] public bool keepSceneLoaded;

    /// <summary>Without one the scene is named like the page.</summary>
    [Authored] public string sceneName = "";

    public readonly List<SPageLabelButtonInfo> mainLabelButtonInfo = [];
    public readonly List<LobbyPageGuideToggleButtonInfo> pageMainToggleInfo = [];

    /// <summary>True while the page is being opened.</summary>
    protected bool inPageInitShow;

    private bool preloadInit;

    private Scene? scene;

    /// <summary>The views below the current one, the nearest last.</summary>
    private readonly List<(string subWindow, object? data)> backupSubWindows = [];

    public bool sceneLoaded { get; private set; }

    /// <summary>Empty for the page's main view.</summary>
    public string subWindow { get; protected set; } = "";

    public object? data { get; protected set; }

    public bool needLoad => isSceneLoad && !sceneLoaded;

    public virtual void SceneInit()
    {
        if (goWorldObject == null) goWorldObject = FindInWorld(worldObjectName);
        if (goBackground == null) goBackground = FindInWorld(backgroundObjectName);
        if (isSceneLoad && sceneName == "") sceneName = name;
        Offer(nameof(SceneInit));
    }

    private static SceneObject? FindInWorld(string path)
    {
        if (path == "") return null;
        var world = QXLobbyMain.instance!.sceneObject;
        if (world.Find(path) is { } found) return found;
        if (KestResourceManager.instance!.LoadAsset_SceneObject(worldFolder, path) is not { } template) return null;
        var copy = SceneObject.Instantiate(template, world);
        copy.name = path;
        return copy;
    }

    public virtual void ScenePreload() => Offer(nameof(ScenePreload));

    /// <summary>Runs once, when the page is first seen.</summary>
    public virtual void PreloadInit()
    {
        preloadInit = true;
        Offer(nameof(PreloadInit));
    }

    /// <param name="newOpenOrGoBack">False when the page is reached by going back or by its main label.</param>
    public virtual void Show(string subLabel, object? data, bool newOpenOrGoBack)
    {
        var isShownByScript = Offer(nameof(Show), new LobbyPageShowMessageData(subLabel, data, newOpenOrGoBack)) is not null;
        if (!isShownByScript) ShowPageImp(infos: null, toggleInfos: null, subLabel, data, newOpenOrGoBack: false);
    }

    /// <summary>Opens the page with its label buttons and tabs.</summary>
    /// <param name="showPageUI">Shows the bars in place of the usual way.</param>
    public void ShowPageImp(
        SPageLabelButtonInfo[]? infos, LobbyPageGuideToggleButtonInfo[]? toggleInfos, string? subLabel, object? data, bool newOpenOrGoBack,
        Action? showPageUI = null)
    {
        inPageInitShow = true;
        (subWindow, this.data) = (subLabel ?? "", data);
        ClearSubWindowBackupStack();
        SetupSubWindow();
        _ShowPageGO();
        if (goWorldObject.Living()?.GetInChildren<QXWorldMapCamera>() is { } camera) QXWorldMapCamera.current = camera;
        mainLabelButtonInfo.Clear();
        mainLabelButtonInfo.AddRange(infos ?? []);
        MainLabelAddGoBack(QXAudio.None);
        pageMainToggleInfo.Clear();
        pageMainToggleInfo.AddRange(toggleInfos ?? []);
        if (showPageUI is null) _ShowDefaultPageUI();
        else showPageUI();
        inPageInitShow = false;
    }

    protected void _ShowPageGO()
    {
        if (!needLoad) ShowWorld();
        sceneObject.SetActive(true);
        if (!preloadInit) PreloadInit();
        sceneObject.GetOrAdd<UIRect>().Fill();
    }

    private void ShowWorld()
    {
        var lobby = QXLobbyMain.instance!;
        var world = ShowOwnOr(goWorldObject, lobby.defaultWorldObject);
        var background = ShowOwnOr(goBackground, lobby.defaultBackground);
        background.position = world.position;
        LobbyPageManager.currentWorldGO = world;
        LobbyPageManager.currentBackground = background;
    }

    private static SceneObject ShowOwnOr(SceneObject? own, SceneObject usual)
    {
        usual.SetActive(own == null);
        if (own == null) return usual;
        own.SetActive(true);
        return own;
    }

    public virtual void Hide()
    {
        Offer(nameof(Hide));
        if (!isSceneLoad || keepSceneLoaded) HideUnlessShared(goWorldObject);
        else if (sceneLoaded) UnloadScene();
        HideUnlessShared(goBackground);
        sceneObject.SetActive(false);
    }

    /// <summary>A page that is made while another one is open must not take away what both have behind them.</summary>
    private void HideUnlessShared(SceneObject? behind)
    {
        var open = LobbyPageManager.instance.Living()?.curPage;
        var isShared = open != null && open != this && (behind == open.goWorldObject || behind == open.goBackground);
        if (!isShared) behind.Living()?.SetActive(false);
    }

    /// <summary>Returns the reply of the page's script, if it has a script and that replies.</summary>
    private IKestMessage? Offer(string step, object? body = null) =>
        sceneObject.Get<IKestLuaComponentCall>()?.OnCall(new KestMessage(step, body));

    protected void MainLabelAddGoBack(QXAudio audio)
    {
        if (!isMainPage) mainLabelButtonInfo.Add(GoBackButton(audio == QXAudio.None ? goBackAudio : audio));
    }

    private static SPageLabelButtonInfo GoBackButton(QXAudio audio) => new("GoBack", _ => LobbyPageManager.instance!.GoBack(), null, audio);

    protected void _ShowDefaultPageUI() =>
        ShowUIPageMode([.. mainLabelButtonInfo], [.. pageMainToggleInfo], accountStateFlag, showSideButtonPanel);

    /// <summary>Brings the bars in as a page opens.</summary>
    public void ShowUIPageMode(
        SPageLabelButtonInfo[]? buttons, LobbyPageGuideToggleButtonInfo[]? tabs, string? accountStateFlag, bool showSideButtonPanel)
    {
        if (!hideMainLabel) LobbyMainLabelBar.instance!.Show(pageLabelTime, 0);
        LobbyPageGuideLabelBar.instance!.ShowDirect(buttons, hideMainLabel, pageLabelTime, 0);
        LobbyPageGuideLabelBar.instance.ShowToggle(tabs, hideMainLabel, pageLabelTime, 0);
        ShowCurrencies(accountStateFlag, delay: slideTime);
        ShowSideButtons(showSideButtonPanel, delay: 2 * slideTime);
    }

    /// <summary>Changes the bars for a sub-window; buttons or tabs that are null stay as they are.</summary>
    /// <param name="onMaskCompleteHide">If there is one, the mask covers the page for a moment, and this runs meanwhile.</param>
    public void ShowUISubWindowMode(
        SPageLabelButtonInfo[]? buttons, LobbyPageGuideToggleButtonInfo[]? tabs, string? accountStateFlag, bool showSideButtonPanel,
        Action? onMaskCompleteHide)
    {
        if (buttons is not null) LobbyPageGuideLabelBar.instance!.ShowDirect(buttons, hideMainLabel, quickTime, 0);
        if (tabs is not null) LobbyPageGuideLabelBar.instance!.ShowToggle(tabs, hideMainLabel, quickTime, 0);
        ShowCurrencies(accountStateFlag, delay: 0);
        ShowSideButtons(showSideButtonPanel, delay: 0);
        if (onMaskCompleteHide is not null) LobbyPageManager.instance!.ShowSwitchMask(onMaskCompleteHide, slideTime);
    }

    public void ShowUISubWindowMode(
        SPageLabelButtonInfo[]? buttons, string? accountStateFlag, bool showSideButtonPanel, Action? onMaskCompleteHide) =>
        ShowUISubWindowMode(buttons, [], accountStateFlag, showSideButtonPanel, onMaskCompleteHide);

    public void ShowUIAuto(SPageLabelButtonInfo[]? buttons, string? accountStateFlag, bool showSideButtonPanel) =>
        ShowUIAuto(buttons, [], accountStateFlag, showSideButtonPanel, appendPageGoBack: false);

    /// <summary>Shows the bars as for a page while this one is being opened, and as for a sub-window later.</summary>
    public void ShowUIAuto(
        SPageLabelButtonInfo[]? buttons, LobbyPageGuideToggleButtonInfo[]? tabs, string? accountStateFlag, bool showSideButtonPanel,
        bool appendPageGoBack)
    {
        if (appendPageGoBack) buttons = [.. buttons ?? [], GoBackButton(goBackAudio)];
        if (inPageInitShow) ShowUIPageMode(buttons, tabs, accountStateFlag, showSideButtonPanel);
        else ShowUISubWindowMode(buttons, tabs, accountStateFlag, showSideButtonPanel, null);
    }

    private static void ShowCurrencies(string? flag, float delay)
    {
        if (flag is not (null or noChange)) QXAccountStatePanel.instance!.Show(flag, slideTime, delay);
    }

    private static void ShowSideButtons(bool isShown, float delay)
    {
        if (isShown) LobbyPageManager.SideButtonPanel.Show(slideTime, delay);
        else LobbyPageManager.SideButtonPanel.Hide(slideTime, delay);
    }

    /// <summary>The mask begins to cover the page, and its bars leave.</summary>
    public virtual void StartHide(LobbyPagePanel nextPage)
    {
        LobbyPageGuideLabelBar.instance!.HideAll(quickTime);
        LobbyPageManager.instance!.HideLabels(quickTime, 0);
        LobbyPageManager.SideButtonPanel.Hide(quickTime, 0);
        QXAccountStatePanel.instance!.Hide(2 * quickTime, quickTime);
        if (!hideMainLabel) LobbyMainLabelBar.instance!.Hide(quickTime, 2 * quickTime);
    }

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

    /// <summary>Builds the view that <see cref="subWindow"/> names.</summary>
    public virtual void SetupSubWindow() => Offer(nameof(SetupSubWindow));

    public virtual void HideAllSubWindows(float time) => Offer(nameof(HideAllSubWindows), time);
    public virtual void RestoreAllSubWindows(float time) => Offer(nameof(RestoreAllSubWindows), time);

    protected void ClearSubWindowBackupStack() => backupSubWindows.Clear();

    /// <summary>Notes that a sub-window has been opened over the current view.</summary>
    public void ChangeSubWindow(string subWindow, object? data)
    {
        backupSubWindows.Add((this.subWindow, this.data));
        if (backupSubWindows.Count > mostSubWindows) backupSubWindows.RemoveAt(0);
        (this.subWindow, this.data) = (subWindow, data);
        LobbyPageManager.instance!.SavePageSubWindowToCallHistory();
    }

    /// <summary>Returns to the view below, with the page's own bars.</summary>
    public virtual void OnSubWindowClose() => CloseSubWindow(null);

    public virtual void OnSubWindowClose(Action? onMaskCompleteHide) => CloseSubWindow(onMaskCompleteHide);

    /// <summary>Returns to the view below; this form fits the callback of a dialog's exit.</summary>
    public virtual void OnSubWindowClose(KestModalDialog dialog) => OnSubWindowClose();

    private void CloseSubWindow(Action? onMaskCompleteHide)
    {
        (subWindow, data) = backupSubWindows is [.., var below] ? below : ("", null);
        if (backupSubWindows.Count > 0) backupSubWindows.RemoveAt(backupSubWindows.Count - 1);
        LobbyPageManager.instance!.SavePageSubWindowToCallHistory();
        SetupSubWindow();
        ShowUISubWindowMode([.. mainLabelButtonInfo], [.. pageMainToggleInfo], accountStateFlag, showSideButtonPanel, onMaskCompleteHide);
    }
}
