namespace Game;

/// <summary>The hit-strength class of an attack; none means that of its attack mode.</summary>
public enum AttackHSType
{
    _None, Fast, Normal, Slow, DPC, Cooldown,
}
