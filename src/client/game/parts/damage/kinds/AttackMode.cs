namespace Game;

/// <summary>The firing cycles of weapons: by rate, sustained with a cooldown, or single with a cooldown.</summary>
public enum AttackMode
{
    Normal, DPC, Cooldown,
}
