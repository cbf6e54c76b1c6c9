namespace Orrery;

/// <summary>A scene on its way into the game.</summary>
public sealed class SceneLoad : IAwaitable
{
    internal SceneLoad(string sceneName, bool additive) => (this.sceneName, this.additive) = (sceneName, additive);

    public string sceneName { get; }

    internal bool additive { get; }

    /// <summary>From 0 to 1; it stays at 0.9 while the scene is ready and may not begin.</summary>
    public float progress { get; internal set; }

    /// <summary>The scene has been created, or the load was dropped.</summary>
    public bool isDone { get; internal set; }

    /// <summary>Switched off, the scene is prepared but waits with its beginning.</summary>
    public bool allowActivation { get; set; } = true;

    public bool keepWaiting => !isDone;
}
