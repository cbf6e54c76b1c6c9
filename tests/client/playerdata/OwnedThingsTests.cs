/*
 * Checks the data classes behind a player's parts, ship designs, pilots and units: how they are
 * read and written, numbered, repaired and scored. The constructor loads the part tables with a
 * fixed seed before each case, and Part and Unit build small records in the server's JSON form.
 * Most tests fill a list or an object from such records and read the result back; where an error
 * is expected, they take it from TestLog before going on, so that the next count starts from
 * nothing.
 */
namespace ClientTests;

/// <summary>The parts, ships and pilots of a player.</summary>
public class OwnedThingsTests
{
    public OwnedThingsTests() => PartTables.Begin(seed: 5);

    /// <summary>
    /// With id 0 the list gives the part its number when it is added. The doubled dollar sign makes
    /// double braces the placeholders, so the single braces stay plain JSON.
    /// </summary>
    private static DataPart Part(int id, string name) =>
        new(Json.Parse($$"""{"id": {{id}}, "n": "{{name}}", "q": 1, "i": 1, "l": 1, "s": 0, "p": 0, "a": ""}"""));

    /// <summary>
    /// The root is the id of the part that the unit stands on; the other ids become slots in the
    /// order given.
    /// </summary>
    private static Json Unit(int id, int root, params int[] parts)
    {
        var slots = Json.Array(parts.Select(part => new Json { { "n", "" }, { "id", part } }));
        return new() { { "id", id }, { "rootId", root }, { "nickName", "" }, { "spAdds", Json.Array(1) }, { "slots", slots } };
    }

    [Fact]
    public void PartsComeInALongAndAShortForm()
    {
        // Needed before CopyMine below, which takes the user id of the shared part from here.
        DataUser.instance = new DataUser { id = "ann" };
        // Ten fields divided by bars: id, name, quality, item level, level, star, potential,
        // affixes, state and user flag. Affix ids are four characters long, so AT01HP0 yields AT01
        // and the three characters left over are dropped.
        var part = new DataPart("7|Gun|2|30|5|1|4|AT01HP0|new|01");
        Assert.Equal((7, "Gun", 2, 30, 5, 1, 4), (part.id, part.name, part.quality, part.ilvl, part.level, part.star, part.potential));
        Assert.Equal(("AT01", "new", "01"), (Assert.Single(part.affixIds), part.state, part.userFlag));
        Assert.Equal("7|Gun|2|30|5|1|4|AT01|new|01", new DataPart(part.ToJsonObject()).ToSimpleString(true));
        Assert.Equal("", new DataPart("7|Gun||||||||").userFlag);
        // Empty number fields are accepted above, but a text that ends after the affixes, or a
        // word where a number belongs, throws.
        Assert.Throws<FormatException>(() => new DataPart("7|Gun|2|30|5|1|4|AT01"));
        Assert.Throws<FormatException>(() => new DataPart("7|Gun|two|30|5|1|4|AT01|"));

        // A clone loses its id, state and user flag, and keeps what makes up the part.
        Assert.Equal("0|Gun|2|30|5|1|4|AT01||", part.Clone().ToSimpleString(true));
        Assert.Equal(part.score, new DataPart(0, part.ToSimpleString(false)).score);
        // A reward lists its affixes under numbered keys. They are read by number and not in the
        // order of the JSON, with gaps allowed, so a2 comes before a8 and gives AT01LAST. The id
        // comes from the constructor's first argument.
        var reward = Json.Parse("""{"n": "Gun", "q": 1, "i": 2, "l": 3, "s": 4, "p": 5, "a8": "LAST", "a2": "AT01"}""");
        Assert.Equal("9|Gun|1|2|3|4|5|AT01LAST||", new DataPart(9, reward).ToSimpleString(true));
        var shared = new DataPartUser(new DataPartUser { serverId = 3 }.CopyMine(part).ToJsonObject());
        Assert.Equal((3, "ann", 7, PartType.Weapon), (shared.serverId, shared.userId, shared.id, shared.type));
    }

