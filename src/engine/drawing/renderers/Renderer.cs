namespace Orrery;

/// <summary>
/// Base of all components that can be seen. Drawn by layer, order, depth and age; below a canvas in the order of the tree.
/// </summary>
public abstract class Renderer : Component, ICanvasDrawable
{
    internal int drawSlot = -1;

    /// <summary>Whether it draws a whole tree of objects; quicker to read than to test the class of thousands of renderers.</summary>
    internal readonly bool isTree;

    private protected Renderer() => isTree = this is TreeRenderer;

    /// <summary>The last collection in which it was found below a canvas.</summary>
    internal int canvasMark;

    [Authored] public SortingLayer sortingLayer { get; set; }

    /// <summary>Later numbers of a layer are drawn over earlier ones.</summary>
    [Authored] public int sortingOrder { get; set; }

    /// <summary>The renderer's material, which others may share; none stands for the plain one.</summary>
    [Authored] public Material? material { get; set; }

    /// <summary>The upright box around it in the world.</summary>
    public abstract Bounds bounds { get; }

    /// <summary>Gives it a material of its own, made from the one that it has.</summary>
    public Material TakeOwnMaterial() => material = material == null ? new Material(Shader.sprite) : new Material(material);

    void ICanvasDrawable.Draw(QuadBatch batch) => Draw(batch);

    internal abstract void Draw(QuadBatch batch);

    internal override void OnTakenIn() => Drawing.renderers.Add(this);

    internal override void OnTakenOut() => Drawing.renderers.Remove(this);

    /// <summary>The upright box around a flat rectangle of its object.</summary>
    private protected Bounds BoundsOf(Vector2 center, Vector2 extents)
    {
        ref readonly var m = ref sceneObject.worldMatrix;
        var reach = new Vector3(
            MathF.Abs(m.M11) * extents.x + MathF.Abs(m.M21) * extents.y,
            MathF.Abs(m.M12) * extents.x + MathF.Abs(m.M22) * extents.y,
            MathF.Abs(m.M13) * extents.x + MathF.Abs(m.M23) * extents.y);
        return new Bounds(sceneObject.ToWorld(center), reach);
    }
}
