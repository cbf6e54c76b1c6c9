/*
 * Keeps one cruise fleet on the screen and follows it through its states. Init takes over a fleet;
 * after that OnStep either takes it over anew, shows the weekly settlement or runs Patrol, which
 * brings in enemies and drops them. _fleet and _enemyInfo are the shared state: _SetState and the
 * methods it calls only paint from them, so both must be set first. _ShowEnemy and DropEnemy move
 * the enemy's panel, and _showNewEnemy keeps the next enemy back until the last has left. SwitchTo
 * calls Init for another fleet behind a black mask.
 */
using KestNetwork;
using static Game.QXWorldData;

namespace Game;

/// <summary>Shows one cruise fleet with the enemy that it has met, and lets the player lead its patrol.</summary>
public sealed partial class QXCruiseFleetMainViewPanel : FleetModeView
{
    private const string texts = "Cruise";
    private const float quickTime = 0.15f;
    private const float slideTime = 0.25f;

    /// <summary>What the enemy's panel would cover in a frame if its slide took a second.</summary>
    private const float slideStep = 36;

    /// <summary>The title of the battle button sinks by so much when it has no price below it.</summary>
    private const float titleDrop = 13;

    [Authored] public QXCruiseFleetInfoPanel panelFleet1 = null!;
    [Authored] public QXCruiseFleetInfoPanel panelFleet2 = null!;

    /// <summary>Covers the view while it changes to another fleet.</summary>
    [Authored] public Image imageMask = null!;
    [Authored] public Text textName = null!;
    [Authored] public Text textNumName = null!;
    [Authored] public Button buttonNextFleet = null!;
    [Authored] public Button buttonPrevFleet = null!;

    [Authored] public Text textBattleCount = null!;
    [Authored] public Text textWinCount = null!;
    [Authored] public UIRect panelInCruiseButtons = null!;
    [Authored] public UIRect panelNoCruiseButtons = null!;

    // At most one of these and of the settlement's is shown.
    [Authored] public SceneObject goStateNoCruise = null!;
    [Authored] public SceneObject goStateNoBattle = null!;
    [Authored] public SceneObject goStateQXReady = null!;
    [Authored] public SceneObject goStateLoading = null!;

    /// <summary>
    /// OnStep compares it with the list in each step; a different object there makes Init run
    /// again.
    /// </summary>
    private DataCruiseFleet? _fleet;
    private QXCruiseEnemyInfo? _enemyInfo;

    /// <summary>False while the last enemy slides out.</summary>
    private bool _showNewEnemy = true;

    /// <summary>
    /// The last slide started, kept so that the next one can stop it.
    /// </summary>
    private Routine? coQXFleetInfoMove;
    private Action refresh = null!;

    /// <summary>Where the title of the battle button stands when it has a price below it.</summary>
    private float? battleTextOrignY;

    public int curFleetId { get; private set; }

    protected override string textType => texts;

    private static DataCruiseFleetList fleets => QXWorldData.cruiseFleets;
    private static bool isSettling => DataCruiseFleetList.serverStateWeekGenericSettle;

    private static int fuelCost => ConfigMisc._.BattleCruiseFuelCost;
    private static int pvpFuelCost => ConfigMisc._.BattleCruisePVPFuelCost;
    private static int tokenCost => ConfigMisc._.BattleCruiseFastFightTokenCost;

    private bool meetsPlayer => _enemyInfo?.mode == QXCruiseMode.PVP;

    public override void Init(int fleetId)
    {
        if (fleetId < 1)
        {
            KestLog.Warning($"CruiseFleetMainViewPanel.Init : fleetId < 1 is not allow.  fleetID = {fleetId}");
            return;
        }
        Free();
        curFleetId = fleetId;
        _fleet = fleets.Get(fleetId);
        textName.text = KestLocalization.GetUI(texts, $"FleetName{fleetId}");
        textNumName.text = KestLocalization.GetUI(texts, $"FleetNumName{fleetId}");
        QXCruisePage.instance!.unitShow.Init(fleetId);
        panelFleet1.Init(fleetId, QXWorldData.player);
        TellRank("Init", fleetId);
        // A state other than None is left from a battle started earlier. It has to be reset here,
        // since Refresh and the dropping of enemies in Patrol act only on None.
        if (_fleet is { battlePlayState: not BattlePlayState.None }) CloseLastBattle(_fleet);
        // Forgets the old enemy before _SetState paints, so a patrol with battles left begins as
        // loading until Patrol brings in its enemy.
        DropEnemy(0);
        _fleet?.DTCL_RefreshEnemy();
        _SetState(updateCruiseState: true, animPlay: true);
    }

