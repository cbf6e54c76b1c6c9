/*
 * Each test writes a mission's event list as a line of text, starts a battle with it through
 * Begin, and moves the battle on by MissionBattle.Run. Begin subscribes to unit creation, so what
 * the events send piles up in one shared list with lane, place and time. Across and Lanes fold
 * that list into short strings that a test can compare in one go. The list is not emptied during a
 * test, so expected strings grow from one wave to the next.
 */
namespace ClientTests;

/// <summary>What the lines of a mission's event list send into the battle, where and when.</summary>
public class MissionEventTests
{
    /// <summary>
    /// Filled by the handler in Begin as units are created, so the order is the order of sending.
    /// xUnit makes a new instance for each case, which is why it starts empty.
    /// </summary>
    private readonly List<(Unit unit, int lane, Vector3 place, float time)> sent = [];

    private static QX2BattleMain main => MissionBattle.main;

    private void Begin(string events, string missionMode = "")
    {
        MissionBattle.BeginQuiet(mission => (mission.eventList, mission.quest.missionMode) = (events, missionMode));
        // Subscribed after BeginQuiet has returned, so units made while the battle is being set up
        // are not recorded.
        QXBattle.onUnitCreated += (unit, _, lane) => sent.Add((unit, lane, unit.position, QXBattle.gameTimer));
    }

    /// <summary>
    /// Gives each ship's distance from the middle of its own lane. Adding 0 turns a negative zero
    /// into a plain one: -0.3 rounds to -0, which would print as "-0" and spoil the comparison.
    /// </summary>
    private string Across() => string.Join(' ', sent.Select(ship => MathF.Round(ship.place.x - QXBattle.channelPosX[ship.lane]) + 0));
    private string Lanes() => string.Concat(sent.Select(ship => ship.lane));

    private void KillAll()
    {
        // Fallen units stay in the list, so a second call reaches the first wave again. The list
        // is walked directly: a Die that created a unit at once would change it inside the loop
        // and throw.
        foreach (var ship in sent) ship.unit.Die();
    }

    [Theory]
    [InlineData("Phalanx_1", "3", "0 200 -200", 0.6f)]
    [InlineData("Phalanx_1", "4", "-60 60 -180 180", 0.9f)]
    [InlineData("Phalanx_2", "1/2", "0 -100 100", 2.1f)]
    [InlineData("Phalanx_3", "1/0/1", "0 0", 2.5f)]
    [InlineData("Phalanx_4", "4/0/0/0", "0 150 -150 300", 0.9f)]
    [InlineData("Line", "3", "0 0 0", 0.4f)]
    [InlineData("Slash", "3", "0 20 40", 0.06f)]
    [InlineData("Curve", "1", "0 30 0 -30 0", 0.4f)]
    [InlineData("Pyramid", "1", "0 200 -200 250 0 -250 300 100 -100 -300", 3.2f)]
    [InlineData("Pyramid_ReverseHollow", "1", "300 -300 250 -250 200 -200 0", 3.1f)]
    public void FormationsSpreadTheirShipsAcrossTheLane(string formation, string count, string places, float seconds)
    {
        // Counts split by slashes add up over the ship types: "1/2" sends three ships and "1/0/1"
        // two. For Curve and Pyramid the count of 1 still gives five and ten ships, as the
        // expected places show.
        Begin($"MEWaves_{formation},Alien_Cruiser/Alien_Fighter/Alien_Cruiser/Alien_Fighter,{count},0,2,30,1,1,no,no");
        MissionBattle.Run(5);
        Assert.Equal(places, Across());
        // The time from the first ship to the last is what tells the formations apart in depth,
        // for example Line and Curve, whose ships differ little in count. The tolerance of 0.15 s
        // leaves room for the frame in which a ship appears.
        Assert.Equal(seconds, sent[^1].time - sent[0].time, 0.15f);
    }

