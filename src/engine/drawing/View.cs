using System.Numerics;

namespace Orrery;

/// <summary>How one camera sees the world in this frame.</summary>
internal sealed class View
{
    /// <summary>From the world to the device's own space.</summary>
    internal Matrix4x4 matrix;

    /// <summary>The pixels of the window or target that it fills, from the lower left corner.</summary>
    internal Rect pixels;

    /// <summary>Pixels of the window or target for one unit of the world; for a perspective camera at the plane z = 0.</summary>
    internal float pixelsPerUnit;

    /// <summary>How far before the plane z = 0 a perspective camera stands; zero for others, to which near and far things look alike.</summary>
    private float distance;

    /// <summary>Whether it shows something flat, such as the screen itself, and no part of the world.</summary>
    internal bool isFlat;

    /// <summary>Whether the world's axes are those of the picture.</summary>
    internal bool isUpright = true;

    /// <summary>What lies further than this from the middle is not seen; without end for a perspective camera.</summary>
    internal Vector2 middle;
    internal Vector2 reach;

    /// <summary>Where a perspective camera stands, and how much further it sees to the sides with each unit before it.</summary>
    private float ownDepth;
    private Vector2 widening;

    /// <summary>One bit for each layer of objects that it shows.</summary>
    internal int layerMask;

    /// <summary>The material that everything is shown with, if not each with its own.</summary>
    internal Material? replacement;

    /// <summary>A flat view of something of the given size, such as the screen itself, in its own pixels.</summary>
    internal void SetFlat(Rect area, Vector2 size)
    {
        isFlat = true;
        pixels = area;
        pixelsPerUnit = area.width / size.x;
        middle = size / 2;
        reach = middle;
        matrix = Matrix4x4.CreateOrthographicOffCenter(0, size.x, 0, size.y, 10000, -10000);
    }

    /// <summary>Pixels for one unit in a plane of the given depth.</summary>
    internal float PixelsPerUnit(float depth) =>
        distance == 0 ? pixelsPerUnit : pixelsPerUnit * distance / MathF.Max(1, distance + depth);

    /// <summary>How far from the middle a perspective camera sees at the given depth; less than nothing behind it.</summary>
    internal Vector2 ReachAt(float there) => there > ownDepth ? widening * (there - ownDepth) : Vector2.one * float.NegativeInfinity;

    internal void Set(Camera camera, Rect area)
    {
        pixels = area;
        layerMask = camera.layerMask;
        replacement = camera.replacement.Living();
        matrix = camera.ViewMatrix();
        var place = camera.sceneObject.position;
        middle = place;
        distance = camera.orthographic ? 0 : MathF.Max(1, -place.z);
        isUpright = camera.orthographic && camera.sceneObject.angles == Vector3.zero;
        if (camera.orthographic)
        {
            pixelsPerUnit = area.height / (2 * camera.halfHeight);
            reach = new Vector2(camera.halfHeight * camera.aspect, camera.halfHeight);
            // A turned camera sees at most this circle.
            if (!isUpright) reach = Vector2.one * reach.length;
        }
        else
        {
            var slope = MathF.Tan(camera.fieldOfView * Angle.radians / 2);
            pixelsPerUnit = area.height / (2 * distance * slope);
            reach = Vector2.one * float.PositiveInfinity;
            ownDepth = place.z;
            widening = camera.sceneObject.angles == Vector3.zero ? new Vector2(slope * camera.aspect, slope) : reach;
        }
    }
}
