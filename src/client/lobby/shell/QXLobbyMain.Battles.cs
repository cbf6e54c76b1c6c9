namespace Game;

/// <content>The way into a battle and back; the lobby stays loaded meanwhile, switched off.</content>
[OpenToRules("A battle that ends says on which page the lobby opens")]
public sealed partial class QXLobbyMain
{
    public const string battleScene = "QXBattle";

    public static void EnterBattle(BattleEnterInfo enterInfo) => Enter(enterInfo, battleScene);
    public static void EnterBattleMovie(BattleEnterInfo enterInfo) => Enter(enterInfo, "QXBattleMovie");

    private static void Enter(BattleEnterInfo enterInfo, string scene)
    {
        GlobalPlayer.InitDefault();
        QXSetting.missionId = enterInfo.id;
        QXSetting.gameMode = enterInfo.mode;
        QXSetting.diffcult = enterInfo.diffcult;

        // The battle's story looks the mission up in this setting.
        if (enterInfo.mode == QXGameMode.Mission) QXSetting.missionSelect = enterInfo.id;
        ScreenLoading.LoadBattle(scene);
    }

    /// <summary>Unloads the battle, and has the lobby open on the page that belongs to it.</summary>
    public static void LeaveBattle(string mode, int missionId, int diffcult, bool openBattleInfoWindow)
    {
        Utils_GetBattleReturnPage(mode, missionId, diffcult, openBattleInfoWindow, openBattlePirateInfoWindow: false,
            out var needPreload, out var scene, out var page, out var subLabel, out var data);
        enterPage = page;
        enterSubLabel = subLabel;
        enterData = data;
        if (needPreload) ScreenLoading.UnloadBattleAndPreload(scene);
        else ScreenLoading.UnloadBattle();
        FullScreenBlockController.instance.Living()?.blackMask.Hide(hard: true); // now the loading screen covers the empty field
    }

    /// <summary>A battle begins to unload.</summary>
    public void SceneAwake() => Common.InitScene(GameState.Lobby, sceneName);

    /// <summary>The battle is gone, and the lobby is switched on again.</summary>
    public void SceneGoBack()
    {
        Common.ReleaseMemory();
        SceneAwake();
        TakeOverGame();
        NetProblemGameStop.Hide();
        KestUIGuide.Close();
        SystemOptionHelper.ApplyDisplayEffectLevel(false);
        KestLuaClient.Call("LobbyGoBack");
        GameClient.Login();
    }

    /// <summary>Where the lobby opens after a battle; an empty page means the one from which the battle was begun.</summary>
    public static void Utils_GetBattleReturnPage(
        string mode, int missionId, int diffcult, bool openBattleInfoWindow, bool openBattlePirateInfoWindow,
        out bool needPreloadScene, out string preloadSceneName, out string page, out string subLabel, out object? data)
    {
        var isMission = mode == "Mission";
        page = mode switch
        {
            // The pirates of every chapter are fought as mission 0, whose number would lead to the first chapter.
            "Mission" when missionId == 0 => LobbyPageManager.instance.Living()?.curPageName ?? "",
            "Mission" => QXUtils.GetChapterName(missionId),
            "Pirate" or "Endless" => "",
            "Cruise" => "Cruise",
            _ => "World",
        };
        subLabel = isMission && openBattleInfoWindow ? "BattleInfo" : "";
        data = isMission ? new BattleEnterInfo { id = missionId, diffcult = diffcult, mode = mode } : null;

        var panel = mode is "Tutorial" or "Mission" or "Cruise" ? LobbyPageManager.instance.Living()?.GetPage(page) : null;
        needPreloadScene = panel != null && panel.needLoad;
        preloadSceneName = needPreloadScene ? panel!.sceneName : "";
    }
}
