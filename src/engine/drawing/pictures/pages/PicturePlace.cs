using SkiaSharp;

namespace Orrery;

/// <summary>Brings the pixels of one texture to a page: in the sharpness that is needed, drawn by a thread of its own.</summary>
internal sealed class PicturePlace(Texture texture, PictureSource? source)
{
    private const float lowest = 0.125f;
    private const float highest = 4;

    /// <summary>No picture gets more pixels than this many windows have, however near the camera comes.</summary>
    private const float mostWindows = 1.3f;

    private Region region;

    /// <summary>Copies of half and quarter size, for being shown smaller; only on shared pages, as the device makes those of others.</summary>
    private Region half, quarter;
    private int generation;
    private float density;

    /// <summary>The density of the pixels that are shown while others are drawn.</summary>
    private float placedDensity;

    /// <summary>Up to this need its pixels do: a little blur is better than drawing it anew in each frame of a slow zoom.</summary>
    private float enough;
    private Task<Drawn>? work;

    /// <summary>The last frame in which more pixels were wanted.</summary>
    private int wantedSharper;

    /// <summary>The pixels in the form that the page wants.</summary>
    private readonly record struct Drawn(SKBitmap? whole, PixelBlock? framed);

    private bool isPlaced => region.page is not null && (region.page.kind != PageKind.Shared || generation == Atlas.generation);

    /// <summary>By <see cref="Time.unscaledNow"/>.</summary>
    internal float lastShown { get; private set; }

    /// <summary>How many it has on a page of its own.</summary>
    internal int pixels => region.page is { kind: not PageKind.Shared } page ? page.width * page.height : 0;

    /// <summary>The region, whose page is null as long as there are no pixels.</summary>
    internal ref readonly Region Locate(PixelDensity needed)
    {
        lastShown = Time.unscaledNow;
        if (work is not null || !isPlaced || needed.most > enough) Refresh(MathF.Min(needed.most, affordable));
        if (needed.finest > placedDensity) return ref region;
        if (half.page is null)
        {
            if (region.page is { kind: PageKind.Single } own) own.needsCopies = true;
            return ref region;
        }
        return ref needed.finest * 2 > placedDensity ? ref half : ref quarter;
    }

    private float affordable =>
        Density(MathF.Floor(MathF.Log2(mostWindows * Screen.place.width * Screen.place.height / texture.width / texture.height)));

    private void Refresh(float needed)
    {
        if (!isPlaced) region = half = quarter = default;
        if (work is not null) Finish();
        if (work is null && (!isPlaced || (needed > enough && IsStillWanted()))) Begin(needed);
    }

    /// <summary>For a single frame, as one page makes way for another, much can seem to be very near.</summary>
    private bool IsStillWanted()
    {
        var framesAgo = Time.frame - wantedSharper;
        wantedSharper = Time.frame;
        return framesAgo is > 0 and < 10;
    }

    private void Begin(float needed)
    {
        density = source is { isScalable: true } ? Step(needed) : 1;
        enough = source is { isScalable: true } && density < highest ? density * 1.3f : float.PositiveInfinity;
        if (isPlaced && density == placedDensity) return;
        var (width, height) = size;
        if (source is null || !Drawing.hasDevice) Put(width, height, default);
        else if (source.isImmediate) Put(width, height, Draw(source, width, height));
        else
        {
            work = Task.Run(() => Draw(source, width, height));
            if (!isPlaced) PictureWaits.Add(work);
        }
    }

    private Drawn Draw(PictureSource from, int width, int height) => Frame(from.Draw(width, height), width, height);

    private Drawn Frame(SKBitmap picture, int width, int height)
    {
        if (KindFor(width, height) != PageKind.Shared) return new Drawn(picture, null);
        using (picture) return new Drawn(null, PixelBlock.Framed(PixelBlock.Pixels(picture.GetPixelSpan()), width, height));
    }

    /// <summary>The next of a few densities, so that near sizes share one drawing.</summary>
    private static float Step(float needed) => Density(MathF.Ceiling(MathF.Log2(needed) * 2 - 0.25f));

    /// <summary>Each step up doubles the number of pixels.</summary>
    private static float Density(float step) => Math.Clamp(MathF.Pow(2, step / 2), lowest, highest);

    private (int width, int height) size =>
        (Math.Max(1, (int)MathF.Round(texture.width * density)), Math.Max(1, (int)MathF.Round(texture.height * density)));

    private void Finish()
    {
        if (!work!.IsCompleted) return;
        var (width, height) = size;
        if (work.IsCompletedSuccessfully) Put(width, height, work.Result);
        else
        {
            EngineLog.Error($"Picture {texture.name} can't be drawn: {work.Exception!.InnerException!.Message}", texture);
            Put(width, height, Frame(PictureSource.Blank(width, height), width, height));
        }
        work = null;
    }

    private void Put(int width, int height, Drawn drawn)
    {
        generation = Atlas.generation;
        placedDensity = density;
        Release();
        if (drawn.framed is not null) PixelGarbage.Add(width * height);
        var kind = KindFor(width, height);
        if (kind == PageKind.Shared)
        {
            region = Atlas.Place(width, height, drawn.framed);
            half = Atlas.Place(width, height, drawn.framed, level: 1);
            quarter = Atlas.Place(width, height, drawn.framed, level: 2);
            return;
        }
        region = kind switch
        {
            PageKind.Target or PageKind.OneChannelTarget => new Region(new Page(width, height, kind), 0, 0, 1, 1),
            _ => Region.At(new Page(width, height, kind) { whole = drawn.whole }, 0, 0, width, height),
        };
        if (kind is PageKind.Single or PageKind.Repeating && source is not null) LargePictures.Watch(this);
    }

    private PageKind KindFor(int width, int height) =>
        texture is RenderTexture target ? target.hasOneChannel ? PageKind.OneChannelTarget : PageKind.Target
            : texture.repeat ? PageKind.Repeating
            : Atlas.IsLarge(width, height) ? PageKind.Single : PageKind.Shared;

    /// <summary>Has it drawn anew when it is next shown, only as sharp as it is needed then.</summary>
    internal void Outdate() => enough = 0;

    /// <summary>Gives back a page that only this texture used.</summary>
    internal void Release()
    {
        if (region.page is { kind: not PageKind.Shared }) Atlas.dropped.Enqueue(region.page);
        region = half = quarter = default;
    }
}
