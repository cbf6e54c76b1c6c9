namespace Orrery;

/// <summary>What a scene or template file says, before any of it is made.</summary>
internal sealed record TreeText(string file, List<ObjectText> roots, List<Mistake> mistakes)
{
    /// <summary>All words that look like the path of an asset.</summary>
    internal HashSet<string> references { get; } = [];
}

/// <summary>A place in a file, counted from 1.</summary>
internal readonly record struct Place(int line, int column);

/// <summary>One object: its line with its components, and the lines below it.</summary>
internal sealed record ObjectText(string name, Place place, List<FieldText> fields, List<ComponentText> components,
    List<ObjectText> children);

internal sealed record ComponentText(string className, Place place, List<FieldText> fields);

/// <summary>A field with its value; without a value it is switched on.</summary>
internal sealed record FieldText(string name, Place place, ValueText? value);

internal abstract record ValueText(Place place);

/// <summary>A value in one piece; only a bare one can refer to an object or an asset.</summary>
internal sealed record WordText(string text, bool isQuoted, Place place) : ValueText(place);

internal sealed record ListText(List<ValueText> items, Place place) : ValueText(place);

internal sealed record RecordText(List<FieldText> fields, Place place) : ValueText(place);

/// <summary>What is wrong in a file, and where.</summary>
internal sealed record Mistake(string file, Place place, string text)
{
    public override string ToString() => $"{file}:{place.line}:{place.column}: {text}";
}
