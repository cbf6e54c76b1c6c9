/*
 * Sends change records written by hand as JSON text and checks both the result code and what the
 * server has stored. Send bypasses the game's own lists, so the server learns of changes that the
 * game knows nothing about. Veteran.Start prepares the role before each test, and the amounts and
 * ids in the records refer to what that role owns. Many records carry the old value next to the
 * change, by which the server can tell a record that is out of date or repeated.
 */
namespace ClientTests;

/// <summary>What the server makes of change records that our game would not write, or not twice.</summary>
public class LedgerTests
{
    private const int tooMuch = RspCode.GameError_NotQualified;
    private const int unknown = RspCode.GameError_DataTargetNoFound;
    private const int stale = RspCode.GameError_DataNeedUpdate;

    /// <summary>
    /// A fragment of valid gains, placed before the records under test. If a refusal came too late
    /// to undo them, the bill or the dialog would show it.
    /// </summary>
    private const string gain = """ "accountAdds": [{"type": "bill", "amount": 5}], "dialogAdd": {"name": "Seen"} """;

    public LedgerTests() => Veteran.Start();

    private static int Send(string records, string name = "mission.fastFight")
    {
        // The records are bare fields without outer braces, so several fragments can be joined by
        // commas; the braces are put around them here.
        var body = Json.Parse($"{{{records}}}");
        var envelope = GameClient.GenReqJson();
        foreach (var field in envelope.fields) body.Add(field, envelope[field]!);
        return Session.Await(new KestRequest().Start(name, body)).rspCode;
    }

    /// <summary>
    /// Some rows fail only through their sum or sequence. Costs of 60 and 41 make 101 together, a
    /// second removal of the same Map finds it gone, and the second change of state 7 still claims
    /// an old value of 0 after the first has made it 8.
    /// </summary>
    [Theory]
    [InlineData(tooMuch, """ "accountCosts": [{"type": "money", "amount": 60}, {"type": "money", "amount": 41}] """)]
    [InlineData(tooMuch, """ "playerItemCosts": [{"id": 5, "old": 2, "amount": 3}] """)]
    [InlineData(tooMuch, """ "playerCollectionCosts": [{"id": 1, "name": "Relic.Core", "old": 0, "amount": 1}] """)]
    [InlineData(tooMuch, """ "cruiseBattleUse": {"id": 1, "old": 3, "battleUseCount": 4} """)]
    [InlineData(RspCode.ClientError, """ "accountCosts": [{"type": "money", "amount": -9}] """)]
    [InlineData(RspCode.ClientError, """ "partAdds": [{"id": 9, "n": "Gun"}] """)]
    [InlineData(RspCode.ClientError, """ "fundLevelAdvanceClaims": [{"rewardId": 2000000000}] """)]
    [InlineData(RspCode.GameError_DataModifyFail, """ "accountAdds": [{"type": "money", "amount": 2147483647}] """)]
    [InlineData(unknown, """ "accountCosts": [{"type": "gold", "amount": 1}] """)]
    [InlineData(unknown, """ "partLevelUp": {"id": 9, "oldLevel": 1, "levelAdd": 1} """)]
    [InlineData(unknown, """ "inventoryCosts": [{"id": 1, "n": "Map"}, {"id": 1, "n": "Map"}] """)]
    [InlineData(unknown, """ "driverLevelUp": {"unitId": 2, "id": 1, "oldLevel": 1, "levelAdd": 1} """)]
    [InlineData(stale, """ "playerItemAdds": [{"id": 5, "old": 1, "amount": 3}] """)]
    [InlineData(stale, """ "partCosts": [{"id": 3, "n": "Gun", "q": 1, "l": 1, "s": 9}] """)]
    [InlineData(stale, """ "inventoryAdds": [{"id": 1, "n": "Key", "t": "", "f": ""}] """)]
    [InlineData(stale, """ "missionPassStar": {"diffcult": "normal1", "old": "#0", "value": "#3"} """)]
    [InlineData(stale, """ "playerStateValues": [{"id": 7, "oldi": 0, "i": 8}, {"id": 7, "oldi": 0, "i": 9}] """)]
    [InlineData(stale, """ "unitId": 1 """)]
    public void ARefusedRequestChangesNothing(int code, string records)
    {
        // Takes the whole stored role as text, so that a change in any place is noticed and not
        // just in the fields that the request names.
        var before = $"{Session.stored}";
        Assert.Equal(code, Send($"{gain}, {records}"));
        Assert.Equal(before, $"{Session.stored}");
    }

