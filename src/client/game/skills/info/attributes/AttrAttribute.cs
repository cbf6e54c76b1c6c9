namespace Game;

/// <summary>A field that takes the grown skill attribute of this name, whole numbers cut; 0 where the skill has none.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AttrAttribute(string name) : Attribute
{
    public string name { get; } = name;

    /// <summary>Without such an attribute the field gets its initial value instead of 0.</summary>
    public bool keep { get; init; }
}
