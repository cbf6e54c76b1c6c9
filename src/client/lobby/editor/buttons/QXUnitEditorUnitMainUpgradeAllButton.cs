namespace Game;

/// <summary>Raises all parts of the ship as far as money and power go, after asking the player.</summary>
public class QXUnitEditorUnitMainUpgradeAllButton : UnitEditorButton
{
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

    private static void Commit(CoreFleetSuggestUpgradeCustomUnit planner)
    {
        if (planner.Commit() is { } request) FullScreenBlockController.ShowInputBlockRspWaitingScreen(request);
        QXUnitEditorUIEvent.SlotLayerChange(QXUnitEditorUIEvent.curSlotLayer);
    }
}
