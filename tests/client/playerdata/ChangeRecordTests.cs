/*
 * Tests the records that changes to the player's data leave in a request, and the checks that
 * compare this data with a server's answer. An AS_ method changes the client's data at once and
 * writes what it did into the Json body it is given; an ASRollback_ method takes the change back.
 * The tests run such calls, mostly from Lua through Veteran.Run, and compare the body as the short
 * text of Veteran.Brief.
 */
namespace ClientTests;

public class ChangeRecordTests
{
    public ChangeRecordTests() => Veteran.Start();

    /// <summary>
    /// Repeated changes in one body merge where the record allows it: two item adds keep the first
    /// old count, 2, and sum to 5, while two costs stay apart. Levels are counted over the sum: 5
    /// and 30 pass points make 35, which passes 10 and 30 but not 60, so levelAdd is 2. In the
    /// collection row the rollback has to restore the old state, or the second add would not be new
    /// with old 0.
    /// </summary>
    [Theory]
    [InlineData(
        "for _, n in ipairs({ 10, 15 }) do W.account:AS_Add(money(n), body) W.account:AS_Cost(money(n), body) end",
        "accountAdds:[{type:money,amount:25}],accountCosts:[{type:money,amount:10},{type:money,amount:15}]")]
    [InlineData("W.items:AS_Add(boxes(2), body) W.items:AS_Add(boxes(3), body)", "playerItemAdds:[{id:5,old:2,amount:5}]")]
    [InlineData("W.playerBase:AS_ExpAdd(5, body) W.playerBase:AS_ExpAdd(7, body)", "playerBaseExpAdd:{oldExp:0,expAdd:12}")]
    [InlineData("W.renowns:AS_Add(PlayerRenownValue('Navy', 5), body)", "playerRenownAdds:[{id:1,name:Navy,old:10,amount:5}]")]
    [InlineData(
        "for i = 1, 2 do W.renowns:AS_Add(PlayerRenownValue('Navy', 10), body) end",
        "playerRenownAdds:[{id:1,name:Navy,old:10,oldLevel:1,amount:20,levelAdd:2}]")]
    [InlineData(
        "W.passState:AS_PointAdd(5, body) W.passState.pointLevel = { 0, 10, 30, 60 } W.passState:AS_PointAdd(30, body)",
        "passPointAdd:{oldLevel:0,oldPoint:0,pointAdd:35,levelAdd:2}")]
    [InlineData(
        "local add = PlayerCollectionChange('Relic.Core', 2) W.collections:AS_Add(add, Json()) W.collections:ASRollback_Add(add) "
        + "W.collections:AS_Add(add, body)",
        "playerCollectionAdds:[{id:1,name:Relic.Core,old:0,amount:2,new:true}]")]
    [InlineData(
        "W.states:AS_SetValueOne('EndlessCurrentLevel', 'eight', 8, body)",
        "playerStateValue:{id:1,oldi:1,i:8,olds:seven,s:eight}")]
    [InlineData(
        "W.fund:AS_GrowthLevelClaim(4, 20, body) assert(W.fund:IsGrowthClaim(4) and not W.fund:IsGrowthClaim(3))",
        "fundLevelAdvanceClaims:[{rewardId:4,level:20}]")]
    [InlineData(
        "navy.level = 2 navy:AS_ClaimLevelAffix(body) navy:AS_ClaimLevelAffix(body)",
        "playerRenownLevelClaims:[{id:1,name:Navy,levelClaimId:0,type:Auto},{id:1,name:Navy,levelClaimId:1,type:Auto}],"
        + "playerPermissionAdds:[{id:1,name:Affix_Level1,old:0,amount:1}]")]
    [InlineData(
        "ship.nickName = 'New' ship:DP_DirtyName() ship:DP_SaveSub(body) ship:DP_SaveSub(body)",
        "customUnitSubs:[{id:1,nickName:New}]")]
    public void ChangesOfOneRequestAddUp(string script, string records) =>
        Assert.Equal(records, Veteran.Brief(Veteran.Run<Json>($"{script} return body")!));

