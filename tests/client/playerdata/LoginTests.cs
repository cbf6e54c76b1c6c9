/*
 * Tests what a login makes of the server's reply: which records are filled, what is added for a
 * new or older role, and how missing or damaged data is met. QXWorldData is static, so a test
 * starts with a sign-in or with Init before it reads anything. Offline.SignIn works from a ready
 * reply, while Session and TestGame go through a server whose stored role can be changed first.
 * Many tests also count the log lines, since one fault must give one message and a sound login
 * none.
 */
namespace ClientTests;

public class LoginTests
{
    public LoginTests()
    {
        PartTables.Begin(seed: 5);
        KestLocalization.InitEnv();
        KestLocalization.LoadFromResources();
    }

    [Fact]
    public void ANewPlayerHasAllThatHisFirstBattlesNeed()
    {
        GlobalSystem.dataPullSentinelCheck = true;
        Offline.SignIn(Offline.starter);
        Assert.All(InfoPlayerItem.all, item => Assert.NotNull(QXWorldData.items.Get(item.name)));
        Assert.All(InfoPlayerState.all, state => Assert.NotNull(QXWorldData.states.Get(state.name)));
        Assert.Empty(TestLog.TakeAll());

        DataMirror[] mirrors =
        [
            QXWorldData.account, QXWorldData.playerBase, QXWorldData.playerInfo, QXWorldData.fleetInUse, QXWorldData.units,
            QXWorldData.parts, QXWorldData.customUnits, QXWorldData.talentTech, QXWorldData.missionPass, QXWorldData.missionCounters,
            QXWorldData.userState, QXWorldData.topUp, QXWorldData.items, QXWorldData.collections, QXWorldData.states,
            QXWorldData.permissions,
        ];
        // The list holds no counters of its own, so the type's name is the message that tells
        // which record did not arrive.
        Assert.All(mirrors, mirror => Assert.True(mirror.init, mirror.GetType().Name));
        Assert.True(QXWorldData.isDataOK && QXWorldData.user.isLogined);

        foreach (var unit in QXWorldData.units.allUnits)
        {
            // Base skills are defined in another table than the other units; a unit found in
            // neither would have no definition to work with.
            object? definition = unit.research!.genericType == GenericType.BaseSkill
                ? InfoSkill.Get(unit.name)
                : SimpleUnitDefine.GetItem(unit.name);
            Assert.True(definition is not null, unit.name);
        }
        var own = QXWorldData.units.allUnits.Where(unit => unit.isUnlock).GroupBy(unit => unit.research!.genericType)
            .ToDictionary(kind => kind.Key, kind => kind.Count());
        Assert.Equal((8, 2, 2), (own[GenericType.Unit], own[GenericType.Turret], own[GenericType.BaseSkill]));

        var design = QXWorldData.customUnits.Get(QXWorldData.fleetInUse.customUnits[0])!;
        Assert.Equal("Frame", design.GetMainFrameName());
        Assert.Equal(0, QXWorldData.parts.count);
        Assert.True(design.GetScore() > 0);
        Assert.True(QXWorldData.missionPass.IsOpen(1, 0) && !QXWorldData.missionPass.IsOpen(2, 0));
        Assert.True(QXWorldData.userState.HasTutorial(TutorialStateName.Tutorial1));
        Assert.True(QXWorldData.playerBase.level >= Math.Max(ConfigMisc._.BattleAutoBaseLevelRequire, ConfigMisc._.BattlePlaySpeedLevel));
    }

    [Fact]
    public void AnOlderRoleGetsWhatTheTablesHaveSince()
    {
        string[] lists = ["genericUnits", "playerItems", "playerPermissions", "playerStates"];
        TestGame.Start(prepare: role =>
        {
            // Dropping the last entry of a list makes the role look like one stored before that
            // entry existed; the login has to add it again on the server too.
            foreach (var list in lists) role[list]!.RemoveItem(role[list]!.items.Last());
        });
        Assert.All(lists, list => Assert.Equal(Server.Roles.NewData()[list]!.count, Session.stored[list]!.count));
    }

