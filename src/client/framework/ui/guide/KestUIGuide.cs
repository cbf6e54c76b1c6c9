using static Game.KestUIGuideInfoMask;

namespace Game;

/// <summary>The overlay that leads a player step by step; it plays the stages of the guide's table, one step after the other.</summary>
public class KestUIGuide : Component
{
    private const string module = nameof(KestUIGuide);
    private const float textFadeTime = 0.2f;

    [Authored] public SceneObject mainPanel = null!;
    [Authored] public KestUIGuideFocusMask focusMask = null!;
    [Authored] public KestUIGuideMask maskNoBG = null!;
    [Authored] public KestUIGuideMask maskBG = null!;

    /// <summary>Stops all input between two steps.</summary>
    [Authored] public SceneObject inputBlock = null!;

    [Authored] public SceneObject nodeFunction = null!;
    [Authored] public SceneObject nodePointer = null!;
    [Authored] public Button buttonSkip = null!;

    /// <summary>The size of the screen for which fixed rectangles are written.</summary>
    [Authored] public Vector2 referenceResolution = new(1080, 1920);

    /// <summary>The label of each text panel.</summary>
    [Authored] public Text[] textMain = [];

    [Authored] public CanvasGroup[] canvasGroupTextMain = [];
    [Authored] public SceneObject touchContinueTips = null!;

    /// <summary>Counts the seconds until input is taken.</summary>
    [Authored] public SceneObject inputWaitTips = null!;

    [Authored] public KestTextLocalize inputWaitTipsText = null!;
    [Authored] public int localizeFile = KestLocalization.UI;
    [Authored] public string localizeType = "UIGuide";

    public readonly KestQueueExecutor<Task> queue = new(unscaledTime: true);
    public KestUIGuideItemExcutor itemExcutor = null!;
    public Canvas? canvas;
    public float textMainOrignPosY;

    /// <summary>What follows the stage that was shown last, also when it is skipped.</summary>
    public Action? onComplete;

    /// <summary>The present step lets taps close pop-ups.</summary>
    public bool enablePopupWindowTouchToClose;

    private Action<Task> runTask = null!;

    /// <summary>A step of a stage, or without one what is done after the stage.</summary>
    public sealed record Task(string name, int number, KestUIGuideInfoItem? item, Action? onComplete);

    public static KestUIGuide? instance { get => field.Living(); private set; }

    public static bool isShown => instance != null && instance.sceneObject.activeSelf;

    /// <summary>A mask or the block between two steps keeps taps from what lies below.</summary>
    internal static bool coversScreen => isShown && (instance!.inputBlock.activeSelf || instance.itemExcutor.isMasking);

    internal static bool holdsPopups => isShown && !instance!.enablePopupWindowTouchToClose;

    public bool mainTextShown { get; private set; }

    public static void Init() => KestUIGuideInfo.Init("Data/Info", "UIGuide");

    public static void Show(string stageName, Action? onComplete = null)
    {
        Hide(false);
        instance.Living()?.Show_(stageName, onComplete);
    }

    /// <summary>While it is hidden the guide goes on unseen and lets taps through.</summary>
    public static void Hide(bool yes)
    {
        if (instance.Living()?.sceneObject.Get<CanvasGroup>() is not { } group) return;
        group.alpha = yes ? 0 : 1;
        group.blocksPointer = !yes;
    }

    public static void Close() => instance.Living()?.Close_();

    public static bool InWorking() => instance != null && instance.itemExcutor.inWorking;

    protected override void OnCreate()
    {
        instance = this;
        runTask = Run;
        itemExcutor = sceneObject.Add<KestUIGuideItemExcutor>();
        itemExcutor.guide = this;
        canvas = sceneObject.Get<Canvas>();
        buttonSkip.clicked.Add(Skip);
        mainPanel.SetActive(true);
        SceneObject[] masks = [focusMask.sceneObject, maskNoBG.sceneObject, maskBG.sceneObject];
        foreach (var piece in masks.Concat(nodeFunction.children).Concat(nodePointer.children)) piece.SetActive(false);
        PrepareTexts();
        sceneObject.SetActive(false);
    }

    /// <summary>Puts a stage behind those that are running; a name that the table lacks shows nothing and completes nothing.</summary>
    public virtual void Show_(string stageName, Action? onComplete)
    {
        if (KestUIGuideInfo.GetStage(stageName) is not { } stage) return;
        this.onComplete = onComplete;
        KestLog.MInfo2(module, $"Show:{stageName}");
        sceneObject.SetActive(true);
        // A step that is on the screen has to stay within the player's reach.
        inputBlock.SetActive(!itemExcutor.inWorking);
        for (var i = 0; i < stage.items.Count; i++) queue.Enqueue(new Task(stageName, i + 1, stage.items[i], null));
        if (onComplete is not null) queue.Enqueue(new Task(stageName, 0, null, onComplete));
        buttonSkip.sceneObject.SetActive(stage.isAllowSkip);
    }

