/*
 * Reads the size of an SVG file from its root element alone, and draws the file at any asked size.
 * Drawing goes through the cache on disk, so the file is parsed and rendered only if no stored
 * pixels of that size can be read.
 */
using System.Globalization;
using System.Xml;
using SkiaSharp;
using Svg.Skia;

namespace Orrery;

/// <summary>A picture from an SVG file, drawn as sharp as it is needed and kept on disk.</summary>
internal sealed class SvgPicture(byte[] bytes) : PictureSource
{
    internal override bool isScalable => true;

    internal static (int width, int height) SizeOf(byte[] bytes)
    {
        // By default the reader throws at a document type declaration; here it is skipped.
        using var reader = XmlReader.Create(new MemoryStream(bytes), new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore });
        reader.MoveToContent();
        // The box lists left, top, width and height, so entries 2 and 3 stand in for missing
        // attributes.
        var box = (reader.GetAttribute("viewBox") ?? "0 0 100 100").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        return (Length(reader.GetAttribute("width") ?? box[2]), Length(reader.GetAttribute("height") ?? box[3]));
    }

    /// <summary>
    /// Rounds up and keeps at least 1: "12.2px" gives 13.
    /// </summary>
    private static int Length(string text) =>
        Math.Max(1, (int)MathF.Ceiling(float.Parse(text.Replace("px", ""), NumberStyles.Float, CultureInfo.InvariantCulture)));

    internal override SKBitmap Draw(int width, int height) => PictureCache.GetOrDraw(bytes, width, height, () => DrawAnew(width, height));

    private SKBitmap DrawAnew(int width, int height)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(new MemoryStream(bytes)) ?? throw new InvalidDataException("The picture can't be read");
        var bitmap = Blank(width, height);
        using var canvas = new SKCanvas(bitmap);
        // The shift, though called later, acts on points first: with a left edge of 10 and a width
        // of 50 drawn 100 wide, 10 lands on 0 and 60 on 100.
        canvas.Scale(width / picture.CullRect.Width, height / picture.CullRect.Height);
        canvas.Translate(-picture.CullRect.Left, -picture.CullRect.Top);
        canvas.DrawPicture(picture);
        canvas.Flush();
        return bitmap;
    }
}
