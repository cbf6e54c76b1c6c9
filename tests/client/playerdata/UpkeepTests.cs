/*
 * Checks what changes with the clock or is gathered over time: fuel, experience, mission counters,
 * settlement income and contracts. The constructor signs Veteran's player in, and Pass then shifts
 * the device clock instead of waiting. Nothing is refreshed by the shift itself, so the tests call
 * RefreshFuel, Refresh, Check or TimeRefreshPerSecond afterwards. Settlements live in a save on
 * the device while money is kept by the server, so several tests load that save or sign in again
 * to see that the two still agree.
 */
namespace ClientTests;

public class UpkeepTests
{
    /// <summary>
    /// xUnit builds the class anew for each case, so they all begin with the same belongings, such
    /// as 100 money and level 5.
    /// </summary>
    public UpkeepTests() => Veteran.Start();

    // The game takes this for time gone by as long as nobody asks the server.
    private static void Pass(double minutes) => DeviceClock.shift += TimeSpan.FromMinutes(minutes);

    /// <summary>
    /// From 10 below full, 2.5 intervals give 2 fuel and leave half an interval running. From 1
    /// below, the tank is full after one, and the rest of the time is dropped rather than saved up.
    /// Fuel above the brim is neither raised nor cut.
    /// </summary>
    [Theory]
    [InlineData(-10, 2.5, -8, 0.5)]
    [InlineData(-10, 0.5, -10, 0.5)]
    [InlineData(-1, 3.5, 0, 0)]
    [InlineData(5, 1.5, 0, 0)]
    public void FuelGrowsInWholeIntervalsUpToTheBrim(int aboveFull, double intervals, int afterwards, double grown)
    {
        var (info, minutes) = (QXWorldData.playerInfo, ConfigMisc._.FuelIncreaseMinutes);
        (info.fuel, info.fuelRefreshTime) = (info.maxFuel + aboveFull, KestNetworkTime.time);
        Pass(intervals * minutes);
        info.RefreshFuel();
        Assert.Equal(afterwards, info.fuel - info.maxFuel);
        // The tolerance of a fifth of an interval covers the real time that passes while the test
        // runs.
        Assert.Equal(grown, (KestNetworkTime.time - info.fuelRefreshTime).TotalMinutes / minutes, 0.2);
    }

    [Fact]
    public void ExperienceBecomesLevelsAndTalentPointsUpToTheLastLevel()
    {
        var commander = QXWorldData.playerBase;
        // One point more than level 5 asks for, so that level 6 begins with 1 point and shows that
        // the surplus is carried over.
        var request = DataAPI.PlayerBase_ExpAdd(commander.GetLevelUpExpRequire() + 1);
        // Asked before the answer is in, the check must not report a new level yet.
        Assert.False(commander.CheckLevelUp());
        Session.Await(request);
        Session.Settle();
        QXWorldData.TimeRefreshPerSecond();
        Assert.Equal((6, 1, 6), (commander.level, commander.exp, QXWorldData.talentTech.techPointLeft));
        // Far more than all levels together need, so the level has to stop at the last one.
        DataAPI.PlayerBase_ExpAdd(1_000_000_000);
        Session.Settle();
        commander.CheckLevelUp();
        Assert.Equal(ConfigCommon._.PlayerBaseMaxLevel.value, commander.level);
        // At the last level no request is made at all, hence null.
        Assert.Null(DataAPI.PlayerBase_ExpAdd(1));
    }