    public void Free()
    {
        _enemyInfo?.player?.ClearSourceList();
        fleets.DTRL_LazyPushScore(useCache: false);
    }

    public void ShowQXInfo(float time)
    {
        // Enemies come in from +Screen.width to 0 and leave toward -Screen.width, so they pass
        // through in one direction. The panel must be put back to the start each time, as the last
        // enemy left it at the other end.
        Slide.PutAt(panelFleet2.sceneObject, Screen.width);
        StartMoveQXInfo(time, target: 0);
    }

    public void HideQXInfo(float time) => StartMoveQXInfo(time, target: -Screen.width);

    public void OnClickNextFleet() => SwitchTo(Neighbour(+1));

    public void OnClickPrevFleet() => SwitchTo(Neighbour(-1));

    protected override void OnCreate()
    {
        base.OnCreate();
        refresh = Refresh;
        buttonNextFleet.clicked.Add(OnClickNextFleet);
        buttonPrevFleet.clicked.Add(OnClickPrevFleet);
        ConnectButtons();
        imageMask.color = Color.black.WithAlpha(0);
        imageMask.sceneObject.SetActive(false);
    }

    protected override void OnSettleEnd()
    {
        TellRank("Refresh");
        _SetState(updateCruiseState: true, animPlay: true);
    }

    protected override void OnStep()
    {
        if (!GameClient.isLoginOK) return;
        // A login in between replaces the fleet, and may have found it with another enemy.
        if (curFleetId > 0 && _fleet != fleets.Get(curFleetId)) Init(curFleetId);
        if (_fleet is null) KestLog.Warning("QXCruiseFleetMainViewPanel.Update DEBUG, _fleet == null");
        else if (isSettling) _SetState_InSettle();
        else Patrol(_fleet);
    }

    private void Patrol(DataCruiseFleet fleet)
    {
        // The settlement's sign still being shown, though the settlement is over, marks the first
        // step after it. The _SetState in OnSettleEnd hides the sign, so this does not repeat.
        if (goStateSettle.activeSelf) OnSettleEnd();
        // The end of the week and the list of fleets can take the enemy away as well.
        if (_enemyInfo is not null && fleet is { battlePlayState: BattlePlayState.None, cruiseEnemy.isReady: false })
        {
            DropEnemy(0);
            _SetState(updateCruiseState: true, animPlay: false);
        }
        fleet.DTCL_RefreshEnemy();
        // All enemies share one panel. Without _showNewEnemy the next one could take it over while
        // the last is still sliding out.
        if (_enemyInfo is null && _showNewEnemy && fleet is { battleCount: > 0, isInCruising: true, cruiseEnemy.isReady: true })
            _ShowEnemy(fleet.cruiseEnemy.CreateEnemyInfo());
        // Prices, counts and buttons are repainted only at this interval, while enemies are looked
        // after in each step.
        reUpdate.Update(refreshInterval, refresh);
    }

    private void Refresh()
    {
        // Leaves the view as it is while a battle is under way or not yet reset.
        if (_fleet is { battlePlayState: BattlePlayState.None }) _SetState(updateCruiseState: true, animPlay: false);
    }

    private void _ShowEnemy(QXCruiseEnemyInfo? enemy)
    {
        if (enemy is null)
        {
            GameClient.SetClientGameLogicError("CreateEnemyInfo return null");
            return;
        }
        // Set before _SetState, which reads it to choose the state shown, the price of the battle
        // and the checks of the buttons.
        _enemyInfo = enemy;
        ShowQXInfo(slideTime);
        panelFleet2.Init(enemy.fleetId, enemy.player!);
        _SetState(updateCruiseState: true, animPlay: false);
    }

    /// <summary>Sends the enemy out of the view; the next one waits until it is gone.</summary>
    private void DropEnemy(float time)
    {
        _enemyInfo?.player?.ClearSourceList();
        // Emptied at once, even if the panel is still sliding, so that WhyNoEnemy refuses orders
        // against an enemy on its way out.
        _enemyInfo = null;
        HideQXInfo(time);
        // With a time of 0 the panel is gone already and nothing has to wait. With quickTime
        // Patrol brings in no enemy for 0.15 seconds.
        if (time <= 0) return;
        _showNewEnemy = false;
        Tweens.Call(time, () => _showNewEnemy = true).Unscaled();
    }

