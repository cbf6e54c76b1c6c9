namespace Game;

/// <summary>A button that shows its state by colours; a release counts as a click wherever the pointer is by then.</summary>
public class StdButton : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IDrag
{
    public enum ColorType { Standard, ListItem, PopupItem }
    public enum ColorState { Normal, Highlight, Pressed, Disable }

    private static readonly Color[] standardColors = Colors(0x15414DFF, 0x003E7496, 0x197897AC, 0x00D4FFFF);
    private static readonly Color[] itemColors = Colors(0x006BFF96, 0x003E7496, 0x79760098, 0x3B4A4EFF);

    [Authored] public ColorType colorType;

    /// <summary>A message that a click sends to the objects above it.</summary>
    [Authored] public string sends = "";

    public bool isPress;

    private Image? m_Image;
    private Image? m_Icon;

    public Listeners onClick { get; } = new();
    public Listeners onEnter { get; } = new();
    public Listeners onLeave { get; } = new();

    /// <summary>True for a press, false for every release.</summary>
    public Listeners<bool> onPress { get; } = new();

    /// <summary>Gets the place of the pointer on the screen.</summary>
    public Listeners<Vector2> onDrag { get; } = new();

    public bool interactable
    {
        get;
        set
        {
            field = value;
            Show(value ? ColorState.Normal : ColorState.Disable);
        }
    } = true;

    protected override void OnCreate()
    {
        m_Image = sceneObject.Get<Image>();
        if (sceneObject.Find("Icon") is { activeSelf: true } icon) m_Icon = icon.Get<Image>();
        Show(interactable ? ColorState.Normal : ColorState.Disable);
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (!interactable) return;
        isPress = e.used = true;
        Show(ColorState.Pressed);
        onPress.Call(true);
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (interactable)
        {
            Show(ColorState.Normal);
            if (isPress) Click();
            isPress = false;
            e.used = true;
        }
        onPress.Call(false);
    }

    public virtual void OnPointerEnter(PointerEvent e) => Hover(ColorState.Highlight, onEnter);
    public virtual void OnPointerExit(PointerEvent e) => Hover(ColorState.Normal, onLeave);
    public virtual void OnDrag(PointerEvent e) => onDrag.Call(e.position);

    private void Click()
    {
        onClick.Call();
        if (sends != "") sceneObject.SendUpwards(sends);
    }

    private void Hover(ColorState state, Listeners listeners)
    {
        if (!interactable) return;
        Show(state);
        listeners.Call();
    }

    private void Show(ColorState state)
    {
        if (m_Image != null) m_Image.color = (colorType == ColorType.Standard ? standardColors : itemColors)[(int)state];
        if (m_Icon != null) m_Icon.color = Color.white;
    }

    private static Color[] Colors(params long[] hex) => Array.ConvertAll(hex, KestColor.HexToColor);
}

/// <summary>The same button, for templates that listen to its drags.</summary>
public sealed class DraggbleButton : StdButton;
