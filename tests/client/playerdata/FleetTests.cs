/*
 * Tests the cruise and P5v5 fleets: how the first one is unlocked, where its enemies come from,
 * when its battles are filled up and what its battle records say. The cruise tests sign in with a
 * role changed beforehand and then call the refresh methods that the game's clock would call.
 * Session.Settle lets the server's answers arrive in between. Time is moved through
 * DeviceClock.shift, never waited for.
 */
namespace ClientTests;

public class FleetTests
{
    [Fact]
    public void TheFirstFleetIsUnlockedSailsAndMeetsTheEnemyOfAScript()
    {
        Veteran.Start(role =>
        {
            // Without a fleet, but with a base exactly at the level the first one needs, the
            // refresh has to create it.
            role.Set("cruiseFleets", Json.Array());
            role["playerBase"]!.Set("level", ConfigCruise._.FleetUnlockLevelCondition[1].value);
        });
        // The script has a function for Boss and none for Normal, which the end of this test
        // relies on.
        Veteran.Run<object>("""
            CruiseFleetPVECreate = { Boss = function(player, fleet, info)
                local slot = QXCruiseFleetPVEUnitItemInfo()
                slot.unit, slot.count, info.nameKey = "Alien_Cruiser", 2, "Swarm"
                info.unitItems:Add(slot)
            end }
            """);
        for (var second = 0; second < 2; second++)
        {
            QXWorldData.TimeRefreshPerSecond();
            // The answers to one second's requests have to be in before the next second builds on
            // them.
            Session.Settle();
        }
        var fleet = Assert.Single(QXWorldData.cruiseFleets.fleets.OfType<DataCruiseFleet>());
        Assert.True(fleet.isInCruising && QXWorldData.userState.HasTutorial(TutorialStateName.CruiseFleet1Sail));

        fleet.nextModeSuggest = QXCruiseMode.Boss;
        QXWorldData.TimeRefresh20PerSecond(0);
        // The enemy is made by the server, so it cannot be ready before the answer is in.
        Assert.False(fleet.cruiseEnemy.isReady);
        Session.Settle();
        var enemy = fleet.cruiseEnemy.CreateEnemyInfo()!;
        Assert.Equal(("Swarm", "Alien_Cruiser"), (enemy.nameKey, enemy.player!.cruiseFleets!.Get(enemy.fleetId)!.units[0]));
        enemy.ApplyToSettingBattleCruise(fleet.id, "");
        Assert.Equal("Cruise-Boss-0", QXUtils.GetMissionStr(QXSetting.gameMode, QXSetting.diffcult, QXSetting.missionId));

        fleet.DTRL_BattlePlayStart(fuelCost: 0);
        fleet.nextModeSuggest = QXCruiseMode.Normal;
        fleet.DTCL_RefreshEnemy();
        Assert.Empty(TestLog.TakeErrors());
        Session.Settle();
        // The first refresh asks for a Normal enemy without an error, and the failure shows once
        // the answer is in. The fleet then has no enemy, but just the one battle that was begun
        // has been used up.
        fleet.DTCL_RefreshEnemy();
        TestLog.Expect("lua function no found: CruiseFleetPVECreate.Normal");
        Assert.Equal((fleet.dailyBattleCount - 1, true), (fleet.battleCount, fleet.cruiseEnemy.isEmpty));
    }

    [Fact]
    public void TheFirstFleetTakesAShipThatThePlayerStillHas()
    {
        Session.SignIn(role =>
        {
            // The ship gets id 2, so a fleet that simply took id 1 would hold a ship the player
            // does not have.
            role["customUnits"]![0].Set("id", 2);
            role.Set("cruiseFleets", Json.Array());
            role["playerBase"]!.Set("level", ConfigCruise._.FleetUnlockLevelCondition[1].value);
        });
        QXWorldData.TimeRefreshPerSecond();
        Assert.Equal([2], QXWorldData.cruiseFleets.Get(1)!.GetCustomUnitIds());
    }