    /// <summary>
    /// The flag is a row of digits, one for each place. From 114, Lock_Set(2) gives 020 and so
    /// clears the first and third place, while HalfLock_Set(3) gives 103 and keeps the first. Both
    /// fill missing places with zeros, as in 003.
    /// </summary>
    [Theory]
    [InlineData("Gun", "", 0, "1", "020", "003")]
    [InlineData("Gun", "114", 92, "114", "020", "103")]
    [InlineData("Frame", "09", 12, "09", "020", "003")]
    public void MarksAreWorkedOutPlaceByPlace(string name, string marks, int order, string asNew, string locked, string halfLocked)
    {
        var part = new DataPart($"1|{name}|1|1|1|0|0|||{marks}");
        Assert.Equal((order, order > 0), (part.lockGroupOrder, part.isLock));
        Assert.Equal((asNew, locked, halfLocked),
            (part.CalcUserFlag_New_Set(), part.CalcUserFlag_Lock_Set(2), part.CalcUserFlag_HalfLock_Set(3)));
    }

    /// <summary>
    /// The bounds are inclusive: 120 is S+ already and 119 is still S. A score below zero gets the
    /// lowest letter instead of failing.
    /// </summary>
    [Theory]
    [InlineData(120, "S+")]
    [InlineData(119, "S")]
    [InlineData(60, "C")]
    [InlineData(-1, "D")]
    public void AScoreHasItsLetter(int score, string letter) =>
        Assert.Equal(letter, new DataPart { genericScore = score }.genericScoreLevel);

    [Fact]
    public void OfTwoPartsWithOneIdAWholeListKeepsTheLaterAndASegmentStops()
    {
        var reply = new Json
        {
            { "parts", Json.Array(Part(1, "Gun").ToJsonObject(), Part(1, "Frame").ToJsonObject(), Part(2, "Gun").ToJsonObject()) }
        };
        var parts = new DataPartList();
        parts.FillData(reply);
        // FillData lets the second part 1, the Frame, take the place of the Gun, logs it once and
        // goes on to part 2.
        Assert.Equal(["Frame", "Gun"], parts.all.Values.Select(part => part.name));
        Assert.Contains("the same part id found: &&number=1", Assert.Single(TestLog.TakeErrors()));
        // Empties the list for a fill in segments; without it the parts from the first fill would
        // clash with the same ids in the reply.
        parts.FillDataStart();
        parts.FillDataSegment(reply);
        // The segment ends at the repeated id, so part 2, which comes after it, isn't read at all.
        Assert.Equal(["Gun"], parts.all.Values.Select(part => part.name));
        Assert.Contains("DataPartList.FillDataCursor", Assert.Single(TestLog.TakeErrors()));
    }

    [Fact]
    public void APilotGetsTheHighestFreeNumber()
    {
        var unit = new DataGenericUnitEx(PlayerType.MainUser);
        DataDriver[] pilots = [new(), new(), new(), new()];
        Array.ForEach(pilots, unit.AddInList);
        Assert.True(unit.Remove(pilots[1]) && unit.Remove(pilots[2]) && !unit.Remove(pilots[2]));
        DataDriver[] later = [pilots[1], pilots[2], new()];
        Array.ForEach(later, unit.AddInList);
        // Pilots 1 and 4 remain, so 3 is given out before 2, and with the gap closed the next
        // number is 5. A pilot who returns doesn't get his old number back: the one who was 2 is
        // now 3.
        Assert.Equal([3, 2, 5], later.Select(pilot => pilot.id));
        Assert.Same(pilots[1], unit.GetDriver(3));
    }

    [Fact]
    public void ADesignKnowsWhatTheServerHasHeard()
    {
        Offline.SignIn(Offline.starter);
        var design = QXWorldData.customUnits.Get(1)!;
        // updateState makes the design remember what it has just written as known to the server;
        // the later checks for a change compare with that.
        var sent = design.ToJsonObject(updateState: true);
        Assert.Equal(design.GetScore(), new DataCustomUnit(QXWorldData.parts, sent).GetScore());
        // Part 99 isn't in the design, so a change to it must leave the score clean.
        Assert.False(design.CheckScoreChange() || design.CheckScoreDirtyWhenPartChange([Part(99, "Gun")]) || design.dirtyScore);
        QXWorldData.parts.Get(2)!.level += 5;
        // The level was raised behind the design's back, so CheckScoreChange has to find it;
        // dirtyScore is read after that call, and the order matters.
        Assert.True(design.CheckScoreChange() && design.dirtyScore);
    }

