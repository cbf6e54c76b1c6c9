/*
 * Lets roles on one test server fight each other and checks whom the server picks, what both sides
 * can read afterwards and who is paid. Enter creates a role, logs it in and publishes its fleets;
 * the role entered last is the one that plays, so a defender has to be entered before the
 * attacker. AttackOnCruise and AttackTeam start a battle and return the opponent with the id of
 * the record. Report, Records and Notices then work for whoever is logged in, and Become changes
 * sides. Other tests write to the roles or the database directly to set up clocks, damage or long
 * pauses.
 */
using Server;

namespace ClientTests;

/// <summary>Battles between players, as the real server arranges and remembers them.</summary>
public sealed class MatchTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each case, so no roles or matches carry over from one case
    /// to the next.
    /// </summary>
    private readonly TestServer server = new();

    /// <summary>
    /// Looked up at each use, so after a new login it gives the fleet of the current data and not
    /// one kept from before.
    /// </summary>
    private static DataCruiseFleet patrol => QXWorldData.cruiseFleets.Get(1)!;
    private static DataP5v5Fleet team => QXWorldData.p5v5Fleets.Get(1)!;

    public void Dispose() => server.Dispose();

    /// <summary>
    /// Covers both modes and both outcomes. The first report has to stand, and the defender's
    /// record has to show the opposite of the attacker's.
    /// </summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void BothSidesFindTheSameResult(bool onCruise, bool attackerWins)
    {
        var defender = Enter("Defender");
        Enter("Attacker");
        var (opponent, recordId) = onCruise ? AttackOnCruise() : AttackTeam();
        Assert.Equal(defender, opponent["id"]!.text!);
        var fleets = onCruise ? "cruiseFleets" : "p5v5Fleets";
        Assert.Equal(["id", "playerBase", "talentTech", "genericUnits", "customUnits", "parts", fleets], opponent.fields);

        // The second report is that of a game which has missed the answer, or lies.
        Report(onCruise, attackerWins, recordId);
        Report(onCruise, !attackerWins, recordId);
        Assert.Equal([(recordId, attackerWins)], Records(onCruise));

        Become(defender);
        Assert.Equal([(recordId, !attackerWins)], Records(onCruise));
    }

    /// <summary>
    /// The attacker resets the battle without reporting a victory, and this counts as a win for the
    /// defender.
    /// </summary>
    [Fact]
    public void ADefenceIsNoticedWhenTheBattleIsOverAndRewardedOnce()
    {
        var defender = Enter("Defender");
        var attacker = Enter("Attacker");
        AttackOnCruise();
        Become(defender);
        // The battle is still open here, so there is nothing to tell the defender yet.
        Assert.Empty(Notices());

        Become(attacker);
        Session.Await(patrol.DTRL_BattlePlayReset());
        Become(defender);
        Assert.Equal(1, QXWorldData.heart.pvpDefenceNoticeCount);
        var notices = Notices();
        Assert.Equal((1, 0), (notices.totalWin, notices.totolLose));
        Assert.True(Session.Await(DataAPI.CruisePVPRecord_DefenceNoticeAck(notices, null, "")).isRspOK);
        // The same notices once more have to be refused, or a repeated request would be paid
        // twice. AllowError is needed because the refusal is expected.
        var again = DataAPI.CruisePVPRecord_DefenceNoticeAck(notices, null, "")!.AllowError();
        Assert.Equal(RspCode.GameError_DataNeedUpdate, Session.Await(again).rspCode);
    }

    /// <summary>
    /// Deleting the records must not take the pending notice with it. Only after the notice has
    /// been acknowledged does a second deletion leave the list empty.
    /// </summary>
    [Fact]
    public void ADefenceIsPaidThoughItsRecordWasDeletedBeforeTheNotice()
    {
        var defender = Enter("Defender");
        Enter("Attacker");
        AttackOnCruise();
        Session.Await(patrol.DTRL_BattlePlayReset());
        Become(defender);
        DeleteAll();
        var notices = Notices();
        Assert.Equal(1, notices.totalWin);
        Assert.True(Session.Await(DataAPI.CruisePVPRecord_DefenceNoticeAck(notices, null, "")).isRspOK);
        DeleteAll();
        Assert.Empty(Records(onCruise: true));

        static void DeleteAll()
        {
            var records = new DataCruisePVPRecordList();
            records.FillDataFromRsp(Session.Await(DataAPI.CruisePVPRecord_Get()));
            Session.Await(DataAPI.CruisePVPRecord_Delete(records));
        }
    }

    /// <summary>
    /// The match is made to have closed long ago, and the defender acknowledges what he finds. In
    /// cruise mode this settles the matter and the late victory is recorded as a loss; in team mode
    /// the victory still counts.
    /// </summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void AVictoryAfterALongPauseCountsUnlessTheDefenderWasPaidForIt(bool onCruise, bool counts)
    {
        var defender = Enter("Defender");
        var attacker = Enter("Attacker");
        var (_, recordId) = onCruise ? AttackOnCruise() : AttackTeam();
        // The server reads closes from the table, so writing 1 there replaces the waiting. The
        // database is closed again before the next request.
        using (var database = new Database(server.folder)) database.Execute("UPDATE matches SET closes = 1");

        Become(defender);
        if (onCruise) Session.Await(DataAPI.CruisePVPRecord_DefenceNoticeAck(Notices(), null, ""));
        else
        {
            var attacks = new DataP5v5RecordList();
            attacks.FillDataFromRsp(Session.Await(DataAPI.P5v5Record_GetDefenceNotice()));
            Session.Await(DataAPI.P5v5Record_DefenceNoticeAck(attacks, null));
        }

        Become(attacker);
        Report(onCruise, hasWon: true, recordId);
        // A contrary report follows in both modes, to show that it cannot overturn what was
        // decided before.
        Report(onCruise, hasWon: false, recordId);
        Assert.Equal([(recordId, counts)], Records(onCruise));
    }

    /// <summary>
    /// Creates one role for each entry, every one spoiled or put out of reach in a single way, so
    /// that an entry wrongly accepted is not covered up by another. With none of them eligible the
    /// search has to fall back on a rival of the ladder.
    /// </summary>
    [Fact]
    public void DamagedAndHiddenFleetsAreSkippedForARival()
    {
        Action<Json>[] faults =
        [
            role => role["parts"]![0].Set("n", "NoSuchHull"),
            role => role["parts"]![1].Set("l", -3),
            role => role["parts"]![1].Set("q", "text"),
            role => role["customUnits"]![0].Set("rootId", 77),
            role => role["customUnits"]![0].Set("nickName", "<size=999>I"),
            role => role["customUnits"]![0].Set("nickName", new string('W', 100_000)),
            role => role["p5v5Fleets"]![0].Set("c", Json.Array([1, 1])),
            role => role["p5v5Fleets"]![0].Set("u", false),
            role => role["p5v5Fleets"]![0].Set("c", Json.Array([0, 0, 0, 0, 0, 0, 1])),
            role => role.Set("p5v5Fleets", Json.Parse("""[{"u": true}]""")),
            role => role["parts"]![0].Set("n", role["parts"]![1]["n"]!.text!),
            role => role["customUnits"]![0].Set("spAdds", Json.Array([0, 0, 0, 0, 0, 0])),
            role => role.Set("talentTech", new string('0', 500)),
            role => role.Set("p5v5Fleets", Json.Array([7])),
            role => role["playerBase"]!.Set("level", 50),
        ];
        var sound = server.roles.Find(Enter("Attacker"))!.data;
        foreach (var fault in faults)
        {
            // Each change goes to a fresh copy; applied to the same data they would add up, and
            // the first would hide the rest.
            var data = sound.Clone();
            fault(data);
            server.roles.Create("other", data);
        }
        // The copies all bear the name Attacker, so the ending shows that none of them was chosen.
        Assert.EndsWith("[AI]", AttackTeam().opponent["playerBase"]!["nickName"]!.text!);
    }

    /// <summary>
    /// The attacker's own stored role gets a hull unknown to the server. New searches then find
    /// nobody, but the battle prepared earlier can still start, and the player stays logged in.
    /// </summary>
    [Fact]
    public void AHullThatTheServerDoesNotKnowEndsNoGame()
    {
        var id = Enter("Attacker");
        // Has to come before the damage, since the later start of the patrol relies on the
        // opponent prepared here.
        Session.Await(patrol.cruiseEnemy.DTRL_PreparePVP(patrol));
        var attacker = server.roles.Find(id)!;
        attacker.data["parts"]![0].Set("n", "NoSuchHull");
        server.roles.Save(attacker);

        Assert.Equal(RspCode.GameError_PVPNoPlayerMatched, Session.Await(team.DTRL_BattlePlayStart()).rspCode);
        Assert.True(Session.Await(patrol.DTRL_BattlePlayStart(0)).isRspOK);
        Assert.Equal(RspCode.GameError_PVPNoPlayerMatched, Session.Await(patrol.cruiseEnemy.DTRL_PreparePVP(patrol)).rspCode);
        Assert.True(GameClient.isLoginOK);
    }

    /// <summary>
    /// With 99 roles all are returned; with 200 only 100 are. Asking for one role by its id must
    /// find it regardless of that limit.
    /// </summary>
    [Fact]
    public void OfManyRolesASearchReadsAHundredByChance()
    {
        using var database = new Database(server.folder);
        var matchmaker = new Matchmaker(database, server.roles);
        AddRoles(99);
        Assert.Equal(99, Drawn().Count);
        AddRoles(101);
        var (first, second) = (Drawn(), Drawn());
        Assert.Equal((100, 100), (first.Count, second.Count));
        // Both draws are sorted, so they differ only if their members differ; the same hundred in
        // another order would not pass.
        Assert.NotEqual(first.Order(), second.Order());
        Assert.All(first, id => Assert.Single(matchmaker.Exposed(MatchMode.p5v5, id)));

        List<string> Drawn() => [.. matchmaker.Exposed(MatchMode.p5v5).Select(other => other.roleId)];

        void AddRoles(int count)
        {
            for (var i = 0; i < count; i++) server.roles.Create("", Json.Parse("""{"p5v5Fleets": [{"id": 1, "u": true}]}"""));
        }
    }

    /// <summary>
    /// The level is high but the fleet's score is low, and the rivals have to follow the score.
    /// Twelve battles give a repetition enough chances to show up.
    /// </summary>
    [Fact]
    public void AWeakFleetMeetsWeakRivalsAtAnyLevelAndNoneTwiceInARow()
    {
        Enter("Veteran", role =>
        {
            role["playerBase"]!.Set("level", 60);
            role["p5v5Fleets"]![0].Set("b", 12);
        });
        var ownScore = team.GetScore(QXWorldData.player, useCache: false);
        var lastMet = "";
        for (var battle = 0; battle < 12; battle++)
        {
            // Find is expected to know the opponent, so meeting anyone but a rival of the ladder
            // fails the test too.
            var rival = Rivals.Find(AttackTeam().opponent["id"]!.text!)!;
            Assert.InRange(rival.List("p5v5Fleets")[0]["r"]!.whole, 1, ownScore);
            Assert.NotEqual(lastMet, rival.id);
            lastMet = rival.id;
        }
    }

    /// <summary>
    /// The defender comes first and third, and someone else in between, because nobody is met twice
    /// in a row. His second patrol must neither count as another opponent nor bring him back
    /// sooner.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheOnlyPlayerWhoFitsComesEverySecondTimeThoughHeHasTwoPatrolsOut(bool onCruise)
    {
        var defender = server.roles.Find(Enter("Defender"))!;
        var second = defender.List("cruiseFleets")[0].Clone();
        // The copy needs an id of its own, or both patrols would be the same fleet to the server.
        second.Set("id", 2);
        defender.data["cruiseFleets"]!.Add(second);
        server.roles.Save(defender);

        Enter("Attacker");
        var met = Enumerable.Range(0, 3).Select(_ => (onCruise ? AttackOnCruise() : AttackTeam()).opponent["id"]!.text!).ToList();
        Assert.Equal([true, false, true], met.Select(id => id == defender.id));
    }

    /// <summary>
    /// One unsound pilot is enough to make the whole snapshot null. Besides the sound pilot the
    /// cases have an unknown name, a quality of 9 and an id of two billion.
    /// </summary>
    [Theory]
    [InlineData(1, "Skill", 2, true)]
    [InlineData(1, "Nobody", 2, false)]
    [InlineData(1, "Skill", 9, false)]
    [InlineData(2_000_000_000, "Skill", 2, false)]
    public void OnlySoundPilotsAreHandedOut(int id, string name, int quality, bool isHandedOut)
    {
        var role = Trained.NewData();
        Patrol.AtSea(role);
        Admiral.Unit(role, "Human_Cruiser").Field("d").Add(new DataDriver { id = id, name = name, quality = quality }.ToJsonObject());
        Assert.Equal(isHandedOut, FleetSnapshot.Of(new Role("other", "", role), MatchMode.cruise, 1) is not null);
    }

    /// <summary>
    /// Nine days without a reckoning bring four raids on the patrol, and the count in the heart has
    /// to match the list. The team is switched off, so it gets no record at all.
    /// </summary>
    [Fact]
    public void RivalsRaidOnlyFleetsThatAreOut()
    {
        var longAgo = DateTime.Now.AddDays(-9).ToTimestamp();
        Enter("Sailor", role =>
        {
            role.Set(RivalRaids.reckonedUntil, longAgo);
            role["cruiseFleets"]![0].Set("a", longAgo);
            role["p5v5Fleets"]![0].Set("u", false);
        });
        Session.Relogin();
        Assert.Equal((4, 4), (QXWorldData.heart.pvpDefenceNoticeCount, Notices().Count));
        Assert.Empty(Records(onCruise: false));
    }

    /// <summary>
    /// The last settlement lies eight days back, so a week's end is due. The game has to end the
    /// cruise first, and then the server's copy must show an empty departure as well.
    /// </summary>
    [Fact]
    public void TheEndOfAWeekBringsTheFleetsHomeOnBothSides()
    {
        Enter("Sailor", role => role.Set(WeeklySettlement.settledAt, DateTime.Now.AddDays(-8).ToTimestamp()));
        Lobby.Enter();
        Session.Until(() => !patrol.isInCruising, TestGame.frame);
        Assert.Equal("", Session.stored["cruiseFleets"]![0]["a"]!.text!);
    }

    /// <summary>
    /// All times are set a year ahead. If the server waited for them to pass, nothing would be
    /// settled for a year, so it has to bring them back to the present.
    /// </summary>
    [Fact]
    public void AClockThatHasOnceBeenAheadStopsNeitherWeeksNorRaids()
    {
        string[] fields = [WeeklySettlement.settledAt, "weekSettlingTS", RivalRaids.reckonedUntil];
        var nextYear = DateTime.Now.AddYears(1).ToTimestamp();
        Enter("Sailor", role => Array.ForEach(fields, field => role.Set(field, nextYear)));
        Assert.False(Session.Await(DataAPI.ServerState_Get()).dataRsp!["weekGenericSettle"]!.flag);
        var stored = Session.stored;
        // weekSettlingTS is set above but not looked at here. The range reaches back to the start
        // of yesterday and ends now, so a time still in the future fails.
        foreach (var field in (string[])[WeeklySettlement.settledAt, RivalRaids.reckonedUntil])
            Assert.InRange(KestJSONObjectReader.ReadDateTimeTS(stored, field), DateTime.Today.AddDays(-1), DateTime.Now);
    }

    /// <summary>
    /// Doubling the start of the first match moves it decades ahead. Sorted by that time alone the
    /// first match would stay the latest, yet the second has to be told.
    /// </summary>
    [Fact]
    public void TheLastAttackIsToldThoughAnEarlierOneWasDatedByAClockAhead()
    {
        Enter("Attacker");
        AttackTeam();
        using (var database = new Database(server.folder)) database.Execute("UPDATE matches SET began = 2 * began");
        var (_, recordId) = AttackTeam();
        var told = Session.Await(DataAPI.P5v5Record_GetLastOne(team.id)).dataRsp!["p5v5Record"]!;
        Assert.Equal(recordId, told["id"]!.text!);
    }

    /// <summary>
    /// The language has to be set before the start. The mark [AI] is cut from the names because its
    /// Latin letters would fail the check by themselves.
    /// </summary>
    [Fact]
    public void AChinesePlayerMeetsRivalsWithChineseNames()
    {
        TestGame.language = Language.ChineseSimplified;
        TestGame.Start(server: server);
        var player = server.roles.Find(DataUser.instance!.id)!;
        var rivals = Rivals.ladder.Select(rival => Rivals.Find(rival.id, player)!).ToList();
        var ships = rivals.SelectMany(rival => rival.List("customUnits")).Select(design => design["nickName"]!.text!);
        string[] names = [.. rivals.Select(rival => rival.nickName.Replace("[AI]", "")), .. ships];
        Assert.All(names, name => Assert.DoesNotMatch("[A-Za-z]", name));
    }

    /// <summary>
    /// Loads each rival the way the game loads an opponent and compares the score it works out with
    /// the one the ladder states.
    /// </summary>
    [Fact]
    public void EveryRivalIsAsStrongAsTheLadderSays()
    {
        TestGame.Start(server: server);
        Assert.All(Rivals.ladder, rival =>
        {
            // One player for each mode, so that the cruise fleet and the team do not mix their
            // ships and parts in one set of data.
            var (sailor, fighter) = (new PlayerData(), new PlayerData());
            sailor.LoadCruiseFleetPVP(FleetSnapshot.Of(rival, MatchMode.cruise, 1));
            fighter.LoadP5v5FleetPVP(FleetSnapshot.Of(rival, MatchMode.p5v5, 1));
            foreach (var player in (PlayerData[])[sailor, fighter]) player.CalcGlobal();
            AssertNear(sailor.cruiseFleets!.Get(1)!.GetScore(sailor, false), rival.List("cruiseFleets")[0]);
            AssertNear(fighter.p5v5Fleets!.Get(1)!.GetScore(fighter, false), rival.List("p5v5Fleets")[0]);
        });

        // The stated score may be a quarter off: for a computed 1000 anything from 750 to 1250
        // passes.
        static void AssertNear(int score, Json fleet) => Assert.InRange(fleet["r"]!.whole, score * 0.75, score * 1.25);
    }

    /// <summary>
    /// The role is stored with a score of 99999, far from the real one. A short stay in the lobby
    /// has to replace it on the server with the score computed without the cache.
    /// </summary>
    [Fact]
    public void AFleetWhoseScoreIsOutOfDateIsRatedAnewInTheLobby()
    {
        TestGame.Start(server: server, prepare: role => role.Set("p5v5Fleets", Json.Parse($$"""
            [{"id": 1, "l": 1, "t": "{{DateTime.Now.ToTimestamp()}}", "b": 3, "y": 0, "r": 99999, "u": true, "c": [1]}]
            """)));
        Lobby.Enter();
        Finger.Run(2);
        Assert.Equal(team.GetScore(QXWorldData.player, useCache: false), Session.stored["p5v5Fleets"]![0]!.Int("r"));
    }

    /// <summary>Logs a new role in, whose fleets are on a cruise and published.</summary>
    private string Enter(string name, Action<Json>? prepare = null)
    {
        TestGame.Start(server: server, prepare: role =>
        {
            var now = DateTime.Now.ToTimestamp();
            role.Set("nickName", name);
            role.Set("cruiseFleets", Json.Parse($$"""
                [{"id": 1, "l": 1, "t": "{{now}}", "a": "{{now}}", "b": 3, "p": 0, "w": 0, "y": 0, "u": ["", "Human_Cruiser"], "c": [1]}]
                """));
            role.Set("p5v5Fleets", Json.Parse($$"""[{"id": 1, "l": 1, "t": "{{now}}", "b": 3, "y": 0, "u": true, "c": [1]}]"""));
            // Runs last, so a test can change or replace anything set above, the fleets included.
            prepare?.Invoke(role);
        });
        // The fleets above are stored without a score. Marking the team's as dirty makes the push
        // send one, and settling makes sure the server has it before anyone searches for
        // opponents.
        team.dirtyScore = true;
        QXWorldData.LazyPushScore(false);
        Session.Settle();
        return DataUser.instance!.id;
    }

    /// <summary>Hands an earlier role to the account that is signed in, and logs in with it.</summary>
    private void Become(string roleId)
    {
        var role = server.roles.Find(roleId)!;
        using var database = new Database(server.folder);
        // The login goes by the account, so the role has to belong to the account that is signed
        // in. The id on the game's side is changed to match before the new login.
        database.Execute("UPDATE roles SET gid = $2 WHERE id = $1", role.id, DataUser.instance!.gid);
        DataUser.instance!.id = roleId;
        Session.Relogin();
    }

    private static (Json opponent, string recordId) AttackOnCruise()
    {
        var opponent = Session.Await(patrol.cruiseEnemy.DTRL_PreparePVP(patrol)).dataRsp!["pvp"]!;
        // The login between preparing and starting makes the game load the prepared opponent back
        // from the server, and the next line checks that it can still build the enemy from it.
        Session.Relogin();
        Assert.NotNull(patrol.cruiseEnemy.CreateEnemyInfo());
        return (opponent, Session.Await(patrol.DTRL_BattlePlayStart(0)).dataRsp!["pvpRecordId"]!.text!);
    }

    /// <summary>
    /// Needs no preparation: one request both finds the opponent and opens the record.
    /// </summary>
    private static (Json opponent, string recordId) AttackTeam()
    {
        var answer = Session.Await(team.DTRL_BattlePlayStart()).dataRsp!;
        return (answer["oppFleet"]!, answer["p5v5RecordId"]!.text!);
    }

    /// <summary>
    /// Builds the request by hand, so a result can be sent twice or contradict the first, whatever
    /// the game itself thinks of the battle. The name begins with the plural cruiseFleets but the
    /// singular p5v5Fleet.
    /// </summary>
    private static void Report(bool onCruise, bool hasWon, string recordId)
    {
        var body = GameClient.GenReqJson();
        body.Add(onCruise ? "pvpRecordId" : "p5v5RecordId", recordId);
        var name = $"{(onCruise ? "cruiseFleets" : "p5v5Fleet")}.battlePlay{(hasWon ? "Win" : "Lose")}";
        Assert.True(Session.Await(GameClient.RTRequestManager.StartParallel(name, body)).isRspOK);
    }

    /// <summary>
    /// Only the list of the chosen mode is filled; the other stays empty, so joining the two gives
    /// the records of one mode.
    /// </summary>
    private static List<(string id, bool isWin)> Records(bool onCruise)
    {
        var (patrols, teams) = (new DataCruisePVPRecordList(), new DataP5v5RecordList());
        if (onCruise) patrols.FillDataFromRsp(Session.Await(DataAPI.CruisePVPRecord_Get()));
        else teams.FillDataFromRsp(Session.Await(DataAPI.P5v5Record_Get()));
        return [.. patrols.Select(record => (record.id, record.isWin)), .. teams.Select(record => (record.id, record.isWin))];
    }

    /// <summary>
    /// Reading the notices does not settle them; that takes the acknowledgement, which needs this
    /// very list.
    /// </summary>
    private static DataCruisePVPRecordList Notices()
    {
        var notices = new DataCruisePVPRecordList();
        notices.FillDataFromRsp(Session.Await(DataAPI.CruisePVPRecord_GetDefenceNotice()));
        return notices;
    }
}
