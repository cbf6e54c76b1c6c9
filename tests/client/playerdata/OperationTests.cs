/*
 * Runs player operations, most of them as Lua snippets, against the world that Veteran.Start sets
 * up, and checks what is to be sent to the server or what has changed. Veteran.Run hands a
 * snippet's result back to C#, where an accepted operation is a KestRequest and a refused one is
 * null or marked as an error. The facts at the end call DataAPI and the data classes directly and
 * look at the state afterwards. xUnit builds the class anew for each case, so the constructor puts
 * ids and balances back before the next one.
 */
namespace ClientTests;

public class OperationTests
{
    public OperationTests() => Veteran.Start();

    /// <summary>
    /// A case holds the call without its API prefix, the event name and the records in Brief's text
    /// form. The records show more than the arguments do: selling part 1, a MainFrame, also spends
    /// custom unit 1, and P5v5Fleet_BattlePlayStart costs 10 bills though no price is passed. In
    /// the fast fight, difficulty 2 and mission 12 appear together as m:20012, and its count c:3 is
    /// the fight count.
    /// </summary>
    [Theory]
    [InlineData(
        "Parts_LevelUp(spare, 2, money(10))",
        "parts.levelUp",
        "accountCosts:[{type:money,amount:10}],partLevelUp:{id:2,oldLevel:1,levelAdd:2}")]
    [InlineData(
        "Parts_Sell(W.parts:Get(1), money(5))",
        "parts.sell",
        "customUnitCosts:[{id:1}],partCosts:[{id:1,n:Frame,q:1,i:1,l:1,s:0,p:0,a:,t:,f:,baseValue:?,type:MainFrame}],"
        + "accountAdds:[{type:money,amount:5}]")]
    [InlineData("Inventoris_UserFlagSet(W.inventories:Get(1), '01')", "inventories.userFlagSet", "inventoryUserFlagSet:{id:1,userFlag:01}")]
    [InlineData(
        "GenericUnits_Unlock('Human_Cruiser', 10)",
        "genericUnits.unlock",
        "blueprintCosts:[{id:2,name:Human_Cruiser,old:10,amount:10}],unitId:2")]
    [InlineData(
        "GenericUnits_DriverSlotUnlock('Human_Fighter', 1, price(10))",
        "genericUnits.driverSlotUnlock",
        "accountCosts:[{type:money,amount:10}],driverSlotUnlock:{unitId:1,driverSlotId:1}")]
    [InlineData(
        "GenericUnits_DriverUninstallAndRemove('Human_Fighter', 0, scout:GetDriver(1), money(0))",
        "genericUnits.driverUninstallAndRemove",
        "driverRemove:{unitId:1,id:1,n:Skill,q:0,l:1,s:0},driverUninstall:{unitId:1,driverSlotId:0,oldDriverId:1}")]
    [InlineData(
        "CustomUnits_ResetSPAdd(ship, price(10))",
        "customUnits.resetSPAdd",
        "accountCosts:[{type:money,amount:10}],customUnitSubs:[{id:1,spAdds:[0,0,0,0,0]}]")]
    [InlineData(
        "FleetSuggest_LevelUpAll({ DataGenericUnitList.UnitLevelUp('Human_Fighter', 1, 0) }, {}, money(10))",
        "fleetSuggest.levelUpAll",
        "accountCosts:[{type:money,amount:10}],unitLevelUps:[{id:1,oldLevel:1,levelAdd:1}]")]
    [InlineData(
        "PlayerRenown_LevelRewardClaim(1, navy, prize(3))",
        "playerRenown.levelClaim",
        "playerRenownLevelClaims:[{id:1,name:Navy,levelClaimId:0,type:Normal}],accountAdds:[{type:bill,amount:3}]")]
    [InlineData(
        "Mission_FastFight('Mission', 12, 2, 'x', 3, nil, boxes(1), 0, nil)",
        "mission.fastFight",
        "mission:{mode:Mission,label:x,id:12,diffcult:2,fightCount:3},playerItemCosts:[{id:5,old:2,amount:1}],"
        + "missionCounterSets:[{id:0,m:20012,oldm:-1,c:3,oldc:0,t:?,oldt:}]")]
    [InlineData(
        "CruiseFleets_Return(patrol, patrol.cruiseEnemy, nil)",
        "cruiseFleets.return",
        "cruiseReturn:{id:1,oldBattle:3,oldWin:2,oldPoint:4,oldBattlePlay:0,oldRefreshTimeTS:,oldSailTimeTS:,battleAdd:-3},"
        + "cruiseEnemyClear:{id:1}")]
    [InlineData(
        "CruiseFleets_BattlePlayStart(patrol, patrol.cruiseEnemy, 0)",
        "cruiseFleets.battlePlayStart",
        "cruiseBattleUse:{id:1,old:3,battleUseCount:1},cruiseBattlePlaySet:{id:1,old:0,value:1},isPVP:false,cruiseEnemyClear:{id:1}")]
    [InlineData(
        "P5v5Fleet_BattlePlayStart(team)",
        "p5v5Fleet.battlePlayStart",
        "accountCosts:[{type:bill,amount:10}],p5v5BattleUse:{id:1,old:0,battleUseCount:1},p5v5BattlePlayStart:{id:1,old:0,value:1}")]
    [InlineData(
        "P5v5Fleet_Publish(team, false)",
        "p5v5Fleet.publish",
        "p5v5Publish:{id:1,score:?},p5v5FleetUnits:[{id:1,c:[1,0,0,0,0,0]}]")]
    public void AnOperationTellsTheServerWhatItDid(string call, string eventName, string records)
    {
        // The leading return makes the chunk yield its request; a refused call that yields null
        // fails at the next line.
        var request = Veteran.Run<KestRequest>($"return API.{call}")!;
        // The records are compared as one string, so their order counts as well as their content.
        Assert.Equal((eventName, records), (request.eventName, Veteran.Brief(request.dataReq!)));
    }