    /// <summary>
    /// A missing count and a null name do no harm. An empty mode means no enemy, even with a pve
    /// record beside it, while a mode whose own record is empty or unreadable also logs an error.
    /// </summary>
    [Theory]
    [InlineData("""{"id": 1, "mode": "Boss", "pve": {"unitItems": [{"unit": "Alien_Cruiser"}], "nameKey": null}}""", true, null)]
    [InlineData("""{"id": 1, "mode": "", "pve": {"faction": 2}}""", false, null)]
    [InlineData("""{"id": 1, "mode": "PVP", "pvp": {}}""", false, "mode=PVP but pvp is null")]
    [InlineData("""{"id": 1, "mode": "Normal", "pve": {"unitItems": "none"}}""", false, "mode=PVE but pve is null")]
    public void AStoredEnemyIsReadyOrEmpty(string record, bool isReady, string? error)
    {
        Engine.Restart(1);
        var enemy = new DataCruiseEnemy(Json.Parse(record));
        Assert.Equal((isReady, !isReady), (enemy.isReady, enemy.isEmpty));
        if (error is not null) Assert.Contains(error, TestLog.TakeErrors()[^1]);
    }

    /// <summary>
    /// A refresh one hour before the reset makes the next one due 1 hour later; one made an hour
    /// after the reset has to wait 23 hours. The rows lie 0.1 hours to either side of these
    /// moments.
    /// </summary>
    [Theory]
    [InlineData(-1, 0.9, false)]
    [InlineData(-1, 1.1, true)]
    [InlineData(1, 22.9, false)]
    [InlineData(1, 23.1, true)]
    public void BattlesAreMadeFullAtTheNextHourOfTheReset(int hoursAfterReset, double hoursLater, bool isDue)
    {
        Veteran.Start();
        var team = QXWorldData.p5v5Fleets.Get(1)!;
        team.refreshTime = KestNetworkTime.time.Date.AddDays(2).AddSeconds(team.realRefreshSec).AddHours(hoursAfterReset);
        // Sets the clock to hoursLater past refreshTime, wherever it stood before.
        DeviceClock.shift += team.refreshTime.AddHours(hoursLater) - KestNetworkTime.time;
        QXWorldData.TimeRefreshOnMinute();
        Assert.Equal(isDue ? team.dailyBattleCount : 0, team.battleCount);
    }

    [Fact]
    public void AnExtraAttackIsPaidForOrRefusedAndItsRollbackRefundsIt()
    {
        Veteran.Start();
        var team = QXWorldData.p5v5Fleets.Get(1)!;
        Assert.Equal((true, false), (team.AS_BattleUse(new Json()), team.AS_BattleUse(new Json())));
        TestLog.TakeErrors();
        // The first attack took the count from 0 to -1 and 10 from the bill; the refused one
        // changed neither. The rollback gives both back.
        Assert.Equal((-1, 15), (team.battleCount, QXWorldData.account.bill));
        team.ASRollback_BattleUse();
        Assert.Equal((0, 25), (team.battleCount, QXWorldData.account.bill));
    }

    [Fact]
    public void RecordsAreSeenAndNamedFromThePlayersSide()
    {
        Veteran.Start();
        var records = new DataCruisePVPRecordList();
        records.FillDataFromRsp(Answered.With("""
            {"rspCode": 0, "win": 1, "cruisePVPRecords": [
              {"id": "a", "userId": "me", "fleetId": 1, "userIdOpp": "he", "fleetIdOpp": 2, "timeTS": "", "result": 2,
               "readState": 8, "readStateOpp": 0},
              {"id": "b", "userId": "he", "fleetId": 2, "userIdOpp": "me", "fleetIdOpp": 3, "timeTS": "", "result": 2,
               "readState": 8, "readStateOpp": 9}]}
            """.Replace("\"me\"", $"\"{DataUser.instance!.id}\"")));
        // Both records have the result 2, but the player attacked in a and defended in b, so it is
        // a win in one and a defeat in the other. The fleet is also read from the player's own
        // side, hence 1 and 3.
        Assert.Equal([(true, 1), (false, 3)], records.Select(record => (record.isWin, record.myFleetId)));
        // On the player's side a has the read state 8 and b has 9, and only a is sent as newly
        // read. The acknowledgement names b alone, the one in which the player was attacked.
        Assert.Equal("defenceRecordIds:[],offenceRecordIds:[a]", Sent(DataAPI.CruisePVPRecord_NewRead(records)));
        Assert.Equal("debugStr:,recordIds:[b],win:1,lose:0", Sent(DataAPI.CruisePVPRecord_DefenceNoticeAck(records, null, "")));
        Assert.Equal("defenceRecordIds:[b],offenceRecordIds:[a]", Sent(DataAPI.CruisePVPRecord_Delete(records)));

        static string Sent(KestRequest? request) => Veteran.Brief(request!.dataReq!);
    }
}
