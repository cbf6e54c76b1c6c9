namespace Game;

/// <summary>Tells how many entries a table's list must have at least.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class EntriesAttribute(int count) : Attribute
{
    public int least => count;
}
