/*
 * Checks how the KestXmlDictionary types fill themselves from XML. Read wraps a case's fragment in
 * a Holder and puts a Last element behind it, so a dictionary that read past its own end tag would
 * swallow that element. One theory compares the entries, flattened to one string, the other
 * expects null and a logged failure.
 */
using System.Text;
using System.Xml.Serialization;

namespace ClientTests.Data;

public class XmlDictionaryTests
{
    public XmlDictionaryTests() => Engine.Restart();

    public class Holder
    {
        public KestXmlDictionary_ContentInt Counts = [];
        public KestXmlDictionary_Value Values = [];
        public KestXmlDictionary_ItemValue Items = [];
        public KestXmlDictionary_Item<Gun> Guns = [];
        public KestXmlDictionary_Id_Item<Gun> ById = [];
        public string Last = "";
    }

    public class Gun
    {
        [XmlAttribute] public string name = "";
        [XmlAttribute] public int id;
    }

    /// <summary>
    /// Returns null when an entry cannot be read, since the failure is logged rather than thrown.
    /// </summary>
    private static Holder? Read(string content) =>
        KestXmlSerialize.Deserialize<Holder>("test", Encoding.UTF8.GetBytes($"<Holder>{content}<Last>seen</Last></Holder>"),
            KestFile.EncryptionMode.None);

    /// <summary>
    /// An empty Missile counts as 0, and D is found although it is nested in C. Entries without a
    /// key, such as a Gun with no name or with id 0, are left out.
    /// </summary>
    [Theory]
    [InlineData("<Counts><Laser>1</Laser><Missile></Missile><Shield>3</Shield></Counts>", "Laser=1 Missile=0 Shield=3")]
    [InlineData("<Values><A value='1'></A><B value='2'/><C><D value='4'/></C></Values>", "A=1 B=2 C= D=4")]
    [InlineData("<Items><Item name='a' value='x'></Item><Other name='b'/><Item value='y'/><Item name='c'/></Items>", "a=x c=")]
    [InlineData("<Items/>", "")]
    [InlineData("<Guns><Gun/><Gun name='a' id='1'></Gun><Gun name='b'/></Guns>", "a=1 b=0")]
    [InlineData("<ById><Gun id='7' name='p'/><Gun id='0'/><Gun id='7' name='q'/></ById>", "7=p")]
    public void ReadsItsEntriesAndNothingBehindThem(string content, string expected)
    {
        var holder = Read(content)!;
        var entries = holder.Counts.Select(pair => $"{pair.Key}={pair.Value}")
            .Concat(holder.Values.Concat(holder.Items).Select(pair => $"{pair.Key}={pair.Value}"))
            .Concat(holder.Guns.Select(pair => $"{pair.Key}={pair.Value.id}"))
            .Concat(holder.ById.Select(pair => $"{pair.Key}={pair.Value.name}"));
        Assert.Equal(expected, string.Join(' ', entries));
        Assert.Equal("seen", holder.Last);
        // Of two entries with id 7 the first stays, and the second is only logged.
        if (content.Contains("ById")) TestLog.Expect("duplicated key :7");
    }

    [Theory]
    [InlineData("<Guns><Gun name='a'/><Gun name='a'/></Guns>")]
    [InlineData("<Guns><Ship name='a'/></Guns>")]
    [InlineData("<Counts><A>x</A></Counts>")]
    [InlineData("<ById><Gun name='a'/></ById>")]
    public void AWrongEntryMakesTheFileUnreadable(string content)
    {
        Assert.Null(Read(content));
        TestLog.Expect("[test] Deserialize from data-stream failed");
    }
}
