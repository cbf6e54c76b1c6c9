namespace Orrery;

/// <summary>What is wrong in a scene or template file, and where.</summary>
public sealed record Mistake(string file, int line, int column, string text)
{
    public override string ToString() => $"{file}:{line}:{column}: {text}";
}
