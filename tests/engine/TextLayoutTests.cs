/*
 * Checks where text breaks, how tags act and which boxes and sizes come out. Lay builds a layout
 * of size 20 in an area 400 high, and the tests read its glyphs, whose indexes point into the
 * layout's text.
 */
namespace EngineTests;

public class TextLayoutTests
{
    private static TextLayout Lay(string text, float width = 1000, Anchor anchor = Anchor.UpperLeft) =>
        new() { text = text, fontSize = 20, area = new Rect(0, 0, width, 400), anchor = anchor };

    /// <summary>The text as it stands in its lines, without tags.</summary>
    private static string[] Lines(TextLayout layout)
    {
        var lines = new SortedDictionary<float, string>();
        // Glyphs of a line share their y. It grows upwards, so the negative puts the top line
        // first. A newline has a glyph too, which is why an empty line shows up.
        foreach (var glyph in layout.glyphs) lines[-glyph.box.y] = lines.GetValueOrDefault(-glyph.box.y, "") + layout.text[glyph.index];
        return [.. lines.Values.Select(line => line.TrimEnd())];
    }

    /// <summary>
    /// At size 20 a Chinese character is 20 wide, so 120 holds six. The comma would then begin a
    /// line, so 结 goes down with it. Likewise an opening bracket may not end a line. A word breaks
    /// inside only when a whole line is too short for it.
    /// </summary>
    [Theory]
    [InlineData("one two three", 85, "one two|three")]
    [InlineData("one\n\ntwo", 1000, "one||two")]
    [InlineData("incomprehensible", 80, "incompr|ehensibl|e")]
    [InlineData("i WWWWW", 88, "i|WWWW|W")]
    [InlineData("战舰正在集结，出击。", 120, "战舰正在集|结，出击。")]
    [InlineData("攻击（第十二关）吧", 60, "攻击|（第十|二关）|吧")]
    [InlineData("a <color=red>b</color> <b>c</b>", 1000, "a b c")]
    [InlineData("1 < 2 <u>x</u>", 1000, "1 < 2 <u>x</u>")]
    public void LinesBreakWhereTheyMay(string text, float width, string expected) =>
        Assert.Equal(expected, string.Join('|', Lines(Lay(text, width))));

    [Fact]
    public void TagsNestAndBadOnesDoNoHarm()
    {
        var layout = Lay("a<color=#FF0000>b<size=40>c<color=##D1F4FFFF>d</color></size>e</color>f</b>g<size=x>h");
        var glyphs = layout.glyphs.ToArray();
        Assert.Equal("abcdefgh", string.Concat(glyphs.Select(glyph => layout.text[glyph.index])));
        // The bad colour changes nothing but still takes the next closing tag, so e stays red.
        Assert.Equal("wrrrrwww", string.Concat(glyphs.Select(glyph => glyph.color == Color.red ? 'r' : 'w')));
        Assert.Equal([20, 20, 40, 40, 20, 20, 20, 20], glyphs.Select(glyph => glyph.size));
    }

    [Fact]
    public void PicturesAndLinksHaveTheirBoxes()
    {
        var layout = Lay("ab <quad size=30 width=2 y=16  /> cd ef", 100);
        var (index, room) = Assert.Single(layout.pictures);
        // The width is a multiple of the size: 2 * 30 = 60.
        Assert.Equal((3, 60f, 30f), (index, room.width, room.height));
        List<Rect> boxes = [];
        layout.GetBoxes(0, layout.text.Length, boxes);
        Assert.Equal(2, boxes.Count);
        // The first line lies above the second and is at least as high as its picture.
        Assert.True(boxes[0].yMin >= boxes[1].yMax - 0.01f && boxes[0].height >= 30);
    }

    [Fact]
    public void SizesFollowTextAndWidth()
    {
        var layout = Lay("one two", anchor: Anchor.LowerRight);
        var (width, height) = (layout.preferredWidth, layout.preferredHeight);
        Assert.Equal((1000, 0), (MathF.Round(layout.glyphs[^1].box.xMax), MathF.Round(layout.glyphs[^1].box.yMin)));
        layout.area = new Rect(0, 0, width - 5, height);
        // The preferred width ignores the breaking, while the height counts the two lines that the
        // narrower area causes.
        Assert.Equal((width, height * 2), (layout.preferredWidth, layout.preferredHeight));
        layout.FitSize(5, 60);
        Assert.InRange(layout.fontSize, 15, 19);
        // Writes into the layout's own glyph, and reading the glyphs again must not undo it.
        layout.glyphs[0].color = Color.clear;
        Assert.Equal(Color.clear, layout.glyphs[0].color);
    }
}
