/*
 * Checks XmlRecords, both directly and through KestXmlSerialize, on small record classes declared
 * here. The Read helper turns a failure into null plus a log entry, so the tests for bad input
 * look at both. Hull covers attributes, repeated elements, arrays and defaults, while Table covers
 * members that must be present.
 */
using System.Text;
using System.Xml;
using System.Xml.Serialization;

namespace ClientTests.Data;

public class XmlRecordsTests
{
    public XmlRecordsTests() => Engine.Restart();

    [XmlRoot("Ship")]
    public class Hull
    {
        [XmlAttribute] public string name = "none";
        /// <summary>
        /// The attribute is called class in the XML, and error messages quote that name rather than
        /// the field's.
        /// </summary>
        [XmlAttribute("class")] public QXUnitPosition position = QXUnitPosition.Tank;
        [XmlAttribute] public UnitType types;
        [XmlAttribute] public bool isBoss;
        [XmlElement("Growth")] public KestXmlValueGrowthFloat growth = new();
        [XmlElement("Gun")] public List<Gun> guns = [];
        public KestXmlFieldInt[] Crew = [];
        public string Story = "";
        /// <summary>
        /// Stays 3 although the XML of the test below holds an element of the same name.
        /// </summary>
        [XmlIgnore] public int ignored = 3;
        public KestXmlParam Info = new();
    }

    public class Gun
    {
        [XmlAttribute] public float rate = 1.5f;
    }

    public class Table
    {
        /// <summary>
        /// Being required makes a Table without this element unreadable instead of leaving the
        /// field null.
        /// </summary>
        public required KestXmlFieldInt Speed;
        /// <summary>
        /// Entries are named Rate instead of after their type, and fewer than two of them make the
        /// whole table unreadable.
        /// </summary>
        [Entries("Rate", 2)] public KestXmlFieldFloat[] Rates = [];
    }

    private static T? Read<T>(string xml) =>
        KestXmlSerialize.Deserialize<T>("test", Encoding.UTF8.GetBytes(xml), KestFile.EncryptionMode.None);

    /// <summary>
    /// The Guns with rate 9 sit inside Other and Info and must not reach the list, which takes
    /// direct children only. The empty Gun keeps its default rate of 1.5.
    /// </summary>
    [Fact]
    public void FillsARecordAndKeepsDefaults()
    {
        var hull = Read<Hull>("""
            <!-- a comment --><Ship name="Ark" types="Ship|Base" isBoss="yes" unknown="1">
              <Gun rate="2"/><Other><Gun rate="9"/></Other><Gun></Gun>
              <Info a="1" name="x"><Gun rate="9"/></Info>
              <Growth basic="10" addition1="2.5" formula="LevelUp"></Growth>
              <Crew><KestXmlFieldInt value="4"/><KestXmlFieldInt value="5"/></Crew>
              <Story>Long ago</Story><ignored>5</ignored>
            </Ship>
            """)!;
        Assert.Equal(("Ark", QXUnitPosition.Tank, UnitType.Ship | UnitType.Base, true, 3),
            (hull.name, hull.position, hull.types, hull.isBoss, hull.ignored));
        Assert.Equal([2, 1.5f], hull.guns.Select(gun => gun.rate));
        Assert.Equal(("x", 1), (hull.Info.name, hull.Info.GetInt("a")));
        // Basic 10 plus twice the addition of 2.5 gives 15 at 3, so the first step adds nothing.
        Assert.Equal(15, hull.growth.Get(3, 0));
        Assert.Equal([4, 5], hull.Crew.Select(field => field.value));
        Assert.Equal("Long ago", hull.Story);
    }

    /// <summary>
    /// Positions count from 1 and point at the name: in the first case isBoss starts at character
    /// 7, behind the tag name and a space.
    /// </summary>
    [Theory]
    [InlineData("<Ship isBoss='7x'/>", "isBoss=\"7x\" is no Boolean Line 1, position 7")]
    [InlineData("<Ship class='Cook'/>", "class=\"Cook\" is no QXUnitPosition (")]
    [InlineData("<Boat/>", "<Ship> was expected, not <Boat>")]
    [InlineData("", "Root element is missing")]
    public void TellsWhatIsWrongAndWhere(string xml, string message)
    {
        Assert.Null(Read<Hull>(xml));
        var errors = TestLog.TakeAll();
        Assert.StartsWith("[test] Deserialize from data-stream failed: ", Assert.Single(errors));
        // The full stop before the line information is dropped, so that the expected fragments
        // need not contain it.
        Assert.Contains(message, errors[0].Replace(". Line", " Line"));
    }

    [Theory]
    [InlineData("<Table><Speed value='1'/><Rates><Rate/><Rate/></Rates></Table>", null)]
    [InlineData("<Table><Rates><Rate/><Rate/></Rates></Table>", "<Table> lacks <Speed>")]
    [InlineData("<Table><Speed value='1'/><Rates><Rate/></Rates></Table>", "<Rates> has 1 of 2 entries")]
    public void AnIncompleteTableIsNotRead(string xml, string? message)
    {
        Assert.Equal(message is null, Read<Table>(xml) is not null);
        if (message is not null) TestLog.Expect(message);
    }

    [Fact]
    public void ReportsWhatNoMemberTakes()
    {
        var unknown = new List<string>();
        // The callback is static, so it is set back to null after the read; otherwise later reads
        // would still report into this list.
        XmlRecords.onUnknown = unknown.Add;
        Read<Hull>("<Ship nmae='Ark'><Gum/></Ship>");
        XmlRecords.onUnknown = null;
        Assert.Equal(["<Ship> has no attribute \"nmae\" (line 1, position 7)", "<Ship> has no element \"Gum\" (line 1, position 19)"],
            unknown);
    }

    [Fact]
    public void ReadsBackWhatItWrites()
    {
        var text = new StringBuilder();
        var hull = new Hull
        {
            name = "A & <B>",
            types = UnitType.Ship | UnitType.Base,
            guns = [new Gun { rate = 0.1f }],
            Crew = [new() { value = 7 }],
            Story = "x"
        };
        // The writer must be disposed before the text is read, as it may still hold buffered
        // output.
        using (var writer = XmlWriter.Create(text)) XmlRecords.Write(writer, hull, typeof(Hull));
        using var reader = XmlReader.Create(new StringReader(text.ToString()));
        var back = (Hull)XmlRecords.Read(reader, typeof(Hull));
        Assert.Equal((hull.name, hull.types, 0.1f, 7, "x"),
            (back.name, back.types, back.guns.Single().rate, back.Crew.Single().value, back.Story));
    }
}
