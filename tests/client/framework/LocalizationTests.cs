/*
 * Checks the localization from language list and XML files down to the label on screen. Most tests
 * pass small XML texts to Load, which opens them as content, chooses a language and then reads
 * them; two tests use the game's own content instead. KestLocalization is static, so the
 * constructor restarts the engine before each test, and sceneName is set where a lookup depends on
 * the scene. The later tests put localizing components on labels and check when the text, colour
 * and font change.
 */
using System.Text.RegularExpressions;
using System.Xml;

namespace ClientTests;

public class LocalizationTests
{
    /// <summary>
    /// The first field is the name a language is chosen by, the third its folder under Data/Lang,
    /// and the fifth the mark that font styles compare with. The comment line and the mixed line
    /// ends are part of the test data.
    /// </summary>
    private const string languages = "# list\nEnglish,English,en,enVoice,En,System\r\nChineseSimplified,中文,cn,cnVoice,Cn,系统\n";

    public LocalizationTests() => Engine.Restart();

    /// <summary>
    /// Opens the content before InitEnv and LoadFromResources, which need the list and the files.
    /// The Chinese folder holds a single text, T.a, and no UI file.
    /// </summary>
    private static void Load(string common, string ui = "<Lang/>", string choice = "English")
    {
        Content.Open(("Data/Lang/List.txt", languages), ("Data/Lang/en/Common.xml", common), ("Data/Lang/en/UI.xml", ui),
            ("Data/Lang/cn/Common.xml", "<Lang><T><a>甲</a></T></Lang>"));
        KestLocalization.InitEnv(choice, ["Story"]);
        KestLocalization.LoadFromResources();
    }

    /// <summary>
    /// Klingon is not in the list, so it must give the same texts as Default.
    /// </summary>
    [Theory]
    [InlineData("Default", "{0} s", "Hitler")]
    [InlineData("ChineseSimplified", "{0}秒", "希特勒")]
    [InlineData("Klingon", "{0} s", "Hitler")]
    public void TheGameSpeaksTheChosenLanguage(string choice, string seconds, string forbidden)
    {
        Content.OpenGame();
        KestLocalization.InitEnv(choice, ["Story", "Shop", "Book"]);
        KestLocalization.LoadFromResources();
        Assert.Equal(seconds, KestLocalization.Get("Second"));
        Assert.True(KestLocalization.initializeAndNoError);
        // Check answers true for an acceptable text, so a forbidden word gives false.
        Assert.False(KestLocalization.badWordMask.Check(forbidden));
        Assert.Empty(TestLog.TakeAll());
    }

    /// <summary>A text that one language lacks, or whose places for values differ, is found here and not by a player.</summary>
    [Fact]
    [Trait("Category", "GameContent")]
    public void EveryLanguageHasEveryText()
    {
        // Describes each text as folder, type, name and places, so a text b of Fleet in folder UI
        // with "{1} of {0}" gives "UI Fleet.b {0}{1}". Places are sorted and counted once, because
        // languages may order or repeat them differently. A file directly in the language folder
        // would carry the language's own name here and make the two sets differ.
        static SortedSet<string> Texts(string language) =>
        [
            .. from path in Directory.GetFiles(Path.Combine(Content.folder, "Data/Lang", language), "*.xml", SearchOption.AllDirectories)
               let doc = Read(path)
               from XmlElement text in doc.SelectNodes("/Lang/*/*")!
               let places = Regex.Matches(text.InnerText, @"{[\w:%]+}").Select(place => place.Value).Distinct().Order()
               select $"{new FileInfo(path).Directory!.Name} {text.ParentNode!.Name}.{text.Name} {string.Concat(places)}",
        ];
        Assert.Equal(Texts("english"), Texts("chinese"));
    }

    private static XmlDocument Read(string path)
    {
        var doc = new XmlDocument();
        doc.Load(path);
        return doc;
    }

