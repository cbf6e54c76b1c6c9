/*
 * Moves a banner along one clock, value, which a tween drives up to duration: it comes in from the
 * left, rests, and goes out to the right. Show starts that clock, restarts the rest, or leaves the
 * message to a routine that ends the present showing first. Hide jumps to the way out. OnStart
 * must have measured the places before a showing.
 */
namespace Game;

/// <summary>A banner that slides in, rests and slides out; a new message waits until it is free.</summary>
public sealed class KestMsgScrollSimple : Component
{
    private const float slideTime = 0.25f;

    [Authored] public Text? textMsg;

    /// <summary>The time of one showing, with both slides.</summary>
    [Authored] public float duration = 5.5f;

    private float show;
    private float hideStart;
    private float hideEnd;

    /// <summary>How far the showing has come, in seconds; 0 while nothing is shown.</summary>
    private float value;

    static KestMsgScrollSimple() => Engine.OnReset(() => inst = null);

    public static KestMsgScrollSimple? inst { get; private set; }

    private float leaveTime => duration - slideTime;
    private bool isResting => value > slideTime && value < leaveTime;

    protected override void OnCreate() => inst = this;

    protected override void OnDestroy()
    {
        Tweens.Kill(this);
        if (ReferenceEquals(inst, this)) inst = null;
    }

    protected override void OnStart()
    {
        if (textMsg == null) textMsg = sceneObject.Get<Text>();
        var rect = sceneObject.uiRect!;
        show = rect.anchoredPosition.x;
        hideStart = -rect.width;
        hideEnd = rect.width;
        Place(hideStart);
    }

    public static void ShowMsg(string msgKey) => inst.Living()?.Show(KestLocalization.GetScene(msgKey));

    public void Show(string msg)
    {
        if (textMsg == null) return;
        // The same text while resting goes back to 0.25 and takes the full duration from there, so
        // it stays longer without sliding in again.
        if (isResting && textMsg.text == msg) Run(slideTime, duration);
        else if (value > 0) StartRoutine(ShowWhenFree(msg));
        else
        {
            textMsg.text = msg;
            Place(hideStart);
            Run(0, duration);
        }
    }

    public void Hide() => Run(leaveTime, slideTime);

    private IEnumerator<Wait> ShowWhenFree(string msg)
    {
        // A slide in under way is finished first; then the rest is cut short, unless the banner is
        // leaving already.
        if (value < slideTime) yield return Wait.Until(() => value > slideTime);
        if (value <= leaveTime) Hide();
        yield return Wait.Until(() => value <= 0.001f);
        // Show decides anew, so if another message is already moving, this one waits again.
        Show(msg);
    }

    private void Run(float from, float seconds)
    {
        Tweens.Kill(this);
        // The 0 at the end is what lets waiting messages go on.
        Tweens.Value(from, duration, seconds, Advance).Ease(Ease.Linear).Unscaled().Id(this).OnDone(() => value = 0);
    }

    private void Advance(float now)
    {
        value = now;
        if (now < slideTime) Place(Between(hideStart, show, now));
        else if (now <= leaveTime) Place(show);
        else Place(Between(show, hideEnd, now - leaveTime));
    }

    /// <summary>
    /// From -400 to 0 at time 0.125 gives -200, half of the slide.
    /// </summary>
    private static float Between(float from, float to, float time) => from + Math.Clamp(time / slideTime, 0, 1) * (to - from);

    private void Place(float x)
    {
        var rect = sceneObject.uiRect!;
        rect.anchoredPosition = new Vector2(x, rect.anchoredPosition.y);
    }
}
