namespace Orrery;

/// <summary>A picture; its size is the one it was authored with, whatever the window needs for a sharp image.</summary>
public class Texture : EngineObject
{
    private readonly PicturePlace place;

    private protected Texture(string name, int width, int height, PictureSource? source)
    {
        this.name = name;
        this.width = width;
        this.height = height;
        place = new PicturePlace(this, source);
    }

    public int width { get; }
    public int height { get; }

    /// <summary>Whether it goes on beyond its edges, as beams and tiled backgrounds need it; set it before it is first shown.</summary>
    public bool repeat { get; init; }

    /// <summary>How many pixels it needs for each of the window's: 1, or less where nothing on it is sharp.</summary>
    public float sharpness { get; init; } = 1;

    /// <summary>One white pixel, for plain colours.</summary>
    public static Texture white { get; } = FromPixels("White", 1, 1, [Color.white]);

    /// <summary>White with faded upper and lower edges, for smooth lines.</summary>
    internal static Texture softBand { get; } =
        FromPixels("SoftBand", 1, 8, [Color.white.WithAlpha(0), .. Enumerable.Repeat(Color.white, 6), Color.white.WithAlpha(0)]);

    /// <summary>Makes a picture from the bytes of an SVG or PNG file; may be called from any thread.</summary>
    public static Texture FromFile(string name, byte[] bytes, bool repeat = false, float sharpness = 1)
    {
        var isPng = PngPicture.Fits(bytes);
        var (width, height) = isPng ? PngPicture.SizeOf(bytes) : SvgPicture.SizeOf(bytes);
        return new Texture(name, width, height, isPng ? new PngPicture(bytes) : new SvgPicture(bytes)) { repeat = repeat, sharpness = sharpness };
    }

    /// <summary>Makes a picture from colours, row by row from below.</summary>
    public static Texture FromPixels(string name, int width, int height, ReadOnlySpan<Color> pixels, bool repeat = false) =>
        new(name, width, height, new RuntimePicture(RuntimePicture.Premultiply(width, height, pixels))) { repeat = repeat };

    /// <summary>Where it lies for the graphics device, as sharp as it is needed; the page is null as long as there are no pixels.</summary>
    internal ref readonly Region Locate(PixelDensity needed) => ref place.Locate(needed with { most = needed.most * sharpness });

    internal override void BeginDestroy()
    {
        base.BeginDestroy();
        place.Release();
    }
}
