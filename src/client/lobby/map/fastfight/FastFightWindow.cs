namespace Game;

/// <summary>Base of the windows that wait for the server's yes to some fast fights, and then show their rewards one by one.</summary>
public abstract class FastFightWindow : MapWindow
{
    private const float fadeTime = 0.15f;
    private const float rowTime = 0.3f;
    private const int incidentPercentPerFight = 4;

    [Authored] public Text textMissionTitle = null!;
    [Authored] public SceneObject goWaiting = null!;

    /// <summary>Holds a row for each fight that there can be.</summary>
    [Authored] public SceneObject goResult = null!;

    [Authored] public ScrollView scrollRect = null!;

    protected readonly List<List<IReward>> recordRewardShow = [];

    private List<QXFastFightRecordPanel> recordList = [];

    /// <summary>The more fights, the likelier it is that something has happened on the way.</summary>
    public static void RollIncident(string mode, int fightCount)
    {
        if (KestRandom.Range(0, 100) <= incidentPercentPerFight * fightCount)
            KestLuaClient.Call("LobbySideButtonIncident.SetIncidentCategory", mode);
    }

    protected static T OpenOverPage<T>(string template) where T : FastFightWindow =>
        new SubWindow<T>("", template, "$BattleInfo").Open(null);

    protected override void OnCreate()
    {
        recordList = goResult.GetAllInChildren<QXFastFightRecordPanel>(inactive: true);
        foreach (var (i, row) in recordList.Index()) row.Init(i + 1);
    }

    protected override void OnDisable() => BlockInput(false);

    /// <summary>The player can do nothing from here until all has been shown.</summary>
    protected void BeginWaiting(string title)
    {
        BlockInput(true);
        textMissionTitle.text = title;
        foreach (var row in recordList) row.Hide();
        goResult.SetActive(false);
        goWaiting.SetActive(true);
        goWaiting.GetOrAdd<CanvasGroup>().alpha = 1;
    }

    /// <summary>Shows the rewards when the request succeeds, and closes the window when it fails.</summary>
    protected void Await(IKestRequest? request, Action? onGranted, Action onShown)
    {
        if (request is not { isWaitingOrNoStart: true })
        {
            GiveUp();
            return;
        }
        request.AddRspFail(_ => GiveUp()).AddRspSucc(_ =>
        {
            onGranted?.Invoke();
            if (Alive(this) && shown) StartRoutine(Reveal(onShown));
        });
    }

    protected virtual void ShowRow(QXFastFightRecordPanel row, int fight) => row.Show(recordRewardShow[fight]);

    /// <summary>Shows what follows the last fight, and returns the seconds that it needs.</summary>
    protected virtual float ShowEnd() => 0;

    private void GiveUp()
    {
        if (!Alive(this)) return;
        BlockInput(false);
        goWaiting.SetActive(false);
        ExitForce(ModalDialogExitCode.Close);
    }

    private IEnumerator<Wait> Reveal(Action onShown)
    {
        Tweens.Fade(goWaiting.GetOrAdd<CanvasGroup>(), 0, fadeTime).Unscaled().OnDone(() => goWaiting.SetActive(false));
        yield return Wait.frame;
        goResult.SetActive(true);
        yield return Wait.RealSeconds(fadeTime);
        foreach (var (fight, row) in recordList.Take(recordRewardShow.Count).Index())
        {
            QXAudioPlayer.PlayOneShot(QXAudio.UIGetItem);
            ShowRow(row, fight);
            scrollRect.normalizedPosition = default;
            yield return Wait.RealSeconds(rowTime);
        }
        if (ShowEnd() is > 0 and var seconds) yield return Wait.RealSeconds(seconds);
        scrollRect.normalizedPosition = default;
        BlockInput(false);
        onShown();
    }

    private void BlockInput(bool blocks) => FullScreenBlockController.BlockInput(this, blocks);
}
