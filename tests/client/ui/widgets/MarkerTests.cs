/*
 * Checks the small marks laid over other widgets: quality glows on icons, to-do dots, progress
 * buttons and the visibility of rectangles. The constructor begins a bare canvas and loads the
 * quality tables and effects that the glow tests rely on. Glows are made and parked over several
 * frames, so those tests run frames between a request and its check, while a glow created directly
 * through QXUIUtils is checked at once.
 */
namespace ClientTests;

public class MarkerTests
{
    private readonly SceneObject canvas;

    public MarkerTests()
    {
        canvas = Bare.Begin();
        ConfigPartQuality.Init();
        QualityEffectManager.Init(null);
        QualityEffectManager.ResObjectLoad();
    }

    private UIRect Icon() => new SceneObject("Icon", canvas).Add<UIRect>();

    /// <summary>
    /// Sorting the names keeps the expected text independent of the order in which the glows were
    /// attached.
    /// </summary>
    private static string Glows(UIRect icon) => string.Join(' ', icon.sceneObject.children.Select(glow => glow.name).Order());

    /// <summary>
    /// Every case starts from quality 3 with 9 stars, so the result also shows that the old glows
    /// are gone. With 10 stars only the star glow changes; with 30 there is none, and quality 0
    /// removes both.
    /// </summary>
    [Theory]
    [InlineData(3, 10, "QualityEffect3 StarUp2Effect3")]
    [InlineData(3, 30, "QualityEffect3")]
    [InlineData(4, 9, "QualityEffect4 StarUp1Effect4")]
    [InlineData(0, 30, "")]
    public void AnIconChangesItsGlows(int quality, int star, string glows)
    {
        var icon = Icon();
        QualityEffectManager.Get(icon, 3, 9);
        Finger.Run(0.3f);
        QualityEffectManager.Get(icon, quality, star);
        Finger.Run(0.3f);
        Assert.Equal(glows, Glows(icon));
    }

    [Fact]
    public void NewGlowsComeOneAFrameAndParkedOnesFour()
    {
        UIRect[] icons = [.. Enumerable.Range(0, 12).Select(_ => Icon())];
        // The first round has to create its glows and gets one icon done per frame. The second
        // finds those that Free parked and does four per frame, so 12 / 3 * 2 = 8 icons glow after
        // its second frame.
        foreach (var frames in new[] { 12, 3 })
        {
            // Lets a frame pass before the requests, so that the counting starts from icons
            // without glows.
            Engine.Frame(0.01f);
            foreach (var icon in icons) QualityEffectManager.Get(icon, 2, 0);
            for (var i = 1; i <= frames; i++)
            {
                Engine.Frame(0.01f);
                Assert.Equal(12 / frames * i, icons.Count(icon => Glows(icon) != ""));
            }
            foreach (var icon in icons) QualityEffectManager.Free(icon);
        }
        // Freed glows leave their icons only as frames go by, hence the wait before the check.
        Finger.Run(0.2f);
        Assert.All(icons, icon => Assert.Equal("", Glows(icon)));
    }

    [Fact]
    public void ADirectGlowIsKeptHiddenOrReplaced()
    {
        var icon = Icon();
        var glow = QXUIUtils.CreateQualityEffect(4, null, icon)!;
        // The tuple is evaluated from left to right, so activeSelf is read after the call. Quality
        // 5 returns the same glow hidden, and quality 4 shows it again.
        Assert.Equal((glow, false), (QXUIUtils.CreateQualityEffect(5, glow, icon), glow.activeSelf));
        Assert.Equal((glow, true), (QXUIUtils.CreateQualityEffect(4, glow, icon), glow.activeSelf));
        // Quality 7 needs another glow, and the old one must be gone from the icon by the time the
        // call returns.
        QXUIUtils.CreateQualityEffect(7, glow, icon);
        Assert.Equal("QualityEffect7", Glows(icon));
    }

