namespace Orrery;

/// <summary>Makes the rectangle of its object as large as its text, picture or layout wants.</summary>
public sealed class ContentFitter : LayoutComponent
{
    [Authored] public bool width { get; set => Set(ref field, value); }
    [Authored] public bool height { get; set => Set(ref field, value); }

    /// <summary>A text that wants to be wider gets more lines.</summary>
    [Authored] public float widest { get; set => Set(ref field, value); } = float.PositiveInfinity;

    internal override void OnMade()
    {
        base.OnMade();
        sceneObject.uiRect!.fitter = this;
    }

    internal bool Fits(int axis) => axis == 0 ? width : height;

    internal float Limit(int axis, float length) => axis == 0 ? Math.Min(length, widest) : length;
}