    [Theory]
    [InlineData("account", "billStr", "DataAccount.FillData")]
    [InlineData("playerBase", "level", "DataPlayerBase.FillData")]
    [InlineData("playerInfo", "fuel", "DataPlayerInfo.FillData")]
    [InlineData("fleetInUse", "turret", "DataFleetInUse.FillData")]
    [InlineData("missionPass", "hard1", "DataMissionPass.FillData")]
    public void AMissingFieldIsAClientErrorAndTheRestArrives(string record, string field, string reader)
    {
        var reply = Offline.starter;
        // Remove must find the field, or the case would pass without testing anything.
        Assert.True(reply[record]!.Remove(field));
        QXWorldData.Init();
        QXWorldData.OnDataPulling(reply);
        Assert.Contains(reader, Assert.Single(TestLog.TakeAll()));
        // The error ends the reading of that one record, and the records beside it are still
        // filled.
        Assert.True(QXWorldData.talentTech.init);
    }

    [Fact]
    public void ADamagedEntryEndsItsListAndAReplyWithoutTheListChangesNothing()
    {
        Offline.SignIn(Offline.starter);
        // Entry 4 lacks its fields, so reading stops there: 3 stays, 4 is logged with its place
        // counted from 0, and 5 is not reached though it is also incomplete.
        QXWorldData.parts.FillData(
            Json.Parse("""{"parts": [{"id": 3, "n": "Gun", "q": 1, "i": 1, "l": 2, "s": 0, "p": 0, "a": ""}, {"id": 4}, {"id": 5}]}"""));
        Assert.Equal([3], QXWorldData.parts.all.Keys);
        Assert.Contains("&&number=1&&{\"id\":4}", Assert.Single(TestLog.TakeAll()));
        // A reply without "parts" says nothing about them, so the list must not be emptied.
        QXWorldData.parts.FillData(new Json());
        Assert.Equal([3], QXWorldData.parts.all.Keys);
    }

    [Fact]
    public void WhatIsNoListIsNotTakenForAnEmptyOne()
    {
        Offline.SignIn(Offline.starter);
        QXWorldData.parts.FillDataStart();
        QXWorldData.parts.FillData(Json.Parse("""{"parts": 5}"""));
        // If 5 were read as an empty list, the player would seem to own no parts; init stays false
        // instead.
        Assert.False(QXWorldData.parts.init);
        Assert.Contains("in place of an array", Assert.Single(TestLog.TakeAll()));
    }

    /// <summary>
    /// The rows go one step deeper each time: no sentinel, one that is no array, an empty array,
    /// and a first entry with a wrong value.
    /// </summary>
    [Theory]
    [InlineData("{}", "sentinel node not found")]
    [InlineData("""{"sentinel": 1}""", "sentinel node is not array")]
    [InlineData("""{"sentinel": []}""", "sentinel array0 is invalid")]
    [InlineData("""{"sentinel": [{"sentinel": "x"}]}""", "sentinel array0 value is error")]
    public void AReplyThatWasCutOffIsNoticed(string reply, string problem)
    {
        QXWorldData.DataFillSentinel(Json.Parse(reply));
        Assert.Contains(problem, Assert.Single(TestLog.TakeAll()));
    }

    [Fact]
    public void ANewPlayerWithoutAUnitOfHisOwnGetsOne()
    {
        Session.SignIn(role =>
        {
            role.Remove("customUnits");
            role.Remove("parts");
        });
        var unit = Assert.Single(QXWorldData.customUnits.all).Value;
        Assert.Equal((1, "Swift", "MF_Mini"), (unit.id, unit.nickName, unit.GetMainFrameName()));
        // The new unit's parts have to carry its id, since installOn is what ties a part to its
        // ship.
        Assert.All(QXWorldData.parts.all.Values, part => Assert.Equal(unit.id, part.installOn));
    }

