/*
 * Prepares the scripts, the game objects and the panels that the sign-in stages show. CreateUI
 * must run before those stages, since it fills the panel fields, and Game_Init needs entryInfo
 * from the entry server. CheckServerList closes the part before the sign-in, and the background
 * methods keep one picture under a fixed name and pass it stage messages.
 */
using static Game.QXFirstLoadingState;

namespace Game;

/// <content>Starts scripts and sounds, and furnishes the screen.</content>
public sealed partial class QXFirstLoading
{
    private const string backgroundName = "Background";

    /// <summary>What the background is told; the numbers are those of its messages.</summary>
    private enum BackgroundStage { Preparing = 1, Asking = 2, LoggingIn = 3 }

    private QXFirstLoadingServerSelectMainPanel serverSelectPanel = null!;
    private QXFirstLoadingUserSignInPanel userSignInPanel = null!;
    private QXFirstLoadingUserAggregateSignInPanel userAggregateSignInPanel = null!;
    private SceneObject? goBackgound;

    private static QXFirstLoadingUIPanel screen => QXFirstLoadingUIPanel.instance!;

    private void LuaSetup()
    {
        LoadingAnalyticsEvent("luaSetup");
        if (KestLuaClient.isInit) return;
        stateDesc = StateText("LuaSetup") + "...";
        // Kept so that success can restore it; after a failure or a throw urInit stays false.
        var wasUpdated = urInit;
        // Only another update can mend scripts that don't start.
        urInit = false;
        if (!GameSetup.StartScripts(GlobalSystem.luaEnableBitCode))
        {
            KestLog.Error("FirstLoad.LuaSetup error");
            StopAndOfferReset("LuaSetup", "Init");
            return;
        }
        urInit = wasUpdated;
        LogStep("LuaSetup");
    }

    private void CreateUI()
    {
        Panel("FirstLoadingAnnouncementPanel");
        Panel("FirstLoadingMenuPanel");
        serverSelectPanel = Panel("FirstLoadingServerSelectMainPanel").Get<QXFirstLoadingServerSelectMainPanel>()!;
        userSignInPanel = Panel("FirstLoadingUserSignPanel").Get<QXFirstLoadingUserSignInPanel>()!;
        userAggregateSignInPanel = Panel("FirstLoadingUserAggregateSignPanel").Get<QXFirstLoadingUserAggregateSignInPanel>()!;
    }

    private static SceneObject Panel(string name)
    {
        // Looked up by name first, so calling CreateUI again on the same screen reuses the panels
        // instead of stacking copies.
        if (screen.uiRoot.Find(name) is { } present) return present;
        var panel = SceneObject.Instantiate(KestResourceManager.instance!.LoadAsset<SceneObject>("GUI/Prefab", name)!, screen.uiRoot);
        // The name that the lookup above searches for.
        panel.name = name;
        panel.localScale = Vector3.one;
        panel.GetOrAdd<UIRect>().Fill();
        return panel;
    }

    private void Game_New_FirstTimeOnly()
    {
        if (gameNew) return;
        LoadingAnalyticsEvent("gameNew");
        stateDesc = StateText("GameNew");
        GameSetup.NewGame();
        // Set after NewGame returns, so a throw there leaves the step to be repeated.
        gameNew = true;
        LogStep("GameNew");
    }

    private void Game_Init()
    {
        LoadingAnalyticsEvent("gameInit");
        stateDesc = StateText("GameInit") + "...";
        GameSetup.InitGame(entryInfo);
        LogStep("GameBasic_Init");
    }

    private static void CheckServerList()
    {
        if (!MainServerList.HasServerEntry())
        {
            Stop(ErrorText("NoValidServer"));
            return;
        }
        // Stopped before the player is asked to sign in, so the total leaves out the time he takes
        // for that; LogIn restarts the watch.
        watchTotal.Stop();
        KestLog.Info($"### Game Init Complete ,total time = {elapsedTimeTotal}");
        LoadingAnalyticsEvent("signin_start");
    }

    /// <summary>An earlier update may have brought another picture than the one that came with the game.</summary>
    private void LoadBackground()
    {
        goBackgound = screen.uiRoot.Find(backgroundName);
        var path = $"{KestURConfig.updatableResourcePath}/loading.abm";
        // An updated picture is used only if the file exists, opens and holds an object of that
        // name; any other outcome keeps the present one, and just that one is told Preparing.
        if (File.Exists(path) && Bundle.OpenFile(path)?.Load<SceneObject>(backgroundName) is { } updated) ReplaceBackground(updated);
        else ShowBackgroundStage(BackgroundStage.Preparing);
        LogStep("LoadBackground");
    }

    private void ReplaceBackground(SceneObject template)
    {
        if (goBackgound != null) Destroy(goBackgound);
        goBackgound = SceneObject.Instantiate(template, screen.uiRoot);
        // Lets the next LoadBackground on this screen find the new object.
        goBackgound.name = backgroundName;
        goBackgound.siblingIndex = 1;
        goBackgound.GetOrAdd<UIRect>().Fill();
    }

    /// <summary>
    /// Sends MC_Stage3 for LoggingIn, for example; without a living background nothing is sent.
    /// </summary>
    private void ShowBackgroundStage(BackgroundStage stage) => goBackgound.Living()?.Broadcast($"MC_Stage{(int)stage}");
}
