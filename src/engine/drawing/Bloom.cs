namespace Orrery;

/// <summary>Lets bright parts of a picture glow into their surroundings.</summary>
internal sealed class Bloom
{
    /// <summary>The glow is soft enough to be made from every fourth pixel.</summary>
    private const int coarseness = 4;

    private readonly Material bright = new(Shader.Find("Bright")!);
    private readonly Material across = new(Shader.Find("Blur")!);
    private readonly Material down = new(Shader.Find("Blur")!);
    private RenderTexture? first;
    private RenderTexture? second;
    private PixelRect area;

    /// <summary>What the shrunken picture is copied into.</summary>
    internal RenderTexture source => first!;

    internal void SetSize(PixelRect wanted)
    {
        if (area == wanted) return;
        area = wanted;
        EngineObject.DestroyNow(first);
        EngineObject.DestroyNow(second);
        int width = Math.Max(1, wanted.width / coarseness), height = Math.Max(1, wanted.height / coarseness);
        first = new RenderTexture(width, height);
        second = new RenderTexture(width, height);
        across.SetVector("_Step", new Vector4(1f / width, 0));
        down.SetVector("_Step", new Vector4(0, 1f / height));
    }

    /// <summary>Turns the source into its glow, and returns what brings that to the window.</summary>
    internal QuadBatch Blur()
    {
        second!.Fill(first!, bright);
        first!.Fill(second, across);
        second.Fill(first, down);
        return Drawing.Cover(new Rect(area.x, area.y, area.width, area.height), second, Material.additive);
    }
}