    /// <summary>
    /// The amounts sit just past what the player has or may do. Money starts at 100, so 101 can't
    /// be paid, and a raise by 5 levels is refused where one by 2 passes. A clone has id 0 and so
    /// isn't the owned part. The case with "and" claims the reward on navy first, so that the API
    /// call is a second claim.
    /// </summary>
    [Theory]
    [InlineData("API.Parts_LevelUp(spare, 1, money(101))")]
    [InlineData("API.Parts_LevelUp(spare, 5, money(0))")]
    [InlineData("API.Parts_Sell(spare:Clone(), money(5))")]
    [InlineData("API.ForgeImmortality_Q10Recast(body, false, prize(3), { ConsumeAccount(AccountType.Money, 101, -1) })")]
    [InlineData("API.GenericUnits_DriverLevelUp('Human_Cruiser', scout:GetDriver(1), 1, price(0))")]
    [InlineData("API.PlayerInfo_FuelAdd(60, boxes(3))")]
    [InlineData("API.PlayerInfo_SuperFuelCost(5, { ConsumeAccount(AccountType.Money, 101, -1) })")]
    [InlineData("API.PlayerRenown_LevelRewardClaim(2, navy, prize(3))")]
    [InlineData("navy:AS_ClaimLevelReward(1, body) and API.PlayerRenown_LevelRewardClaim(1, navy, prize(3))")]
    [InlineData("API.Mission_FastFight('Mission', 1, 0, '', 1, prize(3), boxes(0), 11, nil)")]
    [InlineData("API.Mission_FastFight('Cruise', 1, 0, '', 4, prize(3), boxes(0), 0, patrol, 9, nil)")]
    [InlineData("API.CruiseFleets_BattlePlayStart(patrol, patrol.cruiseEnemy, 11)")]
    public void WhatIsRefusedGrantsNothingAndIsNotSent(string call)
    {
        // Taken before the call, so that a refusal which had already booked a cost or a gain would
        // show up as a different string.
        var before = Holdings();
        Assert.True(Veteran.Run<KestRequest>($"return {call}") is null or { isError: true });
        Assert.Equal(before, Holdings());
        // The message tells a refusal by the data check from a call that yielded nothing for some
        // other reason.
        Assert.Contains(TestLog.TakeErrors(), error => error.Contains("DataAPI: invalid data"));

        // table.concat accepts strings and numbers, so a value added here must be one of them; a
        // nil in the middle raises an error or cuts the list short.
        static string Holdings() => Veteran.Run<string>("""
            return table.concat({ W.account.money, W.account.bill, W.playerInfo.fuel, spare.level, patrol.winPoint, patrol.battleCount,
                patrol.lockRefreshEnemy, W.missionCounters:Get(1) }, " ")
            """)!;
    }

    [Fact]
    public void AScriptThatFailsOverNewsOfAChangeDoesNotStopIt()
    {
        // Both handlers are replaced by ones that throw, one for the payment and one for the
        // raised level.
        Veteran.Run<object>("""
            QuestSystem = { OnAccountUse = function() error("no quest") end }
            QXWorldData2.OnPartLevelUp = function() error("no guide") end
            """);
        Session.Await(DataAPI.Parts_LevelUp(QXWorldData.parts.Get(2)!, 2, new(AccountType.Money, 10)));
        // Both messages must be there: the failure over the payment must not keep the news of the
        // level from going out.
        TestLog.Expect("no quest", "no guide");
        Session.Relogin();
        // Read after the new login: 100 - 10 money and level 1 + 2 must have outlasted it.
        Assert.Equal((90, 3), (QXWorldData.account.money, QXWorldData.parts.Get(2)!.level));
    }

    [Fact]
    public void APartWithStarsGivesBackTheirMaterialForBills()
    {
        QXWorldData.parts.Get(2)!.DTRL_ResolveStarUp();
        Assert.Equal((15, 3 + 6 + 3), (QXWorldData.account.bill, QXWorldData.items["MaterialMetal"]));
        // The part itself is used up, so its id must be gone from the list once the material is
        // credited.
        Assert.DoesNotContain(2, QXWorldData.parts.all.Keys);
    }

    [Fact]
    public void ARaisedPartChangesTheScoresOfTheFleetsThatHoldIt()
    {
        var team = QXWorldData.p5v5Fleets.Get(1)!;
        // This first push leaves the scores clean, so that a dirty mark seen later comes from the
        // raise below.
        QXWorldData.LazyPushScore(useScoreCache: false);
        // Two parts go up in one operation without a price, part 2 by 0 and part 3 by 4, so the
        // change of score rests on part 3.
        DataAPI.Parts_LevelUp([new(QXWorldData.parts.Get(2)!, 0), new(QXWorldData.parts.Get(3)!, 4)], AccountChange.None);
        Assert.True(team.dirtyScore && QXWorldData.customUnits.Get(1)!.dirtyScore);
        QXWorldData.LazyPushScore(useScoreCache: false);
        // Ship 1 is the one ship in this team, so the score pushed for the team must equal the
        // ship's own.
        Assert.Equal((false, QXWorldData.customUnits.Get(1)!.GetScore()), (team.dirtyScore, team.scoreRemote));
    }
}
