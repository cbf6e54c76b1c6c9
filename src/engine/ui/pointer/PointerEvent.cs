namespace Orrery;

/// <summary>What the pointer is doing; all its events carry the same record.</summary>
public sealed class PointerEvent
{
    /// <summary>The place on the screen, from the lower left corner.</summary>
    public Vector2 position { get; internal set; }

    /// <summary>Where the last press began.</summary>
    public Vector2 pressPosition { get; internal set; }

    /// <summary>The way since the movement before.</summary>
    public Vector2 delta { get; internal set; }

    /// <summary>The turn of the wheel, up and to the right.</summary>
    public Vector2 wheel { get; internal set; }

    /// <summary>The front-most object under the pointer, whether it takes events or not.</summary>
    public SceneObject? hit { get; internal set; }

    /// <summary>The place in the world where the pointer meets that object.</summary>
    public Vector3 worldPosition { get; internal set; }

    /// <summary>The camera through which the pressed object is seen; none on a canvas that lies on the screen.</summary>
    public Camera? pressCamera { get; internal set; }

    /// <summary>The object that took the press and gets the release; set it to hand the press to another one.</summary>
    public SceneObject? pressed { get; set; }

    /// <summary>The object that is dragged, or would be; set it to hand the drag to another one.</summary>
    public SceneObject? dragged { get; set; }

    /// <summary>True from the begin of a drag to its end.</summary>
    public bool isDragging { get; internal set; }

    /// <summary>The press or drag ends because the window has lost the pointer, and not by a release.</summary>
    public bool isLost { get; internal set; }

    /// <summary>Free for handlers to tell each other that one of them has dealt with it.</summary>
    public bool used { get; set; }

    /// <summary>The object that is clicked if the pointer is released over it.</summary>
    internal SceneObject? clicked { get; set; }

    /// <summary>The control that is operated.</summary>
    internal SceneObject? taker => clicked.Living() ?? pressed.Living();

    /// <summary>Ends the drag in silence: neither drag, drop, end nor click follows.</summary>
    public void CancelDrag()
    {
        dragged = clicked = null;
        isDragging = false;
    }
}