    [Theory]
    [InlineData("1", 3, "111")]
    [InlineData("0", 0, "00000")]
    [InlineData("7", 1, "")]
    [InlineData("-2", 1, "")]
    public void WavesComeOnTheirLaneUntilTheLast(string lane, int waves, string lanes)
    {
        // A wave count of 0 sets no end: five ships have come within the ten seconds, while a
        // count of 3 stops at three.
        Begin($"MEWaves_Line,Alien_Cruiser,1,0,{lane},2,1,{waves},no,no");
        MissionBattle.Run(10);
        // The unit manager must hold as many units as were recorded, so nothing else has joined
        // the battle.
        Assert.Equal((lanes, lanes.Length), (Lanes(), UnitManager.allUnits.Count));
        if (lanes == "") TestLog.Expect($"There is no lane {lane}");
    }

    [Fact]
    public void HelpComesOnceForEachFallenTurret()
    {
        Begin("MEWaves_HelpPlayer0,Human_Cruiser/Human_Fighter/Human_Cruiser,1,0,no,1,1,1,no,no");
        MissionBattle.Run(1);
        // Nothing may come while the turrets stand; otherwise the ships counted below could not be
        // put down to their fall.
        Assert.Empty(sent);
        foreach (var lane in (int[])[1, 0])
        {
            QXBattle.GetBaseTurret(0, lane)!.Die();
            MissionBattle.Run(1);
        }
        // Each fallen turret calls three ships to its own lane, in the order of the falls: lane 1
        // first, then lane 0.
        Assert.Equal("111000", Lanes());
        Assert.Equal([-1700, -2000, -2300], sent.Take(3).Select(ship => ship.place.y));
        Assert.All(sent, ship => Assert.Equal((0, main.missionLevel + 10), (ship.unit.playerId, ship.unit.level)));
    }

    [Theory]
    [InlineData("MEWaves_Tutorial_Unit,1,Alien_Cruiser,2,800,1900,1,2")]
    [InlineData("MEWaves_Tutorial_PrefabUnit,1,Patrol,2,800,1900,1,2")]
    public void APlacedUnitWaitsBeforeItDrivesIn(string line)
    {
        Begin(line);
        MissionBattle.Run(2.5f);
        // The unit exists already but has not moved: after 2.5 s it still stands at the 800, 1900
        // given in the line. Ten seconds later it must have come down by more than 300.
        var ship = Assert.Single(sent).unit;
        Assert.Equal(new Vector3(800, 1900), ship.position);
        MissionBattle.Run(10);
        Assert.True(ship.isAlive && ship.position.y < 1600);
    }

    [Fact]
    public void TheQuestLineFollowsWhatAScriptSetsInMidBattle()
    {
        MissionBattle.BeginQuiet();
        MissionBattle.Run(1);
        // Lua needs no separator between statements, so the three can share one line. The fields
        // are set while the battle runs, and the quest line has to pick them up within the next
        // 0.1 s.
        MissionBattle.RunScript("local main = QX2BattleMain.instance main.bossKillLeastMission = true main.bossKillLeastCount = 2");
        MissionBattle.Run(0.1f);
        Assert.EndsWith(KestLocalization.FormatScene("EventBossKillLeastCount", 0, 2).Trim(), main.questInfo);
    }

    [Fact]
    public void BossWavesWaitForEachOtherGuardTheTurretsAndWinTheBattle()
    {
        Begin("MEBoss,Alien_Boss1,1,0,yes,1,1,2,yes,no", "MEBoss");
        QXBattle.gameTimer = 30;
        MissionBattle.Run(5);
        // With "yes" in the place of the lane a boss comes on each of the three lanes, the middle
        // one first. Two waves of three make the total of 6, which is known before the second wave
        // is sent.
        Assert.Equal(("102", 6), (Lanes(), QXBattle.statistics!.enemy1BossTotalCount));
        Assert.Equal((false, true), (QXBattle.GetBaseTurret(0, 1)!.isDamageByDown, QXBattle.GetBaseTurret(1, 1)!.isDamageByDown));
        KillAll();
        MissionBattle.Run(0.5f);
        // The enemy turret's flag was set while the bosses lived and must be cleared half a second
        // after they fall. The second wave has not come yet, so three of six are counted.
        Assert.False(QXBattle.GetBaseTurret(1, 1)!.isDamageByDown);
        Assert.EndsWith(KestLocalization.FormatScene("EventBossKillCount", 3, 6).Trim(), main.questInfo);
        MissionBattle.Run(2);
        Assert.Equal("102102", Lanes());
        KillAll();
        // Together with the next run this brackets the victory: no winner 2.9 s after the last
        // boss has fallen, and player 0 at 3.2 s.
        MissionBattle.Run(2.9f);
        Assert.Equal(-1, QXBattle.winner);
        MissionBattle.Run(0.3f);
        Assert.Equal((0, true), (QXBattle.winner, QXBattle.eventGameEnd));
    }

