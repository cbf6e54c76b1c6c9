/*
 * Drives the tween engine in simulated frames of 0.1 s and compares the x of one scene object
 * after each frame with a row of expected numbers. xUnit builds a new instance for each test, so
 * the constructor restarts the engine and makes a fresh object at x = 0. Tests start tweens, often
 * with MoveX, let Frames advance the time, then check its text, the handles or the counters raised
 * by OnDone. A second call of Frames goes on where the first one stopped.
 */
namespace EngineTests;

public class TweenTests
{
    private readonly SceneObject thing;

    public TweenTests()
    {
        Engine.Restart();
        thing = new SceneObject("thing");
    }

    /// <summary>Runs frames of 0.1 s and tells how x went.</summary>
    private string Frames(int count)
    {
        // The invariant culture keeps the decimal point and 0.# drops a trailing zero, so the rows
        // read "2.5 5".
        var seen = new List<string>();
        for (var i = 0; i < count; i++)
        {
            Engine.Frame(0.1f);
            seen.Add(FormattableString.Invariant($"{thing.localPosition.x:0.#}"));
        }
        return string.Join(" ", seen);
    }

    /// <summary>
    /// Linear easing makes the expected numbers plain shares: 10 in 0.2 s gives 5 after one frame
    /// and 10 after two.
    /// </summary>
    private Tween MoveX(float to, float seconds) => Tweens.MoveLocalX(thing, to, seconds).Ease(Ease.Linear);

    /// <summary>
    /// Runs its action once, inside a component step, so that a test can create a tween in the
    /// middle of a frame.
    /// </summary>
    private sealed class Starter : Component
    {
        public Action? start;

        protected override void OnStep()
        {
            start?.Invoke();
            start = null;
        }
    }

    [Fact]
    public void ItLivesFromTheMomentOfItsStartAndEndsExactly()
    {
        var done = 0;
        var tween = default(Tween);
        // The tween is born during the first frame, which still shows 0. From then on a frame adds
        // 10 * 0.1 / 0.4 = 2.5.
        thing.Add<Starter>().start = () => tween = MoveX(10, 0.4f).OnDone(() => done++);
        Assert.Equal("0 2.5 5 7.5", Frames(4));
        Assert.True(tween.isAlive && done == 0);
        Assert.Equal("10 10", Frames(2));
        Assert.True(!tween.isAlive && done == 1);
    }

    [Fact]
    public void ADelayedOneReadsItsStartLate()
    {
        MoveX(10, 0.2f);
        // Had it read its start here, it would run from 0 to 0. It reads 10 when the delay is over
        // and so passes 5 in the fifth frame.
        MoveX(0, 0.2f).Delay(0.4f);
        Assert.Equal("5 10 10 10 5 0", Frames(6));
        MoveX(10, 0).Delay(0.2f);
        Assert.Equal("0 10", Frames(2));
    }

    [Fact]
    public void TheLaterOfTwoOnOnePropertyWins()
    {
        MoveX(100, 1);
        // Its start is read in its first step, after the other tween has written 10, and halfway
        // from 10 to -10 is 0. When it has ended, the first tween's 30 shows again.
        MoveX(-10, 0.2f);
        Assert.Equal("0 -10 30", Frames(3));
    }

    [Theory]
    [InlineData(Loop.Restart, "5 0 5 0 5 10")]
    [InlineData(Loop.ThereAndBack, "5 10 5 0 5 10")]
    [InlineData(Loop.Incremental, "5 10 15 20 25 30")]
    public void LoopsGoOnInTheirWay(Loop loop, string expected)
    {
        // Three runs of two frames each. At a boundary Restart already shows the start of the next
        // run, hence the 0 in the second frame, while the last run stays at its end.
        MoveX(10, 0.2f).Loops(3, loop);
        Assert.Equal(expected, Frames(6));
    }

    [Fact]
    public void StartsAndOffsetsCanBeGiven()
    {
        thing.localPosition = new Vector3(3, 5, 7);
        MoveX(4, 0.2f).By();
        Assert.Equal("5 7", Frames(2));
        // From writes the 9 at once, before a frame has run.
        MoveX(7, 0.2f).From(9);
        Assert.Equal(new Vector3(9, 5, 7), thing.localPosition);
        Assert.Equal("8 7", Frames(2));
    }

    [Fact]
    public void RectanglesAndImagesChangeOnlyInWhatIsAsked()
    {
        var image = new SceneObject("image", new SceneObject("canvas").Add<Canvas>().sceneObject).Add<Image>();
        var rect = image.uiRect;
        rect.Fill(10);
        // Fill left 10 and -10 in the offsets. The top is the y of offsetMax and the left the x of
        // offsetMin, so the other two numbers must stay.
        Tweens.OffsetTop(rect, -100, 0.1f);
        Tweens.OffsetLeft(rect, 20, 0.1f);
        Tweens.Fade(image, 0.5f, 0.1f);
        Tweens.Fill(image, 0.25f, 0.1f);
        Frames(1);
        Assert.Equal((new Vector2(20, 10), new Vector2(-10, -100)), (rect.offsetMin, rect.offsetMax));
        Assert.Equal((new Color(1, 1, 1, 0.5f), 0.25f), (image.color, image.fillAmount));
        Tweens.MoveAnchored(rect, new Vector2(3, 4), 0.1f);
        Frames(1);
        Tweens.MoveAnchoredX(rect, 7, 0.1f);
        Assert.Equal(1, Tweens.Kill(rect, complete: true));
        Assert.Equal(new Vector2(7, 4), rect.anchoredPosition);
    }

