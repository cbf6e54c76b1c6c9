namespace Game;

public partial class QXBattle
{
    /// <summary>Stand-in: adds money to the loot; until battles have loot it is only logged.</summary>
    public static void LootMoney(int money) => KestLog.Debug($"LootMoney {Numbers.Text(money)}");

    /// <summary>Lets an item fall.</summary>
    public static void CreateDrop(Vector3 position, string category, int count, bool isHQ)
    {
        if (category == "" || KestResourceManager.instance!.LoadAsset_SceneObject("Model/Effect", "ItemDropBox") is not { } template)
            return;
        var item = SceneObject.Instantiate(template, miscNode);
        item.Get<QXItem>()!.Init(category, count, isHQ);
        item.position = position;
    }

    /// <summary>Adds money to the loot and shows it where it was won.</summary>
    public static void LootMoney(int money, Vector3 point, float radius)
    {
        LootMoney(money);
        var text = $"+{Numbers.Text(money)} {KestLocalization.Get("Account", "Money")}";
        BattleTextPopManager.Draw(text, KestColor.HexStrToColor("FFED00FF"), point, true, radius);
    }
}
