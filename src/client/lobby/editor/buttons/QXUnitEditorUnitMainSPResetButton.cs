using KestUI;

namespace Game;

/// <summary>Takes back the stat points that the player has given the ship, for a price.</summary>
public class QXUnitEditorUnitMainSPResetButton : KestSceneLoadBehaviour
{
    private KestNetButton button = null!;

    /// <summary>What the player had of the price's currency at the last check.</summary>
    private int checkedBalance;

    private static AmountChange cost => ConfigPrice._.CustomUnitStatPointResetCost;

    public override void SceneInit()
    {
        QXUnitEditorUIEvent.onUnitRecalc += _ => button.UpdateState();
        QXUnitEditorUIEvent.onSlotLayerChange += (_, _) => button.UpdateState();
    }

    public bool OnCheck(KestButton asking)
    {
        checkedBalance = cost.balance;
        asking.textTitle!.text = $"{KestLocalization.GetUI("Button", "UnitEditorStatPointReset")}\n{cost.ToString()}";
        if (!cost.CheckBalance(out asking.errorMsg)) return false;
        var ship = QXUnitEditorUIEvent.FindUnit();
        asking.errorMsg = ship == null ? "" : KestLocalization.GetUI("UnitEditorStatPointResetError");
        return ship != null && ship.statPointGrowth!.freeUsed != 0;
    }

    public void OnClick(KestButton clicked) =>
        KestModalDialogManager.ShowWindow_MessageBoxYesNo()?.ShowMsg("CustomUnitStatPointMsg").ShowYes("CustomUnitStatPointReset")
            .ShowNo("Cancel").SetExitCallback(ModalDialogExitCode.Yes, _ => ResetPoints());

    protected override void OnCreate()
    {
        button = sceneObject.GetOrAdd<KestNetButton>();
        button.AddListener(OnClick, OnCheck, QXUIUtils.ButtonClickError);
    }

    // Of all that the check reads, only the balance changes without an event.
    protected override void OnStep()
    {
        if (GameClient.isLoginOK && cost.balance != checkedBalance) button.UpdateState();
    }

    private static void ResetPoints()
    {
        if (QXUnitEditorUIEvent.FindUnit() is not { } ship) return;
        ship.ResetStatPoint(cost);
        ship.Recalc();
        QXUnitEditorUIEvent.UnitRecalc();
    }
}
