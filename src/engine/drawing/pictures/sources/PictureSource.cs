using SkiaSharp;

namespace Orrery;

/// <summary>Where the pixels of a texture come from; asked on any thread.</summary>
internal abstract class PictureSource
{
    /// <summary>Whether it looks sharper when it is drawn with more pixels.</summary>
    internal virtual bool isScalable => false;

    /// <summary>Whether it is ready so fast that no thread has to be asked for it.</summary>
    internal virtual bool isImmediate => false;

    /// <summary>The picture in the given size, to be disposed of by the caller.</summary>
    internal abstract SKBitmap Draw(int width, int height);

    /// <summary>Premultiplied pixels from the top row on, outside of the runtime's heap, which would keep their room for long.</summary>
    internal static SKBitmap Blank(int width, int height) => new(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
}
