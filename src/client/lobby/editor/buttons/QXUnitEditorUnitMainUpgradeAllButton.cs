using KestUI;

namespace Game;

/// <summary>Raises all parts of the ship as far as money and power go, after asking the player; it is dark while none can rise.</summary>
public class QXUnitEditorUnitMainUpgradeAllButton : UnitEditorButton
{
    private KestNetButton button = null!;

    /// <summary>The player's money at the last check.</summary>
    private int checkedMoney;

    public override void SceneInit()
    {
        QXUnitEditorUIEvent.onUnitRecalc += _ => Check();
        QXUnitEditorUIEvent.onSlotLayerChange += (_, _) => Check();
    }

    protected override void OnCreate()
    {
        button = sceneObject.GetOrAdd<KestNetButton>();
        button.AddListener(_ => OnClick(), CanUpgrade, QXUIUtils.ButtonClickError);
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
        KestModalDialogManager.ShowWindow_MessageBoxYesNo()?.ShowMsgWithText(question).ShowYes("UpgradeAllConfirm").ShowNo("Cancel")
            .SetExitAudio(ModalDialogExitCode.Yes, nameof(QXAudio.UILevelUp))
            .SetExitCallback(ModalDialogExitCode.Yes, _ => Commit(planner));
    }

    // Of all that decides whether a part can rise, only the money changes without an event.
    protected override void OnStep()
    {
        if (GameClient.isLoginOK && QXWorldData.account.money != checkedMoney) button.UpdateState();
    }

    private void Check()
    {
        if (isActiveAndEnabled) button.UpdateState();
    }

    private bool CanUpgrade(KestButton asking)
    {
        checkedMoney = QXWorldData.account.money;
        // Not by the planner of the click, whose plan may be waiting for the player's yes.
        return QXUnitEditorUIEvent.FindUnit() is { } ship
            && new CoreFleetSuggestUpgradeCustomUnit(ship).CanUpgrade(out asking.errorMsg, out _);
    }

    private static void Commit(CoreFleetSuggestUpgradeCustomUnit planner)
    {
        FullScreenBlockController.HoldPlayer(planner.Commit());
        QXUnitEditorUIEvent.SlotLayerChange(QXUnitEditorUIEvent.curSlotLayer);
    }
}
