namespace Game;

/// <content>What bosses scatter around their wrecks.</content>
public partial class QXBattle
{
    private const int manyBosses = 4;
    private const float percent = 100;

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
