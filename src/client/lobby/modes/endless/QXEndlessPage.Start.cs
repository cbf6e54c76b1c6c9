using KestUI;

namespace Game;

/// <content>The two ways into a battle, and what they cost.</content>
public sealed partial class QXEndlessPage
{
    /// <summary>A super start leads to the last level before the next multiple of this.</summary>
    private const int superStep = 100;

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
        if (payment is null) return;
        battleStart = true;
        FullScreenBlockController.ShowInputBlockRspWaitingScreen(payment);
        payment.AddRspSucc(_ =>
        {
            endless.StartBattle(level);
            QXLobbyMain.EnterBattle(new BattleEnterInfo { mode = QXGameMode.Endless, id = level });
        });
    }

    private static bool Check(KestButton button, int fuel, int bill)
    {
        var (lacksFuel, lacksBill) = (BattleChecks.Fuel(fuel), BattleChecks.Bill(bill));
        button.textTips!.text = BattleChecks.Price("Fuel", fuel, lacksFuel is not null);
        if (bill > 0) button.textTips.text += $" {BattleChecks.Price("Bill", bill, lacksBill is not null)}";
        return BattleChecks.Passes(button, BattleChecks.Mode(QXGameMode.Endless) ?? lacksFuel ?? lacksBill ?? BattleChecks.RoomForParts());
    }
}
