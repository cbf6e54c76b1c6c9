namespace Game;

/// <summary>A call that a skill has put off, with what it needs. Salvos make many, so each is used again.</summary>
internal sealed class DelayedCall<TState>
{
    private static readonly Stack<DelayedCall<TState>> spare = [];

    private readonly Action run;
    private (Skill skill, TState state, Action<TState> action) planned;

    private DelayedCall() => run = Run;

    internal static void Plan(float seconds, Skill skill, TState state, Action<TState> action)
    {
        var call = spare.TryPop(out var used) ? used : new DelayedCall<TState>();
        call.planned = (skill, state, action);
        Tweens.Call(seconds, call.run);
    }

    private void Run()
    {
        var (skill, state, action) = planned;
        planned = default;
        spare.Push(this);
        if (skill.unit != null) action(state);
    }
}