    [Fact]
    public void BrokenDesignsAreRepaired()
    {
        var parts = new DataPartList();
        foreach (var name in new[] { "Frame", "Gun", "Gun", "Frame", "NoSuchPart" }) parts.AddInList(Part(0, name));
        var units = new DataCustomUnitList(parts);
        // Part 2 is in two slots of the first unit and in the second one, 5 is unknown and 9 isn't there; the third unit stands on a gun.
        units.FillData(new Json { { "customUnits", Json.Array(Unit(1, 1, 2, 3, 2, 5, 9, 0), Unit(2, 4, 2), Unit(3, 3)) } });
        // Runs when both lists are filled, since it compares the slots with the parts and writes
        // installOn back to them.
        parts.Check(units, save: false);
        // Of 2, 3, 2, 5, 9, 0 the first 2 goes because the part comes again later, 5 and 9 go
        // because they can't be used, and the empty slot stays.
        Assert.Equal([3, 2, 0], units.Get(1)!.slots.Select(slot => slot.id));
        Assert.Empty(units.Get(2)!.slots);
        Assert.False(units.Has(3));
        Assert.Equal([1, 1, 1, 2, 0], parts.all.Values.Select(part => part.installOn));
        // The list holds five parts, but count leaves out those installed on a unit, which leaves
        // part 5.
        Assert.Equal(1, parts.count);
        // Both units stand on the same kind of frame, so the two equal guns make up the whole
        // difference.
        Assert.Equal(units.Get(2)!.GetScore() + 2 * parts.Get(2)!.score, units.Get(1)!.GetScore());
    }

    [Fact]
    public void TheLowestFreeNumberIsTakenNext()
    {
        var units = new DataGenericUnitList(PlayerType.Computer);
        foreach (var (id, name) in new[] { (1, "A"), (2, "B"), (4, "C"), (0, "D"), (0, "A") })
            units.AddInList(new DataGenericUnitEx(PlayerType.Computer) { id = id, name = name });
        // D comes with id 0 and gets 3, the gap between 2 and 4. The second A isn't added, because
        // the name is there already. The units stay in the order they were added.
        Assert.Equal([("A", 1), ("B", 2), ("C", 4), ("D", 3)], units.allUnits.Select(unit => (unit.name, unit.id)));
    }

    [Fact]
    public void PilotsServeInOpenSlotsOnly()
    {
        var unit = new DataGenericUnitEx(Json.Parse("""
            {"id": 1, "n": "Human_Fighter", "l": 3, "s": 0, "b": 5, "i": [1, 2, 9], "sl": [2, 0, 1],
             "d": [{"id": 1, "n": "Attack", "q": 0, "l": 6, "s": 0}, {"id": 2, "n": "Hull", "q": 0, "l": 1, "s": 0},
                 {"id": 3, "n": "Nobody", "q": 0, "l": 1, "s": 0}]}
            """), PlayerType.MainUser);
        Assert.Contains("A driver is not defined: Nobody", Assert.Single(TestLog.TakeErrors()));
        // Slot 0 is open and keeps pilot 1. Slot 1 has level 0, which is closed, so pilot 2 is
        // taken out. Slot 2 is open, but there is no pilot 9.
        Assert.Equal([1, 0, 0], unit.driverInstall);

        var units = new DataGenericUnitList(PlayerType.MainUser);
        units.AddInList(unit);
        var chars = new PlayerGlobalChars();
        units.SetGlobal(chars);
        var given = chars.FindUnitNameChars("Human_Fighter");
        var gunner = InfoDriver.Get("Attack");
        // The two types are those of the Attack pilot; the Hull pilot, who lost his closed slot,
        // adds nothing.
        Assert.Equal([gunner.charType, gunner.charType2], given.Select(characteristic => characteristic.type));
        // Five levels of his own; the second level of his slot makes it more.
        var trained = gunner.valueBase + 5 * gunner.valueLevelAdd;
        Assert.Equal((ConfigDriver._.SlotLevelUpAttrAdd + 1) * trained, given[0].valueFloat, 0.05f);
    }

