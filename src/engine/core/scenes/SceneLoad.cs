namespace Orrery;

/// <summary>A scene on its way into the game.</summary>
public sealed class SceneLoad : IAwaitable
{
    /// <summary>The progress of a scene that is prepared and only waits for its beginning.</summary>
    public const float readyProgress = 0.9f;

    private static readonly TimeSpan portion = TimeSpan.FromMilliseconds(4);

    private readonly ContentFile file;
    private readonly Preload preload;
    private List<SceneObject>? roots;

    static SceneLoad() => Engine.OnReset(() => isAtOnce = false);

    internal SceneLoad(ContentFile file, bool additive)
    {
        this.file = file;
        this.additive = additive;
        preload = new Preload(file);
    }

    /// <summary>Scenes are prepared within one frame, however long it takes, so that a run doesn't depend on the machine's speed.</summary>
    internal static bool isAtOnce { get; set; }

    public string sceneName => Path.GetFileNameWithoutExtension(file.path);

    /// <summary>The scene once it has begun; null before, and for good when the load was dropped.</summary>
    public Scene? scene { get; private set; }

    /// <summary>From 0 to 1; it stays at 0.9 while the scene is ready and may not begin.</summary>
    public float progress => isDone ? 1 : roots is not null ? readyProgress : readyProgress * preload.progress;

    /// <summary>The scene has begun, or the load was dropped because all scenes were replaced meanwhile.</summary>
    public bool isDone { get; private set; }

    /// <summary>Switched off, the scene is prepared but waits with its beginning.</summary>
    public bool allowActivation { get; set; } = true;

    public bool keepWaiting => !isDone;

    internal bool additive { get; }
    internal bool isReady => roots is not null;

    internal void Step()
    {
        if (isAtOnce) Finish();
        else if (preload.Step(portion)) Build();
    }

    internal void Finish()
    {
        preload.Finish();
        Build();
    }

    internal void Begin(Scene into)
    {
        scene = into;
        into.Begin(roots!);
        isDone = true;
    }

    /// <summary>Builds the scene only to find its mistakes.</summary>
    internal void Check()
    {
        Build();
        Drop();
    }

    internal void Drop()
    {
        isDone = true;
        foreach (var root in roots ?? []) EngineObject.DestroyNow(root);
    }

    private void Build()
    {
        var builder = new TreeBuilder(file.Take() as TreeText ?? new TreeText(file.path, [], []));
        roots = builder.Build();
        builder.LogMistakes();
    }
}
