/*
 * Checks the missions that the game makes up at run time: pirates, towers, merchants and leaving
 * fleets. The generators overwrite entry 0 of a mission list, and the properties here read the
 * result from there. Two kinds of test use them: some compare the generated text and levels
 * exactly, another has a script generate into the game's own list and fights the outcome.
 */
namespace ClientTests.Missions;

public class GeneratedMissionTests
{
    /// <summary>
    /// xUnit makes a new instance for each case, so every test starts with one blank mission that
    /// the constructor has checked.
    /// </summary>
    private readonly QXMissionList list = new() { missions = [new()] };

    public GeneratedMissionTests() => list.Check();

    private QXMissionList.Mission mission => list.missions[0];
    private string units => string.Join(' ', mission.units.Take(4).Select(unit => $"{unit.name}:{unit.level}"));

    [Theory]
    [InlineData(1, new[] { 1, 1, 2, 4, 6 })]
    [InlineData(7, new[] { 4, 10, 17, 28, 42 })]
    public void PiratesGrowWithThePlayerAndTheDifficulty(int playerLevel, int[] levels) =>
        Assert.Equal(levels, levels.Select((_, difficulty) =>
    {
        list.SetRandomLevel(playerLevel, difficulty);
        return mission.baseInfo.level;
    }));

    [Fact]
    public void OtherGangsKeepTheQuestsOfTheUsualPirates()
    {
        list.CreateRandom(3, 9);
        // The level is set after the gang was chosen and must leave its faction, ships and quests
        // in place; player level 4 at difficulty 1 gives ships of level 6.
        list.SetRandomLevel(4, 1);
        Assert.Equal("Human_Rogue:6 Human_Flamer:6 Human_SmallTank:6 Human_Carry:6", units);
        Assert.Equal((3, MissionQuestType.TurretNoDamaged, 120), (mission.faction, mission.quest.quest2, mission.quest.loseQuestParam2));
        Assert.Equal(
            "MEPirate;MEWaves_Phalanx_2,Human_Rogue/Human_Flamer,6/3,-25,yes,10,1,-1,no,R;"
            + "MEWaves_Phalanx_2,Human_SmallTank/Human_Carry,6/3,-50,yes,10,5,-1,no,R;",
            mission.eventList);
    }

    [Theory]
    [InlineData("CreateRandom(3, 5)", "Human_Bomber")]
    [InlineData("SetRandomLevel(5, 4, 1, 2)", "Human_Shootgun")]
    [InlineData("CreateLeave(0, 0)", "Human_Boss1")]
    [InlineData("CreateTower(0, 1)", "Human_Boss2")]
    [InlineData("CreateMyTower(0, 2)", "Human_Boss3")]
    [InlineData("CreateMerchant(0, 3)", "Human_Boss4")]
    [InlineData("CreateMyMerchant(0, 4)", "Human_Boss5")]
    public void WhatAScriptGeneratesCanBeFought(string generator, string waveShip)
    {
        // The fixed seed keeps the drawn ships the same, so each row can name one that has to
        // appear within six seconds.
        MissionBattle.Start(seed: 1);
        MissionBattle.RunScript($"QXMissionDefine.missionList:{generator}");
        MissionBattle.Enter(0, QXGameMode.Pirate);
        MissionBattle.Run(6);
        Assert.Contains(UnitManager.allUnits, unit => unit.player != QXBattle.player0 && unit.unitName == waveShip);
        MissionBattle.Run(15);
    }

    [Fact]
    public void ASpecialBattleTakesItsLevelFromItsDifficulty()
    {
        list.CreateMyMerchant(99, 4);
        // The 99 shows up nowhere: difficulty 4 alone sets the level to 70.
        Assert.Equal(("Alien_Bomber:70 Human_Guard:70 Human_Fortress:70 Human_Boss5:70", "Human_TurretFlamer"), (units, mission.turret));
        Assert.Equal(
            "MEMyMerchant,-300,15,15,-1,Human_Merchant;MEWaves_Phalanx_2,Human_Guard/Human_Boss5,2/1,0,1,35,1,1,no,R;"
            + "MEWaves_Phalanx_2,Human_Fortress/Human_Bomber,3/5,0,0,35,1,1,no,R;"
            + "MEWaves_Phalanx_2,Human_Fortress/Human_Bomber,3/5,0,2,35,1,1,no,R;",
            mission.eventList);
    }
}
