/*
 * Carries the arguments of a button row over to the popup list. The constructor captures them in
 * fill, and a click opens the window and runs fill on it, or does nothing when no window comes
 * back.
 */
using KestUI;

namespace Game;

/// <summary>The operation that opens a list of further ones.</summary>
public class OperButtonInfoMore : OperButtonInfo
{
    private readonly Action<PopupOperButtonListWindow> fill;

    public OperButtonInfoMore(
        SceneObject template, SceneObject? parentWindow, SceneObject? srcObject, OperButtonInfo[] moreInfos,
        object? data1, object? data2, object? data3)
    {
        name = "More";
        onClick = OnClick;
        onCheck = OnCheck;
        fill = window => window.Init(template, parentWindow, srcObject, moreInfos, data1, data2, data3);
    }

    public void OnClick(KestButton button)
    {
        if (PopupOperButtonListWindow.ShowWindow() is { } window) fill(window);
    }

    public bool OnCheck(KestButton button) => true;
}
