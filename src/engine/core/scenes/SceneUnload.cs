namespace Orrery;

/// <summary>A scene on its way out of the game.</summary>
public sealed class SceneUnload : IAwaitable
{
    private readonly Scene scene;

    internal SceneUnload(Scene scene) => this.scene = scene;

    public bool isDone => !scene.isLoaded;
    public bool keepWaiting => !isDone;
}
