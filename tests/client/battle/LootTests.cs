/*
 * Checks what a battle gives as loot: parts, money, boss items and the drops of ordinary ships.
 * BeginQuiet starts a battle without events for each test, and its QXBattle.loot holds the tables,
 * limits and counters that the tests set and read. Some tests draw from GetDrop directly. Others
 * go through the battle's drop methods and run frames, because those items are objects in the
 * scene that take time to land.
 */
namespace ClientTests;

public class LootTests
{
    private const string money = ConfigRewardRandom.money;

    public LootTests() => MissionBattle.BeginQuiet();

    private static QXBattleLoot loot => QXBattle.loot!;

    /// <summary>
    /// GetDrop may change the count it is given; here that is discarded and just the category
    /// returned.
    /// </summary>
    private static string? Drop(string category, bool isHQ = false, int count = 0) => loot.GetDrop(category, ref count, isHQ);

    private static Unit Enemy(string name) => MissionBattle.main.CreateUnitME(1, new DataGenericUnit(name, 1, 0), 1, 0, 0, true)!;

    /// <summary>
    /// The limit depends on mode, mission and number of bosses, and can differ for drops from
    /// bosses. In mission 14 an ordinary drop yields no part at all, while a boss yields one.
    /// </summary>
    [Theory]
    [InlineData(QXGameMode.Mission, 14, 0, 0, 1)]
    [InlineData(QXGameMode.Mission, 15, 0, 1, 2)]
    [InlineData(QXGameMode.Mission, 30, 1, 4, 4)]
    [InlineData(QXGameMode.Mission, 30, 3, 3, 3)]
    [InlineData(QXGameMode.Endless, 49, 0, 3, 3)]
    [InlineData(QXGameMode.Endless, 60, 0, 4, 4)]
    [InlineData(QXGameMode.Pirate, 1, 0, 5, 5)]
    public void PartsBeyondTheLimitOfABattleTurnIntoMoney(string mode, int id, int bosses, int usual, int fromBosses)
    {
        (QXBattle.gameMode, QXBattle.missionId) = (mode, id);
        QXBattle.statistics!.enemy1BossTotalCount = bosses;
        var table = new ConfigRewardRandom
        {
            CategoryList = [loot.dropRandom!.GetCategory(money)!, new() { category = "Part", maxDrop = 5 }]
        };
        // Both kinds of drop share one table of parts and money, so the difference can't come from
        // the tables.
        loot.dropRandom = loot.bossDropRandom = table;
        // One draw more than the limit is made, and that one must be money. The two kinds are
        // counted apart: with four and four, the boss draws still give four parts after the
        // ordinary ones are used up.
        foreach (var (isHQ, parts) in new[] { (false, usual), (true, fromBosses) })
            Assert.Equal([.. Enumerable.Repeat("Part", parts), money], Enumerable.Range(0, parts + 1).Select(_ => Drop("Part", isHQ)));
    }

    [Fact]
    public void PiratesPayByTheirThreatWhateverThePlayersLevel()
    {
        var pay = PayOf(4);
        // Equal to its own sorted list without duplicates, so the pay rises strictly with the
        // threat.
        Assert.Equal(pay.Distinct().Order(), pay);
        Assert.Equal(pay, PayOf(60));

        static List<int> PayOf(int baseLevel)
        {
            QXWorldData.playerBase.level = baseLevel;
            return [.. Enumerable.Range(0, 5).Select(threat => ConfigBattleQXDrop.GetQuestMoneyBase(QXGameMode.Pirate, threat, 1))];
        }
    }

    [Fact]
    public void MoneyStopsAtItsCapAndNeedsABaseToBeDrawn()
    {
        loot.lootMoneyAmountMaxLimit = 100;
        QXBattle.LootMoney(70);
        var amount = 70;
        loot.GetDrop(money, ref amount, isHQ: true);
        // The second 70 would make 140, but the total stops at 100 while the drawn amount is left
        // at 70.
        Assert.Equal((70, 100), (amount, loot.lootDict[money].count));
        loot.questMoneyBase = 0;
        Assert.Null(Drop(money));
    }

    [Fact]
    public void BossesLeaveItemsUntilTheBattleHasHadEnoughOfThem()
    {
        QXBattle.statistics!.enemy1BossTotalCount = 1;
        var boss = Enemy("Alien_Boss1");
        Assert.False(QXBattle.CreateBossDrop(Enemy("Alien_Fighter")));
        Assert.True(QXBattle.CreateBossDrop(boss));
        var share = loot.questMoneyBase * loot.bossDropMoneyBasedQuestFactor;
        // The amount is random, so a range around the boss's share is checked instead of a single
        // value.
        Assert.InRange(loot.lootDict[money].count, 0.85f * share, 1.8f * share);
        // Ten boss drops in all, yet the counter ends at one above the maximum, and none of them
        // counts as a boss without a drop.
        for (var i = 0; i < 9; i++) QXBattle.CreateBossDrop(boss);
        Assert.Equal((loot.multiBossDropMaxCount + 1, 0), (loot.bossDropCount, loot.bossNoDropCount));
    }

    [Fact]
    public void ASpecialBossScattersItsTablesAmongMoneyAndNothingLandsAfterTheEnd()
    {
        QXBattle.CreateSpecialBossMultiDrop(default, loot.bossDropRandom!, 2, 6, 400, 1);
        // Two special items and four ordinary ones make up the six asked for.
        Assert.Equal((2, 4), (loot.lootSpecial.Count, loot.normalDropCount));
        MissionBattle.Run(2);
        Assert.Equal(6, QXBattle.miscNode!.GetAllInChildren<QXItem>().Count);

        QXBattle.CreateDrop(default, money, 5, isHQ: false);
        QXBattle.StopGame();
        // MissionBattle.Run would return at once in a stopped battle, so the frames are run this
        // way while the last item is still on its way.
        Finger.Run(2);
        Assert.Empty(QXBattle.miscNode.GetAllInChildren<QXItem>());
    }

    [Fact]
    public void AnItemThatLandsJustBeforeAPauseKeepsItsSize()
    {
        QXBattle.CreateDrop(default, money, 5, isHQ: false);
        Assert.True(FiringRange.RunUntil(() => QXBattle.miscNode!.GetInChildren<QXItem>() != null, 2));
        // A frame of no length, as in a pause, must not disturb the size the item has on landing.
        Engine.Frame(0);
        Assert.Equal(1, QXBattle.miscNode!.GetInChildren<QXItem>()!.sprite.sceneObject.localScale.x);
    }

    [Fact]
    public void ShipsDropWhenTheirPointsPassTheMark()
    {
        var dropper = Enemy("Alien_Cruiser").sceneObject.Get<QXItemDropper>()!;
        // The mark is ten times a cruiser's strength, so the first drop doesn't pass it and the
        // second does. The category set below serves for one drop and is then cleared.
        QXItemDropper.dropNext = (int)(QXUnitConfigDefine.Get("Alien_Cruiser")!.strength * 10);
        (QXItemDropper.categorySpecified, QXItemDropper.countSpecified) = ("PlayerItem.MaterialMetal", 2);
        dropper.Drop();
        Assert.Empty(loot.lootDict);
        dropper.Drop();
        Assert.Equal((2, ""), (loot.lootDict["PlayerItem.MaterialMetal"].count, QXItemDropper.categorySpecified));
    }
}
