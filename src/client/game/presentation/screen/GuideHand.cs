namespace Game;

/// <summary>Shows again and again how something is pressed, held if need be, and dragged to its place.</summary>
public sealed class GuideHand : Component
{
    private const float pressTime = 0.5f;
    private const float holdTime = 0.45f;
    private const float wayTime = 1.1f;
    private const float restTime = 0.7f;

    /// <summary>From the lower left corner of the panel.</summary>
    [Authored] public Vector2 from;

    [Authored] public Vector2 to;

    /// <summary>Hangs on the hand as soon as it moves.</summary>
    [Authored] public CanvasGroup load = null!;

    /// <summary>Counts up while the hand holds still.</summary>
    [Authored] public Text? count;

    [Authored] public int most = 1;

    private float time;

    protected override void OnEnable() => time = 0;

    protected override void OnStep()
    {
        time += Time.unscaledStep;
        var still = pressTime + (most - 1) * holdTime;
        if (time > still + wayTime + restTime) time = 0;
        var way = Math.Clamp((time - still) / wayTime, 0, 1);
        sceneObject.uiRect!.anchoredPosition = from + (to - from) * (way * way * (3 - 2 * way));
        var press = Math.Clamp(time / pressTime, 0, 1) - Math.Clamp((time - still - wayTime) / restTime * 2, 0, 1);
        sceneObject.localScale = Vector3.one * (1.2f - 0.2f * press);
        load.alpha = press;
        if (count != null) count.text = "x" + Numbers.Text(Math.Clamp(1 + (int)((time - pressTime) / holdTime), 1, most));
    }
}
