using System.Text;

namespace Orrery;

/// <summary>A list of typefaces; each character takes the first that has it.</summary>
public sealed class Font : EngineObject
{
    private readonly Typeface[] typefaces;
    private readonly Dictionary<(Rune, bool, bool), GlyphShape> shapes = [];

    public Font(string name, params Typeface[] typefaces)
    {
        this.name = name;
        this.typefaces = typefaces;
    }

    /// <summary>The font of all texts that name no other; it has Latin and Chinese characters.</summary>
    public static Font normal { get; set; } = new("Normal", new("NotoSans"), new("NotoSansCJK", 2));

    internal GlyphShape ShapeOf(Rune character, bool bold, bool italic)
    {
        if (shapes.TryGetValue((character, bold, italic), out var known)) return known;
        return shapes[(character, bold, italic)] = Find(character, bold, italic);
    }

    private GlyphShape Find(Rune character, bool bold, bool italic)
    {
        GlyphShape? missing = null;
        foreach (var typeface in typefaces)
        {
            if (typeface.Face(bold, italic) is not { } face) continue;
            var shape = face.ShapeOf(character);
            if (shape.glyph != 0) return shape;
            missing ??= shape;
        }
        return missing ?? new GlyphShape(null, 0, 0.5f);
    }
}
