namespace Game;

/// <summary>Marks a class of the screens that rules may use; the build refuses their use of all others.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface | AttributeTargets.Enum | AttributeTargets.Struct)]
internal sealed class OpenToRulesAttribute(string why) : Attribute
{
    public string why { get; } = why;
}
