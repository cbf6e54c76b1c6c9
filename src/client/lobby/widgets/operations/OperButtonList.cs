namespace Game;

/// <summary>A row or column of operation buttons.</summary>
public class OperButtonList : Component
{
    /// <summary>A template with an <see cref="OperButton"/>.</summary>
    [Authored] public SceneObject? prefabButton;

    public void Show(
        SceneObject? parentWindow, SceneObject? srcObject, OperButtonInfo[]? infos, object? data1, object? data2, object? data3) =>
        Show(prefabButton!, parentWindow, srcObject, infos, data1, data2, data3);

    public void Show(
        SceneObject template, SceneObject? parentWindow, SceneObject? srcObject, OperButtonInfo[]? infos,
        object? data1, object? data2, object? data3)
    {
        sceneObject.FreeChildren();
        foreach (var info in infos ?? [])
            sceneObject.AddPooled<OperButton>(template)?.Show(parentWindow, srcObject, info, data1, data2, data3);
    }

    /// <summary>Shows some operations, and in front of them a button that leads to the others.</summary>
    public void ShowAddMore(
        SceneObject? parentWindow, SceneObject? srcObject, OperButtonInfo[]? infos, OperButtonInfo[] moreInfos,
        object? data1, object? data2, object? data3)
    {
        var more = new OperButtonInfoMore(prefabButton!, parentWindow, srcObject, moreInfos, data1, data2, data3);
        Show(parentWindow, srcObject, [more, .. infos ?? []], data1, data2, data3);
    }
}
