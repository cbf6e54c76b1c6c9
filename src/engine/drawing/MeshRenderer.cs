namespace Orrery;

/// <summary>Shows a mesh with the picture of its material.</summary>
public sealed class MeshRenderer : Renderer
{
    [Authored] public Mesh? mesh { get; set; }

    public override Bounds bounds => new(sceneObject.position, default);

    internal override void Draw(QuadBatch batch) { }
}
