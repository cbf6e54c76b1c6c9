namespace Orrery;

/// <summary>Places the active children of its object; those that are off take no room.</summary>
public abstract class LayoutGroup : Component
{
    /// <summary>The room left free at the edges.</summary>
    [Authored] public Border padding { get; set; }

    /// <summary>Where the children stand when there is more room than they need.</summary>
    [Authored] public Anchor align { get; set; }

    internal override void OnMade() => sceneObject.AddSilently(typeof(UIRect));
}
