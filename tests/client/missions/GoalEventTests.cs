/*
 * Lets single mission events decide a quiet battle and checks who wins. Begin swaps the mission's
 * events for one line and sets the numbers to win and to lose, then MissionBattle.Run moves time
 * on. A winner of -1 means undecided, 0 the player and 1 the enemy, and the same numbers name the
 * sides when units are looked up. Other tests look at the weather events and at the speed of
 * pirates.
 */
namespace ClientTests;

public class GoalEventTests
{
    private static QX2BattleMain main => MissionBattle.main;

    /// <summary>
    /// Both lose parameters get the same number, because events differ in which of the two they
    /// read.
    /// </summary>
    private static void Begin(string line, int toWin, int toLose) => MissionBattle.BeginQuiet(mission =>
    {
        mission.eventList = line;
        mission.quest.questParam1 = toWin;
        mission.quest.loseQuestParam1 = mission.quest.loseQuestParam2 = toLose;
    });

    private static Unit[] UnitsOf(int player, string name) =>
        [.. UnitManager.GetUnits(player).Where(unit => unit.isAlive && unit.unitName == name)];

    private static void Kill(IEnumerable<Unit> units)
    {
        foreach (var unit in units) unit.curHp = 0;
        // The deaths are noticed only while the game runs, so half a second passes before the
        // caller looks at the winner.
        MissionBattle.Run(0.5f);
    }

    /// <summary>
    /// Both limits are 2, so two merchants settle it. Enemy ones that get through win for side 1
    /// and shot ones for side 0; for the player's own convoy it is the other way round.
    /// </summary>
    [Theory]
    [InlineData("MEMerchant,0,100,1,1,Human_Merchant", 1, 3, false, 1)]
    [InlineData("MEMerchant,0,100,1,1,Human_Merchant,11", 1, 2, true, 0)]
    [InlineData("MEMerchantPrefab,0,100,1,1,Human_Mini,3", 1, 2, true, 0)]
    [InlineData("MEMyMerchant,0,100,1,1,Human_Merchant", 0, 3, false, 0)]
    [InlineData("MEMyMerchant,0,100,1,1,Human_Merchant", 0, 3, true, 1)]
    public void MerchantsDecideTheBattleByGettingThroughOrNot(string line, int side, int count, bool areShot, int winner)
    {
        Begin(line, toWin: 2, toLose: 2);
        MissionBattle.Run(3);
        var convoy = QXBattle.otherUnits![side].Select(ai => ai.unit).ToArray();
        Assert.Equal(count, convoy.Length);
        Assert.Contains("0/2", main.questInfo);
        if (areShot) Kill(convoy);
        else MissionBattle.Run(90);
        Assert.Equal(winner, QXBattle.winner);
        Finger.Run(2);
        Assert.Empty(QXBattle.errorUnits![side]);
    }

    [Theory]
    [InlineData("METower,3,Alien_TowerNormal/Alien_TowerNormal/Alien_TowerNormal,-401/400/401,600/600/600", 1, "Alien_TowerBase", 0)]
    [InlineData("MEMyTower,3,Human_TowerNormal/Human_TowerNormal/Human_TowerNormal,-401/400/401,-600/-600/-600", 0, "Human_TowerBase", 1)]
    public void TheSecondFallenTowerDecides(string line, int side, string foot, int winner)
    {
        // The limit for the outcome not under test is 100, out of reach for three towers, so only
        // the second fall can end the battle.
        Begin(line, toWin: side == 1 ? 2 : 100, toLose: side == 1 ? 100 : 2);
        MissionBattle.Run(1);
        var feet = UnitsOf(side, foot);
        Assert.Equal([0, 1, 2], feet.Select(unit => unit.sceneObject.Get<QXUnitAI>()!.channel).Order());
        Kill(feet[..1]);
        Assert.Equal(-1, QXBattle.winner);
        // With one of three towers gone, two of the player's own still satisfy a quest for two but
        // not for three. Enemy towers never count for it.
        Assert.Equal(side == 0, main.missionEvents[0].QuestCompleteTest(MissionQuestType.TowerLive, 2));
        Assert.False(main.missionEvents[0].QuestCompleteTest(MissionQuestType.TowerLive, 3));
        Kill(feet[1..2]);
        Assert.Equal(winner, QXBattle.winner);
    }

    /// <summary>
    /// Time is up after five seconds: nothing is decided at four, and by six the side in the row
    /// has won. Holding out wins for the player in the first three rows and loses in the others.
    /// </summary>
    [Theory]
    [InlineData("MELeave", 0)]
    [InlineData("MERick", 0)]
    [InlineData("MEMyTower,1,Human_TowerNormal,0,-600", 0)]
    [InlineData("MEPirate", 1)]
    [InlineData("Lua_MEDeadline", 1)]
    [InlineData("METower,1,Alien_TowerNormal,0,600", 1)]
    public void TimeRunsForOneSide(string line, int winner)
    {
        Begin(line, toWin: 5, toLose: 5);
        MissionBattle.Run(4);
        Assert.Equal(-1, QXBattle.winner);
        MissionBattle.Run(2);
        Assert.Equal(winner, QXBattle.winner);
    }

    [Fact]
    public void PiratesAreSlowerThanThePlayersShipsOfTheirKind()
    {
        Begin("MEPirate", toWin: 0, toLose: 60);
        var ships = Enumerable.Range(0, 2).Select(side => main.CreateUnitME(side, new("Human_Cruiser", 1, 0), side, 0, 0, true)!).ToList();
        MissionBattle.Run(2);
        // Both sides get the same cruiser, and the enemy's must be slower than half the player's
        // speed.
        Assert.True(ships[1].engine.moveSpeedBuffed * 2 < ships[0].engine.moveSpeedBuffed);
    }

    [Fact]
    [Trait("Category", "GameContent")]
    public void EveryWeatherCastsItsSkill()
    {
        // The weathers are found by their type name, so a new one is tested without being listed
        // here. Each gets the same numbers in its line.
        var kinds = typeof(MEEnDust).Assembly.GetTypes().Where(type => type.Name.StartsWith("MEEn"));
        var weathers = kinds.Select(type => $"{type.Name},5,1,1").ToArray();
        Begin(string.Join(';', weathers), 0, 0);
        MissionBattle.Run(2);
        Assert.Equal(weathers.Length, main.missionEvents.Count);
        // An empty skill is what a weather holds when its own was not found.
        Assert.All(main.missionEvents, weather => Assert.IsNotType<SkillEmpty>(((EnvironmentEvent)weather).eventSkill!));
    }

    [Fact]
    public void APulseStrikesAsOftenAsItsLineSays()
    {
        Begin("MEEnPulse,3,1,2", 0, 0);
        var strikes = new HashSet<Skill?>();
        for (var second = 0; second < 12; second++)
        {
            // The set keeps each skill object once, however many seconds it is seen, and the gaps
            // between strikes add only null. Two objects in twelve samples match the final 2 in
            // the line.
            strikes.Add(((EnvironmentEvent)main.missionEvents[0]).eventSkill);
            MissionBattle.Run(1);
        }
        Assert.Equal(2, strikes.Count(skill => skill is not null));
    }
}
