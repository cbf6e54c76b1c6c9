/*
 * Checks a player's own records: missions passed, fuel and daily resets, saved tasks, techs,
 * permissions, payments and capacity. Most tests fill an object from JSON shaped like a server
 * reply, run Check where the class has one, and then ask questions of it. Those that need a whole
 * player sign in with Offline.starter, which fills the static QXWorldData. The last test loads a
 * second player beside it and makes sure that the two don't mix.
 */
using System.Xml.Serialization;

namespace ClientTests;

public class PlayerDataTests
{
    public PlayerDataTests() => PartTables.Begin(seed: 5);

    [Fact]
    public void HowFarThePlayerHasComeIsToldRoughly()
    {
        var pass = new DataMissionPass();
        pass.FillData(Stars("#0", ""));
        Assert.True(pass.GetMaxPass(out var difficulty, out var id, out _, out var random, 5, 0));
        Assert.Equal((0, 3), (difficulty, id));
        // The random mission changes from call to call, so it is held to a range and not to a
        // value.
        Assert.InRange(random, 2, 3);

        var all = new string('3', DataMissionPass.DataFieldLength);
        pass.FillData(Stars(all, ""));
        Assert.True(pass.GetMaxPass(out difficulty, out id, out _, out _, 0, 0));
        // Difficulty and id are folded into one running number. With all normal missions done the
        // answer must lie at the start of the next difficulty: difficulty 1 and id 2 give 2.
        Assert.InRange(difficulty * QXMissionDefine.misssionCount + id - QXMissionDefine.misssionCount, 0, 2);
        pass.FillData(new Json { { "missionPass", new Json { { "normal1", all }, { "hard1", all }, { "crazy1", all } } } });
        // With all three difficulties complete there is nothing further to name, so the method
        // returns false.
        Assert.False(pass.GetMaxPass(out _, out _, out _, out _, 0, 0));
    }

    [Fact]
    public void FuelAndDaysGoByTheClock()
    {
        Offline.SignIn(Offline.starter);
        var (info, now) = (QXWorldData.playerInfo, KestNetworkTime.time);
        Assert.True(info.needDailyReset && info.needWeekReset);
        (info.dailyRefreshTime, info.weeklyRefreshTime) = (now.AddHours(-23), now.GetLastMondayDate().Date);
        // A reset 23 hours ago is still good, though that is normally another calendar date, and
        // one at midnight on Monday still covers the week.
        Assert.False(info.needDailyReset || info.needWeekReset);

        info.fuel = info.maxFuel;
        // With full fuel nothing is on its way, so there is no time to show and no progress.
        Assert.Equal(("--:--", 0), (info.GetFuelAddLeftTime(), info.GetFuelAddLeftRate()));
        (info.fuel, info.fuelRefreshTime) = (0, now.AddMinutes(-ConfigMisc._.FuelIncreaseMinutes).AddSeconds(69.9));
        // The refresh time was set so that 69.9 seconds are left until the next fuel. The last
        // digit is open because the clock runs on during the test, and it isn't padded with a
        // zero.
        Assert.Matches(@"^1:\d$", info.GetFuelAddLeftTime());
        // The rate is the part of the interval already gone; the tolerance covers the time the
        // test itself takes.
        Assert.Equal(1 - 69.9 / 60 / ConfigMisc._.FuelIncreaseMinutes, info.GetFuelAddLeftRate(), 0.03);
    }

    /// <summary>
    /// Seen and Done together make 5, a value that no single member names.
    /// </summary>
    [Flags]
    public enum Mark { Seen = 1, Done = 4 }

    /// <summary>
    /// XmlSerializer handles public types with a parameterless constructor, so this class and Mark
    /// have to stay public.
    /// </summary>
    public class SavedTasks
    {
        public DataTaskList tasks = new();
        public SerizlizableMultipleValueEnum<Mark> marks = new(), none = new();
    }

