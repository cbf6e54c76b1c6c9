namespace Orrery;

/// <summary>Marks what a scene or template file may set on a component; a copy of the component takes over exactly these.</summary>
/// <param name="copied">False for another way to write what a copied member holds.</param>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AuthoredAttribute(bool copied = true) : Attribute
{
    public bool copied { get; } = copied;
}
