namespace Game;

/// <summary>Base of the lists that make a cell for each of some goods; the layout of their object places the cells.</summary>
public abstract class GoodsGridList<T> : Component where T : GoodsGridPanel
{
    [Authored] public SceneObject prefabGrid = null!;

    public readonly List<T> grids = [];

    private protected virtual SceneObject holder => sceneObject;

    /// <summary>Takes all cells away; titles and other children stay.</summary>
    public virtual void Clear()
    {
        grids.Clear();
        foreach (var child in holder.children.ToArray()) child.Get<T>()?.Discard();
    }

    public virtual void Refresh(bool stateOnly)
    {
        foreach (var grid in grids)
            if (stateOnly) grid.RefreshState();
            else grid.Refresh();
    }

    private protected T AddGrid(SceneObject template)
    {
        var grid = SceneObject.Instantiate(template, holder).Get<T>()!;
        grid.sceneObject.localScale = Vector3.one;
        grids.Add(grid);
        return grid;
    }
}