    [Theory]
    [InlineData("Scout", "Scout")]
    [InlineData("", "Default")]
    [InlineData("Nobody", "Unknown")]
    public void EveryPlayerHasAnAvatar(string name, string shown) => Assert.EndsWith(shown, QXUIUtils.LoadUserAvaterIcon(name)!.name);

    [Fact]
    public void ADotFollowsItsCheckAndOutlivesOneThatFails()
    {
        var dot = Bare.Show<ToDoTipsPoint>("Dot use=GUI/Part/ToDoTipsPoint");
        ToDoTipsType? answer = ToDoTipsType.Warn;
        // The check reads the variable anew at each poll. While answer is null, Value throws,
        // which stands for a check that fails.
        dot.Show(() => answer!.Value);
        Finger.Run(0.4f);
        Assert.NotEqual(Color.white, dot.imageCircle!.color);
        answer = null;
        Finger.Run(0.3f);
        // The failed polls leave the last good type in place, and the polling goes on: the next
        // answer, Shop, is still picked up.
        Assert.Equal(ToDoTipsType.Warn, dot.curType);
        answer = ToDoTipsType.Shop;
        Finger.Run(0.3f);
        // Hide ends the polling. The None that follows is not taken over, and the dot keeps its
        // Shop look.
        dot.Hide();
        answer = ToDoTipsType.None;
        Finger.Run(0.3f);
        Assert.Equal((true, Color.white), (dot.goPoint.activeSelf, dot.imageCircle.color));
        Assert.EndsWith("Shop", dot.imageTypeIcon!.sprite!.name);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AProgressButtonBlocksThePlayerOnlyAsLongAsItFills(bool isDestroyed)
    {
        var button = Bare.Show<ProgressButton>("Sell use=GUI/Part/ProgressButton | ProgressButton labelType=Button orignLabelKey=OK"
            + " progressLabelKey=Yes");
        var isDone = false;
        button.Show(1, () => isDone = true);
        Finger.Run(0.5f);
        Assert.Equal((true, "Yes", true), (Finger.Sees("InputBlock"), button.title.text, button.goProgress.activeSelf));
        // Destroying the button halfway must lift the block as well, or the player would stay
        // locked out; the completion callback is then not called.
        if (isDestroyed) EngineObject.Destroy(button.sceneObject);
        Finger.Run(0.6f);
        Assert.Equal((false, !isDestroyed), (Finger.Sees("InputBlock"), isDone));
    }

    [Fact]
    public void AProgressButtonKeepsBlockingWhenAnotherBlockEnds()
    {
        var button = Bare.Show<ProgressButton>("Sell use=GUI/Part/ProgressButton | ProgressButton labelType=Button orignLabelKey=OK"
            + " progressLabelKey=Yes");
        // Both blocks share one input block. The short one ends at 0.2 seconds, and at 0.5 the
        // button's block must still hold.
        FullScreenBlockController.instance!.inputBlock.Show(autoHide: 0.2f);
        button.Show(1, null);
        Finger.Run(0.5f);
        Assert.True(Finger.Sees("InputBlock"));
    }

    /// <summary>
    /// Only corners count. At x = 540 a 100 wide rectangle reaches from 490 to 590, so some corners
    /// are on the screen and some are off. At size 3000 all four lie outside, so it counts as not
    /// seen although it covers the screen.
    /// </summary>
    [Theory]
    [InlineData(0, 100, true, true)]
    [InlineData(540, 100, true, false)]
    [InlineData(0, 3000, false, false)]
    public void ARectangleIsSeenByItsCorners(float x, float size, bool isSeen, bool isWhole)
    {
        var rect = Icon();
        (rect.anchoredPosition, rect.size) = (new Vector2(x, 0), new Vector2(size, size));
        Assert.Equal((isSeen, isWhole), (rect.IsVisibleFrom(null), rect.IsFullyVisibleFrom(null)));
    }
}
