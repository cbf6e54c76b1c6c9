using KestUI;

namespace Game;

/// <summary>What many screens of the lobby do alike.</summary>
public static class QXUIUtils
{
    private const float textTime = 3;
    private const string avatars = "GUI/UserAvatar";

    /// <summary>How wide the glow of a quality is made, and how much of an icon it is to cover.</summary>
    private const float glowWidth = 100, glowShare = 0.8f;

    /// <summary>Refusals stand so far above these buttons that the finger doesn't hide them.</summary>
    internal const float wellAbove = 2;

    /// <summary>Gives an icon the glow of a quality in place of the one it has; returns what the caller keeps for the next time.</summary>
    public static SceneObject? CreateQualityEffect(int quality, SceneObject? effect, UIRect icon)
    {
        var glows = quality is PartQuality.Peerless4 or PartQuality.Artifact7 or PartQuality.Set8;
        var name = $"QualityEffect{quality}";
        if (!glows || effect.Living()?.name == name)
        {
            effect.Living()?.SetActive(glows);
            return effect;
        }
        EngineObject.Destroy(effect);
        var template = KestResourceManager.instance!.LoadAsset_SceneObject(QualityEffectManager.folder, name)!;
        var glow = SceneObject.Instantiate(template, icon.sceneObject);
        var scale = QualityEffectManager.WidthOf(icon) / glowWidth * glowShare;
        glow.localScale = new Vector3(scale, scale, 1);
        glow.localPosition = Vector3.zero;
        return glow;
    }

    /// <summary>Tells what was gained, above a control or else in the middle of the screen.</summary>
    public static void ShowRewardPopupText(IReward reward, UIRect? above = null) => ShowText(QXUtils.GetRewardGetText(reward), above);

    public static void ShowRewardListPopupText(IReadOnlyList<IReward> rewards, UIRect? above = null) =>
        ShowText(QXUtils.GetRewardGetText(rewards, " "), above);

    public static void HideRewardListPopupText() => KestPopupTextWindow.HideMsg();

    public static bool IsShowEffect(Unit unit) => true;

    public static Sprite? LoadUserAvaterIcon(string? avatar) =>
        IconCacheManager.GetIcon(avatars, string.IsNullOrEmpty(avatar) ? "Default" : avatar)
            ?? IconCacheManager.GetIcon(avatars, "Unknown");

    /// <summary>Tells above a button why it refuses, if it knows a reason.</summary>
    public static void ButtonClickError(KestButton button)
    {
        if (!string.IsNullOrEmpty(button.errorMsg)) ShowText(button.errorMsg, button.sceneObject.uiRect);
    }

