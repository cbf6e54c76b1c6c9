namespace Orrery;

/// <summary>A scene on its way out of the game.</summary>
public sealed class SceneUnload : IAwaitable
{
    public bool isDone { get; internal set; }
    public bool keepWaiting => !isDone;
}
