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
        // The texts come first, since they are needed to tell of a failure.
        QXOption.languageChoice.Load("Default");
        GameSetup.LoadBuiltInTexts(QXOption.languageChoice);
        KestAppTool.InitChlCfg();
        KestLog.Init();
        KestLog.getLuaStackCallback = KestLuaClient.GetStackTrack;
        appBasicConfigInit = true;
    }

    /// <summary>Finds a data folder that takes no files, or damaged keys, before anything depends on them.</summary>
    private static void CheckFolders()
    {
        GameFolders.CheckWritable();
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
        yield return Wait.Until(KestAppTool.IsInitOK);
    }

    private static void AppChlModuleSetup_FirstTimeOnly()
    {
        if (appChlModuleInit) return;
        appChlModuleInit = true;
        KestLog.Debug("AppCofigure: KestAppTool.InitSystemUtils()");
        KestAppTool.SystemUtilsInit();
        KestLog.Debug("AppCofigure: KestAppTool.AnalyticsInit()");
        KestAppTool.AnalyticsInit();
        KestLog.Debug("AppCofigure: KestAppTool.AutoAdsInit()");
        KestAppTool.AutoAdsInit();
        KestAppTool.AutoAdsApplyFromAppConfig("AdsInterstitialWeight", "AdsRewardedVideoWeight", "AdsWeightRandom");
        KestAppTool.AutoAdsPrepareInterstitial();
        KestAppTool.AutoAdsPrepareRewardedVideo();
        KestLog.Debug("AppCofigure: UserAgentTool.Init");
        UserAgentTool.Init();
        UserSocialPlatform.socialPlatformEnable = false;
        UserSocialPlatform.socialPlatformType = OperatingSystem.IsIOS() ? "AppleGameCenter" : "";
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
            KestFacade.Init();
            gameNewBasic = true;
        }
        screen.textDoNotQuitTips.text = KestLocalization.GetUI("InitUI", "DoNotQuit");
        goBackgound.Living()?.Send("MC_OptionLoaded");
    }
}
