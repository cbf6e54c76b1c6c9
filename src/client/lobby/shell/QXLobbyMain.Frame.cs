namespace Game;

/// <content>What the lobby does in each frame.</content>
public sealed partial class QXLobbyMain
{
    private readonly KestRepeatExecutor _reTimeRefresh = new(unscaledTime: true, KestRepeatExecutor.CatchUpMode.Simple);

    /// <summary>Off while a screen doesn't want to be left with the back key.</summary>
    public static bool enableTapBack { get; set; } = true;

    /// <summary>For components that have work in each frame also while they are switched off.</summary>
    public static Action? onUpdate { get; set; }

    public static LoadTaskQueueBackground backgroundLoadTaskQueue { get; set; } = new(checkIOState: false);

    protected override void OnStep()
    {
        backgroundLoadTaskQueue.OnUpdate();
        onUpdate?.Invoke();
        KestLuaClient.Call("LobbyUpdate");
        _reTimeRefresh.Update(1, NoteTimeLimit);
        if (enableTapBack && (Keys.Released(Key.Escape) || IsHomeKeyForLobby())) OnBackKey();
    }

    // In a field of text the same key moves the caret.
    private static bool IsHomeKeyForLobby() => Keys.Released(Key.Home) && PointerEvents.selected.Living()?.Get<InputField>() is null;

    private static void NoteTimeLimit()
    {
        if (GameClient.isLoginOK && KestNetworkTime.isStateOK && SimpleAntiAddictionTool.gamePlayingTimeLimit)
            EngineLog.Info("SimpleAntiAddictionTool.gamePlayingTimeLimit");
    }

    private void OnBackKey()
    {
        // The key would close the window that a step of the guide waits for, or open a box that the guide's mask keeps out of reach.
        if (KestUIGuide.coversScreen || BackKey.CloseTop()) return;
        if (QXLobbyMenu.instance.Living()?.Close() ?? false) return;
        if (QXPopupTechInfoWindow.isInShown) QXPopupTechInfoWindow.HideTech();
        else if (UserAgentTool.isUserAgentEnable && UserAgentTool.isUserAgentLogin && UserAgentTool.Exit()) UserAgentTool.Exit();
        else AskToQuit();
    }

    /// <summary>Ends the game if the player agrees.</summary>
    public void AskToQuit()
    {
        if (KestModalDialogManager.IsWindowInShown(this) || KestModalDialogManager.ShowWindow_MessageBoxYesNo() is not { } box) return;
        box.ShowMsgWithText(KestLocalization.Get("Default", "QuitConfirm")).ShowYes("OK").ShowNo("Cancel");
        box.callDict[ModalDialogExitCode.Yes] = _ => Engine.Quit();
        box.id = this;
    }
}
