namespace Orrery;

/// <summary>A picture; its size is the one it was authored with, whatever the window needs for a sharp image.</summary>
public class Texture : EngineObject
{
    protected Texture(string name, int width, int height)
    {
        this.name = name;
        this.width = width;
        this.height = height;
    }

    public int width { get; }
    public int height { get; }

    /// <summary>Whether it goes on beyond its edges, as beams and tiled backgrounds need it.</summary>
    public bool repeat { get; set; }

    /// <summary>One white pixel, for plain colours.</summary>
    public static Texture white { get; } = new("White", 1, 1);

    /// <summary>Makes a picture from the bytes of an SVG or PNG file; may be called from any thread.</summary>
    public static Texture FromFile(string name, byte[] bytes) => new(name, 1, 1);

    /// <summary>Makes a picture from colours, row by row from below.</summary>
    public static Texture FromPixels(string name, int width, int height, ReadOnlySpan<Color> pixels) => new(name, width, height);
}
