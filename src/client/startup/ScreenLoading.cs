namespace Game;

/// <summary>
/// Covers the changes of scene after the start-up. A battle is loaded beside the lobby, which sleeps until the battle is unloaded.
/// </summary>
[OpenToRules("Leaving a battle and losing the login both load another scene")]
public sealed class ScreenLoading : Component
{
    private const string module = nameof(ScreenLoading);
    private const string firstScene = QXFirstLoading.sceneName;
    private const string lobbyScene = QXLobbyMain.sceneName;
    private const float slideSeconds = 0.1f;
    private const float fadeSeconds = 0.2f;
    private const float progressDelay = 0.1f;
    private const float progressPerSecond = 5;

    [Authored] public Image imageProgressBar = null!;
    [Authored] public Text textProgress = null!;
    [Authored] public Image imageBG = null!;
    [Authored] public UIRect panelLoading = null!;

    /// <summary>Empty while no battle is loaded.</summary>
    public string curBattleSceneName = "";

    private float panelLoadingOrignPos;
    private float _simProgress;
    private bool _startLoading;

    static ScreenLoading() => Engine.OnReset(() =>
    {
        instance = null;
        preloadedScene.Clear();
    });

    public static ScreenLoading? instance { get; private set; }

    /// <summary>Scenes that were loaded on the way back from a battle, and that their page hasn't taken over yet.</summary>
    public static List<string> preloadedScene { get; } = [];

    private static ScreenLoading screen => instance!;

    public static void GotoFirstLoading(bool async)
    {
        if (QXFirstLoadingUIPanel.isShown) QXFirstLoadingUIPanel.Close();
        preloadedScene.Clear();
        // A battle that is left this way still has its panel watching, which would then cover the first screen.
        NetProblemGameStop.Hide();
        if (async && instance != null) screen.Cover(screen.LoadScene(firstScene));
        else Scenes.Load(firstScene);
    }

    /// <summary>Without a lobby, as in tests and measurements, the battle takes the place of all scenes.</summary>
    public static void LoadBattle(string battleSceneName)
    {
        if (instance == null)
        {
            QXWorldData.player.sourceList?.CheckSlotSamePart();
            Scenes.Load(battleSceneName);
            return;
        }
        if (screen.curBattleSceneName != "")
        {
            KestLog.MError(module, "battle scene is loaded but LoadBattle call again. "
                + $"curBattleSceneName={screen.curBattleSceneName}newBattleSceneName={battleSceneName}");
            return;
        }
        QXWorldData.player.sourceList?.CheckSlotSamePart();
        screen.curBattleSceneName = battleSceneName;
        screen.Cover(screen.LoadSceneAdd(battleSceneName));
        KestLuaClient.Call("DanMuManager.DanMuModeChange", "Battle");
    }

    public static void UnloadBattle()
    {
        if (instance == null)
        {
            Scenes.Load(lobbyScene);
            return;
        }
        if (TakeBattle(nameof(UnloadBattle)) is not { } battle) return;
        screen.Cover(screen.UnloadScene(battle));
        KestLuaClient.Call("DanMuManager.DanMuModeChange", "Normal");
    }

    /// <summary>Also loads the scene of the page to which the player returns.</summary>
    public static void UnloadBattleAndPreload(string preloadScene)
    {
        if (TakeBattle(nameof(UnloadBattleAndPreload)) is not { } battle) return;
        var isThere = IsPreload(preloadScene);
        if (!isThere) preloadedScene.Add(preloadScene);
        screen.Cover(isThere ? screen.UnloadScene(battle) : screen.UnloadSceneAndPreload(battle, preloadScene));
    }

    public static bool IsPreload(string scene) => preloadedScene.Contains(scene);
    public static void FinishPreloadScene(string scene) => preloadedScene.Remove(scene);

    /// <summary>Tells a new player the story and opens his first battle; meanwhile the start-up's screen still covers the lobby.</summary>
    public static IEnumerator<Wait> BootTutorial(Action? onLoadComplete)
    {
        GlobalPlayer.InitDefault();
        screen.curBattleSceneName = QXTutorialBoot.battleScene;
        foreach (var wait in QXTutorialBoot.Load(SceneMode.Additive)) yield return wait;
        Activate(QXTutorialBoot.battleScene);
        PutLobbyToSleep();
        CloseDialogs(showAnim: true);
        onLoadComplete?.Invoke();
    }

    /// <summary>Replaces all scenes, and so the screen itself.</summary>
    public IEnumerator<Wait> LoadScene(string sceneName)
    {
        foreach (var wait in LeadIn()) yield return wait;
        yield return Wait.For(Load(sceneName, SceneMode.Single));
    }

    public IEnumerator<Wait> LoadSceneAdd(string sceneName)
    {
        foreach (var wait in LeadIn()) yield return wait;
        KestLuaClient.Call("OnlineSystem.RefreshRecord");
        CloseDialogs(showAnim: false);
        PutLobbyToSleep();
        yield return Wait.For(Load(sceneName, SceneMode.Additive));
        yield return Wait.Until(() => _simProgress >= 1);
        Activate(sceneName);
        yield return Wait.frame;
        Uncover();
    }

