namespace Orrery;

/// <summary>Makes the rectangle of its object as large as its text, image or layout wants.</summary>
public sealed class ContentFitter : Component
{
    [Authored] public bool width { get; set; }
    [Authored] public bool height { get; set; }

    internal override void OnMade() => sceneObject.AddSilently(typeof(UIRect));
}
