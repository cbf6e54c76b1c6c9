namespace Game;

/// <summary>
/// A page of the lobby, with the world object or scene that is seen behind it. Each step of its life is also offered to a script
/// on the same object, so a page can be written in either language or in both.
/// </summary>
public partial class LobbyPagePanel : Component
{
    private const string worldFolder = "Lobby";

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

    /// <summary>True while the page is being opened.</summary>
    protected bool inPageInitShow;

    private bool preloadInit;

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
}
