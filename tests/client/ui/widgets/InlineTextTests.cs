/*
 * Checks texts with icons and links written as markup: what rich text they become, where the icons
 * are drawn and how links answer. The constructor starts the engine through Bare before it sets up
 * InlineManager and shows the text that most tests use. The older text classes and the object pool
 * have a test each at the end.
 */
namespace ClientTests;

public class InlineTextTests
{
    private readonly InlineText text;

    public InlineTextTests()
    {
        Bare.Begin();
        InlineManager.Init();
        text = Bare.Show<InlineText>("Text size=300,200 | InlineText takesPointer");
    }

    [Theory]
    [InlineData("a[#Money]b", "a<quad size=40 width=1 y=16  />b", 1)]
    [InlineData("[#Money][1#Energy][#Bill]", "<quad size=40 width=1 y=16  />", 2)]
    [InlineData("[H#Shop#open#FF0000FF]!", "<color=#FF0000FF>[Shop]</color>!", 0)]
    [InlineData("[H#Shop]", "<color=#00DA00FF>[Shop]</color>", 0)]
    public void MarkupBecomesRichTextWithALayerForEachSet(string markup, string beginning, int layers)
    {
        // This earlier text uses two sets, so the count below also shows that layers no longer
        // needed are gone.
        text.text = "[1#Shield][#Money]";
        text.text = markup;
        Assert.StartsWith(beginning, text.outputText);
        Assert.Equal(layers, text.sceneObject.children.Count);
    }

    [Fact]
    public void AnUnknownIconBlanksTheTextAndEveryNamedOneIsKnown()
    {
        text.text = "[#Money] x[1#none]";
        TestLog.Expect("tag not found: none");
        // One unknown icon empties the whole text, the valid Money icon included.
        Assert.Equal(("", 0), (text.outputText, text.icons.Count));
        ConfigInlineIcon.Init();
        text.text = string.Concat(ConfigInlineIcon._.Values);
        // Each configured tag has to yield an icon with a sprite, so a name without a picture
        // makes the counts differ.
        Assert.Equal(ConfigInlineIcon._.Count, text.icons.Count(icon => icon.sprite != null));
    }

    [Fact]
    public void AnIconIsDrawnInItsRoomAndWrapsWithItsAmount()
    {
        text.uiRect.pivot = Vector2.zero;
        text.text = "<b>It now costs</b> [#Money]12000";
        // The fifth glyph from the end is the 1 of 12000. The icon at 0 and the digit at 40, right
        // behind it, show that both have moved to a new line together.
        var (room, digit) = (text.layout.pictures[0].box, text.layout.glyphs[^5].box);
        Assert.Equal((40, 0, 40), (text.icons[0].Index, room.x, digit.x));
        var layer = text.sceneObject.GetInChildren<SpriteGraphic>()!;
        // Text and layer have their own coordinates, so the two centres are compared on the
        // screen.
        Assert.Equal(text.uiRect.ToScreen(room.center), layer.uiRect.ToScreen(layer.quads.Single().place.center));
    }

    [Fact]
    public void ALinkOverTwoLinesAnswersOnBothAndKeepsItsWindowOpen()
    {
        KestPopupHyperFixWidthWindow.ShowMsg("Some words come first, [H#and then a long link#open] ends.", new Vector2(200, 900));
        var hint = (InlineText)KestPopupHyperFixWidthWindow.inst!.textMsg!;
        var clicks = new List<string>();
        hint.OnHrefClick += (name, _, _) => clicks.Add(name);
        Finger.Run(0.5f);
        // Presses each box of the link and then the first letter, which lies outside it. Two
        // clicks are expected, so the link has two boxes and the letter adds none, yet the window
        // stays open.
        foreach (var box in hint.links[0].Boxes.Append(hint.layout.glyphs[0].box).ToArray())
        {
            Finger.Down(hint.uiRect.ToScreen(box.center));
            Finger.Up(hint.uiRect.ToScreen(box.center));
        }
        Assert.Equal(("open, open", true), (clicks.Take(), KestPopupHyperFixWidthWindow.IsShown()));
        // Pressing down outside the window is enough to close it.
        Finger.Down(new Vector2(10, 10));
        Assert.False(KestPopupHyperFixWidthWindow.IsShown());
    }

    [Fact]
    public void OlderTextsShareOneLayer()
    {
        var page = Bare.Show("""
            Page | InlineManager0 layers=[&Layer]
                First | InlineText0 text="[#Money][0#Bill] [#none] [-7#Shop]"
                Second at=0,-200 | InlineText0 text="[#Money]"
                Layer | SpriteGraphic0 spriteAsset=GUI/CommonIcon/InlineIcon/Icon32
            """);
        var (first, layer) = (page.GetInChildren<InlineText0>()!, page.GetInChildren<SpriteGraphic0>()!);
        Finger.Run(0.2f);
        Assert.EndsWith(" [#none] <color=blue>[Shop]</color>", first.outputText);
        // Three icons share the layer: Money and Bill of the first text and Money of the second.
        // The unknown one stays as plain text, and -7 makes a link with the id 7.
        Assert.Equal((3, 7), (layer.quads.Count, first.links[0].Id));
        first.text = "";
        Finger.Run(0.2f);
        // With the first text empty only the icon of the second is left, near its height of -200.
        Assert.InRange(layer.quads.Single().place.y, -250, -150);
    }

    [Fact]
    public void WhatIsReleasedTwiceIsHandedOutOnce()
    {
        var pool = new ObjectPool<List<int>>();
        var list = pool.Get();
        pool.Release(list);
        pool.Release(list);
        TestLog.Expect("already released");
        // Had the second release been stored as well, both calls would hand out the same list.
        Assert.NotSame(pool.Get(), pool.Get());
    }
}