    private void StartMoveQXInfo(float time, float target)
    {
        // Two slides at once would pull the panel toward different targets.
        StopRoutine(coQXFleetInfoMove);
        // A shorter time takes larger steps: 36 / 0.25 gives 144 a frame for coming in, and 36 /
        // 0.15 gives 240 for leaving.
        if (time <= 0) Slide.PutAt(panelFleet2.sceneObject, target);
        else coQXFleetInfoMove = StartRoutine(SteppedSlide.Toward(panelFleet2.sceneObject, target, slideStep / time));
    }

    /// <summary>Tells of a battle that was lost or never ended.</summary>
    private static void CloseLastBattle(DataCruiseFleet fleet)
    {
        // A battle that was won needs no message, only the reset.
        if (fleet.battlePlayState != BattlePlayState.Won)
        {
            FullScreenBlockController.instance.Living()?.inputBlock.Show("QXCruiseFleetMainViewPanel.Init playState", quickTime);
            if (fleet.battleIsPVP) QXMsgBoxCruisePVPResult.ShowWindow(fleet.id);
            else Tell(KestLocalization.GetUI(texts, "LosePVERecordTitle"));
        }
        // Comes last, after the messages have read the fleet's battle. Without it the next Init
        // would tell of the same battle again.
        fleet.DTRL_BattlePlayReset();
    }

    private static void Tell(string message) => KestModalDialogManager.ShowWindow_MessageBoxOK()?.Init().ShowMsgWithText(message);

    /// <summary>The nearest unlocked fleet in a direction.</summary>
    private int? Neighbour(int direction)
    {
        // Does not wrap around. From fleet 1, with 2 locked and 3 unlocked, +1 skips to 3; past
        // either end of the list the result is null, which disables the arrow in _SetState.
        for (var id = curFleetId + direction; id >= 0 && id < fleets.fleets.Count; id += direction)
            if (fleets.Has(id)) return id;
        return null;
    }

    private void SwitchTo(int? fleetId)
    {
        if (fleetId is not { } id) return;
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        imageMask.sceneObject.SetActive(true);
        // The mask darkens in 0.15 seconds, the fleet changes behind it, and after another 0.15
        // seconds it clears in 0.25.
        Tweens.Fade(imageMask, 1, quickTime).Unscaled().OnDone(() =>
        {
            // The view may have been closed during the fade. Then curFleetId keeps its old value,
            // and the page is told that one.
            if (shown) Init(id);
            QXCruisePage.instance!.ChangeFleetId(curFleetId);
            Tweens.Fade(imageMask, 0, slideTime).Delay(quickTime).Unscaled().OnDone(() => imageMask.sceneObject.SetActive(false));
        });
    }

    public override void _SetState_InSettle()
    {
        // Runs in each step of the settlement, so it has to bear repetition. Showing this sign is
        // also what later tells Patrol that a settlement has just ended.
        Close(goStateSettle);
        DropEnemy(0);
    }

    /// <param name="updateCruiseState">Also finds out whether a fleet on patrol has an enemy or battles left.</param>
    /// <param name="animPlay">The buttons slide in.</param>
    public void _SetState(bool updateCruiseState, bool animPlay)
    {
        buttonNextFleet.interactable = Neighbour(+1) is not null;
        buttonPrevFleet.interactable = Neighbour(-1) is not null;
        // The pattern fails for a missing fleet as well as for a locked one, so both show neither
        // a state nor buttons. During the settlement nothing is painted here, as OnStep does that
        // through _SetState_InSettle.
        if (_fleet is not { isLocked: false }) Close(null);
        else if (isSettling) return;
        else if (_fleet.isInCruising) ShowPatrol(_fleet, updateCruiseState, animPlay);
        else ShowPort(animPlay);
    }

    private void Close(SceneObject? state)
    {
        ShowOnly(state);
        ShowButtons(null, slides: false);
        textBattleCount.text = textWinCount.text = "";
    }

    private void ShowPort(bool animPlay)
    {
        ShowOnly(goStateNoCruise);
        ShowButtons(panelNoCruiseButtons, animPlay);
        buttonSail.UpdateState();
        buttonEdit.UpdateState();
        textBattleCount.text = textWinCount.text = "";
    }

