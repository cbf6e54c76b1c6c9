namespace Game;

/// <summary>Stand-in: the immunity of an assassin on its run.</summary>
public sealed class BuffAssassin : Buff
{
    public void StartInvincible() { }
    public void EndInvincible() { }
}
