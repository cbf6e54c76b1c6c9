namespace Game;

/// <summary>How a weapon is described; characteristics and hit strength go by it.</summary>
public enum AttackModeDesc
{
    _None, Fast, Normal, Slow, DPC, Cooldown,
}