    public IEnumerator<Wait> UnloadScene(string sceneName) => ReturnToLobby(sceneName, null);
    public IEnumerator<Wait> UnloadSceneAndPreload(string sceneName, string preloadSceneName) => ReturnToLobby(sceneName, preloadSceneName);

    private IEnumerator<Wait> ReturnToLobby(string sceneName, string? preloadSceneName)
    {
        foreach (var wait in LeadIn()) yield return wait;
        CloseDialogs(showAnim: false);
        var unload = TryUnload(sceneName);
        QXLobbyMain.instance!.SceneAwake();
        if (unload is not null) yield return Wait.For(unload);
        if (preloadSceneName is not null) yield return Wait.For(Load(preloadSceneName, SceneMode.Additive));
        yield return Wait.Until(() => _simProgress >= 1);
        Activate(lobbyScene);
        SwitchLobby(on: true);
        QXLobbyMain.instance!.SceneGoBack();
        yield return Wait.frame;
        Uncover();
    }

    /// <summary>The battle that is about to be unloaded; null, after an error, when there is none.</summary>
    private static string? TakeBattle(string caller)
    {
        var battle = screen.curBattleSceneName;
        screen.curBattleSceneName = "";
        if (battle != "") return battle;
        KestLog.MError(module, $"battle scene is not loaded but {caller} call. ");
        return null;
    }

    private static SceneLoad Load(string sceneName, SceneMode mode) => KestResourceManager.instance!.LoadSceneAsync(sceneName, mode)!;

    private static SceneUnload? TryUnload(string sceneName)
    {
        try
        {
            return Scenes.Unload(sceneName);
        }
        catch (ArgumentException error)
        {
            KestLog.MError(module, $"Scenes.Unload fail: {sceneName}, {error.Message}");
            return null;
        }
    }

    private static void Activate(string sceneName) => Scenes.active = Scenes.Find(sceneName)!;

    private static void CloseDialogs(bool showAnim)
    {
        // A battle kills all tweens when it begins, also the one that lets a hint be closed.
        QXUIUtils.HideHints();
        KestModalDialogManager.instance.Living()?.ExitAll(enableExitCallback: false, showAnim);
        QXLobbyMain.pageMDManager.ExitAll(enableExitCallback: false, showAnim);
    }

    private static void PutLobbyToSleep()
    {
        SwitchLobby(on: false);
        QXLobbyMain.pageManager.curPage.Living()?.Hide();
    }

    private static void SwitchLobby(bool on)
    {
        QXLobbyMain.instance!.sceneObject.SetActive(on);
        QXLobbyUI.instance!.sceneObject.SetActive(on);
    }

    public void Show()
    {
        _simProgress = 0;
        ShowProgress();
        StartRoutine(Glide(slideSeconds, Slide));
        // It takes over from the black of a battle that is left, whose emptied field would else show through.
        if (FullScreenBlockController.instance.Living() is { blackMask.shown: true }) Fade(1);
        else StartRoutine(Glide(fadeSeconds, Fade));
        StartRoutine(SimulateProgress());
        _startLoading = true;
    }

    protected override void OnCreate()
    {
        instance = this;
        panelLoadingOrignPos = panelLoading.anchoredPosition.y;
        sceneObject.SetActive(false);
    }

    protected override void OnStep()
    {
        if (_startLoading) ShowProgress();
    }

    private void Cover(IEnumerator<Wait> change)
    {
        sceneObject.SetActive(true);
        Show();
        StartRoutine(change);
    }

    private void Uncover()
    {
        _startLoading = false;
        sceneObject.SetActive(false);
    }

    /// <summary>The time in which the screen closes over what is there.</summary>
    private static IEnumerable<Wait> LeadIn()
    {
        yield return Wait.RealSeconds(0.05f);
        QXAudioPlayer.PlayOneShot(QXAudio.UILoading);
        yield return Wait.RealSeconds(0.15f);
    }

    // No tween, since a battle kills all tweens when it begins.
    private static IEnumerator<Wait> Glide(float seconds, Action<float> show)
    {
        for (var time = 0f; time < seconds; time += Time.unscaledStep)
        {
            show(time / seconds);
            yield return Wait.frame;
        }
        show(1);
    }

    private void Slide(float part) =>
        panelLoading.anchoredPosition = new Vector2(panelLoading.anchoredPosition.x, panelLoadingOrignPos * part);

    /// <summary>The background stays clear for the first third.</summary>
    private void Fade(float part) => imageBG.color = imageBG.color.WithAlpha(Math.Max(0, 1.5f * part - 0.5f));

    private IEnumerator<Wait> SimulateProgress()
    {
        yield return Wait.RealSeconds(progressDelay);
        while (_simProgress <= 1)
        {
            yield return Wait.frame;
            _simProgress += progressPerSecond * Time.unscaledStep;
        }
    }

    private void ShowProgress()
    {
        imageProgressBar.fillAmount = Math.Min(_simProgress, 1);
        textProgress.text = QXFirstLoadingProgress.Percent(imageProgressBar.fillAmount);
    }
}
