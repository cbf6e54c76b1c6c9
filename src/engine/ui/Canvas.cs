namespace Orrery;

/// <summary>The top of a UI tree, or a part of it with its own place in the order of drawing.</summary>
public sealed class Canvas : TreeRenderer
{
    /// <summary>The outermost canvas above this one, or itself.</summary>
    public Canvas root => this;

    public override Bounds bounds => default;

    internal override void OnMade() => sceneObject.AddSilently(typeof(UIRect));
}
