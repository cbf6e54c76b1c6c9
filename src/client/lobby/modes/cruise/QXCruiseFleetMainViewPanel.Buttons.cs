/*
 * Connects the buttons of the view to the player's orders. Most go through Connect, which pairs an
 * order with a function that returns null when the order is allowed and a reason when it is not.
 * That function serves both the button's regular check and the click. Sailing, returning and
 * giving up change the fleet, drop its enemy and refresh the view, the first two only after a
 * question asked by Ask. A battle leads to another scene, a fast battle to a window.
 */
using KestNetwork;
using KestUI;

namespace Game;

/// <content>The player's orders, and what each is refused for.</content>
public sealed partial class QXCruiseFleetMainViewPanel
{
    private const int mostFastFights = 10;
    private const float returnTime = 0.1f;

    /// <summary>Refuses a button without a word.</summary>
    private const string silently = "";

    [Authored] public KestNetButton buttonBattle = null!;
    [Authored] public KestNetButton buttonFastBattle = null!;
    [Authored] public KestNetButton buttonGiveUp = null!;
    [Authored] public KestNetButton buttonEdit = null!;
    [Authored] public KestNetButton buttonSail = null!;
    [Authored] public KestNetButton buttonReturn = null!;
    [Authored] public KestNetButton? buttonUseFuelBox;

    private void ConnectButtons()
    {
        buttonEdit.AddListener(OnClickEdit);
        Connect(buttonSail, OnClickSail, fleet => fleet.isReady ? null : BattleChecks.Message("CustomUnitIsEmpty"));
        Connect(buttonReturn, OnClickReturn, fleet => fleet is { isInCruising: true, cruiseEnemy.inPrepare: false } ? null : silently);
        Connect(buttonBattle, OnClickBattle, WhyNoBattle);
        Connect(buttonFastBattle, OnClickFastBattle, WhyNoFastBattle);
        Connect(buttonGiveUp, OnClickGiveUp, WhyNoEnemy);
        buttonUseFuelBox.Living()?.AddListener(OnClickUseFuelBox, OnCheckUseFuelBox, QXUIUtils.ButtonClickError);
    }

    // A button learns only twice a second whether it may be used, so a click asks again.
    private void Connect(KestNetButton button, Action<DataCruiseFleet> order, Func<DataCruiseFleet, string?> whyNot)
    {
        // A missing fleet and the weekly settlement are refused here, before whyNot is called, so
        // the reasons and the orders can count on a fleet.
        bool Check(KestButton _) => BattleChecks.Passes(button, _fleet is null || isSettling ? silently : whyNot(_fleet));
        void Click(KestButton _)
        {
            if (Check(button)) order(_fleet!);
        }
        button.AddListener(Click, Check, QXUIUtils.ButtonClickError);
    }

    private static int FastFightsOf(DataCruiseFleet fleet) => QXCruiseFastFight.GetFastFightCount(mostFastFights, fleet.battleCount);

    private string? WhyNoEnemy(DataCruiseFleet fleet) =>
        _enemyInfo is null || !fleet.isInCruising || fleet.battleCount < 1 ? BattleChecks.Message("FleetNoBattle")
        : fleet.cruiseEnemy.isReady ? null : silently;

    /// <summary>
    /// The first reason found ends the chain. A silent refusal ends it too, since it is not null.
    /// </summary>
    private string? WhyNoBattle(DataCruiseFleet fleet) => BattleChecks.Mode("WorldBoss") ?? WhyNoEnemy(fleet)
        ?? BattleChecks.Fuel(meetsPlayer ? Math.Max(fuelCost, pvpFuelCost) : fuelCost) ?? BattleChecks.RoomForParts();

    /// <summary>
    /// Tokens and fuel are checked for one fight, not for the whole series. WhyNoEnemy has already
    /// refused a missing enemy when the switch reads _enemyInfo.
    /// </summary>
    private string? WhyNoFastBattle(DataCruiseFleet fleet) => BattleChecks.Mode("WorldBoss") ?? WhyNoEnemy(fleet)
        ?? BattleChecks.Item(PlayerItemName.FastFightToken, tokenCost) ?? BattleChecks.Fuel(fuelCost) ?? BattleChecks.RoomForParts()
        ?? _enemyInfo!.mode switch
        {
            QXCruiseMode.Boss when !ConfigPrivilege.cruiseBossModeFastBattle => QXCruiseBossFastFightToggle.refusal,
            QXCruiseMode.PVP => BattleChecks.Message("FleetPVPCannotFastBattle"),
            _ => null,
        };

    public static bool OnCheckUseFuelBox(KestButton button) => BattleChecks.Passes(button, BattleChecks.FuelBox());

