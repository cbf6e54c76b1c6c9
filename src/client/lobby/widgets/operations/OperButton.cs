namespace Game;

/// <summary>An operation button in a window, with up to three values that tell its operation what to work on.</summary>
public abstract class OperButton : OperationButton
{
    public SceneObject? parentWindow;

    /// <summary>What the window was opened from.</summary>
    public SceneObject? srcObject;
    public object? data1, data2, data3;

    public virtual void Show(
        SceneObject? parentWindow, SceneObject? srcObject, OperButtonInfo info, object? data1, object? data2, object? data3)
    {
        (this.parentWindow, this.srcObject) = (parentWindow, srcObject);
        this.data1 = data1;
        this.data2 = data2;
        this.data3 = data3;
        Take(info);
    }

    public override void RefreshWindowAndSource()
    {
        parentWindow.Living()?.Broadcast(refreshMessage);
        srcObject.Living()?.Broadcast(refreshMessage);
    }
}