    [Fact]
    public void FreeValuesAndCombinedMembersAreSavedAndReadAgain()
    {
        var saved = new SavedTasks { marks = new(Mark.Seen | Mark.Done) };
        // Get adds the task when it isn't there and returns the same one the next time, which is
        // why a single task is found at the end.
        saved.tasks.Get("Win").dataFields.name = "progress";
        saved.tasks.Get("Win").dataFields.Set("share", 0.5f);
        var serializer = new XmlSerializer(typeof(SavedTasks));
        // The second round saves what the first one read, so a value that is lost or altered on
        // reading shows up too.
        for (var round = 0; round < 2; round++)
        {
            var text = new StringWriter();
            serializer.Serialize(text, saved);
            saved = (SavedTasks)serializer.Deserialize(new StringReader(text.ToString()))!;
        }
        var fields = Assert.Single(saved.tasks.taskList).dataFields;
        // Free values come back as text, hence "0.5", and a set that was never filled comes back
        // as the default.
        Assert.Equal(("progress", "0.5", Mark.Seen | Mark.Done, default),
            (fields.name, fields["share"], saved.marks.EnumValue, saved.none.EnumValue));
    }

    [Fact]
    public void PassedMissionsOpenTheNext()
    {
        var pass = new DataMissionPass();
        pass.FillData(Stars("#12#", "#00"));
        pass.Check();
        // The place in the string is the mission's number. Mission 2 has stars and opens 3, which
        // isn't passed itself and so keeps 4 shut.
        Assert.True(pass.IsOpen(3, 0) && !pass.IsPass(3, 0) && !pass.IsOpen(4, 0));
        Assert.False(pass.IsDifficultModeOpen(1, 1));
        // The digits are stars and # adds none, so 1 + 2 gives 3; mission 1 is the first with
        // fewer than three.
        Assert.Equal((3, 3, 1), (pass.GetTotalStarCount(0), pass.GetChapterStarCount(1, 0), pass.GetChapter()));
        Assert.True(pass.GetFirstNo3Star(0, out var mission));
        Assert.Equal(1, mission);

        pass.FillData(Stars(new string('3', 61), ""));
        pass.Check();
        // Three stars in places 0 to 60 open difficulty 1 for chapter 1, but not difficulty 2, as
        // difficulty 1 has no passes yet.
        Assert.True(pass.IsDifficultModeOpen(1, 1) && pass.IsOpen(1, 1) && !pass.IsDifficultModeOpen(1, 2));

        var uneven = Stars("", "");
        // A second normal field without its hard and crazy partners is reported in the log and
        // doesn't throw.
        uneven["missionPass"]!.Add("normal2", "");
        pass.FillData(uneven);
        Assert.Single(TestLog.TakeErrors());
    }

    private static Json Stars(string normal, string hard) =>
        new() { { "missionPass", new Json { { "normal1", normal }, { "hard1", hard }, { "crazy1", "" } } } };

    [Fact]
    public void TechsNeedPointsAndOtherTechs()
    {
        var techs = new DataTalentTechList();
        techs.FillData(Json.Parse("""{"talentTech": "2"}"""));
        techs.Check(new DataPlayerBase { level = 5, talentTechPoint = 1 });
        Assert.Equal(4, techs.techPointLeft);
        // The tech is off at value 2 and on at 3 below, where no further Check is needed for the
        // new value to count.
        Assert.False(techs.IsTechEnable(QXTalentTechType.LightSpeedUp));
        techs.FillData(Json.Parse("""{"talentTech": "3"}"""));
        Assert.True(techs.IsTechEnable(QXTalentTechType.LightSpeedUp));
        techs.FillData(Json.Parse("""{"talentTech": "x"}"""));
        // A value that can't be read costs one logged error and no exception.
        Assert.Single(TestLog.TakeErrors());
    }

    [Fact]
    public void PermissionsOpenPackages()
    {
        // The definitions must be in place before the reply is read, because the names asked for
        // below come from them.
        PartTables.Load(InfoPlayerPermission.Init, ("Data/Define/PlayerPermission.xml", """
            <PlayerPermissionList>
              <PlayerPermission id="3" name="Affix_Level2"/><PlayerPermission id="4" name="Part_Rare"/><PlayerPermission id="5" name="Old"/>
            </PlayerPermissionList>
            """));
        var permissions = QXWorldData.permissions;
        permissions.FillData(
            Json.Parse("""{"playerPermissions": [{"id": 3, "a": 1}, {"id": 4, "a": 1}, {"id": 5, "a": -1}, {"id": 9, "a": 1}]}"""));
        permissions.Check();
        // Permissions can be asked for by id or by name, and a negative amount reads as 0.
        Assert.Equal((1, 0), (permissions[3], permissions["Old"]));
        Assert.True(permissions.HasAffixPackage("") && permissions.HasAffixPackage("2") && !permissions.HasAffixPackage("3")
            && !permissions.HasAffixPackage("Old"));
        // Affix and part packages are kept apart: level 2 is open for affixes through permission
        // 3, but not for parts.
        Assert.True(permissions.HasPartPackage("Basic") && permissions.HasPartPackage("Rare") && !permissions.HasPartPackage("2"));
        QXWorldData.playerBase.level = 30;
        // Level 30 opens the third part level without a permission of that name, and not yet the
        // fourth.
        Assert.True(permissions.HasPartPackage("Part_Level3") && !permissions.HasPartPackage("Part_Level4"));
    }

