namespace KestLua;

/// <summary>Gives scripts their turn in each frame. It also runs the routines that belong to nothing else.</summary>
public sealed class LuaLooper : Component
{
    public event Action? step;
    public event Action? lateStep;

    protected override void OnStep()
    {
        LuaState.live.DropUnfinishedCalls();
        CallAll(step);
    }

    protected override void OnLateStep() => CallAll(lateStep);

    private void CallAll(Action? calls)
    {
        foreach (var call in Delegate.EnumerateInvocationList(calls))
        {
            try
            {
                call();
            }
            catch (LuaException error)
            {
                // One script's mistake must not cost the others their turn.
                EngineLog.Exception(error, this);
            }
        }
    }
}
