namespace Orrery;

/// <summary>Marks what a scene or template file may set on a component; a copy of the component takes over exactly these.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AuthoredAttribute : Attribute;
