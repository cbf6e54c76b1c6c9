namespace Orrery;

/// <summary>A picture that cameras draw into.</summary>
public sealed class RenderTexture(int width, int height, string name = "") : Texture(name, width, height, null)
{
    /// <summary>Keeps only red, in a quarter of the memory, and has smaller copies for being shown shrunken.</summary>
    public bool hasOneChannel { get; init; }

    /// <summary>Covers it with another picture, as the material shows it.</summary>
    public void Fill(Texture picture, Material? material = null)
    {
        if (Drawing.device is { } device) device.DrawTarget(Drawing.Cover(new Rect(0, 0, width, height), picture, material), this);
    }
}