    /// <param name="mission">0 stands for the pirates beside every route.</param>
    [Theory]
    [InlineData(7)]
    [InlineData(0)]
    public void MissionCountersBeginAnewAtTheHourOfTheReset(int mission)
    {
        var (counters, body) = (QXWorldData.missionCounters, new Json());
        // Moves to one hour after tomorrow's reset, so that the hours added below are counted from
        // a known point whatever the time of day.
        Pass((KestNetworkTime.time.Date.AddDays(1).AddSeconds(counters.realRefreshSec + 3600) - KestNetworkTime.time).TotalMinutes);
        counters.AS_Set(mission, 2, new Json());
        // Now 23 hours after the reset, still the same day, so 2 and 1 add up to 3.
        Pass(22 * 60);
        counters.AS_Set(mission, 1, new Json());
        Assert.Equal(3, counters.Get(mission));
        // Now 25 hours after it: the next reset has passed and the count is void.
        Pass(2 * 60);
        counters.Refresh();
        Assert.Equal(0, counters.Get(mission));
        const int year = 365 * 24 * 60;
        Pass(year);
        counters.AS_Set(mission, 2, new Json());
        // The count was made a year ahead of the clock that now holds. Refresh must drop it too,
        // or it would stand until that date.
        Pass(-year);
        counters.Refresh();
        Assert.Equal(0, counters.Get(mission));
        // Mission 8 had no counter before, which the body reports as oldm -1 and oldc 0. Brief
        // turns the time stamp into a question mark.
        counters.AS_Set(8, 1, body);
        Assert.Equal("missionCounterSets:[{id:0,m:8,oldm:-1,c:1,oldc:0,t:?,oldt:}]", Veteran.Brief(body));
    }

    [Fact]
    public void SettlementsEarnUpToTheirCapAndKeepItOverALogin()
    {
        var income = QXWorldData.settlement!;
        income.settlements = [new() { missionId = 1, moneyAdd = 7 }, new() { missionId = 2, moneyAdd = 100 }];
        // Two and a half intervals lie behind, and the half one must not pay yet.
        income.lastMoneyAdd = KestNetworkTime.time.AddMinutes(-2.5 * ConfigMisc._.SettlementNextMinuts);
        income.Check();
        // Loading afresh shows that Check has saved by itself. The second settlement stays at 0 in
        // spite of its higher rate.
        Assert.Equal([3, 0], QXSettlementData.Load().settlements.Select(settle => settle.money));
        // A hundred days are far beyond the hours that may pile up, so the income ends at the cap.
        income.lastMoneyAdd -= TimeSpan.FromDays(100);
        income.Check();
        // moneyAdd is a rate per hour, so the cap is 7 times the hours allowed, cut to a whole
        // number. The double collection adds twice that to the 100 he had.
        var most = (int)(7 * ConfigMisc._.SettlementMaxHoursAccumulate);
        Session.Await(income.CollectMoney(isDouble: true));
        Assert.Equal((100 + 2 * most, 0), (QXWorldData.account.money, QXSettlementData.Load().settlements[0].money));
    }

    [Fact]
    public void OnAFullDiskANewLoginGoesThroughAndPaysNoHourTwice()
    {
        var income = QXWorldData.settlement!;
        income.settlements = [new() { missionId = 1, isOn = true, moneyAdd = 60 }];
        income.lastMoneyAdd = KestNetworkTime.time.AddMinutes(-60);
        income.Save();
        // A directory now bears the name under which the new save would be written, so saving
        // fails from here on. The file on disk keeps the state from before the income was paid.
        Directory.CreateDirectory($"{KestSavingFile.savePath}/QXSettlement{KestXmlSavingFile.postfix}.new");

        income.Check();
        Session.Await(income.CollectMoney(isDouble: false));
        Session.Relogin();
        // 60 for the hour came on top of 100. The old save still says that this hour is unpaid,
        // yet the new login must not credit it again.
        Assert.Equal((160, 0), (QXWorldData.account.money, QXWorldData.settlement!.settlements[0].money));
    }

    [Fact]
    public void SettlementsEarnOnAfterAClockThatWasAhead()
    {
        var income = QXWorldData.settlement!;
        income.settlements = [new() { missionId = 1, moneyAdd = 60 }];
        income.lastMoneyAdd = KestNetworkTime.time.AddDays(365);
        // This check has to bring the time back from next year to now; otherwise the hour that
        // follows would earn nothing.
        income.Check();
        Pass(60);
        income.Check();
        Assert.Equal(60, income.settlements[0].money);
    }

