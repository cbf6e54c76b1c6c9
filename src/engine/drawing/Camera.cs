namespace Orrery;

/// <summary>Draws what lies before it to the screen or into a picture; it looks along +z.</summary>
public sealed class Camera : Component
{
    [Authored] public bool orthographic { get; set; } = true;

    /// <summary>Half the height of the world that an orthographic camera sees.</summary>
    [Authored] public float halfHeight { get; set; } = 960;

    /// <summary>The vertical angle in degrees that a perspective camera sees.</summary>
    [Authored] public float fieldOfView { get; set; } = 60;

    [Authored] public float near { get; set; } = 0.3f;
    [Authored] public float far { get; set; } = 20000;

    /// <summary>The part of the screen that it fills, in fractions from the lower left corner.</summary>
    [Authored] public Rect viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>One bit for each layer of objects that it draws.</summary>
    [Authored] public int layerMask { get; set; } = -1;

    /// <summary>Cameras with a higher number draw over the others.</summary>
    [Authored] public int order { get; set; }

    /// <summary>Whether it fills its viewport with <see cref="clearColor"/> first.</summary>
    [Authored] public bool clears { get; set; }

    [Authored] public Color clearColor { get; set; } = Color.black;

    /// <summary>The picture that it draws into; none stands for the screen.</summary>
    [Authored] public RenderTexture? target { get; set; }

    /// <summary>Whether bright parts of its picture glow into their surroundings.</summary>
    [Authored] public bool bloom { get; set; }

    /// <summary>The first camera at work whose object has the tag "MainCamera", else the first that draws to the screen.</summary>
    public static Camera? main => null;

    /// <summary>Width of its picture by height.</summary>
    public float aspect => 1;

    /// <summary>The place on the screen, in pixels from the lower left corner, with the distance from the camera as z.</summary>
    public Vector3 ToScreen(Vector3 world) => world;

    /// <summary>The place in the world under a point of the screen, at the distance z from the camera.</summary>
    public Vector3 ToWorld(Vector3 screen) => screen;

    /// <summary>Draws one picture into its target now, also while it is switched off.</summary>
    public void DrawNow() { }
}
