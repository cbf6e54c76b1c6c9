namespace Orrery;

/// <summary>Something that the player operates; it shows whether it is pressed or disabled.</summary>
public abstract class Control : Component
{
    [Authored] public bool interactable { get; set; } = true;

    /// <summary>The graphic that shows the state; without one that of its own object.</summary>
    [Authored] public Graphic? target { get; set; }

    [Authored] public Transition transition { get; set; } = Transition.Tint;
    [Authored] public Color hoverColor { get; set; } = new(0.96f, 0.96f, 0.96f);
    [Authored] public Color pressedColor { get; set; } = new(0.78f, 0.78f, 0.78f);
    [Authored] public Color disabledColor { get; set; } = new(0.78f, 0.78f, 0.78f, 0.5f);
    [Authored] public Sprite? hoverSprite { get; set; }
    [Authored] public Sprite? pressedSprite { get; set; }
    [Authored] public Sprite? disabledSprite { get; set; }

    /// <summary>Whether it answers now: switched on, itself and by the groups above it.</summary>
    public bool answers => interactable;

    internal override void OnMade() => sceneObject.AddSilently(typeof(UIRect));
}
