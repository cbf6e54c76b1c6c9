namespace Game;

/// <summary>
/// Keeps a root that several scenes carry from being there twice: the newer one is dropped.
/// It has to be the root's first component, so that none of the others begins.
/// </summary>
public sealed class OnlyOne : Component
{
    protected override void OnCreate()
    {
        if (Scenes.all.SelectMany(scene => scene.roots).Any(IsTwin)) Destroy(sceneObject);
    }

    private bool IsTwin(SceneObject root) => root != sceneObject && root.name == name && root.Get<OnlyOne>() != null;
}
