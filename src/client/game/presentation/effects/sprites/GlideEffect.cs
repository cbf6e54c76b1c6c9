namespace Game;

/// <summary>Starts all <see cref="GlidePlayer"/>s below it and frees itself when the last one is done.</summary>
public sealed class GlideEffect : Effect
{
    private readonly Counter counter = new();
    private List<GlidePlayer> players = [];
    private bool isStart;

    /// <summary>How many players still move.</summary>
    public sealed class Counter
    {
        public int count;
    }

    protected override void OnCreate() => players = sceneObject.GetAllInChildren<GlidePlayer>();

    public override void Init(Color color, Model? model)
    {
        Tweens.Kill(counter);
        counter.count = 0;
        isStart = true;
        foreach (var player in players) player.MC_Play(counter);
    }

    protected override void OnStep()
    {
        if (!isStart || counter.count > 0) return;
        isStart = false;
        Free();
    }
}
