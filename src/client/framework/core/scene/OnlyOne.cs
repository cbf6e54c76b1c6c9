namespace Game;

/// <summary>
/// The first component of a root that several scenes carry: where a scene joins one that has it already, the newer one is dropped
/// before any of its other components begins.
/// </summary>
public sealed class OnlyOne : Component
{
    protected override void OnCreate()
    {
        if (Scenes.all.SelectMany(scene => scene.roots).Any(IsTwin)) Destroy(sceneObject);
    }

    private bool IsTwin(SceneObject root) => root != sceneObject && root.name == name && root.Get<OnlyOne>() != null;
}
