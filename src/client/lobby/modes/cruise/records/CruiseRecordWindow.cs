namespace Game;

/// <summary>Base of the windows that list battles between cruise fleets, one row after the other.</summary>
public abstract class CruiseRecordWindow : MapWindow
{
    private const float scrollTime = 0.1f;

    [Authored] public SceneObject prefabPVPRecordItem = null!;
    [Authored] public SceneObject nodeList = null!;
    [Authored] public ScrollView scrollRect = null!;

    protected void ClearRows()
    {
        foreach (var row in nodeList.children.ToArray()) Destroy(row);
    }

    /// <summary>Lets a row grow at the end of the list, and scrolls to it.</summary>
    protected T AddRow<T>(float growTime) where T : Component
    {
        var row = SceneObject.Instantiate(prefabPVPRecordItem, nodeList);
        row.localScale = Vector3.zero;
        Tweens.Scale(row, Vector3.one, growTime).Unscaled();
        Tweens.Kill(scrollRect);
        Tweens.To(scrollRect, list => list.normalizedPosition.y, (list, y) => list.normalizedPosition = new Vector2(0, y), 0, scrollTime)
            .Unscaled();
        return row.Get<T>()!;
    }
}
