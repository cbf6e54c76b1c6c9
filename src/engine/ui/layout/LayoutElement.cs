namespace Orrery;

/// <summary>Tells the layout above how much room the object wants; what is below 0 is left to its content.</summary>
public sealed class LayoutElement : Component
{
    [Authored] public bool ignoresLayout { get; set; }
    [Authored] public float minWidth { get; set; } = -1;
    [Authored] public float minHeight { get; set; } = -1;
    [Authored] public float preferredWidth { get; set; } = -1;
    [Authored] public float preferredHeight { get; set; } = -1;

    /// <summary>Its share of the width that is left over, against those of its neighbours.</summary>
    [Authored] public float flexibleWidth { get; set; } = -1;

    [Authored] public float flexibleHeight { get; set; } = -1;

    internal override void OnMade() => sceneObject.AddSilently(typeof(UIRect));
}