    /// <summary>
    /// The boss and elite bases count for a computer's units. The same Alien_Boss1 in the player's
    /// hands starts from the plain 100.
    /// </summary>
    [Theory]
    [InlineData(PlayerType.MainUser, "Alien_Boss1", 100)]
    [InlineData(PlayerType.Computer, "Alien_Boss1", 900)]
    [InlineData(PlayerType.Computer, "EliteShip", 500)]
    [InlineData(PlayerType.Computer, "Alien_Fighter", 50)]
    public void AUnitsScoreDependsOnWhoseItIs(PlayerType owner, string name, int basic)
    {
        PartTables.LoadGrowth();
        PartTables.Load(ConfigGenericUnit.Init, ("Data/Config/GenericUnit.xml", """
            <GenericUnit><ScoreUnitBase value="100"/><ScoreComputerBossBase value="900"/><ScoreComputerEliteBase value="500"/>
            <ScoreComputerUnitBase value="50"/><ScoreLevelAddRate value="0.1"/><ScoreDriverAddPercent value="10"/>
              <ScoreDriverLevelAddPercent value="1"/></GenericUnit>
            """));
        // A star is worth half a level.
        var unit = new DataGenericUnitEx(owner) { name = name, level = 3, star = 2 };
        // Level 3 is two levels above the first and two stars add one more, so the rate is 1 + 3 *
        // 0.1 = 1.3; the computer's boss comes to 900 * 1.3 = 1170.
        Assert.Equal(basic * 1.3, unit.GetScore(), 1.0);
        // A pilot counts when his id is in a slot, the slot is open and he is in the unit's list,
        // so all three are set.
        unit.driverInstall.Add(1);
        unit.slotLevel.Add(1);
        unit.drivers.Add(1, new DataDriver { name = "Attack", level = 1 });
        // Ten percent times the factor for quality 0 gives the tenth; at level 1 the pilot adds
        // nothing for levels.
        Assert.Equal(basic * 1.3 * (1 + ConfigDriver._.ValueFactor[0] / 10), unit.GetScore(), 1.0);
    }

    [Fact]
    public void ARolledPartHasAnAffixOfItsQuality()
    {
        // The affixes are drawn at random, so one part would prove little.
        for (var roll = 0; roll < 50; roll++)
        {
            var part = PartRandom.CreatePart_NameQuality("Gun", 2, -1)!;
            var qualities = part.affixIds.Select(id => InfoAffix.Get(id)!.quality).ToList();
            // The count is checked first, since Max throws on an empty list. Two affixes are
            // expected, sorted from low to high quality, with the better one at least of the
            // part's own quality.
            Assert.True(qualities.Count == 2 && qualities.Max() >= 2 && qualities.SequenceEqual(qualities.Order()),
                string.Join(' ', part.affixIds));
            Assert.Equal(part.affixIds.Count, part.affixIds.Distinct().Count());
        }
        // A quality of 5 still gives a part, just without affixes, whereas an unknown name gives
        // null and a logged error.
        Assert.Empty(PartRandom.CreatePart_NameQuality("Gun", 5, -1)!.affixIds);
        Assert.Null(PartRandom.CreatePart_DefaultQPI("NoSuchPart"));
        TestLog.Expect("NoSuchPart");
    }

    [Fact]
    public void AParticipantBuildsEachDesignOnce()
    {
        var player = new PlayerData();
        player.LoadDefaultComputer(1, 2);
        var unit = player.prefabUnits!.GetOrCreate(player, "Patrol", 4, 1)!;
        Assert.Equal(("Frame", 4, 1), (unit.GetMainFrameName(), unit.GetLevel(), unit.GetStar()));
        Assert.Equal(["Gun1"], unit.slots.Select(slot => slot.name));
        // The gun and the frame are installed on the unit, and count leaves installed parts out.
        Assert.Equal(0, player.prefabParts!.count);
        // The design is kept by name: asking for level 9 and star 2 returns the same object, still
        // at level 4 and star 1.
        Assert.Same(unit, player.prefabUnits.GetOrCreate(player, "Patrol", 9, 2));
        Assert.Null(player.prefabUnits.GetOrCreate(player, "NoSuchUnit", 1, 0));
    }
}
