namespace Orrery;

/// <summary>Lets bright parts of a picture glow into their surroundings.</summary>
internal sealed class Bloom
{
    /// <summary>Every fourth pixel is enough to find what is bright, and every eighth for its soft glow.</summary>
    private const int sourceStep = 4, glowStep = 8;

    private readonly Material bright = new(Shader.Find("Bright")!);
    private readonly Material across = new(Shader.Find("Blur")!);
    private readonly Material down = new(Shader.Find("Blur")!);
    private RenderTexture? small;
    private RenderTexture? first;
    private RenderTexture? second;
    private PixelRect area;

    /// <summary>What the shrunken picture is copied into.</summary>
    internal RenderTexture source => small!;

    internal void SetSize(PixelRect wanted)
    {
        if (area == wanted) return;
        area = wanted;
        EngineObject.DestroyNow(small);
        EngineObject.DestroyNow(first);
        EngineObject.DestroyNow(second);
        int width = Math.Max(1, wanted.width / glowStep), height = Math.Max(1, wanted.height / glowStep);
        small = new RenderTexture(Math.Max(1, wanted.width / sourceStep), Math.Max(1, wanted.height / sourceStep));
        first = new RenderTexture(width, height);
        second = new RenderTexture(width, height);
        across.SetVector("_Step", new Vector4(1f / width, 0));
        down.SetVector("_Step", new Vector4(0, 1f / height));
    }

    /// <summary>Turns the source into its glow, and returns what brings that to the window.</summary>
    internal QuadBatch Blur()
    {
        first!.Fill(small!, bright);
        second!.Fill(first, across);
        first.Fill(second, down);
        return Drawing.Cover(new Rect(area.x, area.y, area.width, area.height), first, Material.additive);
    }
}
