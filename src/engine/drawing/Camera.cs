using System.Numerics;

namespace Orrery;

/// <summary>Draws what lies before it to the screen or into a picture; it looks along +z.</summary>
public sealed class Camera : Component
{
    private static readonly List<Camera> atWork = [];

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

    /// <summary>Shows everything with this material instead of its own, for instance to get outlines.</summary>
    [Authored] public Material? replacement { get; set; }

    /// <summary>Whether bright parts of its picture glow into their surroundings.</summary>
    [Authored] public bool bloom { get; set; }

    /// <summary>The cameras at work in the order in which they draw.</summary>
    internal static List<Camera> all
    {
        get
        {
            for (var i = 1; i < atWork.Count; i++)
                for (var j = i; j > 0 && atWork[j].order < atWork[j - 1].order; j--)
                    (atWork[j], atWork[j - 1]) = (atWork[j - 1], atWork[j]);
            return atWork;
        }
    }

    /// <summary>The first camera at work whose object has the tag "MainCamera", else the first that draws to the screen.</summary>
    public static Camera? main
    {
        get
        {
            Camera? first = null;
            foreach (var camera in all)
            {
                if (camera.sceneObject.tag == "MainCamera") return camera;
                if (first is null && camera.target == null) first = camera;
            }
            return first;
        }
    }

    /// <summary>Width of its picture by height.</summary>
    public float aspect => area.width / area.height;

    /// <summary>What it fills of the screen or its target, in their pixels.</summary>
    private Rect area
    {
        get
        {
            float width = Screen.width, height = Screen.height;
            if (target != null) (width, height) = (target.width, target.height);
            return new Rect(viewport.x * width, viewport.y * height, viewport.width * width, viewport.height * height);
        }
    }

    /// <summary>The place on the screen, in pixels from the lower left corner, with the distance from the camera as z.</summary>
    public Vector3 ToScreen(Vector3 world)
    {
        var local = ToOwnSpace(world);
        var half = HalfSizeAt(local.z);
        return new Vector3(area.center.x + local.x / half.x * area.width / 2, area.center.y + local.y / half.y * area.height / 2, local.z);
    }

    /// <summary>The place in the world under a point of the screen, at the distance z from the camera.</summary>
    public Vector3 ToWorld(Vector3 screen)
    {
        var half = HalfSizeAt(screen.z);
        var (x, y) = ((screen.x - area.center.x) * 2 / area.width, (screen.y - area.center.y) * 2 / area.height);
        var local = new System.Numerics.Vector3(x * half.x, y * half.y, screen.z);
        var world = System.Numerics.Vector3.Transform(local, Placement());
        return new Vector3(world.X, world.Y, world.Z);
    }

    /// <summary>
    /// The nearest place that is whole pixels of the window away from the middle of the view. Thin lines that move in such steps keep their width.
    /// </summary>
    public Vector3 ToPixel(Vector3 world)
    {
        var pixel = 2 * halfHeight / (viewport.height * Screen.place.height);
        var middle = sceneObject.position;
        var (x, y) = (MathF.Round((world.x - middle.x) / pixel), MathF.Round((world.y - middle.y) / pixel));
        return new Vector3(middle.x + x * pixel, middle.y + y * pixel, world.z);
    }

    /// <summary>Draws one picture into its target now, also while it is switched off.</summary>
    public void DrawNow() => Drawing.DrawTarget(this);

    internal Matrix4x4 ViewMatrix()
    {
        Matrix4x4.Invert(Placement(), out var view);
        // The device looks along -z, the game along +z.
        view *= Matrix4x4.CreateScale(1, 1, -1);
        return view * (orthographic
            ? Matrix4x4.CreateOrthographic(2 * halfHeight * aspect, 2 * halfHeight, near, far)
            : Matrix4x4.CreatePerspectiveFieldOfView(fieldOfView * Angle.radians, aspect, MathF.Max(0.01f, near), far));
    }

    private Vector3 ToOwnSpace(Vector3 world)
    {
        Matrix4x4.Invert(Placement(), out var view);
        var local = System.Numerics.Vector3.Transform(new System.Numerics.Vector3(world.x, world.y, world.z), view);
        return new Vector3(local.X, local.Y, local.Z);
    }

    /// <summary>The camera's place and turn in the world; its scale says nothing.</summary>
    private Matrix4x4 Placement()
    {
        var size = sceneObject.worldScale;
        return Matrix4x4.CreateScale(1 / size.x, 1 / size.y, 1 / size.z) * sceneObject.worldMatrix;
    }

    private Vector2 HalfSizeAt(float distance)
    {
        var height = orthographic ? halfHeight : distance * MathF.Tan(fieldOfView * Angle.radians / 2);
        return new Vector2(height * aspect, height);
    }

    internal override void OnTakenIn() => atWork.Add(this);

    internal override void OnTakenOut() => atWork.Remove(this);
}
