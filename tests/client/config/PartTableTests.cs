/*
 * Reads parts, mappings, star-up costs and affixes from small tables written in the tests, and
 * checks what is kept, inherited, drawn or refused. Tables must be initialised before they are
 * asked, and the tests that match affixes with a part load the part table first, since a DataPart
 * starts with little more than a name. Load does this for parts and insists on success, so the
 * test of a table that must fail opens its content itself. Two tests share the affix rows in the
 * constant; the one about chances builds its own.
 */
namespace ClientTests.Config;

public class PartTableTests
{
    public PartTableTests()
    {
        Engine.Restart(3);
        KestResourceManager.Create_Resources(null);
    }

    /// <summary>
    /// The name becomes the file name, and it is by this that the part is found later.
    /// </summary>
    private static void Load(params (string name, string text)[] parts)
    {
        Content.Open([.. parts.Select(part => ($"Data/Define/Part/{part.name}.xml", part.text))]);
        Assert.True(PartDefine.Init());
    }

    [Fact]
    public void ADefinitionKeepsItsOwnValuesAndInheritsElements()
    {
        Load(
            ("A", "<Part/>"),
            ("B", "<Part type='Weapon' sub='WeaponLight' quality='2' categoryFlag='x,,y'><Parent name='C'/>"
                + "<Info weaponUnitFinder='Near'/></Part>"),
            ("C", "<Part type='Weapon' sub='WeaponHeavy'><Generic powerCost='5' limitMainFrame='A,Z'/>"
                + "<Info><AttrBase/></Info><Icon name='gun'/></Part>"),
            ("D", "<Part><Parent name='none'/></Part>"));
        var bare = PartDefine.GetItem("A")!;
        // An empty definition is still a part: its type falls back on MainFrame, and its icon on
        // its own name.
        Assert.Equal((PartType.MainFrame, PartSub._Error, "Error", "A"), (bare.partType, bare.partSub, bare.categoryMain, bare.icon));
        // A missing categoryFlag gives a list with one empty text, whereas a missing
        // limitMainFrame gives null, so callers have to treat the two differently.
        Assert.Equal([""], bare.categoryFlag);
        Assert.Null(bare.limitMainFrame);

        // The fields come from the child's own text: B has no Generic, so its powerCost is 0
        // although its parent C says 5.
        var child = PartDefine.GetItem("B")!;
        Assert.Equal((0, "Near", "B"), (child.powerCost, child.weaponTargetFinder, child.icon));
        Assert.Equal(["x", "", "y"], child.categoryFlag);
        // The child's document does take over the Generic element that it lacked. Info stands in
        // both and isn't merged, so AttrBase stays out, and Icon isn't handed down at all.
        Assert.Equal("5", child.doc.SelectSingleNode("Part/Generic/@powerCost")!.Value);
        Assert.Null(child.doc.SelectSingleNode("Part/Info/AttrBase"));
        Assert.Null(child.doc.SelectSingleNode("Part/Icon"));
        Assert.Equal("Part.Load: part has parentPart,but cannot found it: D, parent=none", Assert.Single(TestLog.TakeErrors()));
        Assert.Equal((PartType.Error, "", 0), (PartDefine.GetType("?"), PartDefine.GetIcon("?"), PartDefine.GetPowerCost("?")));
    }

    [Fact]
    public void AParentThatIsNoPartStopsTheTable()
    {
        // A parent that can't be found is only logged, as the test above shows, but one whose root
        // isn't <Part> makes Init fail for the whole table.
        Content.Open(("Data/Define/Part/A.xml", "<Unit/>"), ("Data/Define/Part/B.xml", "<Part><Parent name='A'/></Part>"));
        Assert.False(PartDefine.Init());
        Assert.Contains("PartDefine Init fail: A, the parent of B, has no <Part>", Assert.Single(TestLog.TakeErrors()));
    }

    [Fact]
    public void PartsAreDrawnByQualityAndKind()
    {
        const string gun = "type='Weapon' sub='WeaponLight'";
        Load(
            ("Hull", "<Part/>"), ("Never", $"<Part {gun} weight='0.00001'/>"),
            ("Gun", $"<Part {gun} quality='4' package='P' cLevelRequire='7'/>"),
            ("Best", $"<Part {gun} quality='6' weight='2'/>"), ("Beyond", $"<Part {gun} quality='10'/>"), ("Bad", "<Part type='Gun'/>"));
        // Hull and Never give no quality, yet only one part counts under -1. Best alone counts
        // under 6, and Beyond, at 10, doesn't count under 9.
        Assert.Equal((1, 1, 0), (PartDefine.GetWEAll(-1).Count, PartDefine.GetWEAll(6).Count, PartDefine.GetWEAll(9).Count));
        // The filter sees the package and level that the XML gave. Gun is the only light weapon of
        // quality 4, so a filter that it doesn't meet leaves nothing to draw and gives null.
        Assert.Equal("Gun",
            PartDefine.GetWERType(4)[PartRType.WeaponLight].Get(condition => condition is { package: "P", cLevelRequire: 7 }));
        Assert.Null(PartDefine.GetWERType(4)[PartRType.WeaponLight].Get(condition => condition.package == ""));
        // A part can be known without being in the lists to draw from; one whose type isn't a
        // known word is left out altogether.
        Assert.True(PartDefine.Exists("Beyond"));
        Assert.False(PartDefine.Exists("Bad"));
        Assert.Equal(2, TestLog.TakeErrors().Length);
    }

