/*
 * Decides which state object, button group, prices and counts the view shows for the current
 * fleet. _SetState picks one of three pictures: closed for a missing or locked fleet, port for one
 * at home, patrol for one that is cruising. ShowOnly and ShowButtons do the switching for all
 * three, and the price methods fill the tips of the patrol's buttons. While a settlement runs,
 * _SetState leaves the picture alone, which _SetState_InSettle has set.
 */
using static Game.QXWorldData;

namespace Game;

/// <content>What the view shows of the patrol's state.</content>
public sealed partial class QXCruiseFleetMainViewPanel
{
    /// <summary>The title of the battle button sinks by so much when it has no price below it.</summary>
    private const float titleDrop = 13;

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
    /// The title's height before any shift, null until a battle price is first shown.
    /// </summary>
    private float? battleTextOrignY;

    private static int fuelCost => ConfigMisc._.BattleCruiseFuelCost;
    private static int pvpFuelCost => ConfigMisc._.BattleCruisePVPFuelCost;
    private static int tokenCost => ConfigMisc._.BattleCruiseFastFightTokenCost;

    /// <summary>
    /// False also while no enemy is known.
    /// </summary>
    private bool meetsPlayer => _enemyInfo?.mode == QXCruiseMode.PVP;

    public override void _SetState_InSettle()
    {
        Close(goStateSettle);
        DropEnemy(0);
    }

    /// <param name="updateCruiseState">Also finds out whether a fleet on patrol has an enemy or battles left.</param>
    /// <param name="animPlay">The buttons slide in.</param>
    public void _SetState(bool updateCruiseState, bool animPlay)
    {
        buttonNextFleet.interactable = Neighbour(+1) is not null;
        buttonPrevFleet.interactable = Neighbour(-1) is not null;
        // The order matters: a missing or locked fleet closes the view even during a settlement,
        // but for an unlocked one the settlement comes before patrol and port, so its state object
        // isn't replaced.
        if (_fleet is not { isLocked: false }) Close(null);
        else if (isSettling) return;
        else if (_fleet.isInCruising) ShowPatrol(_fleet, updateCruiseState, animPlay);
        else ShowPort(animPlay);
    }

    private void Close(SceneObject? state)
    {
        // With null no state object matches, so all five are hidden.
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
        // Without updateCruiseState the state object stays as it was, while buttons, prices and
        // counts are still renewed.
        if (updateCruiseState) ShowOnly(StateOf(fleet));
        ShowButtons(panelInCruiseButtons, animPlay);
        ShowBattlePrice();
        // At least one fight is priced, so the button never reads "x0".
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
        // Battles are checked before the enemy: a fleet with none left shows goStateNoBattle even
        // if an enemy is still known.
        if (patrol.battleCount < 1) return goStateNoBattle;
        return _enemyInfo is null ? goStateLoading : goStateQXReady;
    }

    private void ShowOnly(SceneObject? state)
    {
        foreach (var each in (ReadOnlySpan<SceneObject>)[goStateNoCruise, goStateNoBattle, goStateQXReady, goStateLoading, goStateSettle])
            each.SetActive(each == state);
    }

    private void ShowButtons(UIRect? buttons, bool slides)
    {
        panelInCruiseButtons.sceneObject.SetActive(buttons == panelInCruiseButtons);
        panelNoCruiseButtons.sceneObject.SetActive(buttons == panelNoCruiseButtons);
        // Sliding needs a group, so a caller that passes null must pass false for slides, as Close
        // does.
        if (slides) SlideIn(buttons!);
    }

    private void ShowBattlePrice()
    {
        // The PVP price counts only where the ordinary one is zero or less. With costs of 0 and 5,
        // a player as enemy costs 5; any other enemy costs 0, which leaves the tip empty and
        // lowers the title.
        var cost = fuelCost <= 0 && meetsPlayer ? pvpFuelCost : fuelCost;
        buttonBattle.textTips!.text = cost > 0 ? BattleChecks.Price("Fuel", cost, playerInfo.fuel < cost) : "";
        var title = buttonBattle.textTitle!.sceneObject.uiRect!;
        // Read once only, since the next line moves the title: read afresh each time, a free
        // battle would sink it by another 13 at each call.
        battleTextOrignY ??= title.anchoredPosition.y;
        title.anchoredPosition = title.anchoredPosition with { y = battleTextOrignY.Value - (cost > 0 ? 0 : titleDrop) };
    }

    private void ShowFastBattlePrice(int fights)
    {
        const string token = PlayerItemName.FastFightToken;
        // The amount is for all fights, but the mark for lacking fuel compares with one. Three
        // fights at 10 fuel show 30, and are marked only below 10. The tokens follow the same
        // rule.
        var fuel = fuelCost > 0 ? BattleChecks.Price("Fuel", fights * fuelCost, playerInfo.fuel < fuelCost) + "  " : "";
        buttonFastBattle.textTips!.text = fuel + BattleChecks.Price(token, fights * tokenCost, items[token] < tokenCost);
        buttonFastBattle.textTitle!.text = $"{KestLocalization.GetUI("CruiseButton", "FastBattle")} x{fights}";
    }

    /// <summary>An evasion costs a random number of the battles that are left.</summary>
    private void ShowEvasionPrice(int battlesLeft)
    {
        var price = ConfigCruise._.GiveUpPunishmentBattleReduceCount;
        // Neither end may exceed the battles left: a price of 1 to 3 reads "1–2" with two left,
        // and just "1" with one left.
        var (least, most) = (Math.Min(price.min, battlesLeft), Math.Min(price.max, battlesLeft));
        var range = least == most ? $"{most}" : $"{least}–{most}";
        buttonGiveUp.textTips!.text = battlesLeft > 0 ? KestLocalization.FormatUIType("CruiseButton", "EvadeCost", range) : "";
    }
}
