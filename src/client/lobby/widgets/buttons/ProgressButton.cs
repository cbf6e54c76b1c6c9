namespace Game;

/// <summary>Fills a bar on its button, with all input blocked, before the button's action completes.</summary>
public sealed class ProgressButton : Component
{
    [Authored] public SceneObject goProgress = null!;
    [Authored] public Image progress = null!;
    [Authored] public Text title = null!;
    [Authored] public string labelType = "";
    [Authored] public string orignLabelKey = "";
    [Authored] public string progressLabelKey = "";

    private bool isRunning;

    protected override void OnStart() => goProgress.SetActive(isRunning);

    // Its bar ends with it, and nobody else would let the player act again.
    protected override void OnDestroy() => FullScreenBlockController.BlockInput(this, false);

    public void Show(float time, Action? onComplete)
    {
        SetRunning(true);
        Tweens.Kill(this);
        Tweens.Fill(progress, 1, time).From(0).Unscaled().Id(this).OnDone(() =>
        {
            SetRunning(false);
            onComplete?.Invoke();
        });
    }

    private void SetRunning(bool running)
    {
        isRunning = running;
        FullScreenBlockController.BlockInput(this, running);
        sceneObject.Get<Button>()!.interactable = !running;
        goProgress.SetActive(running);
        title.text = KestLocalization.GetUI(labelType, running ? progressLabelKey : orignLabelKey);
    }
}
