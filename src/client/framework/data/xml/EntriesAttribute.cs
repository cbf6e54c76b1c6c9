namespace Game;

/// <summary>Names the entries of a record's list, and tells how many there must be at least; a file with fewer isn't read.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class EntriesAttribute(string name, int least = 0) : Attribute
{
    public string name { get; } = name;
    public int least { get; } = least;
}
