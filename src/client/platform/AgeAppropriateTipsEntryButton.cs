namespace Game;

/// <summary>The badge with the age rating: it fades in after a while and opens the notice, where the channel has one.</summary>
public sealed class AgeAppropriateTipsEntryButton : Component
{
    private const float delay = 5;
    private const float fadeSeconds = 2;

    private Image image = null!;
    private float timer;

    protected override void OnCreate()
    {
        image = sceneObject.Get<Image>()!;
        sceneObject.Get<Button>()!.clicked.Add(OnClick);
    }

    protected override void OnEnable()
    {
        timer = -delay;
        image.color = new Color(1, 1, 1, 0);
    }

    protected override void OnStep()
    {
        if (timer > fadeSeconds) return;
        timer += Time.unscaledStep;
        image.color = new Color(1, 1, 1, Math.Clamp(timer / fadeSeconds, 0, 1));
    }

    private static void OnClick()
    {
        if (!KestAppTool.GetAppConfigBool("AgeAppropriateTips")) return;
        KestModalDialogManager.ShowWindow("MessageBoxAgeAppropriateTips");
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick, 1);
    }
}
