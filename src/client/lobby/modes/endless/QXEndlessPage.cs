/*
 * Runs the endless page, from its buttons to the battle or level change they lead to. OnCreate
 * wires the buttons once; Show prepares the page at each visit, and OnStep then calls _SetState
 * every half second until a battle is being entered. Jump, reset and giving up all pass their
 * request to ChangeLevel, which shows the page anew behind the mask. Both starts pass their
 * payment to Enter, which sets battleStart and goes into battle when the payment succeeds.
 */
using KestUI;

namespace Game;

/// <summary>The page of the endless mode: the current level, and what the player can do with his run.</summary>
public sealed class QXEndlessPage : LobbyPagePanel
{
    private const float refreshInterval = 0.5f;

    /// <summary>The page manager then takes its own time.</summary>
    private const float usualTime = -1;

    /// <summary>A super start leads to the last level before the next multiple of this.</summary>
    private const int superStep = 100;

    /// <summary>
    /// Shared by both start buttons, whose texts differ by the price used as key.
    /// </summary>
    private static readonly Dictionary<Price, string> priceTexts = [];

    [Authored] public SceneObject panelMain = null!;
    [Authored] public QXEndlessPlanetState panelState = null!;
    [Authored] public KestNetButton buttonStart = null!;
    [Authored] public KestNetButton buttonSuperStart = null!;

    /// <summary>Tells what a super start is.</summary>
    [Authored] public SceneObject superStartNote = null!;

    [Authored] public KestNetButton buttonJump = null!;
    [Authored] public KestNetButton buttonReset = null!;
    [Authored] public KestNetButton buttonGiveUp = null!;
    [Authored] public KestNetButton? buttonUseFuelBox;
    [Authored] public KestSingleToggle toggleJumpOver100 = null!;

    /// <summary>A battle is about to be entered.</summary>
    public bool battleStart;

    private readonly KestRepeatExecutor reUpdate = new(unscaledTime: true, KestRepeatExecutor.CatchUpMode.Simple);
    /// <summary>
    /// Holds the delegate made in OnCreate, as naming the method in OnStep would create a new one
    /// each frame.
    /// </summary>
    private Action refresh = null!;

    /// <summary>
    /// Reads through Living, so callers must be ready for null.
    /// </summary>
    public static QXEndlessPage? instance { get => field.Living(); private set; }

    private static QXEndlessData endless => QXWorldData.endless;

    /// <summary>
    /// Level 37 gives 99 and level 250 gives 299. Levels 199 and 200 give themselves, and there
    /// _SetState hides the super start.
    /// </summary>
    private static int superLevel =>
        endless.levelId % superStep == 0 ? endless.levelId : endless.levelId / superStep * superStep + superStep - 1;

    protected override void OnCreate()
    {
        instance = this;
        refresh = _SetState;
        buttonStart.AddListener(OnClickStart, OnCheckStart, QXUIUtils.ButtonClickError);
        buttonSuperStart.AddListener(OnClickSuperStart, OnCheckSuperStart, QXUIUtils.ButtonClickError);
        buttonJump.AddListener(OnClickJump);
        buttonReset.AddListener(OnClickReset);
        buttonGiveUp.AddListener(OnClickGiveUp);
        buttonUseFuelBox.Living()?.AddListener(OnClickUseFuelBox, OnCheckUseFuelBox, QXUIUtils.ButtonClickError);
        toggleJumpOver100.defaultState = QXOption.endlessJumpOver100.value;
        toggleJumpOver100.onValueChanged = (_, value, _) => OnToggleJumpOver100ValueChanged(value);
    }

    public override void Show(string subLabel, object? data, bool newOpenOrGoBack)
    {
        Common.enableUnitUpdate = true;
        SPageLabelButtonInfo fleet = new("FleetInUse", _ => QXLobbyMain.pageManager.Show("FleetInUse"));
        ShowPageImp([fleet, QXUIUtils.fleetUpgradeInfo, QXUIUtils.useFuelBoxButtonInfo], null, subLabel, data, newOpenOrGoBack);
        endless.CheckReduce();
        // The reset that makes the first level can have been cut off with the connection.
        if (endless.mission is null) OnClickReset(buttonReset);
        // Enter has set this before the last battle; unless it is cleared, OnStep would no longer
        // refresh the page.
        battleStart = false;
        // The callback is left out because it would only write the stored option back to itself.
        toggleJumpOver100.SetValue(QXOption.endlessJumpOver100.value, valueChangeCallback: false);
        _SetState();
        panelState.Show();
        // While the story is told the main panel stays hidden, and the dialog's exit callback
        // brings it back.
        panelMain.SetActive(!IntroduceOnce());
    }