    [Fact]
    public void AShipWhoseHullTheTablesLackRestsWithItsPartsUntilTheHullIsBack()
    {
        const int gun = 3;
        TestGame.Start(prepare: role => Rename(role, "LostHull"));
        // The ship is left out and its place in the fleet reads 0, but the gun stays tied to ship
        // 1; if it were set free, the ship could not come back whole.
        Assert.Equal((false, 0), (QXWorldData.customUnits.Has(1), QXWorldData.fleetInUse.customUnits[0]));
        Assert.Equal(1, QXWorldData.parts.Get(gun)!.installOn);
        Lobby.Enter();
        // The pages have to open and run although the fleet's first place is empty.
        foreach (var page in new[] { "FleetInUse", "FleetView", "UnitEditor", "Armory", "World" }) Lobby.Show(page);
        Finger.Run(4);

        var stored = Session.server.roles.Find(DataUser.instance!.id)!;
        Rename(stored.data, "Frame");
        // The name is put right in the server's role, and the new login has to bring back the ship
        // with all nine parts.
        Session.server.roles.Save(stored);
        Session.Relogin();
        Assert.Equal("Vanguard", Admiral.catalogue.GetCustomUnitSource(1)!.unitAgentNameText);
        Assert.Equal(9, Admiral.catalogue.GetCustomUnit(1)!.allParts.Length);

        // The first part in the list is the hull, so renaming it is enough to lose or restore the
        // ship.
        static void Rename(Json role, string hull) => role.Field("parts").items.First().Set("n", hull);
    }

    [Fact]
    public void PartsHaveTheirTextsAndFramesAreNeverLocked()
    {
        Session.SignIn(role =>
        {
            // Gives the parts extra values, so that their texts have places to fill; a "%" left in
            // a text would be a place that was not filled.
            foreach (var part in role["parts"]!) part.Set("f", "01");
        });
        Assert.All(QXWorldData.parts.all.Values,
            part => Assert.DoesNotContain('%', part.nameText + part.partSubAdvanceText + part.partSubAdvanceShortText));
        Assert.Equal(KestLocalization.Get("UnknownPartName"), new DataPart("1|NoSuchPart|||||||").nameText);
        Assert.Empty(TestLog.TakeAll());
        Assert.Equal(["Frame"], QXWorldData.parts.all.Values.Where(part => !part.isLock).Select(part => part.name));
    }

    [Fact]
    public void EachPlayerKeepsHisChoiceOfDifficultiesAndADamagedOneBeginsAnew()
    {
        // Signs in as this player on server 3 and gives the difficulty of chapter 3, or -1 if no
        // choice could be loaded.
        int SignInAs(string id)
        {
            (DataUser.serverId, DataUser.instance) = (3, new DataUser { id = id });
            Offline.SignIn(Offline.starter);
            return QXWorldData.chapterDifficultSelect?.GetDifficult(3) ?? -1;
        }

        Assert.Equal(0, SignInAs("u42"));
        QXWorldData.chapterDifficultSelect!.SetDifficult(3, 1);
        // The tuple is evaluated from left to right: "other" signs in first and sees 0, then u42
        // gets his 1 back. The slot's name joins the server and the player's id.
        Assert.Equal((0, 1, "3-u42"), (SignInAs("other"), SignInAs("u42"), KestSavingFile.saveSlotName));
        Assert.Empty(TestLog.TakeAll());
        KestSavingFile.Save("ChapterDifficult", "j", "{ broken");
        // The damaged file is reported at the first sign-in and replaced, so the second one reads
        // it without another message.
        Assert.Equal((0, 0), (SignInAs("u42"), SignInAs("u42")));
        Assert.Single(TestLog.TakeAll());
        // An id with a path in it must not become a file name, so there is no slot and no choice.
        Assert.Equal((-1, ""), (SignInAs("../u42"), KestSavingFile.saveSlotName));
        TestLog.Expect("can't name a save slot");
    }

    [Fact]
    public void OnlyTheLatestLoginHearsTheHeartbeat()
    {
        QXWorldData.Init();
        var earlier = QXWorldData.heart;
        QXWorldData.Init();
        // Init must replace the earlier listener, not add to it: the older object still counts 0
        // after this heartbeat.
        KestNetworkTime.onHeart!(Answered.With("""{"rspCode": 0, "newMailCount": 2, "pvpDefenceNoticeCount": 0}"""));
        Assert.Equal((true, 0), (QXWorldData.HasNewMail(), earlier.newMailCount));
        KestNetworkTime.onHeart(Answered.With("""{"rspCode": 0}"""));
        // A heartbeat without its counts is logged once; a second listener would have logged it
        // twice.
        Assert.Contains("DataHeartUpdate.FillDataFromRsp", Assert.Single(TestLog.TakeAll()));
    }
}
