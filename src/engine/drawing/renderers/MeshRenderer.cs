/*
 * Draws its mesh untinted at its object; without a mesh it draws nothing and its box is empty.
 */
namespace Orrery;

/// <summary>Shows a mesh with the picture of its material.</summary>
public sealed class MeshRenderer : Renderer
{
    [Authored] public Mesh? mesh { get; set; }

    public override Bounds bounds
    {
        get
        {
            if (mesh == null) return new Bounds(sceneObject.position, default);
            // Measured from the vertices at each read, so changed arrays count at once.
            var own = mesh.bounds;
            return BoundsOf(own.center, own.extents);
        }
    }

    internal override void Draw(QuadBatch batch)
    {
        if (mesh == null) return;
        batch.Place(sceneObject);
        batch.Use(material);
        batch.Add(mesh, Color.white);
    }
}
