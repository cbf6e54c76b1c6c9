namespace Orrery;

/// <summary>Something that the player operates; it shows whether it is pressed or disabled.</summary>
public abstract class Control : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    private bool isPressed;
    private bool isHovered;

    [Authored]
    public bool interactable
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            ShowState();
        }
    } = true;

    /// <summary>The graphic that shows the state; without one that of its own object.</summary>
    [Authored] public Graphic? target { get; set; }

    [Authored] public Transition transition { get; set; } = Transition.Tint;
    [Authored] public Color hoverColor { get; set; } = new(0.96f, 0.96f, 0.96f);
    [Authored] public Color pressedColor { get; set; } = new(0.78f, 0.78f, 0.78f);
    [Authored] public Color disabledColor { get; set; } = new(0.78f, 0.78f, 0.78f, 0.5f);
    [Authored] public Sprite? hoverSprite { get; set; }
    [Authored] public Sprite? pressedSprite { get; set; }
    [Authored] public Sprite? disabledSprite { get; set; }

    /// <summary>A message for the nearest object upwards that knows it, sent whenever the control is operated.</summary>
    [Authored] public string sends { get; set; } = "";

    /// <summary>The object that gets the message in place of the nearest one.</summary>
    [Authored] public SceneObject? to { get; set; }

    /// <summary>Whether it answers now: switched on, itself and by the groups above it.</summary>
    public bool answers => interactable && CanvasGroup.IsInteractable(sceneObject);

    internal override void OnMade() => sceneObject.AddSilently(typeof(UIRect));

    protected override void OnEnable() => ShowState(atOnce: true);

    protected override void OnDisable()
    {
        isPressed = isHovered = false;
        ShowState();
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (!answers) return;
        PointerEvents.Select(sceneObject);
        isPressed = true;
        ShowState();
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        isPressed = false;
        ShowState();
    }

    public virtual void OnPointerEnter(PointerEvent e)
    {
        isHovered = true;
        ShowState();
    }

    public virtual void OnPointerExit(PointerEvent e)
    {
        isHovered = false;
        ShowState();
    }

    /// <summary>Sends the authored message, with the new value if there is one.</summary>
    private protected void Tell(object? value)
    {
        if (sends.Length == 0) return;
        var receiver = to.Living() ?? sceneObject.FindTaker(sends);
        if (receiver == null) EngineLog.Warning($"nobody knows the message \"{sends}\"", this);
        else if (value is null) receiver.Send(sends);
        else receiver.Send(sends, value);
    }

    internal void ShowState(bool atOnce = false)
    {
        var graphic = target.Living() ?? sceneObject.Get<Graphic>();
        if (graphic == null || transition == Transition.None) return;
        var (color, sprite) = answers
            ? isPressed ? (pressedColor, pressedSprite) : isHovered ? (hoverColor, hoverSprite) : (Color.white, null)
            : (disabledColor, disabledSprite);
        if (transition == Transition.Tint)
        {
            graphic.tint = color;
            if (atOnce) graphic.FinishTint();
        }
        else if (graphic is Image image) image.stateSprite = sprite;
    }
}
