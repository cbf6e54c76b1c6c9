namespace Orrery;

/// <summary>Base of what has a say in layouts; they run again when one of its values changes.</summary>
public abstract class LayoutComponent : Component
{
    internal override void OnMade() => sceneObject.AddSilently(typeof(UIRect));

    protected override void OnEnable() => sceneObject.uiRect!.ContentChanged();
    protected override void OnDisable() => sceneObject.uiRect!.ContentChanged();

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        sceneObject.uiRect!.ContentChanged();
    }
}
