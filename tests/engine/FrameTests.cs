/*
 * Pins down the order in which Engine.Frame calls its phases and how it limits the length of a
 * step. Diary writes a word in each hook, routine and tween, and the tests compare its pages after
 * whole frames.
 */
namespace EngineTests;

public class FrameTests
{
    public FrameTests() => Engine.Restart();

    private sealed class Diary : Component, IPointerDown
    {
        public readonly List<string> pages = [];

        public void OnPointerDown(PointerEvent e)
        {
            pages.Add("input");
            // Started during input, this routine still waits for the next frame, whereas the tween
            // below with no delay runs in the same one.
            StartRoutine(Note(Wait.frame, "routine"));
            Tweens.Call(0, () => pages.Add("tween"));
        }

        public IEnumerator<Wait> Note(Wait wait, string text)
        {
            yield return wait;
            pages.Add(text);
        }

        protected override void OnStart() => pages.Add("start");
        protected override void OnContactBegin(Contact contact) => pages.Add("contact");
        protected override void OnStep() => pages.Add("step");
        protected override void OnLateStep() => pages.Add("late");
        protected override void OnDestroy() => pages.Add("destroy");
    }

    [Fact]
    public void AFrameRunsInItsOrder()
    {
        var canvas = new SceneObject("canvas").Add<Canvas>().sceneObject;
        var button = new SceneObject("button", canvas);
        button.Add<Image>();
        var diary = button.Add<Diary>();
        InputQueue.Add(new InputEvent(InputKind.PointerDown, button.position));
        Engine.Frame(0.02f);
        Assert.Equal(["input", "start", "step", "tween", "late"], diary.pages);

        diary.pages.Clear();
        // Lets layer 0 meet itself, so that the two colliders at the same place report a contact.
        Contacts.SetMeeting(0, 0, true);
        button.Add<CircleCollider>();
        // The routine runs on an object outside the canvas, so it still reaches its end after the
        // canvas is destroyed.
        new SceneObject("other") { position = button.position }.Add<CircleCollider>().StartRoutine(diary.Note(Wait.endOfFrame, "end"));
        Tweens.Call(0, () =>
        {
            diary.pages.Add("tween");
            EngineObject.Destroy(canvas);
        });
        Engine.Frame(0.02f);
        // The canvas is destroyed during the tweens, so the diary gets no late step any more, and
        // its destroy hook follows the end-of-frame routines.
        Assert.Equal(["contact", "step", "routine", "tween", "end", "destroy"], diary.pages);
    }

    /// <summary>
    /// A frame counts for 0.1 seconds at most before scaling: 3 seconds at scale 2 give 0.2. The
    /// unscaled clock gets the full 3, and at scale 0 the hooks run all the same.
    /// </summary>
    [Theory]
    [InlineData(1, 0.05f, 0.05f)]
    [InlineData(1, 3, 0.1f)]
    [InlineData(2, 3, 0.2f)]
    [InlineData(0, 3, 0)]
    public void OnlyTheScaledStepIsCut(float scale, float seconds, float step)
    {
        var diary = new SceneObject("x").Add<Diary>();
        Time.scale = scale;
        Engine.Frame(seconds);
        Assert.Equal((step, seconds, step, seconds), (Time.step, Time.unscaledStep, Time.now, Time.unscaledNow));
        Assert.Equal(["start", "step", "late"], diary.pages);
    }
}
