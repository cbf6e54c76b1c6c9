/*
 * Checks, prices and starts the ordinary and the super battle. The check handlers go through
 * Check, which writes the price below the button and reports the first obstacle. The click
 * handlers create the payment request and pass it to Enter, which starts the battle only once the
 * payment has succeeded.
 */
using KestUI;

namespace Game;

/// <content>The two ways into a battle, and what they cost.</content>
public sealed partial class QXEndlessPage
{
    /// <summary>A super start leads to the last level before the next multiple of this.</summary>
    private const int superStep = 100;

    private static readonly Dictionary<Price, string> priceTexts = [];

    /// <summary>
    /// Level 37 leads to 99 and level 250 to 299, while 199 stays at 199. A multiple such as 200
    /// also stays where it is.
    /// </summary>
    private static int superLevel =>
        endless.levelId % superStep == 0 ? endless.levelId : endless.levelId / superStep * superStep + superStep - 1;

    private static bool OnCheckStart(KestButton button) => Check(button, ConfigMisc._.BattleEndlessFuelCost, bill: 0);

    private static bool OnCheckSuperStart(KestButton button) =>
        Check(button, ConfigMisc._.BattleEndlessSuperStartFuelCost, ConfigMisc._.BattleEndlessSuperStartBillCost);

    private void OnClickStart(KestButton button) => Enter(endless.levelId, DataAPI.PlayerInfo_FuelCost(ConfigMisc._.BattleEndlessFuelCost));

    private void OnClickSuperStart(KestButton button)
    {
        var price = new ConsumeAccount(AccountType.Bill, ConfigMisc._.BattleEndlessSuperStartBillCost);
        Enter(superLevel, DataAPI.PlayerInfo_SuperFuelCost(ConfigMisc._.BattleEndlessSuperStartFuelCost, [price]));
    }

    private void Enter(int level, KestRequest? payment)
    {
        // Without a request nothing has changed yet, so the page simply stays as it is.
        if (payment is null) return;
        battleStart = true;
        FullScreenBlockController.ShowInputBlockRspWaitingScreen(payment);
        payment.AddRspSucc(_ =>
        {
            // The run is told of the level before the lobby is left for the battle.
            endless.StartBattle(level);
            QXLobbyMain.EnterBattle(new BattleEnterInfo { mode = QXGameMode.Endless, id = level });
        });
    }

    private static bool Check(KestButton button, int fuel, int bill)
    {
        // Both are looked up in advance because the price text marks each shortage, although only
        // the first obstacle is reported.
        var (lacksFuel, lacksBill) = (BattleChecks.Fuel(fuel), BattleChecks.Bill(bill));
        button.textTips!.text = TextOf(new Price(fuel, lacksFuel is not null, bill, lacksBill is not null));
        return BattleChecks.Passes(button, BattleChecks.Mode(QXGameMode.Endless) ?? lacksFuel ?? lacksBill ?? BattleChecks.RoomForParts());
    }

    /// <summary>Put together once, as the buttons are checked twice a second.</summary>
    private static string TextOf(Price price)
    {
        if (priceTexts.TryGetValue(price, out var known)) return known;
        var text = BattleChecks.Price("Fuel", price.fuel, price.lacksFuel);
        return priceTexts[price] = price.bill > 0 ? $"{text} {BattleChecks.Price("Bill", price.bill, price.lacksBill)}" : text;
    }

    /// <summary>
    /// Compared by value, which makes it fit as a key: a changed cost or shortage gets a text of
    /// its own.
    /// </summary>
    private readonly record struct Price(int fuel, bool lacksFuel, int bill, bool lacksBill);
}
