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

    // The screen isn't blocked for a payment while another block is fading, so a second click can come before the answer.
    private void OnClickStart(KestButton button)
    {
        if (!battleStart) Enter(endless.levelId, DataAPI.PlayerInfo_FuelCost(ConfigMisc._.BattleEndlessFuelCost));
    }

    private void OnClickSuperStart(KestButton button)
    {
        var price = new ConsumeAccount(AccountType.Bill, ConfigMisc._.BattleEndlessSuperStartBillCost);
        if (!battleStart) Enter(superLevel, DataAPI.PlayerInfo_SuperFuelCost(ConfigMisc._.BattleEndlessSuperStartFuelCost, [price]));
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
        var (lacksFuel, lacksBill) = (QXWorldData.playerInfo.fuel < fuel, QXWorldData.account.bill < bill);
        button.textTips!.text = Price("Fuel", fuel, lacksFuel) + (bill > 0 ? $" {Price("Bill", bill, lacksBill)}" : "");
        var refusal = !KestLuaClient.Invoke<string, bool>("GameModeEnableController.CheckGameMode", QXGameMode.Endless) ? "IsWorldBossPlay"
            : lacksFuel ? "NoEnoughFuel"
            : lacksBill ? "NoEnoughBill"
            : QXWorldData.parts.isFull ? "PartCapacityLimit"
            : null;
        button.errorMsg = refusal is null ? "" : KestLocalization.GetScene("Msg", refusal);
        return refusal is null;
    }

    private static string Price(string icon, int amount, bool isShort) =>
        new KestAmount(amount).Prefix(ConfigInlineIcon.Get(icon)).ErrorCheck(isShort).ToString();
}
