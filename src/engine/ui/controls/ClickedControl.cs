namespace Orrery;

/// <summary>Base of the controls that are clicked.</summary>
public abstract class ClickedControl : Control, IPointerClick
{
    static ClickedControl() => Engine.OnReset(() => clickedSilently = null);

    /// <summary>Called after a click that nothing has answered with a sound, so that the game can let it click.</summary>
    public static Action<ClickedControl>? clickedSilently { get; set; }

    public void OnPointerClick(PointerEvent e)
    {
        if (!answers) return;
        var begun = AudioSource.begun;
        Click();
        if (AudioSource.begun == begun) clickedSilently?.Invoke(this);
    }

    private protected abstract void Click();
}
