namespace Game;

/// <summary>Which friends an aura reaches.</summary>
public enum AuraAreaType
{
    Channel, All, Radius,
}
