namespace Game;

/// <summary>Raises all parts of the ship as far as money and power go, after asking the player; it is grey while none can rise.</summary>
public class QXUnitEditorUnitMainUpgradeAllButton : UnitEditorButton
{
    private Text? label;
    private Color ink;

    /// <summary>The player's money when the label got its colour.</summary>
    private int checkedMoney;

    public override void SceneInit()
    {
        QXUnitEditorUIEvent.onUnitRecalc += _ => ShowWhetherPossible();
        QXUnitEditorUIEvent.onSlotLayerChange += (_, _) => ShowWhetherPossible();
    }

    protected virtual CoreFleetSuggestUpgradeCustomUnit PlannerFor(CustomUnit ship) => new(ship);

    protected override void Act(CustomUnit ship)
    {
        var planner = PlannerFor(ship);
        if (!planner.Do(out _, out var refusal, out var question))
        {
            QXUIUtils.Refuse(refusal, rect);
            return;
        }
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        KestModalDialogManager.ShowWindow_MessageBoxYesNo()?.ShowMsgWithText(question).ShowYes("UpgradeAllConfirm").ShowNo("Cancel")
            .SetExitAudio(ModalDialogExitCode.Yes, nameof(QXAudio.UILevelUp))
            .SetExitCallback(ModalDialogExitCode.Yes, _ => Commit(planner));
    }

    // Of all that decides whether a part can rise, only the money changes without an event.
    protected override void OnStep()
    {
        if (GameClient.isLoginOK && QXWorldData.account.money != checkedMoney) ShowWhetherPossible();
    }

    private void ShowWhetherPossible()
    {
        if (label == null)
        {
            label = sceneObject.GetInChildren<Text>(true)!;
            ink = label.color;
        }
        checkedMoney = QXWorldData.account.money;
        var isPossible = QXUnitEditorUIEvent.FindUnit() is { } ship && PlannerFor(ship).CanUpgrade(out _, out _);
        label.color = isPossible ? ink : Color.grey;
    }

    private static void Commit(CoreFleetSuggestUpgradeCustomUnit planner)
    {
        if (planner.Commit() is { } request) FullScreenBlockController.ShowInputBlockRspWaitingScreen(request);
        QXUnitEditorUIEvent.SlotLayerChange(QXUnitEditorUIEvent.curSlotLayer);
    }
}
