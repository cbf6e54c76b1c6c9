/*
 * Checks how a Text takes colours and styles from the theme, and how mistakes in them are told.
 * Each test calls Open, which restarts the engine and opens the theme beside a one-line template.
 */
namespace EngineTests;

public class ThemeTests
{
    private const string theme = """
        gold color=#FFCC00
        green color=#00FF80
        Title | Text fontSize=48 bold color=gold
        Broken | Text size=3
        """;

    private static void Open(string line)
    {
        Engine.Restart();
        Assets.Open(new TextSource(("Theme.styles", theme), ("A.template", line)));
    }

    /// <summary>
    /// What the file writes wins over the style, even when it stands before it. The number after @
    /// is a percentage of opacity: 20 of 100 is 51 of 255, or 33 in hex.
    /// </summary>
    [Theory]
    [InlineData("style=Title", 48, "#FFCC00")]
    [InlineData("fontSize=20 style=Title color=green", 20, "#00FF80")]
    [InlineData("color=gold@20", 32, "#FFCC0033")]
    public void AFileDiffersFromItsStyleOnlyInWhatItWrites(string fields, int size, string color)
    {
        Open($"A | Text {fields}");
        var text = Assets.Load<SceneObject>("A")!.Get<Text>()!;
        Assert.Equal((size, Theme.ColorOf(color)), (text.fontSize, text.color));
    }

    /// <summary>
    /// A mistake inside a style is told at its place in the theme, not where the style is used.
    /// </summary>
    [Theory]
    [InlineData("Text color=golt", "A.template:1:16: expected a colour")]
    [InlineData("Image style=Title", "A.template:1:11: the theme has no style \"Title\" for Image")]
    [InlineData("Text style=Broken", "Theme.styles:4:15: Text has no field \"size\"")]
    public void AWrongNameIsToldWithItsPlace(string component, string mistake)
    {
        Open($"A | {component}");
        Assert.StartsWith(mistake, Assert.Single(ContentCheck.Run()));
    }
}
