namespace Game;

/// <summary>A list of copies of one template that are known by their names.</summary>
public sealed class QXGridItemPanel : Component
{
    [Authored] public SceneObject mpGridItemType = null!;
    [Authored] public SceneObject content = null!;

    public SceneObject Add(string name)
    {
        var item = SceneObject.Instantiate(mpGridItemType, content);
        item.localScale = Vector3.one;
        item.name = name;
        return item;
    }

    public void Delete(string unitName)
    {
        foreach (var item in content.children.Where(child => child.name == unitName).ToArray()) Destroy(item);
    }
}