    [Fact]
    public void AMissingTextFallsBackAndThenShowsItsPlace()
    {
        Load("<Lang><Default><a>common</a><b>B</b></Default><T><b>type</b></T></Lang>",
            "<Lang><Default><b>ui</b></Default><Fleet><c>scene</c></Fleet></Lang>");
        KestLocalization.sceneName = "Fleet";
        // GetUI("T", "b") finds no type T in the UI file and takes that file's Default, not the T
        // of Common. The key a is in neither the scene nor the UI Default and so comes from
        // Common, while c is found under the current scene, Fleet.
        Assert.Equal("type ui common scene", string.Join(" ", KestLocalization.Get("T", "b"), KestLocalization.GetUI("T", "b"),
            KestLocalization.GetUI("a"), KestLocalization.GetUI("c")));
        // A full key may name file, type and text, or leave out the front parts. Four parts match
        // nothing and give an empty text, hence the space at the end.
        Assert.Equal("scene type common ",
            string.Join(" ", new[] { "UI.Fleet.c", "T.b", "a", "a.b.c.d" }.Select(KestLocalization.GetWithFullKey)));
        // Common has an a under Default but none under T, and this lookup does not fall back to
        // it; it returns null without logging.
        Assert.Null(KestLocalization.GetNullIfNull(0, "T", "a"));
        Assert.Empty(TestLog.TakeAll());
        // Load opens no Core file, so the lookup returns a visible marker with the type and the
        // key, and logs once.
        Assert.Equal("%2-Unit-Tank01%", KestLocalization.GetCore("Unit", "Tank01"));
        Assert.StartsWith("<Core><Unit><Tank01> lang dict no found", Assert.Single(TestLog.TakeAll()));
    }

    [Fact]
    public void MarkupBecomesRichText()
    {
        KestLocalization.SetInlineIconConfig(new Icons());
        // The second a is switched off and must not replace the first. Plain b turns on rich tags
        // for itself, while the attributes of Rich hold for its children.
        Load("""
            <Lang>
              <Plain><a> [b]x[/b] </a><a off="true">y</a>
                <b rich="true">[b]x[/b][n][c=#FF0000FF]r[/c][cq1]g[/cq] [s=30]l[/s][s=x]</b></Plain>
              <Rich hyper="true" lineTrim="true">
                <a>
                  one [cq1]g[/cq]

                  two[bookline]
                </a>
                <b>see @Plain.a@, @ alone, [$Money] [$None]</b>
                <c>@No.Such.File@</c>
                <d>last</d>
              </Rich>
            </Lang>
            """);
        Assert.Equal("[b]x[/b]", KestLocalization.Get("Plain", "a"));
        // Only b is rich, so its tags are converted while those of a stay as written. The cq tag
        // needs hyper, and a size that is no number stays literal.
        Assert.Equal("<b>x</b>\n<color=#FF0000FF>r</color>[cq1]g[/cq] <size=30>l</size>[s=x]", KestLocalization.Get("Plain", "b"));
        // Line trimming removes the indentation but keeps the empty line between the two lines of
        // text.
        Assert.Equal("one <color=#8dc120ff>g</color>\n\ntwo", KestLocalization.Get("Rich", "a"));
        // A pair of @ signs pulls in another text as it stands, a lone @ is kept, and an icon
        // whose configured text is empty keeps its tag.
        Assert.Equal("see [b]x[/b], @ alone, <coin> [$None]", KestLocalization.Get("Rich", "b"));
        // The reference in c leads nowhere. That costs one log entry, and d after it is still
        // loaded.
        Assert.Contains("field[Rich:c] failed", Assert.Single(TestLog.TakeAll()));
        Assert.Equal("last", KestLocalization.Get("Rich", "d"));
    }

    [Fact]
    public void TextsThatWereLoadedBeforeTheIconsGetThemToo()
    {
        Load("<Lang><Default><price>[$Money]5</price></Default></Lang>");
        // Here the icons come after the texts, so setting them has to update what is already
        // loaded.
        KestLocalization.SetInlineIconConfig(new Icons());
        Assert.Equal("<coin>5", KestLocalization.Get("price"));
    }

    private sealed class Icons : IKestConfigInlineIcon
    {
        public string GetIconText(string name) => name == "Money" ? "<coin>" : "";
    }