    [Fact]
    public void AnAmountKnowsWhetherThePlayerCanPayIt()
    {
        Offline.SignIn(Offline.starter);
        QXWorldData.units.Get("Human_Medic")!.blueprint = 4;
        AmountChange money = AmountChange.Create(AmountClazz.Account, "Money", 2000),
            prints = AmountChange.Create(AmountClazz.Blueprint, "Human_Medic", 5);
        Assert.Equal((2000, 4, 0), (money.balance, prints.balance, AmountChange.Create(AmountClazz.PlayerItem, "FuelBox", 1).balance));
        // A balance equal to the price is enough: 2000 pays 2000, while 4 blueprints don't pay 5.
        Assert.True(money.CheckBalance() && !prints.CheckBalance());
        Assert.False(AmountChangeList.Create([money, prints]).CheckBalance());
        // Amount0 brings the blueprints down to nothing, so the list passes; above, one amount
        // that couldn't be paid was enough to fail it.
        Assert.True(AmountChangeList.Create([money, prints.Amount0()]).CheckBalance());
        Assert.Empty(TestLog.TakeErrors());
        // Account names are case-sensitive: "money" is unknown, so it gives 0 and an error. Owning
        // none of an item, as with FuelBox above, gives 0 without one.
        Assert.Equal(0, AmountChange.Create(AmountClazz.Account, "money", 1).balance);
        Assert.Single(TestLog.TakeErrors());
    }

    [Fact]
    public void CapacityGrowsWithPrivileges()
    {
        var reply = Offline.starter;
        reply["topUp"]!.Set("vipLevel", 3);
        reply["topUp"]!.Set("contract1", true);
        reply["playerInfo"]!.Set("fuelCapacity", 5);
        Offline.SignIn(reply);
        QXWorldData.capacityExtend.Set("Event", 7);
        // To the base come 5 from the player's own record, and 40 and 20 from the vip level and
        // the contract, which were put in the reply before signing in.
        Assert.Equal(ConfigMisc._.FuelCapacityBase + 5 + 40 + 20, QXWorldData.totalFuelCapacity);
        // The 7 set under "Event" after signing in is counted as well, next to 50 from the
        // privileges.
        Assert.Equal(ConfigMisc._.PartCapacityBase + 7 + 50, QXWorldData.totalPartCapacity);
        Assert.True(ConfigPrivilege.disableAds && !ConfigPrivilege.freeClaim && QXWorldData.topUp.hasCanClaim);
    }

    [Fact]
    public void AnotherPlayerKeepsHisDataApart()
    {
        var reply = Offline.starter;
        reply.Add("idInfo", Json.Parse(
            """{"id": "u2", "n": "Ann", "l": 5, "v": 1, "s": {"sid": 3}, "eid": "e1", "g": {"id": "g1", "n": "Guild", "l": 2}}"""));
        var other = new PlayerData();
        other.LoadPlayer(reply);
        var owned = other.units!.allUnits.Count(unit => unit.isUnlock);
        Assert.Equal((12, 1, 5), (owned, other.customUnits!.count, other.playerBase!.level));
        Assert.Equal(("Ann", 3, "e1", "Guild"),
            (other.idInfo!.userNickName, other.idInfo.serverId, other.idInfo.serverEntryId, other.idInfo.guildName));
        // LoadPlayer must fill the object it is called on and leave the static world as empty as
        // it was.
        Assert.Empty(QXWorldData.units.all);
        Assert.Empty(TestLog.TakeErrors());
        // A missing reply is logged and doesn't throw; the log was emptied just before, so the
        // single error belongs to this call.
        other.LoadPlayer(null);
        Assert.Single(TestLog.TakeErrors());
    }
}
