namespace Game;

/// <summary>The dot on a control that asks again and again whether there is something to do, and shows the sign for it.</summary>
public sealed class ToDoTipsPoint : Component
{
    private const float pollTime = 0.25f;
    private const float pulseTime = 0.25f;

    [Authored] public SceneObject goPoint = null!;

    // Sign and ring are images on the user interface, or sprites in the world.
    [Authored] public Image? imageTypeIcon;
    [Authored] public SpriteRenderer? spriteRendererTypeIcon;
    [Authored] public Image? imageCircle;
    [Authored] public SpriteRenderer? spriteRendererCircle;

    private (IColored part, Color orignColor)[] parts = [];
    private Func<ToDoTipsType>? checkFunc;
    private float updateTimer;

    public ToDoTipsType curType { get; private set; }

    protected override void OnCreate()
    {
        IColored?[] all = [imageTypeIcon, spriteRendererTypeIcon, imageCircle, spriteRendererCircle];
        parts = [.. all.OfType<IColored>().Select(part => (part, part.color))];
    }

    /// <summary>Begins to ask a function; without one the marker hides.</summary>
    public void Show(Func<ToDoTipsType>? checkFunc)
    {
        this.checkFunc = checkFunc;
        if (checkFunc is null) ShowType(ToDoTipsType.None);
        else curType = ToDoTipsType._NoInit;
    }

    /// <summary>Stops asking, and keeps what it shows.</summary>
    public void Hide() => checkFunc = null;

    protected override void OnStep()
    {
        if (checkFunc is null) return;
        updateTimer -= Time.unscaledStep;
        if (updateTimer > 0) return;
        updateTimer = pollTime;
        try
        {
            var type = checkFunc();
            if (type != curType) ShowType(type);
        }
        catch (Exception error)
        {
            KestLog.Warning(error.ToString(), this);
        }
    }

    private void ShowType(ToDoTipsType type)
    {
        curType = type;
        Tweens.Kill(this);
        goPoint.SetActive(type > ToDoTipsType.None);
        if (!goPoint.activeSelf) return;
        var sign = IconCacheManager.GetIcon("GUI/UIIcon", $"ToDoTipsPoint/{type}");
        if (imageTypeIcon != null) imageTypeIcon.sprite = sign;
        if (spriteRendererTypeIcon != null) spriteRendererTypeIcon.sprite = sign;
        foreach (var (part, orignColor) in parts)
        {
            part.color = orignColor;
            if (type == ToDoTipsType.Warn) Tweens.Color(part, Color.red, pulseTime).Loops(-1, Loop.ThereAndBack).Unscaled().Id(this);
        }
    }
}
