namespace Game;

/// <summary>The overlay that leads a player step by step; it plays the stages of the guide's table, one step after the other.</summary>
public partial class KestUIGuide : Component
{
    private const string module = nameof(KestUIGuide);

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

    public readonly KestQueueExecutor<Task> queue = new(unscaledTime: true);
    public KestUIGuideItemExcutor itemExcutor = null!;
    public Canvas? canvas;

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
}