    [Fact]
    public void StarUpCostsNameTheirPart()
    {
        Content.Open(
            ("Data/Define/PartMapping.xml",
                "<InfoPartMappingList><Mapping name='A' target='B' quality='2'>"
                + "<Usage usage='Up' target='C' quality='4'/></Mapping></InfoPartMappingList>"),
            ("Data/Define/PartStarUpCost.xml", """
                <InfoPartStarUpCostList><StarUpCost name="X">
                  <Star name="__Bind__" quality="3"/><Star name="__BindMapping__" starRequire="2"/>
                    <Star name="__BindMapping#Up__"/><Star name="Z"/>
                </StarUpCost></InfoPartStarUpCostList>
                """));
        Assert.True(InfoPartMapping.Init() && InfoPartStarUpCost.Init());
        // The star counts rows from 0. __Bind__ is the bound part A itself, with the row's quality
        // 3; __BindMapping__ follows the mapping of A to B and takes its quality 2; #Up picks the
        // usage Up, so C and 4. Z is a plain name, and -1 stands for a value not given. Star 4 is
        // past the last row and gives false.
        var costs = Enumerable.Range(0, 4).Select(star =>
        {
            Assert.True(InfoPartStarUpCost.Get("X", "A", star, out var name, out var quality, out var starRequire));
            return (name, quality, starRequire);
        });
        Assert.Equal([("A", 3, -1), ("B", 2, 2), ("C", 4, -1), ("Z", -1, -1)], costs);
        Assert.False(InfoPartStarUpCost.Get("X", "A", 4, out _, out _, out _));
        // A part without a mapping maps to itself, with no quality.
        Assert.Equal(("?", -1), (InfoPartMapping.Get("?", out var none), none));
        TestLog.Expect("starUpCostName=X, star=4", "no item found");
    }

    [Fact]
    public void APartTravelsAsOneText()
    {
        // Seven fields parted by bars, the last holding affix ids of four letters each.
        // "aaaabbbbcc" gives two ids, and the two letters left over are dropped, so they are
        // missing when the part is written out again.
        var part = new InfoPartData("Gun|3|20|5|1|2|aaaabbbbcc");
        Assert.Equal(("Gun", 3, 20, 5, 1, 2, "aaaa", "bbbb", ""),
            (part.n, part.q, part.i, part.l, part.s, part.p, part.a1, part.a2, part.a3));
        Assert.Equal("Gun|3|20|5|1|2|aaaabbbb", part.Clone().ToSimpleString());
        Assert.Equal("""{"n":"Gun","q":3,"i":20,"l":5,"s":1,"p":2,"a":"aaaabbbb"}""", part.ToJsonObject().ToString());
        // A field that is empty or no number reads as 0, but too few fields, as in "Gun|3" or the
        // JSON with only a name, throw.
        Assert.Equal((0, 0), (new InfoPartData("Gun|x|||||").q, new InfoPartData("Gun|x|||||").l));
        Assert.Throws<FormatException>(() => new InfoPartData("Gun|3"));
        Assert.Throws<FormatException>(() => new InfoPartData(Json.Parse("""{"n":"Gun"}""")));
    }

    /// <summary>
    /// Values are found by counting commas, so none may be lost. CCCC is switched off, DDDD has a
    /// quality of 9 that is refused with an error, and EEEE grants nothing.
    /// </summary>
    private const string affixes = """
        # active,id,version,name,category,quality,ilvl,weight,kind,...
        1,AAAA,,Sharp1,Q,2,10,5,C,WeaponAttackAdd,3,Global,,,,,,,,,,,,,,,,,,Y,,,
        1,BBBB,,Sharp2,Q,3,30,5,C,WeaponAttackAdd,6,Global,,,,,,,,,,,,,,,,,,H,,,G,Pack,Defence
        0,CCCC,,Old001,P,1,0,5,S,Laser,2,,,,,,,,,,,,,,,,,,,Y,,,
        1,DDDD,,Bad001,P,9,0,5,C,WeaponAttackAdd,6,,,,,,,,,,,,,,,,,,,,,,
        1,EEEE,,None01,P,1,0,5,C,,6,,,,,,,,,,,,,,,,,,,,,,
        """;