    [Fact]
    public void SettlementsOfAnOlderSaveEarnWhatTheTableSays()
    {
        var income = QXWorldData.settlement!;
        // Taken before the rate is spoilt. The saved 1 must give way to the table's rate on
        // loading.
        var usual = income.settlements[0].moneyAdd;
        income.settlements[0].moneyAdd = 1;
        income.Save();

        Assert.Equal(usual, QXSettlementData.Load().settlements[0].moneyAdd);
    }

    [Theory]
    [InlineData(true, 140, 0)]
    [InlineData(false, 100, 40)]
    public void ACollectionWithoutAnAnswerIsEitherPaidOrStillToBeHad(bool arrives, int money, int left)
    {
        var income = QXWorldData.settlement!;
        income.settlements = [new() { missionId = 1, isOn = true, money = 40, moneyAdd = 7 }];
        income.Save();
        // Another request goes first, so the collection waits behind it and is cleared without
        // being sent. Without it the collection itself is under way and only its answer is lost.
        if (!arrives) DataAPI.UserState_DialogAdd("Ahead");
        income.CollectMoney(isDouble: false);
        GameClient.ANRequestManager.curRequest!.GiveUp();
        GameClient.ANRequestManager.Clear();
        Session.Relogin();
        // Either the server has paid 40 and nothing is left, or the 40 are still in the
        // settlement; never both and never neither.
        Assert.Equal((money, left), (QXWorldData.account.money, QXWorldData.settlement!.settlements[0].money));
    }

    [Fact]
    public void WhatThePlayerHasChosenOutlastsANewLoginAlthoughItsPageIsOpen()
    {
        QXWorldData.fleetInUse.SetUnitInUse("", 3);
        QXWorldData.cruiseFleets.Get(1)!.LM_SetCustomUnitInUse(0, 0);
        QXWorldData.talentTech.LevelUpTech(QXTalentTechDefine.inst.techs[0].type);
        Finger.Run(2);
        QXWorldData.TimeRefreshPerSecond();
        // Two seconds after the change the fleet is still waiting to be sent. The refresh at 3.1
        // seconds has to send it, as the login that follows would otherwise bring the old fleet
        // back.
        Assert.True(QXWorldData.fleetInUse.dirty);
        Finger.Run(1.1f);
        QXWorldData.TimeRefreshPerSecond();
        Session.Relogin();
        Assert.Equal(("", 0, 1), (QXWorldData.fleetInUse.units[3], QXWorldData.cruiseFleets.Get(1)!.customUnits[0], QXWorldData.talentTech.GetTechPointUsed()));
    }

    [Fact]
    public void SettlementsBeginAnewAfterADamagedSave()
    {
        KestSavingFile.Save("QXSettlement", "x", "<broken");
        // The broken text can't be read, so Load has to fall back on a fresh list instead of
        // failing or returning an empty one.
        Assert.NotEmpty(QXSettlementData.Load().settlements);
        TestLog.Expect("QXSettlement");
    }

    /// <summary>
    /// With 100 days left the contract runs and can't be signed; with half a day left it runs and
    /// can be; half a day past its end it is over and can be signed. Both flags are set the same
    /// way before each round, so Refresh alone decides.
    /// </summary>
    [Fact]
    public void ContractsCanBeSignedAgainShortlyBeforeTheyEnd() => Assert.Equal("true false, true true, false true", Veteran.Run<string>("""
        local seen = {}
        for _, days in ipairs({ 100, 0.5, -0.5 }) do
            W.topUp.contract1, W.topUp.contract1CanSign, W.topUp.contract1End = true, false, KestNetworkTime.time:AddDays(days)
            W.topUp:Refresh()
            seen[#seen + 1] = tostring(W.topUp.contract1) .. " " .. tostring(W.topUp.contract1CanSign)
        end
        return table.concat(seen, ", ")
        """));
}
