namespace Game;

/// <summary>
/// A field that takes the raw parameter of this name from its owner's table, and keeps its initial value where the table has none.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ParamAttribute(string name) : Attribute
{
    public string name { get; } = name;
}