    public virtual void Close_()
    {
        KestLog.MInfo2(module, nameof(Close_));
        itemExcutor.End();
        queue.Clear();
    }

    public void Skip()
    {
        Close_();
        onComplete?.Invoke();
    }

    public Vector2 WorldToCanvasPos(Vector3 world) => sceneObject.uiRect!.FromScreen(world);

    protected override void OnStep()
    {
        if (!itemExcutor.inWorking) queue.Update(0, runTask);
        if (queue.Count > 0 || itemExcutor.inWorking) return;
        KestLog.MInfo2(module, "Update, queue=0");
        sceneObject.SetActive(false);
        inputBlock.SetActive(true);
    }

    private void Run(Task task)
    {
        if (task.item is not null) itemExcutor.Excute($"{task.name}.{Numbers.Text(task.number)}", task.item);
        else task.onComplete?.Invoke();
    }

    /// <summary>The text of a key, or of "Type.Key".</summary>
    public string GetLangText(string key) => key.Split('.') switch
    {
        [""] => "",
        [var type, var name, ..] => KestLocalization.Get(localizeFile, type, name),
        _ => KestLocalization.Get(localizeFile, localizeType, key),
    };

    public void ShowText(string textKey, TextPosition position, float postionYAdjust, int panelIdx, KestUIGuideInfoVoicePlay? voicePlay)
    {
        if (voicePlay is not null)
        {
            KestUISoundPlayer.Stop();
            KestUISoundPlayer.Play(voicePlay.name);
        }
        HideText();
        mainTextShown = true;
        if (!HasPanel(panelIdx)) EngineLog.Error("Panel does not exist!");
        var index = HasPanel(panelIdx) ? panelIdx : 0;
        textMain[index].text = GetLangText(textKey);
        var baseY = position switch
        {
            TextPosition.Lower => textMainOrignPosY,
            TextPosition.Upper => -textMainOrignPosY,
            _ => 0,
        };
        Reveal(canvasGroupTextMain[index], baseY + postionYAdjust);
    }

    public void HideText()
    {
        foreach (var panel in canvasGroupTextMain) panel.sceneObject.SetActive(false);
        foreach (var label in textMain) label.text = "";
        mainTextShown = false;
    }

    /// <summary>Takes the hint of a panel and both tips away.</summary>
    internal void ClearHints(int panelIdx)
    {
        var index = HasPanel(panelIdx) ? panelIdx : 0;
        Tweens.Kill(canvasGroupTextMain[index]);
        canvasGroupTextMain[index].alpha = 0;
        textMain[index].text = "";
        HideTip(touchContinueTips);
        HideTip(inputWaitTips);
    }

    /// <summary>Shows the tips of a step that waits for input: a countdown while it takes none yet, then that any tap will do.</summary>
    internal void ShowTips(KestUIGuideInfoMask mask, KestUIGuideInfoCondition leave)
    {
        foreach (var tip in (SceneObject[])[touchContinueTips, inputWaitTips]) tip.Find("Mask")?.SetActive(mask.inputWaitTipsShowMaskPanel);
        if (mask.inputAction == KestUIGuideInputActionType.TouchAnywhere) ShowContinueTip(leave.seconds);
        if (leave.value != "") CountDown(leave.seconds);
    }

    private void ShowContinueTip(float delay)
    {
        if (delay > 0) Tweens.Call(delay, () => touchContinueTips.SetActive(true)).Unscaled().Id(touchContinueTips);
        else touchContinueTips.SetActive(true);
    }

    private void CountDown(float seconds)
    {
        void ShowLeft(float left) => inputWaitTipsText.Refresh(Numbers.Text(MathF.Ceiling(left)));
        inputWaitTips.SetActive(true);
        ShowLeft(seconds);
        Tweens.Value(seconds, 0, seconds, ShowLeft).Ease(Ease.Linear).Unscaled().Id(inputWaitTips)
            .OnDone(() => inputWaitTips.SetActive(false));
    }

    private void PrepareTexts()
    {
        foreach (var panel in canvasGroupTextMain) panel.alpha = 0;
        touchContinueTips.SetActive(false);
        inputWaitTips.SetActive(false);
        textMainOrignPosY = canvasGroupTextMain[0].sceneObject.localPosition.y;
    }

    private bool HasPanel(int panelIdx) => panelIdx >= 0 && panelIdx < textMain.Length;

    private static void Reveal(CanvasGroup panel, float y)
    {
        panel.sceneObject.localPosition = panel.sceneObject.localPosition with { y = y };
        panel.alpha = 0;
        panel.sceneObject.SetActive(true);
        Tweens.Kill(panel);
        Tweens.Fade(panel, 1, textFadeTime).Unscaled();
    }

    private static void HideTip(SceneObject tip)
    {
        Tweens.Kill(tip);
        tip.SetActive(false);
    }

    protected override void OnDestroy()
    {
        Tweens.Kill(touchContinueTips);
        Tweens.Kill(inputWaitTips);
    }
}
