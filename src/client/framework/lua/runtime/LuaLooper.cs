namespace KestLua;

/// <summary>Gives scripts their turn in each frame: functions that want every frame, and routines that wait.</summary>
public sealed class LuaLooper : Component
{
    public event Action? step;
    public event Action? lateStep;

    /// <summary>Runs a function again after each wait that it gives; its first result tells whether there is one.</summary>
    public Routine Run(LuaFunction body)
    {
        return StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            while (body.Begin().Result<(bool, Wait?)>() is (true, var wait)) yield return wait ?? Wait.frame;
        }
    }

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
