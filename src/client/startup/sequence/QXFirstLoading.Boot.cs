/*
 * Brings up the log, the player's consent, the channel and the client object in an order that
 * matters: AskForAgreement loads newInstall and hands it on in newInstallForEvent, which the
 * channel's setup reads. Methods ending in FirstTimeOnly keep a flag so that a repeated start
 * skips what has been done, while BootReset clears the state that belongs to a single start.
 */
using static Game.QXFirstLoadingState;

namespace Game;

/// <content>What is set up before any server is asked: log, channel, texts, the player's agreement and his options.</content>
public sealed partial class QXFirstLoading
{
    private void BootReset()
    {
        KestPersistentFile.defaultMode = KestFile.EncryptionMode.Normal;
        GlobalMisc.registerTipsShown = false;
        QXFirstLoadingState.Reset();
        // This screen tells of connection and login by itself.
        FullScreenBlockController.showGameClientState = false;
        Tweens.KillAll();
        QXAudioPlayer.StopBGM();
        watchTotal.Restart();
    }

    private static void AppSystemConfigSetup_FirstTimeOnly()
    {
        if (appBasicConfigInit) return;
        QXOption.languageChoice.Load("Default");
        GameSetup.StartLog(QXOption.languageChoice);
        appBasicConfigInit = true;
    }

    /// <summary>Finds a data folder that takes no files, or damaged keys, before anything depends on them.</summary>
    private static void CheckFolders()
    {
        GameFolders.CheckWritable();
        // The values are discarded; reading them here is enough to bring out damaged keys early.
        _ = SaveKeys.current;
        _ = DeploymentKeys.current;
    }

    private IEnumerable<Wait> AskForAgreement()
    {
        newInstall.Load(true);
        newInstallForEvent = newInstall;
        firstShowAgreement.Load(true);
        if (!firstShowAgreement) yield break;
        QXMsgBoxUserAgreement.ShowWindow(showOrAgree: false);
        yield return Wait.Until(() => QXMsgBoxUserAgreement.agree);
        firstShowAgreement.value = false;
    }

    private IEnumerable<Wait> SetUpChannel()
    {
        watchStep.Restart();
        AppChlModuleSetup_FirstTimeOnly();
        // Waited for on each start, even when the channel was started earlier and the call above
        // returned at once.
        yield return Wait.Until(KestAppTool.IsInitOK);
    }

    private static void AppChlModuleSetup_FirstTimeOnly()
    {
        if (appChlModuleInit) return;
        appChlModuleInit = true;
        GameSetup.StartChannel();
        if (newInstallForEvent) KestAppTool.AnalyticsSetNewInstall();
        LoadingAnalyticsEvent("appCofigure");
    }

    private void Game_New_Basic_FirstTimeOnly()
    {
        if (!gameNewBasic)
        {
            LoadingAnalyticsEvent("gameNewBasic");
            Common.InitOption();
            stateDesc = StateText("Connecting");
            GameClient.Create();
            // Set last, so that a throw above leaves the whole block to be run again.
            gameNewBasic = true;
        }
        // Outside the guard, since a repeated start has to fill the label and notify the
        // background too.
        screen.textDoNotQuitTips.text = KestLocalization.GetUI("InitUI", "DoNotQuit");
        goBackgound.Living()?.Send("MC_OptionLoaded");
    }
}
