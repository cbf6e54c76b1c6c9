namespace Game;

/// <content>What is seen meanwhile, all in real time. The progress is only shown, not measured.</content>
public sealed partial class ScreenLoading
{
    private const float slideSeconds = 0.1f;
    private const float fadeSeconds = 0.2f;
    private const float progressDelay = 0.1f;
    private const float progressPerSecond = 5;

    [Authored] public Image imageProgressBar = null!;
    [Authored] public Text textProgress = null!;
    [Authored] public Image imageBG = null!;
    [Authored] public UIRect panelLoading = null!;

    private float panelLoadingOrignPos;
    private float _simProgress;
    private bool _startLoading;

    public void Show()
    {
        _simProgress = 0;
        ShowProgress();
        StartRoutine(Glide(slideSeconds, Slide));
        // It takes over from the black of a battle that is left, whose emptied field would else show through.
        if (FullScreenBlockController.instance.Living() is { blackMask.shown: true }) Fade(1);
        else StartRoutine(Glide(fadeSeconds, Fade));
        StartRoutine(SimulateProgress());
        _startLoading = true;
    }

    protected override void OnCreate()
    {
        instance = this;
        panelLoadingOrignPos = panelLoading.anchoredPosition.y;
        sceneObject.SetActive(false);
    }

    protected override void OnStep()
    {
        if (_startLoading) ShowProgress();
    }

    private void Cover(IEnumerator<Wait> change)
    {
        sceneObject.SetActive(true);
        Show();
        StartRoutine(change);
    }

    private void Uncover()
    {
        _startLoading = false;
        sceneObject.SetActive(false);
    }

    /// <summary>The time in which the screen closes over what is there.</summary>
    private static IEnumerable<Wait> LeadIn()
    {
        yield return Wait.RealSeconds(0.05f);
        QXAudioPlayer.PlayOneShot(QXAudio.UILoading);
        yield return Wait.RealSeconds(0.15f);
    }

    // No tween, since a battle kills all tweens when it begins.
    private static IEnumerator<Wait> Glide(float seconds, Action<float> show)
    {
        for (var time = 0f; time < seconds; time += Time.unscaledStep)
        {
            show(time / seconds);
            yield return Wait.frame;
        }
        show(1);
    }

    private void Slide(float part) =>
        panelLoading.anchoredPosition = new Vector2(panelLoading.anchoredPosition.x, panelLoadingOrignPos * part);

    /// <summary>The background stays clear for the first third.</summary>
    private void Fade(float part) => imageBG.color = imageBG.color.WithAlpha(Math.Max(0, 1.5f * part - 0.5f));

    private IEnumerator<Wait> SimulateProgress()
    {
        yield return Wait.RealSeconds(progressDelay);
        while (_simProgress <= 1)
        {
            yield return Wait.frame;
            _simProgress += progressPerSecond * Time.unscaledStep;
        }
    }

    private void ShowProgress()
    {
        imageProgressBar.fillAmount = Math.Min(_simProgress, 1);
        textProgress.text = QXFirstLoadingProgress.Percent(imageProgressBar.fillAmount);
    }
}
