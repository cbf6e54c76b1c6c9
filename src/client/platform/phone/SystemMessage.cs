namespace Game;

/// <summary>A short message over everything else in the window, which outlasts changes of the scene and fades by itself.</summary>
public sealed class SystemMessage : Component
{
    private const string template = "Platform/SystemMessage";

    private static SystemMessage? instance;

    [Authored] public Text text = null!;
    [Authored] public CanvasGroup group = null!;
    [Authored] public float seconds = 3.5f;
    [Authored] public float fadeSeconds = 0.3f;

    private float secondsLeft;

    /// <summary>Shows it in place of the one before.</summary>
    public static void Show(string message)
    {
        if (instance == null) instance = BuiltInTemplate.Copy(template, nameof(SystemMessage)).Get<SystemMessage>()!;
        instance.Display(message);
    }

    protected override void OnCreate() => sceneObject.KeepAcrossScenes();

    // It keeps its own time: a change of the scene ends all tweens.
    protected override void OnStep()
    {
        secondsLeft -= Time.unscaledStep;
        group.alpha = Math.Clamp(secondsLeft / fadeSeconds, 0, 1);
        if (secondsLeft <= 0) sceneObject.SetActive(false);
    }

    private void Display(string message)
    {
        sceneObject.SetActive(true);
        text.text = message;
        group.alpha = 1;
        secondsLeft = seconds + fadeSeconds;
    }
}
