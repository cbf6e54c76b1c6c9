namespace Game;

/// <summary>Lets its object outlast its scene.</summary>
public sealed class NotDestroy : Component
{
    protected override void OnCreate() => sceneObject.KeepAcrossScenes();
}
