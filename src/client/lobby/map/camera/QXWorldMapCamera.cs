namespace Game;

/// <summary>The camera of a map, which the player drags along the route.</summary>
public sealed partial class QXWorldMapCamera : DraggedCamera
{
    static QXWorldMapCamera() => Engine.OnReset(() => current = null);

    public static QXWorldMapCamera? current { get; set; }

    /// <summary>Where it stands or is going.</summary>
    public float cameraPositionX { get; private set; }

    public float cameraPositionY { get; private set; }

    public void SetCurrent(float ignored) => current = this;
    public void SceneShowFirstGameRun() => current = this;

    protected override void OnCreate()
    {
        base.OnCreate();
        PutAt(new Vector2(0, worldYStart));
    }

    protected override void PutAt(Vector2 place)
    {
        (cameraPositionX, cameraPositionY) = (place.x, place.y);
        base.PutAt(place);
    }
}