    [Fact]
    public void AffixesAreReadByColumn()
    {
        Content.Open(("Data/Info/affix.csv", affixes));
        Assert.True(InfoAffix.Init());
        var sharp = InfoAffix.Get("BBBB")!;
        Assert.Equal((CharType.WeaponAttackAdd, 6f, CharScope.Global, CharType.None),
            (sharp.charType1, sharp.baseValue1, sharp.scope1, sharp.charType2));
        // H in the column for light weapons sets the half flag and leaves the full one at 0; the Y
        // of other rows is the full fit.
        Assert.Equal((0, InfoAffix.enableWeaponLight, "G", "Pack", "Defence"),
            (sharp.enableFlag, sharp.enableHalfFlag, sharp.group, sharp.package, sharp.positionCategory));
        // For the kind S the next two columns are a skill and its added levels. A row that is
        // switched off can still be found by its id, and an empty last column reads as Attack.
        Assert.Equal((true, "Laser", 2, "Attack"), (InfoAffix.Get("CCCC")!.isSkill, InfoAffix.Get("CCCC")!.skillName,
            InfoAffix.Get("CCCC")!.skillLevelAdd, InfoAffix.Get("CCCC")!.positionCategory));
        // EEEE is active but missing here, and no error is logged for it.
        Assert.Equal(["AAAA", "BBBB"], InfoAffix.GetAll(true).Select(affix => affix.id));
        Assert.Equal((2, 1), (InfoAffix.countTotalPre, InfoAffix.countTotalPost));
        Assert.Equal(["BBBB"], InfoAffix.GetAffixPackage("Pack")!.Select(affix => affix.id));
        Assert.StartsWith("<color=#FF0000FF>[Error]</color>Affix._LoadLine fail[1,DDDD", Assert.Single(TestLog.TakeErrors()));
    }

    [Fact]
    public void AffixesGoOnlyOnPartsThatSuitThem()
    {
        Load(("Gun", "<Part type='Weapon' sub='WeaponLight'/>"), ("Plate", "<Part type='Armor' sub='ArmorLeft'/>"));
        Content.Open(("Data/Info/affix.csv", affixes));
        InfoAffix.Init();
        var gun = new DataPart { name = "Gun", affixIds = ["AAAA"] };
        // Works out the type from the name by way of the part table, so it has to run before Check
        // can compare the part with an affix.
        gun.CalcType();
        Assert.False(InfoAffix.Check("AAAA", gun));
        Assert.False(InfoAffix.Check("BBBB", gun));
        Assert.False(InfoAffix.Check("CCCC", gun));
        // Taking AAAA off is all that changes, so BBBB was refused for what the gun already had.
        gun.affixIds.Clear();
        Assert.True(InfoAffix.Check("BBBB", gun));
        var plate = new DataPart { name = "Plate" };
        plate.CalcType();
        // BBBB has a flag for light weapons only, so armour can't bear it.
        Assert.False(InfoAffix.Check("BBBB", plate));
        TestLog.Expect("Affix._LoadLine fail");
    }

    [Fact]
    public void AffixesAreRolledByFitAndWeight()
    {
        PartTables.SignIn();
        // The grant fills three columns at once: characteristic, value and scope.
        static string Line(string id, int quality, int ilvl, string grant, string light = "Y", string package = "") =>
            $"1,{id},,{id}1,Q,{quality},{ilvl},10,C,{grant},,,,,,,,,,,,,,,,,,{light},,,,{package}";
        var data = new DataPart { name = "Gun", quality = 3, ilvl = 20, level = 1 };
        data.CalcMemoryData();
        var gun = Part.CreateSinglePartForShow(data)!;
        PartTables.Load(InfoAffix.Init, ("Data/Info/affix.csv", string.Join('\n',
            Line("Full", 3, 20, "WeaponAttackAdd,1,Self"), Line("Half", 3, 0, "ShieldHpAdd,1,Global", light: "H"),
            Line("Weak", 1, 0, "WeaponAttackAdd,1,Self"), Line("Late", 4, 21, "WeaponAttackAdd,1,Self"),
            Line("Else", 3, 0, "ShieldHpAdd,1,Self"),
            Line("Paid", 3, 0, "WeaponAttackAdd,1,Self", package: "Locked"), Line("Wide", 3, 0, "WeaponAttackAdd,1,Self", light: ""))));
        var reduce = ConfigPartRandom._.AffixRandom;
        (reduce.weightReduceH, reduce.weightReduceD2) = (0.6f, 0.4f);

        const int rolls = 5000;
        // Each row weighs 10. Full keeps it, Half is cut by 0.6 to 6, and Weak, two qualities
        // below the gun, by 0.4 to 4. Of 20 in all that is 5, 3 and 2 tenths. With 5000 rolls
        // chance moves a share by less than one hundredth as a rule, far from the half tenth that
        // would change the rounding. The other four rows must never come up.
        var shares = Enumerable.Range(0, rolls).CountBy(_ => InfoAffix.Random(gun, InfoAffix.Category.Pre)!.id)
            .Select(drawn => (drawn.Key, Math.Round(10.0 * drawn.Value / rolls)));
        Assert.Equal([("Full", 5), ("Half", 3), ("Weak", 2)], shares.Order());
        // Late is above the gun in quality and level and is never drawn by Random, but a draw for
        // quality 4 does give it.
        Assert.Equal("Late", InfoAffix.QualityRandom(gun, 4, InfoAffix.Category.Pre)!.id);
        Assert.Null(InfoAffix.Random(gun, InfoAffix.Category.Post));
    }
}
