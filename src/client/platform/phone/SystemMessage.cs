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

    /// <summary>Shows it in place of the one before.</summary>
    public static void Show(string message)
    {
        if (instance == null) instance = BuiltInTemplate.Copy(template, nameof(SystemMessage)).Get<SystemMessage>()!;
        instance.Display(message);
    }

    protected override void OnCreate() => sceneObject.KeepAcrossScenes();

    private void Display(string message)
    {
        Tweens.Kill(group);
        sceneObject.SetActive(true);
        text.text = message;
        group.alpha = 1;
        Tweens.Fade(group, 0, fadeSeconds).Delay(seconds).Unscaled().OnDone(() => sceneObject.SetActive(false));
    }
}