    [Fact]
    public void PlacesAreFilledByNumberAndName()
    {
        Load("""
            <Lang>
              <Default><Second>{0} sec</Second><n>{0:N0}/{1:F1}</n><bad>{7}</bad></Default>
              <T><v>{hp:N0} {hp:F1} {hp} {rate:%} {gold:A} {cd:S}</v><s>Damage {dmg:F1} {n:D}#HIDE={x:P}</s></T>
            </Lang>
            """);
        Assert.Equal("1,235/2.5", KestLocalization.Format("n", 1234.6, 2.5f));
        // The text asks for value 7 but gets one value, so the marker is shown instead of an
        // exception.
        Assert.Equal("%0-Default-bad%", KestLocalization.Format("bad", 1));
        // Named values arrive as text and are parsed. N0 cuts 1234.9 down to 1,234, whereas the
        // numbered form above rounds 1234.6 up to 1,235. S takes its wording from Default.Second,
        // so 2.5 becomes "2.5 sec".
        Assert.Equal("1,234 1234.9 1234.9 50.0% 123.5K 2.5 sec",
            KestLocalization.Format(0, "T", "v", ["hp", "rate", "gold", "cd"], ["1234.9", "0.5", "123456", "2.5"]));
        // A value that is no number leaves the whole text unfilled, even the place without a
        // format.
        Assert.Equal("{hp:N0} {hp:F1} {hp} {rate:%} {gold:A} {cd:S}", KestLocalization.Format(0, "T", "v", ["hp"], ["many"]));
        // The value goes in as given, so 12 does not become 12.0. A place without a value stays,
        // and the part from #HIDE= on is cut off, though the kinds read below still include its x.
        Assert.Equal("Damage 12 {n:D}", KestLocalization.FormatGainedAttr(0, "T", "s", new Dictionary<string, string> { ["dmg"] = "12" }));
        Assert.Equal("dmg:Float n:Int x:Percent",
            string.Join(" ", KestLocalization.GetFormatGainedAttrFmt(0, "T", "s").Select(kind => $"{kind.Key}:{kind.Value}")));
        Assert.Equal(2, TestLog.TakeAll().Length);
    }

    [Fact]
    public void ForbiddenWordsAreMasked()
    {
        // Words are split at commas until the $split line changes the separator, so "a,b" after it
        // is one word. Spaces around words and the case of letters do not count.
        const string words = "# words\nab, ABC ,z\n$split=;\nterrible;a,b\r\nterrific";
        var (mask, old) = (new KestBadWordMask(), new KestBadWordMaskOld());
        mask.Init(words);
        old.Init(words);
        string Mask(string text) => mask.Mask(text, out var match) + (match ? "!" : "");
        // The shortest word wins: in xABCx the ab is masked and the C stays, although abc is
        // listed too. A mere beginning such as "terrib" is left alone.
        Assert.Equal(["x**Cx!", "a*!", "so ********!", "terrib", "****!", ""], new[]
        {
            "xABCx",
            "az",
            "so TERRIBLE",
            "terrib",
            "abAB",
            ""
        }.Select(Mask));
        // Both masks must agree. The words terrible and terrific share the beginning "terri",
        // which on its own is allowed.
        foreach (var check in new Func<string, bool>[] { mask.Check, old.Check })
            Assert.Equal([false, true, false, true], new[] { "xABx", "az", "terrific", "terri" }.Select(check));
    }

    [Fact]
    public void ATextFillsItselfWhenTheTextsAreReady()
    {
        var label = new SceneObject("label");
        var text = label.Add<Text>();
        (text.text, text.color) = ("a", Color.red);
        label.Add<KestTextLocalize>().langType = TextLocalizationType.Common;
        Engine.Frame(0.02f);
        // Until the texts are loaded, the label hides its key by being empty and fully
        // transparent.
        Assert.Equal(("", 0), (text.text, text.color.a));
        label.SetActive(false);
        label.SetActive(true);
        Load("<Lang><Fleet><a>Fleet</a><b>{0} ships</b></Fleet></Lang>");
        KestLocalization.sceneName = "Fleet";
        // Switching the label off and on while it waited must not lose its key or its colour; this
        // frame brings both back.
        Engine.Frame(0.02f);
        Assert.Equal(("Fleet", Color.red), (text.text, text.color));
        label.Get<KestTextLocalize>()!.Set(0, "Fleet", "b", "3");
        Assert.Equal("3 ships", text.text);
    }

