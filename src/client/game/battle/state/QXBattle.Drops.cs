namespace Game;

/// <content>What falls onto the field, from ships and around the wrecks of bosses, and goes into the loot.</content>
public partial class QXBattle
{
    private const string noDrop = "None";

    /// <summary>The item appears when the wreck has burnt out.</summary>
    private const float dropDelay = 1.75f;

    private const int lastMissionWithoutLuck = 9;

    /// <summary>Hits can earn money many times a second; more texts than this would cover a giant.</summary>
    private const float moneyTextInterval = 1.5f;

    /// <summary>Where so many bosses share the money, each scatters fewer pieces.</summary>
    private const int manyBosses = 4;

    private const float percent = 100;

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

    /// <summary>Returns whether the unit was a boss. A small one scatters money too, but counts as a usual unit.</summary>
    public static bool CreateBossDrop(Unit unit)
    {
        var isBoss = QXUtils.IsBoss(unit);
        if (loot is null) return isBoss;
        var position = unit.sceneObject.position;
        var bosses = Math.Max(statistics!.enemy1BossTotalCount, 1);
        var smallBosses = Math.Max(loot.humanLittleBossCountAssumed, 1);
        var isSmallBoss = unit.unitName.Contains("Human_Boss", StringComparison.Ordinal);
        if (isBoss) DropOfBoss(loot, position, bosses, isRich: bosses < manyBosses, isItemSure: bosses == 1);
        else if (isSmallBoss) DropOfBoss(loot, position, smallBosses, isRich: false, isItemSure: false);
        return isBoss;
    }

    /// <param name="bosses">Among how many the money and the chance of an item are shared.</param>
    private static void DropOfBoss(QXBattleLoot loot, Vector3 position, int bosses, bool isRich, bool isItemSure)
    {
        var piece = ScatterMoney(loot, position, bosses, isRich);
        if (!WinsBossItem(loot, bosses, isItemSure)) CreateDrop(position, ConfigRewardRandom.money, piece, isHQ: false);
        else if (EnableGoodLuckDrop() && loot.dtrlGoodLuckBattleDrop.CheckGoodLuck()) CreateDropGoodLuck(position);
        else CreateDrop(position, "", 0, isHQ: true);
    }

    /// <summary>Drops a boss's share of the money in a ring of pieces, and tells what one of them is worth.</summary>
    private static int ScatterMoney(QXBattleLoot loot, Vector3 position, int bosses, bool isRich)
    {
        var pieces = isRich ? KestRandom.Range(5, 8) : KestRandom.Range(3, 5);
        var share = MathF.Ceiling(loot.bossDropMoneyBasedQuestFactor * loot.questMoneyBase / bosses);
        var luck = KestRandom.Range(1, isRich ? 1.5f : 1.2f);
        var piece = Numbers.Truncate(share * luck / pieces);
        for (var i = 0; i < pieces; i++) DropAbout(piece, position + DirectionInSector(i, pieces) * KestRandom.Range(100, 200));
        return piece;
    }

    /// <summary>Each boss that leaves no item raises the chance of the next.</summary>
    private static bool WinsBossItem(QXBattleLoot loot, int bosses, bool isSure)
    {
        if (loot.bossDropCount > loot.multiBossDropMaxCount) return false;
        var chance = isSure ? percent + 1 : loot.multiBossDropRandom / Math.Max(bosses - loot.bossNoDropCount, 1.5f);
        var wins = KestProbabilityFloat.FastNewAndTest(chance, percent);
        if (wins) loot.bossDropCount++;
        else loot.bossNoDropCount++;
        return wins;
    }

    public static void CreateSpecialBossMultiDrop(
        Vector3 position, ConfigRewardRandom random, int randomCount, int itemCount, float dropRadius, float moneyFactor) =>
        CreateSpecialBossMultiDrop(position, [.. Enumerable.Repeat(random, randomCount)], itemCount, dropRadius, moneyFactor);

    /// <summary>A ring of items: one of each table, and money in the other places.</summary>
    public static void CreateSpecialBossMultiDrop(
        Vector3 position, ConfigRewardRandom[] randoms, int itemCount, float dropRadius, float moneyFactor)
    {
        if (loot is null || itemCount < 1) return;
        var isSpecial = ChooseSlots(itemCount, randoms.Length);
        var money = MathF.Ceiling(loot.bossDropMoneyBasedQuestFactor * moneyFactor * loot.questMoneyBase);
        var nextTable = 0;
        for (var slot = 0; slot < itemCount; slot++)
        {
            var point = position + DirectionInSector(slot, itemCount) * KestRandom.Range(0.3f * dropRadius, dropRadius);
            if (isSpecial[slot]) CreateSpecialDrop(point, randoms[nextTable++], "");
            else DropAbout(money / (itemCount - randoms.Length), point);
        }
    }

    /// <summary>Marks so many slots at random; a draw that meets a marked one moves on to the next.</summary>
    private static bool[] ChooseSlots(int slots, int wanted)
    {
        var isTaken = new bool[slots];
        for (var i = 0; i < wanted; i++)
        {
            var slot = KestRandom.Range(0, slots);
            for (var steps = 0; isTaken[slot] && steps < wanted; steps++) slot = (slot + 1) % slots;
            isTaken[slot] = true;
        }
        return isTaken;
    }

    private static Vector3 DirectionInSector(int index, int sectors)
    {
        var width = 360 / sectors;
        return QXUtils.AngleToDir(KestRandom.Range(width * index * 1.1f, width * (index + 1) * 0.9f));
    }

    /// <summary>Drops a little more or less than some money.</summary>
    private static void DropAbout(float money, Vector3 point) =>
        CreateDrop(point, ConfigRewardRandom.money, Numbers.Truncate(KestRandom.Range(0.9f, 1.2f) * money), isHQ: false);
}
