namespace Game;

/// <summary>The row of buttons of a part's panel.</summary>
public class PartInfoOperButtonList : Component
{
    /// <summary>A template with a <see cref="PartInfoOperButton"/>.</summary>
    [Authored] public SceneObject prefabButton = null!;

    public void Show(PartInfoPanel panelPartInfo, OperButtonInfo[]? buttonInfos)
    {
        // The pool knows its objects by their names.
        foreach (var old in sceneObject.children) old.name = prefabButton.name;
        sceneObject.FreeChildren();
        foreach (var info in buttonInfos ?? [])
        {
            if (sceneObject.AddPooled<PartInfoOperButton>(prefabButton) is not { } button) continue;
            button.sceneObject.name = info.name;
            button.Show(panelPartInfo, info);
        }
    }

    /// <summary>Begins the row with a button that leads to further operations, if there are any.</summary>
    public void Show(PartInfoPanel panelPartInfo, OperButtonInfo[]? buttonInfos, OperButtonInfo[]? buttonInfosMore) =>
        Show(panelPartInfo, buttonInfos is not null && buttonInfosMore is [_, ..]
            ? [new PartInfoOperButtonInfoMore(panelPartInfo, buttonInfosMore), .. buttonInfos]
            : buttonInfos);
}
