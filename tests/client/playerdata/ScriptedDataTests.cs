/*
 * Lets Lua scripts work on the client's world data and checks what they read, change and leave
 * with the server. Most of it rests on Veteran, which signs a player in and runs the scripts; the
 * first test starts a game with tables of its own instead. A script joins its findings into one
 * string, so a single comparison covers several values. Where a change must have reached the
 * server, the session is signed in anew or settled before a second script reads it back.
 */
namespace ClientTests;

/// <summary>The data that no screen shows: only scripts read and change it.</summary>
public class ScriptedDataTests
{
    /// <summary>
    /// The ! only quiets the compiler: a script that returns nothing gives null, which does no harm
    /// where the result is ignored.
    /// </summary>
    private static string Run(string script) => Veteran.Run<string>(script)!;

    [Fact]
    public void AScriptReadsGalaxiesTasksAndQuestsAndPaysAQuestOut()
    {
        // The galaxy has two ids so that ids[1] yielding 5 proves that these lists count from zero
        // in scripts, unlike Lua's own tables.
        TestGame.Start(overlay: Content.Written(
            ("Data/Define/InfoGalaxy.xml", """<GalaxyList><Galaxy name="Rim"><Id>4</Id><Id>5</Id></Galaxy></GalaxyList>"""),
            ("Data/Define/Task.xml", """<TaskList><Task name="Stars" taskType="Star" scheduleTotal="3"/></TaskList>"""),
            ("Data/Define/Quests.xml", """
                <QuestList><Quest id="7"><Reward clazz="Account" name="Bill" amount="5"/></Quest></QuestList>
                """)));
        // Read before the claim, so that the later comparison measures the reward of 5 alone,
        // whatever the account began with.
        var bills = QXWorldData.account.bill;
        Assert.Equal("Rim 5 Stars 3", Run("""
            InfoGalaxy.Init()
            InfoTask.Init()
            local quests = KestResourceManager.instance:LoadXmlData("Data/Define", "Quests", InfoQuestList)
            local quest = quests[0]:Instantiate()
            API.Fund_LevelRewardClaim(quest.id, 1, { RewardFactory.Create(quest.rewards[0]) })
            local galaxy, task = InfoGalaxy.galaxyList[0], InfoTask.taskList[0]
            return table.concat({ galaxy.name, galaxy.ids[1], task.name, task.scheduleTotal }, " ")
            """));
        // Signing in again replaces what the client holds, so the payment and the claim must come
        // from the server. Quest 7 then counts as claimed for growth only, not for missions.
        Session.Relogin();
        Assert.Equal($"{bills + 5} true false", Run("""
            return W.account.bill .. " " .. tostring(W.fund:IsGrowthClaim(7)) .. " " .. tostring(W.fund:IsMissionNormalClaim(7))
            """));
    }

    [Fact]
    public void PassPointsAndVipRewardsOutlastALogin()
    {
        // Vip level 1 is what makes the reward of that level claimable in the script.
        Veteran.Start(role => role["topUp"]!.Set("vipLevel", 1));
        // 12 and 23 points make 35, which passes the thresholds 10 and 30 but not 60, hence level
        // 2. The exchange gives up the 100 money for one fuel box on top of the two he has, hence
        // 3.
        Run("""
            W.passState.pointLevel = { 0, 10, 30, 60 }
            API.Fund_MissionRewardClaim(0, 1, { RewardPassPoint(12), RewardPassPoint(23) }, false)
            API.Account_MoneyToToken(money(100), boxes(1))
            assert(W.topUp.hasCanClaim)
            API.TopUp_VipLevelRewardClaim(1)
            W.topUp:Pull()
            """);
        Session.Relogin();
        Assert.Equal("35 2 3 false", Run("""
            local pass = W.passState
            return table.concat({ pass.passPoint, pass.passLevel, W.items:Get("FuelBox").amount, tostring(W.topUp.hasCanClaim) }, " ")
            """));
        // The exchange has used up his 100 money, so what is left is the vip reward alone. Single
        // also demands that level 1 has exactly one reward.
        Assert.Equal(ConfigPrivilege.GetVipReward(1).Single().amount, QXWorldData.account.money);
    }

    [Fact]
    public void AScriptReplacesTheFleetInUseAndTakesAnAffixOffAPart()
    {
        Veteran.Start();
        // Lua works out the whole right side before it assigns, so both ranges come from the old
        // lists. Clearing a2 takes the second group of four letters, bbbb, off the part's text.
        Assert.Equal("Human_Fighter 0 false aaaa", Run("""
            local fleet, part = W.fleetInUse, InfoPartData("Gun|3|20|5|1|2|aaaabbbb")
            fleet.units, fleet.customUnits = fleet.units:GetRange(0, 1), fleet.customUnits:GetRange(1, 1)
            fleet.init, part.a2 = false, nil
            return table.concat({ fleet.units[0], fleet.customUnits[0], tostring(fleet.init), part:ToSimpleString():match("%a+$") }, " ")
            """));
    }

    [Fact]
    public void ADocumentInASlotIsKeptByTheServer()
    {
        Veteran.Start();
        // The pull goes into the queue behind the set, and it fills a new list that never saw the
        // document, so what it shows came from the server. Slots is global because a local would
        // be gone when the next script runs.
        Run("""
            local slots, request = DataSaveSlotList(), GameClient.GenReqJson()
            slots:AS_Set(slots:Get(2), Json.Parse('{"chapter": 3}'), "abc", request)
            GameClient.ANRequestManager:Add("dataSlots.set", request)
            Slots = DataSaveSlotList()
            GameClient.ANRequestManager:Add("dataSlots.pull", GameClient.GenReqJson(), function(answer) Slots:FillDataFromRsp(answer) end)
            """);
        // Slots is filled by the pull's callback, so the answers have to be in before it is read.
        Session.Settle();
        Assert.Equal("""abc {"chapter":3}""", Run("""return Slots:Get(2).check .. " " .. tostring(Slots:Get(2).data)"""));
    }

    [Fact]
    public void AGiftCodeThatTheServerDoesNotKnowDoesNoHarm()
    {
        Veteran.Start();
        var request = Session.Await(Veteran.Run<KestRequest>("return API.CDKeyReward_Redeem('NOPE')"));
        // The refusal has to arrive as an ordinary answer; allowDataAPI still being true means
        // that later data calls are not locked out by it.
        Assert.Equal((RspCode.CDKeyError_NotFound, true), (request.rspCode, GameClient.allowDataAPI));
    }
}
