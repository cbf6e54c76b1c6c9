/*
 * Checks when routines go on, by logging their steps and the frames in one text and comparing it
 * whole. Say logs its text before each wait and in capitals at its end, and Frames logs a number
 * before each frame. Take empties the log, so a comparison covers only what came since the last
 * one.
 */
namespace EngineTests;

public class RoutineTests
{
    private sealed class Host : Component;

    private readonly List<string> calls = [];

    public RoutineTests() => Engine.Restart();

    private static Host NewHost() => new SceneObject("host").Add<Host>();

    private void Frames(int count, float seconds = 0.1f)
    {
        for (var i = 0; i < count; i++)
        {
            calls.Add($"{i}:");
            Engine.Frame(seconds);
        }
    }

    private string Take()
    {
        var text = string.Join("", calls);
        calls.Clear();
        return text;
    }

    private IEnumerator<Wait> Say(string text, params Wait[] waits)
    {
        foreach (var wait in waits)
        {
            calls.Add(text);
            yield return wait;
        }
        calls.Add(text.ToUpperInvariant());
    }

    [Fact]
    public void WaitsLastAsLongAsTheySay()
    {
        var host = NewHost();
        var ready = false;
        host.StartRoutine(Say("f", Wait.frame, Wait.frame));
        Frames(3);
        Assert.Equal("f0:f1:F2:", Take());
        // With frames of 0.1 s, the wait of 0 ends in frame 0. The next begins there, has had 0.1
        // of its 0.15 s in frame 1 and ends in frame 2.
        host.StartRoutine(Say("s", Wait.Seconds(0), Wait.Seconds(0.15f)));
        Frames(4);
        Assert.Equal("s0:s1:2:S3:", Take());
        // At scale 0 the scaled wait gets no further, so no S follows, while the real one ends in
        // frame 0.
        Time.scale = 0;
        host.StartRoutine(Say("s", Wait.Seconds(0.1f)));
        host.StartRoutine(Say("r", Wait.RealSeconds(0.1f)));
        Frames(2);
        Assert.Equal("sr0:R1:", Take());
        // A condition that already holds costs no frame, hence two u before the first number.
        host.StartRoutine(Say("u", Wait.Until(() => true), Wait.Until(() => ready)));
        Frames(1);
        ready = true;
        Frames(1);
        Assert.Equal("uu0:0:U", Take());
        host.StartRoutine(Say("e", Wait.endOfFrame));
        Frames(1);
        Assert.Equal("e0:E", Take());
    }

    [Fact]
    public void OneRoutineCanWaitForAnother()
    {
        var host = NewHost();
        host.StartRoutine(Outer(host));
        Frames(2);
        // The outer routine goes on in the very frame in which the inner one ends.
        Assert.Equal("i0:I|1:", Take());
    }

    private IEnumerator<Wait> Outer(Host host)
    {
        yield return Wait.For(host.StartRoutine(Say("i", Wait.frame)));
        calls.Add("|");
    }

    [Fact]
    public void TheyEndWithTheirObjectAndAfterAnError()
    {
        var host = NewHost();
        host.StartRoutine(Say("a", Wait.frame));
        // Switching the object off ends the routine for good: no A follows once it is on again.
        host.sceneObject.SetActive(false);
        host.sceneObject.SetActive(true);
        var broken = host.StartRoutine(Broken());
        // Its B in frame 0 shows that the exception thrown there ends only the routine that threw
        // it.
        host.StartRoutine(Say("b", Wait.frame));
        Frames(2);
        Assert.True(broken.isDone);
        Assert.Equal("ab0:B1:", Take());
    }

    private static IEnumerator<Wait> Broken()
    {
        yield return Wait.frame;
        throw new InvalidOperationException("broken");
    }
}
