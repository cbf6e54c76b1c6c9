/*
 * Checks the timing of the things that are laid over the game: the scrolling notices, the banner
 * and two kinds of input block. Each test builds its widget by hand on a bare canvas and moves
 * time on with Finger.Run, looking shortly before and shortly after the moment at which something
 * should change.
 */
using KestUI;

namespace ClientTests;

public class NoticeTests
{
    private readonly SceneObject canvas;

    public NoticeTests()
    {
        Engine.Restart();
        // The pool is set up after the restart and before any notice is shown.
        KestGameObjectPool.Init(null);
        canvas = new SceneObject("canvas").Add<Canvas>().sceneObject;
    }

    [Fact]
    public void TenNoticesAreShownForTheirTimeInTheGame()
    {
        var list = new SceneObject("notices", canvas);
        new SceneObject("text", new SceneObject("item", list)).Add<Text>();
        list.Add<KestMsgScrollManager>();
        // Eleven messages for ten places: the oldest, "0", has to give way.
        for (var i = 0; i < 11; i++) KestMsgScrollManager.ShowMsg($"{i}");
        Assert.Equal("1 2 3 4 5 6 7 8 9 10", string.Join(' ', list.GetAllInChildren<Text>().Select(text => text.text)));
        Time.scale = 0;
        Finger.Run(5);
        // Ten notices and the item that the list started with. Five seconds at a time scale of 0
        // don't age them; in game time they go between 3.2 s and 3.4 s, and the first item alone
        // remains.
        Assert.Equal(11, list.children.Count);
        Time.scale = 1;
        Finger.Run(3.2f);
        Assert.Equal(11, list.children.Count);
        Finger.Run(0.2f);
        Assert.Single(list.children);
    }

    [Fact]
    public void TheBannerShowsOneMessageAfterTheOther()
    {
        var rect = new SceneObject("banner", canvas).Add<Text>().uiRect;
        var banner = rect.sceneObject.Add<KestMsgScrollSimple>();
        Finger.Run(0.05f);
        // The banner waits at -100, stands at 0 while it shows a message and leaves to 100.
        Assert.Equal(-100, rect.anchoredPosition.x);
        banner.Show("one");
        Finger.Run(5);
        // Giving the same message again keeps the banner where it is, whereas a different one has
        // to wait until the old one has made room.
        banner.Show("one");
        Finger.Run(5);
        Assert.Equal(0, rect.anchoredPosition.x);
        banner.Show("two");
        Finger.Run(0.2f);
        Assert.Equal("one", banner.textMsg!.text);
        Finger.Run(0.6f);
        Assert.Equal(("two", 0f), (banner.textMsg.text, rect.anchoredPosition.x));
        Finger.Run(5);
        Assert.Equal(100, rect.anchoredPosition.x);
    }

    [Theory]
    [InlineData("login", 3f, null, 3f)]
    [InlineData("login", 10f, null, 5f)]
    [InlineData("", 2f, 4f, 5f)]
    [InlineData("", 2f, 0.5f, 2f)]
    [InlineData("login", null, 2f, null)]
    public void ABlockHidesAfterItsTime(string mark, float? autoHide, float? oneSecondLater, float? hiddenAfter)
    {
        var block = new SceneObject("block", canvas).Add<Image>().sceneObject.Add<KestFullScreenBlock>();
        Assert.False(block.sceneObject.activeSelf);
        if (autoHide is { } time) block.Show(mark, time);
        else block.Show(mark);
        Finger.Run(1);
        if (oneSecondLater is { } more) block.Show(more);
        // Looks 0.1 s before the expected end and, further down, 0.2 s after it. A block without
        // an end is watched for 11.2 s instead.
        Finger.Run((hiddenAfter ?? 11) - 1.1f);
        Assert.True(block.sceneObject.activeSelf);
        Finger.Run(0.3f);
        Assert.Equal(hiddenAfter is null, block.shown);
    }

    [Fact]
    public void AShortWaitNeverDarkensTheScreen()
    {
        var layer = new SceneObject("block", canvas);
        layer.Add<UIRect>();
        var view = new SceneObject("view", layer).Add<CanvasGroup>();
        var block = layer.Add<KestFullScreenBlockDelay>();
        block.viewDelayShow = view.sceneObject;
        block.Show(1, hard: false, fadeTime: 0.3f, delayTime: 1);
        Finger.Run(0.9f);
        block.Hide(hard: false, fadeTime: 0.3f, delayTime: 0);
        // Hidden after 0.9 s of a 1 s delay, the view has never appeared, so there is nothing to
        // fade and the layer goes at once.
        Assert.False(layer.activeSelf);

        block.Show(1, hard: false, fadeTime: 0.3f, delayTime: 1);
        Finger.Run(0.9f);
        Assert.Equal((true, false), (layer.activeSelf, view.sceneObject.activeSelf));
        // 1.5 s have now passed, more than the delay of 1 s and the fade of 0.3 s together, so the
        // view is fully opaque.
        Finger.Run(0.6f);
        Assert.Equal((true, 1f), (view.sceneObject.activeInHierarchy, view.alpha));
        block.Hide(hard: false, fadeTime: 0.3f, delayTime: 0);
        Finger.Run(0.2f);
        Assert.True(layer.activeSelf);
        Finger.Run(0.2f);
        Assert.False(layer.activeSelf);
    }
}
