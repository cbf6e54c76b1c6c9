namespace Orrery;

/// <summary>The top of a UI tree, or a part of it with its own place in the order of drawing; without a camera it fills the screen.</summary>
public sealed class Canvas : TreeRenderer
{
    /// <summary>The outermost canvas above this one, or itself.</summary>
    public Canvas root => this;

    public override Bounds bounds => default;

    internal override void OnMade()
    {
        var isNew = sceneObject.uiRect is null;
        var rect = (UIRect)sceneObject.AddSilently(typeof(UIRect));
        if (isNew) rect.sizeDelta = Screen.size;
        rect.canvas = this;
    }
}