    public override void Hide()
    {
        Common.enableUnitUpdate = false;
        base.Hide();
    }

    protected override void OnStep()
    {
        // Stops as soon as Enter has a payment under way, so the buttons no longer change while
        // the battle is being entered.
        if (!battleStart) reUpdate.Update(refreshInterval, refresh);
    }

    public void _SetState()
    {
        // Without battles or a mission, the reset is offered in place of both starts and of giving
        // up. The jump follows its own condition.
        var hasBattles = endless.battleCounter > 0 && endless.mission is not null;
        buttonStart.sceneObject.SetActive(hasBattles);
        // On its own level it would be the ordinary battle for a higher price.
        var canSuperStart = hasBattles && endless.levelId != superLevel;
        buttonSuperStart.sceneObject.SetActive(canSuperStart);
        superStartNote.SetActive(canSuperStart);
        buttonReset.sceneObject.SetActive(!hasBattles);
        buttonGiveUp.sceneObject.SetActive(hasBattles && !endless.IsNew());
        buttonJump.sceneObject.SetActive(endless.CanJump());
        toggleJumpOver100.sceneObject.SetActive(endless.CanJump());
        // Updated after the switching above; this runs the checks, which also renew the price
        // texts.
        buttonStart.UpdateState();
        buttonSuperStart.UpdateState();
    }

    public static bool OnCheckUseFuelBox(KestButton button) => BattleChecks.Passes(button, BattleChecks.FuelBox());

    public void OnClickUseFuelBox(KestButton button)
    {
        // Shows the new fuel at once instead of at the next half-second refresh.
        if (QXUIUtils.UseFuelBoxes(button.sceneObject.uiRect)) _SetState();
    }

    public void OnClickShopEndless() => QXLobbyMain.pageManager.Show("ShopEndless");

    public void OnToggleJumpOver100ValueChanged(bool value) => QXOption.endlessJumpOver100.value = value;

    /// <summary>Tells the mode's story at the first visit; true while it is being told.</summary>
    private bool IntroduceOnce()
    {
        if (QXProgressSetting.instance.endlessDialogShown) return false;
        // Saved before the dialog is looked up, so the story counts as told even if no stage or
        // window is found. In those cases the result is false and the main panel shows at once.
        QXProgressSetting.instance.endlessDialogShown = true;
        QXProgressSetting.Save();
        if (QXDialog.Find(QXDialogCondition.EndlessStart, -1) is not { } stage) return false;
        if (KestModalDialogManager.ShowWindow("MessageBoxQXDialog") is not { } dialog) return false;
        dialog.SetExitCallback(_ => panelMain.SetActive(true)).sceneObject.Get<QXMsgBoxDialog>()!.Init(stage, null);
        return true;
    }

    private void OnClickJump(KestButton button)
    {
        // Asked again at the click, since the button's visibility can be up to half a second old.
        if (endless.CanJump()) ChangeLevel(buttonJump, endless.JumpOver(QXOption.endlessJumpOver100.value));
    }

    /// <summary>
    /// Passes the field and not the argument, because ChangeLevel needs a KestNetButton. Show also
    /// calls this directly when there is no mission.
    /// </summary>
    private void OnClickReset(KestButton button) => ChangeLevel(buttonReset, endless.Reset());

    private void OnClickGiveUp(KestButton button)
    {
        if (KestModalDialogManager.ShowWindow_MessageBoxYesNo() is not { } box) return;
        box.Init().ShowMsgWithText(KestLocalization.GetUI("Endless", "GiveUpConfirmMsg")).ShowYes("EndlessGiveUpConfirm").ShowNo("Cancel");
        // Only leaving the box with Yes resets the run; any other exit changes nothing. The
        // request is the same as for the reset button, but it is shown on the button for giving
        // up.
        box.SetExitAudio(ModalDialogExitCode.Yes, "").SetExitCallback(ModalDialogExitCode.Yes, _ =>
        {
            ChangeLevel(buttonGiveUp, endless.Reset());
            QXAudioPlayer.PlayOneShot(QXAudio.UIButtonLeave);
        });
    }

