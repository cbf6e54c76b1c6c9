namespace Orrery;

/// <summary>Base of all components that can be seen. Drawn by layer, order, depth and age; below a canvas in the order of the tree.</summary>
public abstract class Renderer : Component, ICanvasDrawable
{
    [Authored] public SortingLayer sortingLayer { get; set; }

    /// <summary>Later numbers of a layer are drawn over earlier ones.</summary>
    [Authored] public int sortingOrder { get; set; }

    /// <summary>Its material, which others may share; none stands for the plain one.</summary>
    [Authored] public Material? material { get; set; }

    /// <summary>The upright box around it in the world.</summary>
    public abstract Bounds bounds { get; }

    /// <summary>Gives it a material of its own, made from the one that it has.</summary>
    public Material TakeOwnMaterial() => material = material == null ? new Material(Shader.sprite) : new Material(material);

    void ICanvasDrawable.Draw(QuadBatch batch) => Draw(batch);

    internal abstract void Draw(QuadBatch batch);
}
