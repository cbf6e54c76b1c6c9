namespace Orrery;

/// <summary>One call of the graphics device: triangles that share view, page, shader and clip.</summary>
internal record struct DrawCommand(View view, Page page, Shader shader, Material? material, PixelRect clip, int firstIndex)
{
    internal int indexCount;

    /// <summary>Whether more triangles of this kind could join.</summary>
    internal readonly bool Takes(in DrawCommand other) =>
        ReferenceEquals(page, other.page) && ReferenceEquals(shader, other.shader) && Material.LookAlike(material, other.material)
        && ReferenceEquals(view, other.view) && clip == other.clip;
}
