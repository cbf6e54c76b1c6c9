namespace Orrery;

/// <summary>A window on a larger content, which is moved by dragging and by the wheel.</summary>
public sealed class ScrollView : Component
{
    [Authored] public UIRect? content { get; set; }

    /// <summary>The window; without one the rectangle of its own object.</summary>
    [Authored] public UIRect? view { get; set; }

    [Authored] public bool horizontal { get; set; }
    [Authored] public bool vertical { get; set; } = true;

    /// <summary>Goes on after the release.</summary>
    [Authored] public bool inertia { get; set; } = true;

    /// <summary>How far a step of the wheel goes.</summary>
    [Authored] public float wheelStep { get; set; } = 100;

    /// <summary>What is seen: (0, 0) the lower left end, (1, 1) the upper right one.</summary>
    public Vector2 normalizedPosition { get; set; }

    public Vector2 velocity { get; set; }

    public Listeners<Vector2> changed { get; } = new();

    internal override void OnMade() => sceneObject.AddSilently(typeof(UIRect));
}