    [Theory]
    [InlineData(""" "fundMissionNormalClaims": [{"rewardId": 3, "level": 1}] """)]
    [InlineData(""" "vipLevelRewardClaim": {"vipLevel": 1} """)]
    [InlineData(""" "playerRenownLevelClaims": [{"id": 1, "levelClaimId": 0, "type": "Normal"}] """)]
    [InlineData(""" "playerItemCosts": [{"id": 5, "old": 2, "amount": 1}] """)]
    public void ARequestThatComesTwiceIsGrantedOnce(string records)
    {
        // Sends the same text twice. In the last row the first request lowers the item from 2 to
        // 1, so the repeated "old": 2 no longer fits.
        Assert.Equal([RspCode.Succ, stale], [Send($"{gain}, {records}"), Send($"{gain}, {records}")]);
        // The gain of 5 is in this sum once; granted twice, it would give 35.
        Assert.Equal("30", Session.stored["account"]!["billStr"]!.text);
    }

    /// <summary>
    /// The true sequence is 2, 5, 1, 3, 0, while the merged add says "from 2 add 5" and the costs
    /// start at 5 and at 3. State 7 goes from 0 to 8 to 9, though the later step is written first.
    /// The server has to accept both.
    /// </summary>
    [Fact]
    public void TheOrderOfTheFieldsDoesNotCount()
    {
        // The game added 3, spent 4, added 2 and spent 3, and wrote both adds into one record.
        Assert.Equal(RspCode.Succ, Send("""
            "playerItemCosts": [{"id": 5, "old": 5, "amount": 4}, {"id": 5, "old": 3, "amount": 3}],
            "playerItemAdds": [{"id": 5, "old": 2, "amount": 5}],
            "playerStateInt": {"id": 7, "old": 8, "i": 9}, "playerStateValues": [{"id": 7, "oldi": 0, "i": 8}]
            """));
        // The new login makes the game read its values from the server again, since Send did not
        // touch its lists.
        Session.Relogin();
        Assert.Equal((0, 9), (QXWorldData.items[PlayerItemName.FuelBox], QXWorldData.states.GetInt("GoodLuckN_Chest_Part")));
    }

    [Fact]
    public void EndlessKeepsTheBestLevelAndAllWinPoints()
    {
        // The level keeps the higher of 9 and 4, while the points add up to 3 + 2 = 5.
        Send(""" "endlessBestLevelSet": {"level": 9}, "endlessWinPointAdd": {"amount": 3} """);
        Send(""" "endlessBestLevelSet": {"level": 4}, "endlessWinPointAdd": {"amount": 2} """);
        Assert.Equal((9, 5), (Session.stored["endless"]!.Int("bestLevel"), Session.stored["endless"]!.Int("winPoint")));
    }

    [Theory]
    [InlineData("DataPartList", """ "partLevelUp": {"id": 3, "oldLevel": 1, "levelAdd": 1} """)]
    [InlineData("DataCustomUnitList", """ "customUnitSubs": [{"id": 1, "slots": []}] """)]
    [InlineData("DataGenericUnitList", """ "driverSlotUnlock": {"unitId": 1, "driverSlotId": 1} """)]
    [InlineData("DataTalentTechList", """ "talentTech": "1" """)]
    public void WhatTheGameHasMissedFailsACheckBeforeBattle(string list, string records)
    {
        // The server stores the change but the game's own list stays behind, and the check before
        // a battle has to discover that.
        Send(records);
        var checks = new LoadTaskQueue(checkIOState: true);
        for (var slice = 0; slice < 4; slice++) DataAPI.CreateBattleCheckTask(checks);
        // The queue advances only when OnUpdate is called. The wait ends when all tasks are done
        // or when the check has caused a login error.
        Session.Until(() =>
        {
            checks.OnUpdate();
            return checks.isAllDone || GameClient.isLoginError;
        });
        Assert.Equal(RspCode.ClientDataLogicError, GameClient.errorRspCode);
        Assert.Contains(TestLog.TakeErrors(), error => error.Contains($"{list}.CheckData: check fail"));
    }
}
