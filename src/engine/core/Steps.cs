namespace Orrery;

/// <summary>The components that wait for their hooks of this frame, in the order in which they were enabled.</summary>
internal static class Steps
{
    internal static readonly StepList starts = new(c => ref c.startSlot);
    internal static readonly StepList steps = new(c => ref c.stepSlot);
    internal static readonly StepList lateSteps = new(c => ref c.lateSlot);

    static Steps() => Engine.OnReset(() =>
    {
        starts.Clear();
        steps.Clear();
        lateSteps.Clear();
    });

    /// <summary>Fixes who takes part in this frame; what is enabled from now on comes in the next one.</summary>
    internal static void BeginFrame()
    {
        starts.BeginFrame();
        steps.BeginFrame();
        lateSteps.BeginFrame();
    }

    internal static void RunStarts() => starts.Run(c =>
    {
        starts.Remove(c);
        c.RunStart();
    });

    internal static void RunSteps() => steps.Run(c => c.RunStep());

    internal static void RunLateSteps() => lateSteps.Run(c => c.RunLateStep());
}