    private void ShowPatrol(DataCruiseFleet fleet, bool updateCruiseState, bool animPlay)
    {
        if (updateCruiseState) ShowOnly(StateOf(fleet));
        ShowButtons(panelInCruiseButtons, animPlay);
        ShowBattlePrice();
        // With no fight possible the button still quotes the price of one, and not of zero.
        ShowFastBattlePrice(Math.Max(FastFightsOf(fleet), 1));
        ShowEvasionPrice(fleet.battleCount);
        buttonBattle.UpdateState();
        buttonReturn.UpdateState();
        buttonFastBattle.UpdateState();
        buttonGiveUp.UpdateState();
        textBattleCount.text = KestLocalization.FormatUIType(texts, "FleetBattleCountTextFormat", fleet.battleCount);
        // With this count of minutes the first hour reads "less than an hour", and not "0 s".
        const int noMinutes = -2;
        var away = KestNetworkTime.time - fleet.sailTime;
        var duration = QXUtils.DurationApproximate(away.Days, away.Hours, noMinutes, 0);
        textWinCount.text = KestLocalization.FormatUIType(texts, "FleetWinTextFormat", fleet.winCount, duration);
    }

    private SceneObject StateOf(DataCruiseFleet patrol)
    {
        // Asked first, because Patrol brings no enemy to a fleet without battles, which would
        // otherwise seem to be loading for as long as it sails.
        if (patrol.battleCount < 1) return goStateNoBattle;
        return _enemyInfo is null ? goStateLoading : goStateQXReady;
    }

    private void ShowOnly(SceneObject? state)
    {
        // Null matches none of the five, which hides them all.
        foreach (var each in (ReadOnlySpan<SceneObject>)[goStateNoCruise, goStateNoBattle, goStateQXReady, goStateLoading, goStateSettle])
            each.SetActive(each == state);
    }

    private void ShowButtons(UIRect? buttons, bool slides)
    {
        panelInCruiseButtons.sceneObject.SetActive(buttons == panelInCruiseButtons);
        panelNoCruiseButtons.sceneObject.SetActive(buttons == panelNoCruiseButtons);
        // Sliding needs a panel: a caller that passes null must pass false for slides, as Close
        // does.
        if (slides) SlideIn(buttons!);
    }

    private void ShowBattlePrice()
    {
        var cost = fuelCost <= 0 && meetsPlayer ? pvpFuelCost : fuelCost;
        buttonBattle.textTips!.text = cost > 0 ? BattleChecks.Price("Fuel", cost, playerInfo.fuel < cost) : "";
        var title = buttonBattle.textTitle!.sceneObject.uiRect!;
        // Remembered once, before the title is first moved. Measured anew at each refresh, it
        // would sink by another 13 every time: a title at 20 has to stay at 7, not go on to -6.
        battleTextOrignY ??= title.anchoredPosition.y;
        title.anchoredPosition = title.anchoredPosition with { y = battleTextOrignY.Value - (cost > 0 ? 0 : titleDrop) };
    }

    private void ShowFastBattlePrice(int fights)
    {
        const string token = PlayerItemName.FastFightToken;
        // The price is that of all fights, but it is marked as too high only if the fuel does not
        // last for one, as in WhyNoFastBattle. At 2 a fight, 10 fights quote 20, and a player with
        // 6 is not warned.
        var fuel = fuelCost > 0 ? BattleChecks.Price("Fuel", fights * fuelCost, playerInfo.fuel < fuelCost) + "  " : "";
        buttonFastBattle.textTips!.text = fuel + BattleChecks.Price(token, fights * tokenCost, items[token] < tokenCost);
        buttonFastBattle.textTitle!.text = $"{KestLocalization.GetUI("CruiseButton", "FastBattle")} x{fights}";
    }

    /// <summary>An evasion costs a random number of the battles that are left.</summary>
    private void ShowEvasionPrice(int battlesLeft)
    {
        var price = ConfigCruise._.GiveUpPunishmentBattleReduceCount;
        // Both ends are limited to the battles left. A range of 1 to 3 reads "1–2" with 2 left and
        // just "1" with 1 left; with none left the text is empty.
        var (least, most) = (Math.Min(price.min, battlesLeft), Math.Min(price.max, battlesLeft));
        var range = least == most ? $"{most}" : $"{least}–{most}";
        buttonGiveUp.textTips!.text = battlesLeft > 0 ? KestLocalization.FormatUIType("CruiseButton", "EvadeCost", range) : "";
    }
}
