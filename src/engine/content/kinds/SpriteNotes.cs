/*
 * Collects from an SVG how its texture is to be cut into sprites, and then cuts it. The static
 * Read fills the fields from the root's attributes and adds a box for each view element; an
 * attribute that is absent leaves its default. MakeSprites later needs the finished texture and
 * chooses between views, a grid of cells and the whole picture. Malformed numbers throw, which
 * ContentFile logs, and the file then gives no assets.
 */
using System.Globalization;
using System.Xml;

namespace Orrery;

/// <summary>What an SVG file says about its sprites, in attributes of its root element and in views.</summary>
internal sealed class SpriteNotes
{
    /// <summary>Whether the picture goes on beyond its edges.</summary>
    internal bool repeats { get; private set; }

    /// <summary>How many pixels it needs for each of the window's.</summary>
    internal float sharpness { get; private set; } = 1;

    private readonly List<(string name, float[] box)> views = [];
    /// <summary>
    /// Stays empty when the root has no viewBox; RectOf then takes view boxes as pixels.
    /// </summary>
    private float[] viewBox = [];
    private float unit = 1;
    private float[] pivot = [0.5f, 0.5f];
    private float[] border = [0, 0, 0, 0];
    private Falloff? falloff;
    private int columns = 1;
    private int rows = 1;

    internal static SpriteNotes Read(byte[] svg)
    {
        var notes = new SpriteNotes();
        // SVG files may carry a DOCTYPE, at which the reader's default setting would throw.
        using var reader = XmlReader.Create(new MemoryStream(svg), new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore });
        // Skips the declaration and comments, so that ReadRoot finds the reader on the root
        // element.
        reader.MoveToContent();
        notes.ReadRoot(reader);
        while (reader.Read())
            if (reader is { NodeType: XmlNodeType.Element, LocalName: "view" }) notes.ReadView(reader);
        return notes;
    }

    private void ReadView(XmlReader view)
    {
        var box = Numbers(view, "viewBox", 4) ?? throw new FormatException("a view has a viewBox");
        views.Add((view.GetAttribute("id") ?? "", box));
    }

    private void ReadRoot(XmlReader root)
    {
        viewBox = Numbers(root, "viewBox", 4) ?? viewBox;
        unit = Numbers(root, "data-unit", 1)?[0] ?? unit;
        pivot = Numbers(root, "data-pivot", 2) ?? pivot;
        border = Numbers(root, "data-border", 4) ?? border;
        sharpness = Numbers(root, "data-sharpness", 1)?[0] ?? sharpness;
        if (Numbers(root, "data-falloff", 4) is [var near, var nearStrength, var far, var farStrength])
            falloff = new Falloff(near, nearStrength, far, farStrength);
        repeats = root.GetAttribute("data-repeat") == "true";
        // "4x2" means four columns and two rows, and a single "3" means three of each; fractions
        // are cut off.
        if (Numbers(root, "data-cells", 2) is [var across, var down]) (columns, rows) = ((int)across, (int)down);
    }

    /// <summary>The numbers of an attribute; a single one stands for all.</summary>
    private static float[]? Numbers(XmlReader element, string attribute, int count)
    {
        // Null tells the caller that the attribute is absent, so its "??" keeps the default; a
        // wrong count throws instead.
        if (element.GetAttribute(attribute) is not { } text) return null;
        var parts = text.Split([' ', ',', 'x'], StringSplitOptions.RemoveEmptyEntries);
        var numbers = Array.ConvertAll(parts, part => float.Parse(part, CultureInfo.InvariantCulture));
        if (numbers.Length == 1) numbers = [.. Enumerable.Repeat(numbers[0], count)];
        return numbers.Length == count ? numbers : throw new FormatException($"{attribute}=\"{text}\": expected {count} numbers");
    }

    internal IEnumerable<Sprite> MakeSprites(Texture texture)
    {
        // Views win over cells. This sequence and that of the cells are lazy: each pass over them
        // makes new sprites.
        if (views.Count > 0) return views.Select(view => Make(texture, RectOf(texture, view.box), view.name));
        if (columns * rows == 1) return [Make(texture, new Rect(0, 0, texture.width, texture.height), texture.name)];
        var (width, height) = (texture.width / (float)columns, texture.height / (float)rows);
        // Cells count from the upper left, row by row. With 4 by 2 cells on 256 by 128 pixels,
        // cell 5 is in column 1 and row 1, so its rectangle starts at x 64 and y 128 - 2 * 64 = 0.
        return Enumerable.Range(0, columns * rows).Select(cell =>
            Make(texture, new Rect(cell % columns * width, texture.height - (cell / columns + 1) * height, width, height),
                $"{texture.name}_{cell}"));
    }

    /// <summary>A view counts from the upper left in the picture's own units, a sprite from the lower left in pixels.</summary>
    private Rect RectOf(Texture texture, float[] box)
    {
        // With viewBox "0 0 100 50" and a texture of 200 by 100 the scale is 2, so a view "10 10
        // 20 20" starts at x 20 and y 100 - (10 + 20) * 2 = 40 and is 40 wide and high.
        var (left, top, scale) = viewBox.Length == 4 ? (viewBox[0], viewBox[1], texture.width / viewBox[2]) : (0, 0, 1);
        return new Rect((box[0] - left) * scale, texture.height - (box[1] - top + box[3]) * scale, box[2] * scale, box[3] * scale);
    }

    /// <summary>
    /// All sprites of a picture share unit, pivot, border and falloff; only rectangle and name
    /// differ.
    /// </summary>
    private Sprite Make(Texture texture, Rect rect, string name) => new(texture, rect, name)
    {
        pixelsPerUnit = unit,
        pivot = new Vector2(pivot[0], pivot[1]),
        border = new Border(border[0], border[1], border[2], border[3]),
        falloff = falloff,
    };
}
