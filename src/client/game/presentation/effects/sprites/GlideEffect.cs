namespace Game;

/// <summary>Starts all <see cref="GlidePlayer"/>s below it and frees itself when the last one is done.</summary>
public sealed class GlideEffect : Effect
{
    private readonly Counter counter = new();
    private bool isStart;

    /// <summary>How many players still move.</summary>
    public sealed class Counter
    {
        public int count;
    }

    public override void Init(Color color, Model? model)
    {
        Tweens.Kill(counter);
        (counter.count, isStart) = (0, true);
        sceneObject.Broadcast("MC_Play", counter);
    }

    protected override void OnStep()
    {
        if (!isStart || counter.count > 0) return;
        isStart = false;
        Free();
    }
}
