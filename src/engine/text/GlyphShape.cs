namespace Orrery;

/// <summary>Which glyph shows a character, and how far it moves the pen at font size 1.</summary>
internal readonly record struct GlyphShape(FontFace? face, ushort glyph, float advance);
