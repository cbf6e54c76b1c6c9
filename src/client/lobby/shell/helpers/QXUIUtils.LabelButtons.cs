namespace Game;

/// <content>The label buttons with which the player gets ready for a battle.</content>
public static partial class QXUIUtils
{
    /// <summary>Refusals stand so far above these buttons that the finger doesn't hide them.</summary>
    internal const float wellAbove = 2;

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
        FullScreenBlockController.ShowInputBlockRspWaitingScreen(plan.Commit());
        button.sceneObject.Get<LobbyPageGuideDirectButton>()?.Refresh();
    }
}
