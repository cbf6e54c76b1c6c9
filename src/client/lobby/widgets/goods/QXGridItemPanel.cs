namespace Game;

/// <summary>A list of copies of one template that are known by their names.</summary>
public sealed class QXGridItemPanel : Component
{
    [Authored] public SceneObject mpGridItemType = null!;
    [Authored] public SceneObject content = null!;

    /// <param name="autoFinish">Makes no difference, as the layout places each item at once.</param>
    public SceneObject Add(string name, bool autoFinish = true)
    {
        var item = SceneObject.Instantiate(mpGridItemType, content);
        item.localScale = Vector3.one;
        item.name = name;
        return item;
    }

    /// <summary>Does nothing, as the layout places each item at once.</summary>
    public void FinishAdd() { }

    public void Delete(string unitName)
    {
        foreach (var item in content.children.Where(child => child.name == unitName).ToArray()) Destroy(item);
    }
}
