/*
 * Fills the first part of the progress bar while the login request is already under way. LogIn
 * queues Game_New_Load_FirstTimeOnly, Game_Init_Load and _LoadScene in that order, then
 * FollowLogin, which spreads the login over what they leave. Each adds its own share to progress,
 * and _LoadScene leaves the lobby inactive for EnterLobby to release.
 */
using static Game.QXFirstLoadingState;

namespace Game;

/// <content>Loads texts, tables and the lobby's scene beside the first login.</content>
public sealed partial class QXFirstLoading
{
    // The shares of the progress bar; the login fills the rest.
    private const float configShare = 0.1f;
    private const float initShare = 0.1f;
    /// <summary>
    /// With the two shares above this makes 0.4, so the login gets the remaining 0.6 on a first
    /// pass.
    /// </summary>
    private const float sceneShare = 0.2f;

    /// <summary>The lobby, held back until a login has succeeded.</summary>
    private SceneLoad? sceneLoadAsync;

    private IEnumerable<Wait> Game_New_Load_FirstTimeOnly()
    {
        LoadingAnalyticsEvent("gameNewLoad");
        stateDesc = StateText("GameNewLoad");
        if (!gameNewLoad) return InTurn(Now(LoadUpdatedTexts), LoadTables);
        // Tables loaded earlier still count their share, so that the bar ends at the same place
        // either way.
        progress += configShare;
        return [];
    }

    private static void LoadUpdatedTexts()
    {
        // Outside devMode texts and dialogs come from the same bundle, which is released only
        // after both have loaded.
        if (KestURConfig.devMode)
        {
            if (!QXDialog.LoadFromResources()) FailLoad("QXDialog.Load");
        }
        else if (KestLocalization.LoadFromURAssetBundle() is not { } bundle) FailLoad("KestLocalization.LoadFromURAssetBundle");
        else if (!QXDialog.Load(bundle)) FailLoad("QXDialog.Load");
        else KestResourceManager.instance!.UnloadAssetBundleManual(bundle);
    }

    private IEnumerable<Wait> LoadTables()
    {
        yield return Wait.frame;
        LogStep("Game_New_LoadAsync-ResManager and Localization");
        progress += configShare / 2;
        Common.InitConfig(this);
        yield return Wait.Until(() => !Common.configLoadWait);
        if (!Common.configLoaded)
        {
            FailLoad("Common.InitBasicConfig");
            yield break;
        }
        GameSetup.OnTablesLoaded();
        progress += configShare / 2;
        // Set only at the end, so a failed load is done again in full by the next start.
        gameNewLoad = true;
        LogStep("Game_New_LoadAsync-Config");
    }

    private static void FailLoad(string what)
    {
        KestLog.Error($"Game_New_LoadAsync.{what} error");
        Stop(ErrorText("GameNewLoad"));
    }

    private IEnumerable<Wait> Game_Init_Load()
    {
        LoadingAnalyticsEvent("gameInitLoad");
        stateDesc = StateText("GameInitLoad");
        yield return Wait.frame;
        GameSetup.OnGameLoaded();
        progress += initShare;
        LogStep("Game_Init_Load");
    }

    private IEnumerable<Wait> _LoadScene()
    {
        stateDesc = StateText("SceneLoad");
        KestLog.Debug($"LoadScene :{Time.frame}");
        var lobby = KestResourceManager.instance!.LoadSceneAsync(QXLobbyMain.sceneName, SceneMode.Single)!;
        lobby.allowActivation = false;
        // LogIn takes a value here as the sign that loading is done and skips these stages after a
        // refused login.
        sceneLoadAsync = lobby;
        var before = progress;
        while (lobby.progress < SceneLoad.readyProgress)
        {
            // Halfway to readyProgress, with before at 0.2, this gives 0.2 + 0.2 * 0.5 = 0.3.
            progress = before + sceneShare * lobby.progress / SceneLoad.readyProgress;
            yield return Wait.frame;
        }
        progress = before + sceneShare;
        LogStep("LoadScene");
        yield return Wait.frame;
    }
}