    public void OnClickUseFuelBox(KestButton button)
    {
        if (QXUIUtils.UseFuelBoxes(button.sceneObject.uiRect)) _SetState(updateCruiseState: true, animPlay: false);
    }

    private void OnClickEdit(KestButton button)
    {
        if (!isSettling) QXCruisePage.instance!.ShowCruiseFleetEditPanel(curFleetId, FleetModePage.switchTime);
    }

    private void OnClickSail(DataCruiseFleet fleet) => Ask(KestLocalization.FormatUIType(texts, "SailConfirmTips"), fleet, () =>
    {
        fleet.DTRL_Sail();
        // Comes before the _SetState in Ask, which would otherwise find the old enemy and show the
        // fleet as ready for battle.
        DropEnemy(0);
    })?.ShowYesWithText(KestLocalization.GetUI("CruiseButton", "Sail"));

    private void OnClickReturn(DataCruiseFleet fleet) => Ask(KestLocalization.FormatUIType(texts, "ReturnConfirmTips3"), fleet, () =>
    {
        fleet.DTRL_Return();
        DropEnemy(quickTime);
    })?.ShowYes("CruiseReturnConfirm");

    /// <summary>The order is dropped if a login or the end of the week has come between the question and the yes.</summary>
    private KestMessageBox? Ask(string question, DataCruiseFleet fleet, Action order)
    {
        var box = KestModalDialogManager.ShowWindow_MessageBoxYesNo()?.Init().ShowMsgWithText(question).ShowNo("Cancel");
        box.Living()?.SetExitCallback(ModalDialogExitCode.Yes, _ =>
        {
            if (fleet != _fleet || isSettling) return;
            order();
            TellRank("Refresh");
            _SetState(updateCruiseState: true, animPlay: true);
        });
        return box;
    }

    private void OnClickBattle(DataCruiseFleet fleet)
    {
        // Kept in a local, as the answer comes later and DropEnemy may have emptied the field by
        // then.
        var enemy = _enemyInfo!;
        if (fleet.DTRL_BattlePlayStart(meetsPlayer ? pvpFuelCost : fuelCost) is not { } request) return;
        FullScreenBlockController.HoldPlayer(request);
        request.AddRspSucc(_ =>
        {
            enemy.player!.ClearSourceList();
            enemy.ApplyToSettingBattleCruise(fleet.id, KestJSONObjectReader.ReadStr(request.dataRsp, "pvpRecordId"));
            ScreenLoading.LoadBattle("QXBattleCruise");
        });
    }

    private void OnClickFastBattle(DataCruiseFleet fleet)
    {
        var fights = FastFightsOf(fleet);
        if (fights < 1 || fleet.cruiseEnemy.CreateEnemyInfoForFastFight() is not { } enemy) return;
        FadeTo(0, quickTime);
        // A counter, which EndFastBattle lowers again once for each time it is raised here.
        fleet.lockRefreshEnemy++;
        // Must stay below CreateEnemyInfoForFastFight, which still needs the enemy that is cleared
        // here.
        fleet.cruiseEnemy.DTRL_Clear(fleet);
        var window = QXCruiseFastFightMainPanel.ShowSubWindow(fleet, enemy, fights);
        // If the window did not open, there is no closing to wait for. Without the direct call the
        // view would stay faded out and the counter raised.
        if (window.shown) window.SetCloseCallback(_ => EndFastBattle(fleet));
        else EndFastBattle(fleet);
    }

    private void EndFastBattle(DataCruiseFleet fleet)
    {
        // Lowered before the view is checked, because the fleet lives on when the view is closed
        // or destroyed, and would keep its raised counter.
        fleet.lockRefreshEnemy--;
        if (!Alive(this) || !shown) return;
        FadeTo(1, returnTime);
        DropEnemy(0);
        _SetState(updateCruiseState: true, animPlay: false);
        TellRank("Refresh");
        FastFightWindow.RollIncident(QXGameMode.Cruise, QXCruiseFastFight.recordRewardShowList.Count);
    }

    private void OnClickGiveUp(DataCruiseFleet fleet)
    {
        const int lostPoints = 0;
        // Takes no more than is left: a roll of 3 with 2 battles left costs 2. ShowEvasionPrice
        // limits its range in the same way.
        var lostBattles = Math.Min(ConfigCruise._.GiveUpPunishmentBattleReduceCount.randomValue, fleet.battleCount);
        // The message waits for the server's success, while the view below changes at once.
        fleet.DTRL_GivpUp(lostPoints, lostBattles)
            ?.AddRspSucc(_ => Tell(KestLocalization.FormatUIType(texts, "GiveUpMsgTextFormat", lostBattles, lostPoints)));
        DropEnemy(quickTime);
        _SetState(updateCruiseState: true, animPlay: false);
    }
}