    private void ChangeLevel(KestNetButton button, KestRequest? request)
    {
        // A null request means there is nothing to wait for, so neither the button nor the mask is
        // touched.
        if (request is null) return;
        button.ClickRspMode_Request(request);
        StartRoutine(ShowAnewAfter(request));
    }

    /// <summary>
    /// The order hides the change: labels and mask go first, then the answer is awaited, then the
    /// page is rebuilt, and only then does the mask return.
    /// </summary>
    private IEnumerator<Wait> ShowAnewAfter(KestRequest request)
    {
        var pages = QXLobbyMain.pageManager;
        pages.HideLabels(usualTime, 0);
        yield return Wait.For(StartRoutine(pages.HideMask(usualTime)));
        yield return Wait.For(request);
        // If a reset has failed there may still be no mission. Show would then ask for another
        // reset and start this routine again, so it is skipped and only the mask comes back.
        if (endless.mission is not null) Show("", null, true);
        yield return Wait.For(StartRoutine(pages.ShowMask(usualTime)));
    }

    private static bool OnCheckStart(KestButton button) => Check(button, ConfigMisc._.BattleEndlessFuelCost, bill: 0);

    private static bool OnCheckSuperStart(KestButton button) =>
        Check(button, ConfigMisc._.BattleEndlessSuperStartFuelCost, ConfigMisc._.BattleEndlessSuperStartBillCost);

    /// <summary>
    /// The payment request is created here, before Enter runs; Enter only waits for its success.
    /// </summary>
    private void OnClickStart(KestButton button) => Enter(endless.levelId, DataAPI.PlayerInfo_FuelCost(ConfigMisc._.BattleEndlessFuelCost));

    private void OnClickSuperStart(KestButton button)
    {
        var price = new ConsumeAccount(AccountType.Bill, ConfigMisc._.BattleEndlessSuperStartBillCost);
        // Pays fuel and bill in one request, and enters superLevel instead of the current level.
        Enter(superLevel, DataAPI.PlayerInfo_SuperFuelCost(ConfigMisc._.BattleEndlessSuperStartFuelCost, [price]));
    }

    private void Enter(int level, KestRequest? payment)
    {
        // With no request the page stays as it is and goes on refreshing.
        if (payment is null) return;
        battleStart = true;
        FullScreenBlockController.HoldPlayer(payment);
        payment.AddRspSucc(_ =>
        {
            // Runs only after a successful payment, and before the lobby is left, so that the run
            // already knows its level when the battle is entered.
            endless.StartBattle(level);
            QXLobbyMain.EnterBattle(new BattleEnterInfo { mode = QXGameMode.Endless, id = level });
        });
    }

    /// <summary>
    /// Besides answering whether the button may be used, it rewrites the price below it, so each
    /// UpdateState also keeps the text current.
    /// </summary>
    private static bool Check(KestButton button, int fuel, int bill)
    {
        var (lacksFuel, lacksBill) = (BattleChecks.Fuel(fuel), BattleChecks.Bill(bill));
        button.textTips!.text = TextOf(new Price(fuel, lacksFuel is not null, bill, lacksBill is not null));
        // The first obstacle wins: the mode itself, then fuel, then bill, then room for parts. A
        // player short of both fuel and bill is told of the fuel, though the text marks both.
        return BattleChecks.Passes(button, BattleChecks.Mode(QXGameMode.Endless) ?? lacksFuel ?? lacksBill ?? BattleChecks.RoomForParts());
    }

    /// <summary>Put together once, as the buttons are checked twice a second.</summary>
    private static string TextOf(Price price)
    {
        if (priceTexts.TryGetValue(price, out var known)) return known;
        var text = BattleChecks.Price("Fuel", price.fuel, price.lacksFuel);
        // A bill of zero is left out, so the ordinary start shows only its fuel.
        return priceTexts[price] = price.bill > 0 ? $"{text} {BattleChecks.Price("Bill", price.bill, price.lacksBill)}" : text;
    }

    /// <summary>
    /// Value equality makes it the key of priceTexts. One pair of costs has at most four texts, by
    /// which of the two is lacking.
    /// </summary>
    private readonly record struct Price(int fuel, bool lacksFuel, int bill, bool lacksBill);
}
