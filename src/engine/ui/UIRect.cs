namespace Orrery;

/// <summary>The rectangle of a UI object: held by anchors to its parent's rectangle, it drives the object's local position.</summary>
public sealed class UIRect : Component
{
    /// <summary>The lower left anchor, in fractions of the parent's rectangle.</summary>
    [Authored] public Vector2 anchorMin { get; set; } = new(0.5f, 0.5f);

    /// <summary>The upper right anchor; where it lies apart from the other one, the rectangle stretches with its parent.</summary>
    [Authored] public Vector2 anchorMax { get; set; } = new(0.5f, 0.5f);

    /// <summary>The point of the rectangle that is placed and that it turns about, in fractions of its size.</summary>
    [Authored] public Vector2 pivot { get; set; } = new(0.5f, 0.5f);

    /// <summary>The way from the anchors to the pivot; the object's local position moves with it.</summary>
    [Authored] public Vector2 anchoredPosition { get; set; }

    /// <summary>What it is larger than the span of its anchors; where they lie together, its size.</summary>
    [Authored] public Vector2 sizeDelta { get; set; } = new(100, 100);

    /// <summary>Its real size; written, it changes by as much as needed at the present size of the parent.</summary>
    [Authored(copied: false)] public Vector2 size { get; set; }

    [Authored(copied: false)] public float width { get => size.x; set => size = new Vector2(value, size.y); }
    [Authored(copied: false)] public float height { get => size.y; set => size = new Vector2(size.x, value); }

    /// <summary>The way from the lower left anchor to the lower left corner.</summary>
    [Authored(copied: false)] public Vector2 offsetMin { get; set; }

    /// <summary>The way from the upper right anchor to the upper right corner.</summary>
    [Authored(copied: false)] public Vector2 offsetMax { get; set; }

    /// <summary>Stretches it over its whole parent and leaves this margin.</summary>
    [Authored(copied: false)] public float margin { get => offsetMin.x; set => Fill(value); }

    /// <summary>The rectangle in its own space, where the pivot is (0, 0).</summary>
    public Rect rect => default;

    public UIRect? parent => null;

    /// <summary>Stretches it over its whole parent.</summary>
    public void Fill(float margin = 0) { }

    /// <summary>Its corners in the world: bottom left, top left, top right, bottom right.</summary>
    public void GetCorners(Span<Vector3> corners) { }

    /// <summary>The point of its plane that lies under a point of the screen, in its own space.</summary>
    public Vector2 FromScreen(Vector2 point) => default;

    /// <summary>Where a point of its own space is seen on the screen.</summary>
    public Vector2 ToScreen(Vector2 point) => default;

    /// <summary>Whether a point of the screen lies in the rectangle.</summary>
    public bool ContainsScreenPoint(Vector2 point) => false;

    internal override void OnMade() => sceneObject.uiRect = this;

    /// <summary>Lays out this object and all below it before the next drawing; sizes read before then are right all the same.</summary>
    public void LayOut() { }
}