    [Fact]
    public void TheyEndByTargetOwnerOrTag()
    {
        var done = 0;
        var owner = new object();
        MoveX(10, 0.2f).OnDone(() => done++);
        Frames(1);
        // Killed without completion, the tween leaves x at 5 and does not call OnDone, so done is
        // still 0.
        Assert.Equal(1, Tweens.Kill(thing));
        Assert.Equal("5", Frames(1));
        MoveX(10, 0.2f).Id(owner).OnDone(() => done++);
        Tweens.Call(0.1f, () => done += 10).Tag("quest");
        Tweens.Call(0.1f, () => done += 100).Id(owner);
        Assert.True(Tweens.IsPlaying(owner) && Tweens.IsPlaying("quest"));
        Assert.Equal(1, Tweens.Kill("quest"));
        // Completion runs both callbacks of the owner, 1 + 100. The 10 is missing because "quest"
        // was killed without it.
        Assert.Equal(2, Tweens.Kill(owner, complete: true));
        Assert.Equal((101, 10f, false), (done, thing.localPosition.x, Tweens.IsPlaying(owner)));
    }

    [Fact]
    public void TheyOutlastTheSwitchOfTheirObjectButNotItsEnd()
    {
        var done = 0;
        MoveX(10, 0.2f).OnDone(() => done++);
        thing.SetActive(false);
        Assert.Equal("5 10", Frames(2));
        var dying = new SceneObject("dying");
        Tweens.Scale(dying, 3, 0.1f).OnDone(() => done++);
        EngineObject.Destroy(dying);
        Frames(3);
        Assert.Equal(1, done);
    }

    [Fact]
    public void UnscaledOnesRunWhileTheGameStands()
    {
        Time.scale = 0;
        var calls = "";
        Tweens.Call(0.1f, () => calls += "scaled ");
        Tweens.Call(0.1f, () => calls += "real ").Unscaled();
        Frames(3);
        Assert.Equal("real ", calls);
    }

    [Fact]
    public void ASequencePlaysItsStepsInTurnAndAgain()
    {
        var calls = "";
        // One round takes four frames: two to reach 10, one of waiting, one back to 0. The call of
        // length 0 takes no frame of its own.
        var pulse = Tweens.Sequence(MoveX(10, 0.2f), Tweens.Interval(0.1f), Tweens.Call(0, () => calls += "!"), MoveX(0, 0.1f)).Loops(2);
        Assert.Equal("5 10 10 0 5 10 10 0", Frames(8));
        Assert.Equal("!!", calls);
        Assert.False(pulse.isAlive);
        // On the way back the steps run in reverse, first the pause and then the move, so 10 shows
        // three times before the 0.
        Tweens.Sequence(MoveX(10, 0.1f), Tweens.Interval(0.1f)).Loops(-1, Loop.ThereAndBack);
        Assert.Equal("10 10 10 0 10", Frames(5));
        Assert.Equal(1, Tweens.Kill(thing));
    }

    [Fact]
    public void AKeptOneCanBePlayedAgainAndBack()
    {
        var done = 0;
        var slide = MoveX(10, 0.2f).Delay(0.1f).Keep().OnDone(() => done++);
        Assert.Equal("0 5 10 10", Frames(4));
        slide.PlayBackwards();
        Assert.Equal("5 0 0", Frames(3));
        slide.Restart();
        Assert.Equal("0 5", Frames(2));
        slide.Pause();
        Assert.Equal("5", Frames(1));
        slide.Rewind();
        Assert.Equal("0", Frames(1));
        slide.Restart(withDelay: false);
        Assert.Equal("5 10", Frames(2));
        slide.Keep(false).PlayBackwards();
        Assert.Equal("5 0", Frames(2));
        // Only the two arrivals at 10 called OnDone, not those at 0. After Keep(false) the tween
        // dies with the end of its run.
        Assert.Equal((2, false), (done, slide.isAlive));
        var waiting = MoveX(10, 0.2f).Delay(5).Keep();
        Frames(2);
        // This one never left its delay, so playing it backwards must not make x jump to 10 first.
        waiting.Delay(0).PlayBackwards();
        Assert.Equal("0 0", Frames(2));
    }

    [Fact]
    public void AnOldHandleLeavesNewTweensAlone()
    {
        var old = MoveX(10, 0);
        Frames(2);
        MoveX(20, 0.2f);
        // If the old handle reached the newer tween, x would jump to 20 and the next frame would
        // not read 15.
        old.Kill(complete: true);
        Assert.Equal("15 20", Frames(2));
    }

    [Fact]
    public void AnErrorEndsOnlyItsTween()
    {
        var errors = 0;
        EngineLog.received += (_, _, _) => errors++;
        Tweens.Value(0, 1, 1, _ => throw new InvalidOperationException("broken"));
        MoveX(10, 0.1f);
        Assert.Equal("10", Frames(1));
        Assert.Equal(1, errors);
    }

    [Fact]
    public void EveryEaseLeadsFromStartToEnd()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal((0f, 1f), (Easing.At(ease, 0), Easing.At(ease, 1)));
            // Right values at 0 and 1 could still hide a jump beside them, so points a thousandth
            // inside must lie within 0.01 of the ends.
            Assert.True(MathF.Abs(Easing.At(ease, 0.001f)) < 0.01f && MathF.Abs(Easing.At(ease, 0.999f) - 1) < 0.01f, $"{ease} jumps");
        }
        Assert.Equal(0.75f, Easing.At(Ease.OutQuad, 0.5f));
        Assert.Equal(0.125f, Easing.At(Ease.InOutQuad, 0.25f));
    }
}
