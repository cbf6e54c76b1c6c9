namespace Orrery;

/// <summary>How the next characters of a text look.</summary>
internal readonly record struct TextStyle(float size, bool bold, bool italic, Color color, bool isColored = false);
