namespace Orrery;

/// <summary>Something that a canvas draws in the rectangle of its object.</summary>
public abstract class Graphic : Component, ICanvasDrawable, IColored
{
    [Authored] public Color color { get; set; } = Color.white;

    /// <summary>Off, the pointer goes through to what lies behind.</summary>
    [Authored] public bool takesPointer { get; set; } = true;

    [Authored] public Material? material { get; set; }

    public UIRect uiRect => sceneObject.uiRect!;

    internal override void OnMade() => sceneObject.AddSilently(typeof(UIRect));

    /// <summary>The width or height that shows all of it, for layouts.</summary>
    internal virtual float PreferredLength(int axis) => 0;

    void ICanvasDrawable.Draw(QuadBatch batch) => Draw(batch);

    internal abstract void Draw(QuadBatch batch);
}
