/*
 * Sets up a battle of three lanes, puts units on both sides and checks what QX3Analysis makes of
 * them. Place reads the lanes from text, and Look runs the analysis from the side of the player
 * asked about. xUnit makes a new instance for each row, so the constructor prepares the battle
 * afresh every time.
 */
namespace ClientTests;

/// <summary>How a player that decides by itself sees the lanes.</summary>
public class AnalysisTests
{
    public AnalysisTests()
    {
        Engine.Restart(1);
        KestResourceManager.Create_Resources(null);
        const string units =
            "<KestXmlDictionary_Item><Item name='ship' strength='2.5'/><Item name='boss' strength='9'/></KestXmlDictionary_Item>";
        PartTables.Load(QXUnitConfigDefine.Init, ("Data/Define/QXUnitConfigDefine.xml", units));
        QXBattle.InitClear();
        QXBattle.battleStartPosY = QXConst.battleQXStartPosY;
        QXBattle.InitChlUnit(3, hasOtherUnit: false);
        QXBattle.Init();
    }

    private static QX3Analysis Look(string mine, string theirs, bool isEnemy = false)
    {
        Place(isEnemy ? 1 : 0, mine);
        Place(isEnemy ? 0 : 1, theirs);
        var analysis = new QX3Analysis();
        analysis.Analysis(QXBattle.chlUnits![isEnemy ? 1 : 0], QXBattle.chlUnits[isEnemy ? 0 : 1], isEnemy);
        return analysis;
    }

    /// <summary>Ships by their y, with a b before it bosses; lanes are parted by a stroke.</summary>
    private static void Place(int player, string lanes)
    {
        // For example, 0|b-500| is a ship at 0 in lane 0, a boss at -500 in lane 1 and nothing in
        // lane 2.
        foreach (var (lane, units) in lanes.Split('|').Index())
            foreach (var unit in units.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                var isBoss = unit.StartsWith('b');
                TestUnit.Make(player, isBoss ? "boss" : "ship", y: int.Parse(unit.TrimStart('b'))).Join(lane);
            }
    }

    /// <summary>
    /// Three ships against one at the same height give 0.5, a lane with enemies only gives -1 and
    /// an empty one 0. Without enemies the last two lane numbers are -1.
    /// </summary>
    [Theory]
    [InlineData("||", "||", "0 0 0", "", "0 0 -1 -1")]
    [InlineData("0 0 0||", "0|0|", "0.5 -1 0", "", "0 1 0 1")]
    [InlineData("||", "|-1000 -1000 -1000|b-500", "0 -1 -1", "1", "0 1 2 2")]
    [InlineData("0||", "b-1900 1700|b-1900 1700|-1900", "-0.69 -1 -1", "1 0", "0 1 0 1")]
    public void LanesAreComparedByStrengthAndProgress(string mine, string theirs, string advantages, string risks, string lanes)
    {
        var look = Look(mine, theirs);
        Assert.Equal(advantages, string.Join(' ', look.adv.Select(adv => MathF.Round(adv, 2))));
        Assert.Equal(risks, string.Join(' ', look.riskChl));
        Assert.Equal(lanes, $"{look.mostAdv} {look.leastAdv} {look.mostEnemyPoint} {look.mostEnemyPointDiff}");
    }

    [Fact]
    public void TheEnemyCountsHisWayDownwards()
    {
        var look = Look("-1000 1700 1900||", "-1700 150||", isEnemy: true);
        Assert.Equal((3, 6), (look.myData[0].count, look.myData[0].point));
        // The enemy starts at 1700 and has 3700 to go, so at -1000 he has gone 2700; the other
        // side goes up from -1700 and at 150 has gone 1850, a half.
        Assert.Equal((2700 / 3700f, 0.5f), (look.myData[0].maxDisRate, look.oppData[0].maxDisRate));
        // The ship at 1900 is still behind the start and counts as -200, the one at 1700 as 0.
        Assert.Equal((2700 - 200) / 3700f / 3, look.myData[0].averageDisRate, 0.0001f);
    }
}
