/*
 * Offers to upgrade a custom unit through a planner that is built anew for each check and click.
 * OnClick lets the planner work out a proposal; if there is one, Ask puts its question to the
 * player and commits only on Yes, otherwise the reason for the refusal is shown at the button.
 */
using KestUI;

namespace Game;

/// <summary>Raises all parts of a custom unit as far as money and power go, after asking the player.</summary>
public class QX2GenericOperButtonInfoCustomUnitAllLevelUp : OperButtonInfo
{
    private readonly Action<KestButton>? onClickRsp;

    public QX2GenericOperButtonInfoCustomUnitAllLevelUp(Action<KestButton>? onClickRsp)
    {
        this.onClickRsp = onClickRsp;
        name = "CustomUnitAllLevelUp";
        onClick = OnClick;
        onCheck = OnCheck;
        onClickAsyncResult = OnClickAsyncResult;
    }

    /// <summary>
    /// The planner writes its reason into button.errorMsg; without a planner the check fails and
    /// errorMsg stays as it was.
    /// </summary>
    public bool OnCheck(KestButton button) => PlannerFor(button)?.CanUpgrade(out button.errorMsg, out _) ?? false;

    public void OnClick(KestButton button)
    {
        if (PlannerFor(button) is not { } planner) return;
        var operButton = (QX2GenericOperButton)button;
        if (planner.Do(out _, out var result, out var question))
        {
            Ask(operButton, planner, question);
            return;
        }
        operButton.ClickRspMode_No();
        QXUIUtils.Refuse(result, button.sceneObject.uiRect);
    }

    public void OnClickAsyncResult(KestButton button, object? result) => onClickRsp?.Invoke(button);

    /// <summary>Null for the computer's ships, which are built from parts but belong to no design.</summary>
    private static CoreFleetSuggestUpgradeCustomUnit? PlannerFor(KestButton button) =>
        QX2GenericOperButton.SourceOf(button).unit is CustomUnit { isError: false } unit
            ? new CoreFleetSuggestUpgradeCustomUnit(unit)
            : null;

    private static void Ask(QX2GenericOperButton button, CoreFleetSuggestUpgradeCustomUnit planner, string question)
    {
        if (KestModalDialogManager.ShowWindow_MessageBoxYesNo() is not { } box) return;
        // Manual mode lasts until the exit callback ends it with ManualRsp, so it is entered only
        // once a dialog exists; without one nothing would end it.
        button.ClickRspMode_Manual();
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        box.ShowMsgWithText(question).ShowYes("UpgradeAllConfirm").ShowNo("Cancel")
            .SetExitAudio(ModalDialogExitCode.Yes, nameof(QXAudio.UILevelUp))
            .SetExitCallback(dialog =>
            {
                // Other exit codes skip the commit, but the button is still released and the panel
                // refreshed.
                if (dialog.exitCode == ModalDialogExitCode.Yes) planner.Commit();
                button.ManualRsp();
                button.panelInfo.Refresh();
            });
    }
}
