/*
 * Checks the JSON type and three ways of reading it: dotted paths with defaults, the looser access
 * for scripts, and filling a record's fields. Most checks parse a short text, read or change it,
 * and compare values or the text written back. That text shows field order and repeated names too,
 * which single lookups would hide.
 */
namespace ClientTests.Data;

public class JsonTests
{
    /// <summary>
    /// Repeated names, field order and long whole numbers survive: 9007199254740993 would be
    /// rounded if it went through a double. Empty, cut-off or otherwise invalid text gives null
    /// instead of an exception.
    /// </summary>
    [Theory]
    [InlineData("""{"b":1,"a":[true,null,"x\ny"],"b":2.5,"中":"</>"}""", """{"b":1,"a":[true,null,"x\ny"],"b":2.5,"中":"</>"}""")]
    [InlineData(""" { "a" : 1, /* note */ } """, """{"a":1}""")]
    [InlineData("12", "12")]
    [InlineData("9007199254740993", "9007199254740993")]
    [InlineData("", "null")]
    [InlineData("{\"a\":", "null")]
    [InlineData("<html>", "null")]
    [InlineData("""{"a":"\ud800"}""", "null")]
    public void KeepsWhatItReads(string text, string expected) => Assert.Equal(expected, Json.Parse(text).ToString());

    [Fact]
    public void AddingKeepsAFieldAndSettingMovesItToTheEnd()
    {
        var json = new Json { { "a", 1 }, { "b", 0.1f }, { "a", "x" } };
        Assert.Equal("""{"a":1,"b":0.1,"a":"x"}""", json.ToString());
        // Set removes both fields named a and puts one new field last. The float 0.1f is written
        // as 0.1, without the digits a widening to double would add.
        json.Set("a", Json.Array(1, json["b"]!));
        Assert.Equal("""{"b":0.1,"a":[1,0.1]}""", json.ToString());
        // The value of b is a number, which cannot take fields.
        Assert.Throws<InvalidOperationException>(() => json["b"]!.Add("c", 1));
    }

    [Fact]
    public void ReadersFollowPathsAndKeepDefaults()
    {
        var json = Json.Parse("""{"a":{"b":{"c":2.9,"t":"Ship|Base"}},"n":0,"list":"x,,y","time":"1000"}""");
        // 2.9 is cut to 2, not rounded. A stored 0 wins over the default, and a path that breaks
        // off midway gives the default.
        Assert.Equal((2, 0, 5), (KestJSONObjectReader.ReadInt(json, "a.b.c", 1), KestJSONObjectReader.ReadInt(json, "n", 5),
            KestJSONObjectReader.ReadInt(json, "a.x.c", 5)));
        Assert.Equal(UnitType.Ship | UnitType.Base, KestJSONObjectReader.ReadEnumCombin<UnitType>(json, "a.b.t"));
        Assert.Throws<ArgumentException>(() => KestJSONObjectReader.ReadEnum<UnitType>(json, "list"));
        // Enum.Parse alone would accept any number, so 77 has to be rejected separately.
        Assert.Throws<ArgumentException>(() => KestJSONObjectReader.ReadEnum<DefenceType>(Json.Parse("""{"t": "77"}"""), "t"));
        Assert.Equal(["x", "", "y"], KestJSONObjectReader.ReadStrList(json, "list")!);
        // The time is in milliseconds and may be a text: "1000" is one second after the epoch.
        Assert.Equal(DateTime.UnixEpoch.AddSeconds(1), KestJSONObjectReader.ReadDateTimeTS(json, "time").ToUniversalTime());
        Assert.Equal(KestDateTime.NO_INIT_DATETIME, KestJSONObjectReader.ReadDateTimeTS(null, "time"));
    }

    [Fact]
    public void ScriptsReadNumbersFromTexts()
    {
        var json = new KestLuaJson("""{"id":12,"text":"12","a":{"b":3},"list":[1,"2",3]}""");
        // ReadInt takes the text "12" but not the number 12, whereas ReadLong below does the
        // reverse.
        Assert.Equal((0, 12, 12), (json.ReadInt("id"), json.ReadInt("text"), json.Read("id")!.Int()));
        Assert.Equal((12L, 0L, 7L), (json.ReadLong("id", 7), json.ReadLong("text", 7), json.ReadLong("none", 7)));
        Assert.Equal((null, "d"), (json.ReadStr("id", "d"), json.ReadStr("none", "d")));
        Assert.Equal((3, 2, 0), (json.Read("list")!.ArrayLength(), json.Read("list")!.ReadInt(1), json.ArrayLength()));

        json.Write("a.c", 1);
        json.Write("x.y", true);
        // A number cannot hold a field, so this write changes nothing, as does the one at index 5
        // of a list of three.
        json.Write("id.z", 1);
        json.Write("id", "v");
        json.Read("list")!.Write(5, 1);
        // A text that is itself JSON is stored as the parsed array.
        json.Read("list")!.Write(0, "[4]");
        Assert.Equal("""{"text":"12","a":{"b":3,"c":1},"list":[[4],"2",3],"x":{"y":true},"id":"v"}""", json.ToString());

        // A deep clone leaves the original alone, while a shallow one shares the inner objects, so
        // the later write shows through.
        json.Clone(true).Write("a.b", 9);
        Assert.Equal(3, json.Read("a.b")!.Int());
        json.Clone(false).Write("a.b", 9);
        Assert.Equal(9, json.Read("a.b")!.Int());
    }

    public class Record
    {
        public int id;
        public string name = "";
        public float[] rates = [];
    }

    [Fact]
    public void RecordsAreFilledByFieldName()
    {
        // Order does not matter, the text "4" fits an int field, and a name without a field is
        // passed over.
        var record = Json.Parse("""{"name":"x","id":"4","rates":[1,2.5],"other":0}""").ToRecord<Record>()!;
        Assert.Equal((4, "x", 2.5f), (record.id, record.name, record.rates[1]));
    }
}