    /// <summary>
    /// The text has one character for each mission, counted from 0, and is 121 long. In the first
    /// row place 2 goes from 0 to 2 and the place after it from # to 0; in the second row place 2
    /// alone changes.
    /// </summary>
    [Theory]
    [InlineData(0, 2, "normal1", "#30#", "#320")]
    [InlineData(2, 2, "crazy1", "#", "##2#")]
    public void StarsGoIntoTheTextOfTheirDifficulty(int diffcult, int mission, string field, string before, string after)
    {
        var body = new Json();
        Assert.True(QXWorldData.missionPass.AS_SetStar(mission, diffcult, 2, body));
        var record = body["missionPassStar"]!;
        Assert.Equal((field, before.TrimEnd('#')), (record["diffcult"]!.text, record["old"]!.text!.TrimEnd('#')));
        Assert.Equal(after.PadRight(121, '#'), record["value"]!.text);
        // Fewer stars than before count as success but leave no record, so the better result
        // stays.
        Assert.True(QXWorldData.missionPass.AS_SetStar(mission, diffcult, 1, body = new Json()) && body.count == 0);
    }

    [Fact]
    public void TheIdOfASpentPartRestsSoThatItCanComeBack()
    {
        var (parts, spent) = (QXWorldData.parts, QXWorldData.parts.Get(2)!);
        // Adds a copy of the spent part, which has lost its id, and returns the id that the list
        // gives it.
        int Gain()
        {
            var part = spent.Clone();
            parts.AS_Add(part, new Json());
            return part.id;
        }

        parts.AS_Cost(spent, new Json(), "");
        // Id 2 has just become free, yet the new part gets 4; otherwise the rollback below would
        // find its id taken.
        Assert.Equal((0, 4), (spent.id, Gain()));
        parts.ASRollback_Cost(spent, 2);
        Assert.True(parts.AS_Cost(spent, new Json(), ""));
        // After six minutes the rest is over and id 2 is given out again.
        DeviceClock.shift += TimeSpan.FromMinutes(6);
        Assert.Equal(2, Gain());
    }

    /// <summary>
    /// A row holds a record that agrees with the client, then the piece of it to replace and its
    /// replacement. Among the differences are a changed value, a part id the client lacks, another
    /// slot name and a list that is too long.
    /// </summary>
    [Theory]
    [InlineData("parts", """[{"id": 2, "n": "Gun", "q": 0, "i": 1, "l": 1, "s": 2, "p": 0, "a": "", "t": ""}]""", "\"s\": 2", "\"s\": 3")]
    [InlineData("parts", """[{"id": 2, "n": "Gun", "q": 0, "i": 1, "l": 1, "s": 2, "p": 0, "a": "", "t": ""}]""", "\"id\": 2", "\"id\": 9")]
    [InlineData("customUnits", """[{"id": 1, "rootId": 1, "spAdds": [1, 0, 0, 0, 0], "slots": [{"n": "Gun1", "id": 3}]}]""",
        "Gun1", "Gun2")]
    [InlineData("genericUnits", """[{"id": 1, "n": "Human_Fighter", "l": 1, "s": 0, "b": 10, "sl": [1], "d": []}]""", "[1]", "[1, 1]")]
    [InlineData("playerBase", """{"level": 5, "exp": 99}""", "5", "6")]
    [InlineData("talentTech", "\"0\"", "0", "1")]
    public void ACheckFindsWhereTheServerDiffers(string field, string same, string ours, string theirs)
    {
        void Check(string records)
        {
            var answer = Answered.With($$"""{"rspCode": 0, "{{field}}": {{records}}}""");
            // All five lists read the same answer, which has the field of just one of them, so the
            // others must take a missing field without an error.
            QXWorldData.parts.CheckData(answer);
            QXWorldData.customUnits.CheckData(answer);
            QXWorldData.units.CheckData(answer);
            QXWorldData.playerBase.CheckData(answer);
            QXWorldData.talentTech.CheckData(answer);
        }

        Check(same);
        Assert.Empty(TestLog.TakeErrors());
        Check(same.Replace(ours, theirs));
        TestLog.Expect("CheckData: check fail");
    }

    [Fact]
    public void ASlotTellsWhichDocumentItReplaces()
    {
        var (slots, body) = (new DataSaveSlotList(), new Json());
        slots.FillDataFromRsp(Answered.With("""{"rspCode": 0, "dataSlots": [{"slotId": 2, "check": "old"}]}"""));
        slots.AS_Set(slots.Get(2), new Json { { "a", 1 } }, "new", body);
        // The record carries the check of the document it replaces, "old", beside the new one; a
        // slot that was never filled has an empty check.
        Assert.Equal(("dataSlotSet:{slotId:2,oldCheck:old,data:{a:1},check:new}", ""), (Veteran.Brief(body), slots.Get(1).check));
    }
}