    [Fact]
    public void ATextShowsItsWordsBeforeItsStart()
    {
        Load("<Lang><Fleet><a>Fleet</a><b>{0} ships</b></Fleet></Lang>");
        KestLocalization.sceneName = "Fleet";
        var label = new SceneObject("label");
        // The label is inactive while it is set up, so the component finds its settings in place
        // when it wakes. The texts are loaded already, so the words must be there without a frame
        // passing.
        label.SetActive(false);
        var text = label.Add<Text>();
        text.text = "a";
        var localized = label.Add<KestTextLocalize>();
        localized.langType = TextLocalizationType.Common;
        label.SetActive(true);
        Assert.Equal("Fleet", text.text);
        localized.Set(0, "Fleet", "b", "3");
        Assert.Equal("3 ships", text.text);
        // A label shows nothing for a missing key, not the marker that a direct lookup may return.
        localized.Set(0, "Fleet", "missing");
        Assert.Equal("", text.text);
    }

    [Fact]
    public void ATextCanBeChosenBeforeItIsFirstSeen()
    {
        Load("<Lang><Fleet><b>{0} ships</b></Fleet></Lang>");
        var label = new SceneObject("label");
        label.SetActive(false);
        var text = label.Add<Text>();
        var localized = label.Add<KestTextLocalize>();
        localized.Set(0, "Fleet", "b", "3");
        // Set and Refresh both run before the label has ever been active; the later value, 4, must
        // be the one shown.
        localized.Refresh("4");
        label.SetActive(true);
        Assert.Equal("4 ships", text.text);
    }

    [Theory]
    [InlineData("a", "Fleet")]
    [InlineData("Our own words", "Our own words")]
    public void ATextThatIsNoKeyCanStayAsItIs(string own, string shown)
    {
        Load("<Lang><T><a>Fleet</a></T></Lang>");
        var label = new SceneObject("label");
        label.SetActive(false);
        var text = label.Add<Text>();
        text.text = own;
        // This component takes the label's own text as a key of type T and, when there is no such
        // key, leaves the text as it is.
        var localized = label.Add<KestTextLocalizeKN>();
        (localized.type, localized.langType) = ("T", TextLocalizationType.Common);
        label.SetActive(true);
        Engine.Frame(0.02f);
        Assert.Equal(shown, text.text);
    }

    [Fact]
    public void ATextTakesTheFontOfItsLanguage()
    {
        var wide = new Font("Wide");
        var style = new SceneObject("KestFontLocalizeStyle").Add<KestFontLocalizeStyle>();
        // Cn is the mark of ChineseSimplified in the language list, which is how the style comes
        // to apply.
        style.langEigen = "Cn";
        style.font = [wide];
        style.fontSizeAdjust = [3];
        Load("<Lang/>", choice: "ChineseSimplified");
        var label = new SceneObject("a");
        var text = label.Add<Text>();
        text.fontSize = 20;
        text.bestFit = true;
        text.minSize = 10;
        label.SetActive(false);
        var localized = label.Add<KestTextLocalizeKN>();
        localized.sourceFrom = LocalizedText.UISourceFrom.Name;
        localized.type = "T";
        localized.specialCaseAdjust = "jp,2; Cn,-1";
        text.text = "own";
        label.SetActive(true);
        Engine.Frame(0.02f);
        // The style adds 3 and the Cn entry of the special case takes 1 away, so 20 becomes 22 and
        // the smallest size 10 becomes 12; the jp entry has no effect. The label is named a and
        // T.a exists, yet the text stays until Set chooses the key.
        Assert.Equal(("own", wide, 22, 12), (text.text, text.font, text.fontSize, text.minSize));
        localized.Set(0, "T", "a");
        Assert.Equal("甲", text.text);
    }
}
