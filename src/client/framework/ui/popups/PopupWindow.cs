namespace Game;

/// <summary>
/// Base of the small windows that explain something; there is one of each class in a scene, and the next touch closes it.
/// </summary>
public abstract class PopupWindow<T> : Component where T : PopupWindow<T>
{
    /// <summary>What the windows that grow with their text leave free around it.</summary>
    protected static readonly Vector2 margin = new(100, 60);

    [Authored] public Text? textMsg;

    protected bool inShown;

    /// <summary>Off for a moment, so that the tap that opened the window can't close it.</summary>
    private bool enableClose;

    private bool goesByItself;

    /// <summary>The touch that opened the window is still down, as when a drag was refused at its start.</summary>
    private bool isOpenerDown;

    static PopupWindow() => Engine.OnReset(() => inst = null);

    public static T? inst { get; private set; }

    protected override void OnCreate()
    {
        inst = (T)this;
        sceneObject.SetActive(false);
    }

    protected override void OnDestroy()
    {
        Tweens.Kill(this);
        if (ReferenceEquals(inst, this)) inst = null;
    }

    public static void HideMsg() => inst.Living()?.Hide();
    public static bool IsShown() => inst != null && inst.sceneObject.activeSelf;

    /// <summary>Closes it; true if it would have stayed until the player does something.</summary>
    internal static bool Dismiss()
    {
        var waited = IsShown() && !inst!.goesByItself;
        HideMsg();
        return waited;
    }

    /// <summary>Puts the window beside a point of its parent, in a size that fits the text.</summary>
    protected abstract void Place(Vector2 point, Vector2 textSize);

    /// <summary>Without a time it stays until it is closed.</summary>
    protected void Show(string msg, Vector2 position, float showTime = 0)
    {
        sceneObject.SetActive(true);
        inShown = true;
        textMsg!.text = msg;
        Place(sceneObject.uiRect!.parent!.FromScreen(position), textMsg.uiRect.size);
        PopupPlace.Clamp(sceneObject.uiRect);
        enableClose = false;
        goesByItself = showTime > 0;
        isOpenerDown = PointerEvents.touches.Count > 0;
        Tweens.Kill(this);
        Tweens.Call(DoubleClick.time, () => enableClose = true).Unscaled().Id(this);
        if (showTime > 0) Tweens.Call(showTime, Hide).Unscaled().Id(this);
    }

    protected void Hide()
    {
        sceneObject.SetActive(false);
        inShown = enableClose = false;
    }

    /// <summary>Whether the player does in this frame what closes the window.</summary>
    protected virtual bool isDismissed => PointerEvents.touches.Count > 0 && !KestUIGuide.holdsPopups;

    protected override void OnStep()
    {
        if (PointerEvents.touches.Count == 0) isOpenerDown = false;
        if (inShown && enableClose && !isOpenerDown && isDismissed) Hide();
    }
}
