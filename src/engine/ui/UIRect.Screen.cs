namespace Orrery;

/// <content>Where it lies in the world and on the screen.</content>
public sealed partial class UIRect
{
    /// <summary>The rectangle's corners in the world: bottom left, top left, top right, bottom right.</summary>
    public void GetCorners(Span<Vector3> corners)
    {
        var own = rect;
        corners[0] = sceneObject.ToWorld(new Vector3(own.xMin, own.yMin));
        corners[1] = sceneObject.ToWorld(new Vector3(own.xMin, own.yMax));
        corners[2] = sceneObject.ToWorld(new Vector3(own.xMax, own.yMax));
        corners[3] = sceneObject.ToWorld(new Vector3(own.xMax, own.yMin));
    }

    /// <summary>The point of its plane that lies under a point of the screen, in its own space.</summary>
    public Vector2 FromScreen(Vector2 point) => new PointerRay(point, Canvas.CameraOf(sceneObject)).On(sceneObject);

    /// <summary>Where a point of its own space is seen on the screen.</summary>
    public Vector2 ToScreen(Vector2 point)
    {
        var world = sceneObject.ToWorld(point);
        return Canvas.CameraOf(sceneObject) is { } camera ? camera.ToScreen(world) : world;
    }

    public bool ContainsScreenPoint(Vector2 point) => rect.Contains(FromScreen(point));
}
