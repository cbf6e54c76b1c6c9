namespace Orrery;

/// <summary>A list of typefaces; each character takes the first that has it.</summary>
public sealed class Font : EngineObject
{
    public Font(string name, params string[] families)
    {
        this.name = name;
        this.families = families;
    }

    /// <summary>The font of all texts that name no other; it has Latin and Chinese characters.</summary>
    public static Font normal { get; set; } = new("Normal", "Noto Sans", "Noto Sans CJK SC");

    public IReadOnlyList<string> families { get; }
}