    /// <summary>Tells above a control, with the sound of an error, why it can't be used.</summary>
    public static void Refuse(string reason, UIRect? above, float height = 1)
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIError);
        if (reason != "") ShowText(reason, above, height);
    }

    /// <summary>Explains a mode with the HelpTitle and HelpMsg of a type of UI texts.</summary>
    public static void ShowHelp(string type)
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        if (KestModalDialogManager.ShowWindow("MessageBoxHelp") is not KestMessageBox box) return;
        box.Init().ShowOK("OK");
        box.ShowLabelWithText(KestLocalization.GetUI(type, "HelpTitle")).ShowMsgWithText(KestLocalization.GetUI(type, "HelpMsg"));
    }

    public static void ClosePopup()
    {
        HideHints();
        KestModalDialogManager.instance.Living()?.ExitAllPopup();
    }

    internal static void HideHints()
    {
        ScreenPointerShow.Clear();
        KestPopupTextWindow.HideMsg();
        KestPopupFixWidthWindow.HideMsg();
        KestPopupFixWindow.HideMsg();
        KestPopupHyperFixWidthWindow.HideMsg();
        KestPopupHyperFixWidthLongWindow.HideMsg();
        QXPopupTechInfoWindow.HideTech();
    }

    internal static string GreyUnless(bool isPossible, string text) => isPossible ? text : $"<color=grey>{text}</color>";

    /// <param name="height">In half heights of the control, from its middle.</param>
    public static void ShowText(string text, UIRect? above, float height = 1)
    {
        var point = above == null ? Screen.size / 2 : KestPopupWindowHelper.GetPopupScreenPoint(above, new Vector2(0, height), 0);
        KestPopupTextWindow.ShowMsg(text, point, textTime);
    }

    public static SPageLabelButtonInfo useFuelBoxButtonInfo => new("UseFuelBox", OnClickUseFuelBox, null, QXAudio.None, OnShowUseFuelBox);

    public static SPageLabelButtonInfo fleetUpgradeInfo =>
        new("FleetUpgrade", OnClickFleetUpgrade, null, QXAudio.None, OnShowFleetUpgrade);

    private static int usableFuelBoxes =>
        Math.Min(QXWorldData.playerInfo.maxFuel - QXWorldData.playerInfo.fuel, QXWorldData.items[PlayerItemName.FuelBox]);

    public static void OnShowUseFuelBox(LobbyPageGuideDirectButton button)
    {
        // What has grown during a battle isn't counted yet when the lobby opens this mission's box at once.
        QXWorldData.playerInfo.RefreshFuel();
        var label = KestLocalization.GetUI("PageGuideLabel", "UseFuelBox");
        var isPossible = usableFuelBoxes > 0;
        button.textLabel.text = GreyUnless(isPossible, isPossible ? $"{label} x{usableFuelBoxes}" : label);
    }

    public static void OnClickUseFuelBox(Button button)
    {
        if (UseFuelBoxes(button.sceneObject.uiRect) && button.sceneObject.Get<LobbyPageGuideDirectButton>() is { } label)
            OnShowUseFuelBox(label);
    }

    /// <summary>Fills the tank as far as the player's boxes go, or tells above a control why it can't.</summary>
    public static bool UseFuelBoxes(UIRect? control)
    {
        var amount = usableFuelBoxes;
        if (amount <= 0)
        {
            Refuse(BattleChecks.FuelBox()!, control, wellAbove);
            return false;
        }
        QXAudioPlayer.PlayOneShot(QXAudio.UIGetItem);
        if (DataAPI.PlayerInfo_FuelAdd(amount, new PlayerItemChange(PlayerItemName.FuelBox, amount)) is { } request)
            FullScreenBlockController.ShowCommonRspWaitingScreen(request);
        // With a full tank the same button leads to the shop.
        DoubleClick.End();
        return true;
    }

    public static void OnShowFleetUpgrade(LobbyPageGuideDirectButton button)
    {
        var isPossible = new CoreFleetSuggestUpgrade().CanUpgrade(out _, out _);
        button.textLabel.text = GreyUnless(isPossible, KestLocalization.GetUI("PageGuideLabel", "FleetUpgrade"));
    }

    public static void OnClickFleetUpgrade(Button button)
    {
        var plan = new CoreFleetSuggestUpgrade();
        if (plan.Do(out _, out var whyNot, out var question))
        {
            QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
            var box = KestModalDialogManager.ShowWindow_MessageBoxYesNo()!.ShowMsgWithText(question);
            box.ShowYes("UpgradeAllConfirm").ShowNo("Cancel");
            box.callDict[ModalDialogExitCode.Yes] = _ => Upgrade(plan, button);
        }
        else Refuse(whyNot, button.sceneObject.uiRect, wellAbove);
        button.sceneObject.Get<LobbyPageGuideDirectButton>()?.Refresh();
    }

    private static void Upgrade(CoreFleetSuggestUpgrade plan, Button button)
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UILevelUp);
        FullScreenBlockController.HoldPlayer(plan.Commit());
        button.sceneObject.Get<LobbyPageGuideDirectButton>()?.Refresh();
    }
}
