/*
 * Runs the content checks over the real game files and expects no mistakes, then runs the same
 * checks on planted mistakes and expects exact messages. Without the second half, a check that
 * finds nothing at all would look like good content. The tests share one set of English keys, read
 * once; those that need templates start the engine or the game first.
 */
namespace ClientTests;

/// <summary>The game's templates, scripts, code and texts fit together; and the checks that say so find what is planted.</summary>
[Trait("Category", "GameContent")]
public class ContentTests
{
    private static readonly TextKeys english = new(TextKeys.SourcesOf("english"));

    [Fact]
    public void EverySceneAndTemplateIsSound()
    {
        Engine.Restart();
        BuiltInResources.Open(Content.Game());
        Mistakes.AssertNone(ContentCheck.Run());
    }

    [Fact]
    public void TemplatesAndScriptsHaveNoLooseEnds()
    {
        TestGame.Start();
        var check = new WiringCheck();
        // The trees are checked before the scripts, by the same WiringCheck; SelectMany hands it
        // one script at a time.
        Mistakes.AssertNone(check.InTrees(english).Concat(SourceFile.All("content", "*.lua").SelectMany(check.InScript)));
    }

    [Fact]
    public void CodeAsksOnlyForTextsThatExist() =>
        Mistakes.AssertNone(SourceFile.All("src/client", "*.cs").Concat(SourceFile.All("content", "*.lua")).SelectMany(english.MissingIn));

    [Theory]
    [InlineData("english")]
    [InlineData("chinese")]
    public void NoKeyStandsTwice(string language) => Mistakes.AssertNone(new TextKeys(TextKeys.SourcesOf(language)).Doubled());

    [Fact]
    public void LooseEndsAreToldWithTheirPlace()
    {
        TestGame.Start();
        // Opened after the start of the game, so that the planted template stands beside the
        // game's own. InTrees goes through them all, which is why the comparison below keeps only
        // lines that begin with "Planted".
        Content.Open(("Planted.template", """
            Planted | KestLuaClassBridge luaClassName=Nobody
                Buy | Button sends=OnBuyy
                Dialogs | KestModalDialogManager panelMDShown=&Buy
                Title | Text text=Titel | KestTextLocalize type=MissionBrief
            """));
        var check = new WiringCheck();
        var script = new SourceFile("a.lua", "object:Find(\"Window/Title\")\nobject:Find(\"Windw/Title\")");
        string[] expected =
        [
            "Planted.template: Planted: no script defines Nobody",
            "Planted.template: Planted/Buy: nobody answers \"OnBuyy\"",
            "Planted.template: Planted/Dialogs: KestModalDialogManager.panelMDTemplate is not set",
            "Planted.template: Planted/Title: no text UI.MissionBrief.Titel",
            "a.lua:2: no template or scene has \"Windw/Title\"",
        ];
        Assert.Equal(expected, check.InTrees(english).Where(line => line.StartsWith("Planted")).Concat(check.InScript(script)));
    }

    /// <summary>
    /// A key put together with + is passed over, since the pattern wants a comma or bracket after
    /// the quoted key. In FormatUI("Buy", "gold") the first word is the key and the second a value.
    /// A call without a type is reported with * in its place.
    /// </summary>
    [Theory]
    [InlineData("""GetUI("Shop", "Buy")""", null)]
    [InlineData("""GetUI("Shop", "Buy" + kind)""", null)]
    [InlineData("""FormatUI("Buy", "gold")""", null)]
    [InlineData("""GetCore("Shop", "Buy")""", "Core.Shop.Buy")]
    [InlineData("""FormatUIType("Shop", "Sell", 3)""", "UI.Shop.Sell")]
    [InlineData("""Get(Common.Story, "Shop", "Buy")""", "Story.Shop.Buy")]
    [InlineData("""GetUI("Sell")""", "UI.*.Sell")]
    public void AMissingOrDoubledKeyIsToldWithItsPlace(string call, string? missing)
    {
        const string xml = "<Lang><Shop><Buy/></Shop></Lang>";
        var keys = new TextKeys([new SourceFile("UI/A.xml", xml), new SourceFile("UI/B.xml", xml)]);
        // Both sources lie in a folder UI, and the folder gives the first part of the key, so the
        // same entry in A.xml and B.xml collides.
        Assert.Equal(["UI.Shop.Buy stands in UI/A.xml:1 and in UI/B.xml:1"], keys.Doubled());
        Assert.Equal(missing is null ? [] : [$"A.cs:1: no text {missing}"],
            keys.MissingIn(new SourceFile("A.cs", $"KestLocalization.{call}")));
    }
}