    [Theory]
    [InlineData("MEBoss,Alien_Boss1,1,0,1,30,1,0,no,no")]
    [InlineData("MEBossMini,Alien_Boss1,1,0,1,30,1,1,no,no")]
    public void EndlessAndLesserBossesWinNothing(string line)
    {
        Begin(line, "MEBoss");
        MissionBattle.Run(2);
        Assert.Single(sent).unit.Die();
        // Five seconds is longer than the delay of about three after which a normal boss mission
        // is won, so a victory would have shown by now.
        MissionBattle.Run(5);
        Assert.Equal(-1, QXBattle.winner);
    }

    [Fact]
    public void HealersFollowASpecialBossOnTheOuterLanes()
    {
        Begin("MEBossSpecial,Alien_Boss1/Alien_Medic,2,0,1,30,1,1,no,no");
        MissionBattle.Run(15);
        // Two bosses share lane 1, 200 to either side of its middle, and then one healer comes on
        // lane 0 and one on lane 2.
        Assert.Equal(("1102", "-200 200 0 0"), (Lanes(), Across()));
        Assert.All(sent.Skip(2), healer =>
        {
            Assert.IsType<QXUnitAI_MedicToBoss>(healer.unit.sceneObject.Get<QXUnitAI>());
            Assert.InRange(healer.unit.position.y - sent[0].unit.position.y, 0, 700);
        });
    }

    [Fact]
    public void HealersDoNotCountAmongTheBosses()
    {
        Begin("MEBossSpecial,Alien_Boss1/Alien_MedicToBoss,1,0,1,30,1,1,no,no");
        MissionBattle.Run(3);
        // Three units were sent, one boss and two healers, yet one boss is counted as alive.
        Assert.Equal((3, 1), (sent.Count, QXBattle.statistics!.enemy1BossAlive));
    }

    [Fact]
    public void AScriptCanBeAnEvent()
    {
        // The event takes its boss count from the first digits of its line. It writes to
        // missionName merely to leave a mark that the test can read.
        const string script = """
            Escort = {}
            Escort.__index = Escort
            function Escort.New(class) return setmetatable({}, class) end
            function Escort:OnStart(mission, line) self.bosses = tonumber(line:match("%d+")) end
            function Escort:GetBossCount() return self.bosses end
            function Escort:OnUpdate() QX2BattleMain.instance.eventPlayerTurretShieldLock = true end
            function Escort:OnGamePause(pause) QXBattle.missionName = tostring(pause) end
            function Escort:OnGameStop() QXBattle.missionName = "stopped" end
            """;
        MissionBattle.BeginQuiet(mission =>
        {
            BuiltInResources.Open(
                Content.Written(("cfg/dbx/MissionEvent/Escort.lua", script), ("cfg/dbx/MissionEvent/Broken.lua", "error('no idea')")));
            // The broken script stands between two good ones, so the sum of 3 + 2 = 5 bosses below
            // shows that its failure does not stop the events after it.
            mission.eventList = "Lua_Escort,3;Lua_Broken;Lua_Escort,2";
        });
        MissionBattle.Run(0.1f);
        Assert.Contains("Create Event(lua) fail:Lua_Broken:", Assert.Single(TestLog.TakeErrors()));
        Assert.Equal((5, true), (QXBattle.statistics!.enemy1BossTotalCount, main.eventPlayerTurretShieldLock));
        main.BattlePause();
        Assert.Equal("true", QXBattle.missionName);
        main.GameLose();
        // If this return from the pause still reached the script after the stop, OnGamePause would
        // replace the mark with "false".
        main.BattleTutorialPauseReturn();
        Assert.Equal("stopped", QXBattle.missionName);
    }
}
