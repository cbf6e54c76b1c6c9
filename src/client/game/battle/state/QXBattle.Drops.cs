namespace Game;

/// <content>What falls onto the field, and goes into the loot.</content>
public partial class QXBattle
{
    private const string noDrop = "None";

    /// <summary>The item appears when the wreck has burnt out.</summary>
    private const float dropDelay = 1.75f;

    private const int lastMissionWithoutLuck = 9;

    /// <summary>Hits can earn money many times a second; more texts than this would cover a giant.</summary>
    private const float moneyTextInterval = 1.5f;

    private static readonly Color moneyColor = KestColor.HexStrToColor("FFED00FF");

    /// <summary>What was earned since the last text, and when the next one may come.</summary>
    private static (int sum, float next) untoldMoney;

    /// <summary>Adds money to the loot without an item.</summary>
    public static void LootMoney(int money) => loot?.GetDrop(ConfigRewardRandom.money, ref money, isHQ: false);

    /// <summary>Adds money to the loot without an item, and shows at a point what has come together since the last text.</summary>
    public static void LootMoney(int money, Vector3 point, float radius)
    {
        LootMoney(money);
        untoldMoney.sum += money;
        if (gameTimer < untoldMoney.next) return;
        var text = $"+{Numbers.Text(untoldMoney.sum)} {KestLocalization.Get("Account", "Money")}";
        untoldMoney = (0, gameTimer + moneyTextInterval);
        BattleTextPopManager.Draw(text, moneyColor, point, crit: true, radius);
    }

    /// <param name="dropCategoryName">Empty leaves it to the loot, as a count of 0 does the amount.</param>
    public static void CreateDrop(Vector3 position, string dropCategoryName, int dropCount, bool isHQ)
    {
        if (dropCategoryName == noDrop || loot is null) return;
        var category = loot.GetDrop(dropCategoryName, ref dropCount, isHQ);
        if (string.IsNullOrEmpty(category)) return;
        loot.normalDropCount++;
        Place(position, category, dropCount, isHQ);
    }

    public static bool EnableGoodLuckDrop()
    {
        var isTooEarly = gameMode == QXGameMode.Mission && diffcult == 0 && missionId <= lastMissionWithoutLuck;
        return !isTooEarly && enableGoodLuckDrop && loot is { goodLuckDrop: not null, goodLuckDropRandom: not null };
    }

    public static void CreateDropGoodLuck(Vector3 position)
    {
        if (EnableGoodLuckDrop()) Place(position, loot!.GetDropGoodLuck(), 1, isHQ: true);
        else CreateDrop(position, "", 0, isHQ: true);
    }

    /// <summary>Lets something of another table fall, without a limit.</summary>
    public static void CreateSpecialDrop(Vector3 position, ConfigRewardRandom random, string dropCategoryName)
    {
        if (dropCategoryName == noDrop) return;
        var count = 0;
        var category = loot?.GetSpecialDrop(random, dropCategoryName, ref count);
        Place(position, category, count, isHQ: true);
    }

    private static void Place(Vector3 position, string? category, int count, bool isHQ)
    {
        if (category is not (null or "" or noDrop)) monoInstance.Living()?.StartRoutine(Falling(position, category, count, isHQ));
    }

    private static IEnumerator<Wait> Falling(Vector3 position, string category, int count, bool isHQ)
    {
        yield return Wait.Seconds(dropDelay);
        if (isGameStop || isGameQuit) yield break;
        var template = KestResourceManager.instance!.LoadAsset_SceneObject("Model/Effect", "ItemDropBox")!;
        var item = SceneObject.Instantiate(template, miscNode);
        item.Get<QXItem>()!.Init(category, count, isHQ);
        item.position = position;
    }
}
