namespace Game;

/// <summary>The camera of a map, which the player drags over an upright strip of it.</summary>
public sealed partial class QXWorldMapCamera : Component
{
    /// <summary>How far from the camera the finger takes hold of the world.</summary>
    private const float gripDistance = 6000;

    private const float gainX = 1.25f;
    private const float gainY = 1.5f;
    private const float buttonSpeed = 30000;
    private const int noFinger = -1;

    [Authored] public float worldYStart;
    [Authored] public float worldYEnd = 57150;
    [Authored] public float worldXBorder = 100;

    /// <summary>How much nearer it comes with each unit of height.</summary>
    [Authored] public float zGradient;

    /// <summary>Scripts forbid dragging with it.</summary>
    [Authored] public bool disableMove;

    /// <summary>Neither drags nor jumps move it.</summary>
    public bool lockMove;

    private readonly List<PointerHit> hits = [];
    private Camera camera = null!;
    private Vector2 lastPosition;
    private int __finger = noFinger;
    private int buttonCtrl;
    private float zOrign;

    static QXWorldMapCamera() => Engine.OnReset(() => current = null);

    public static QXWorldMapCamera? current { get; set; }

    /// <summary>Where it stands or is going.</summary>
    public float cameraPositionX { get; private set; }

    public float cameraPositionY { get; private set; }

    /// <summary>A finger has moved it in this frame.</summary>
    public bool inTouching { get; private set; }

    public void SetCurrent(float ignored) => current = this;
    public void SceneShowFirstGameRun() => current = this;

    protected override void OnCreate()
    {
        camera = sceneObject.Get<Camera>()!;
        zOrign = sceneObject.position.z;
        PutAt(new Vector2(0, worldYStart));
    }

    protected override void OnEnable() => lockMove = false;
    protected override void OnDisable() => StopMoves();

    /// <summary>Moves it up or, with a negative number, down for one frame.</summary>
    public void ButtonCtrlMove(int buttonCtrl)
    {
        if (!lockMove) this.buttonCtrl = buttonCtrl;
    }

    protected override void OnStep()
    {
        if (lockMove || disableMove) return;
        if (PointerEvents.touches is [var touch, ..] && !IsOnMap(touch.position)) return;
        inTouching = false;
        if (__finger == noFinger) TakeFinger();
        else FollowFinger();
        if (buttonCtrl == 0) return;
        var stops = inTouching || _MoveDelta(0, Time.step * buttonSpeed * buttonCtrl);
        if (stops) buttonCtrl = 0;
    }

    protected override void OnLateStep()
    {
        if (!inSpecialMoving && zGradient > 0) sceneObject.position = CalcZ(sceneObject.position);
    }

    private bool IsOnMap(Vector2 point)
    {
        if (point.x <= 0 || point.y <= 0 || point.x > Screen.width || point.y > Screen.height) return false;
        hits.Clear();
        PointerEvents.HitAll(point, hits);
        return !hits.Exists(static hit => hit.target.uiRect != null || hit.target.tag == "InputBlock");
    }

    private void TakeFinger()
    {
        var touches = PointerEvents.touches;
        for (var i = 0; i < touches.Count; i++)
        {
            if (touches[i].phase != TouchPhase.Began) continue;
            __finger = touches[i].finger;
            lastPosition = touches[i].position;
            return;
        }
    }

    private void FollowFinger()
    {
        var touches = PointerEvents.touches;
        for (var i = 0; i < touches.Count; i++)
        {
            if (touches[i].finger != __finger) continue;

            // The mouse comes down as the same finger each time, and may have been lifted while the camera didn't look.
            if (touches[i].phase == TouchPhase.Began) lastPosition = touches[i].position;
            var way = Gripped(lastPosition) - Gripped(touches[i].position);
            _MoveDelta(way.x, way.y);
            lastPosition = touches[i].position;
            inTouching = true;
            return;
        }
        __finger = noFinger;
    }

    private Vector3 Gripped(Vector2 screenPoint) => camera.ToWorld(new Vector3(screenPoint.x, screenPoint.y, gripDistance));

    /// <summary>Returns whether it stayed between the sides.</summary>
    private bool _MoveDelta(float deltaX, float deltaY)
    {
        var wanted = new Vector2(sceneObject.position.x + gainX * deltaX, sceneObject.position.y + gainY * deltaY);
        PutAt(Clamped(wanted));
        return cameraPositionX == wanted.x;
    }

    private Vector2 Clamped(Vector2 place) =>
        new(Math.Clamp(place.x, -worldXBorder, worldXBorder), Math.Clamp(place.y, worldYStart, worldYEnd));

    private void PutAt(Vector2 place)
    {
        (cameraPositionX, cameraPositionY) = (place.x, place.y);
        sceneObject.position = new Vector3(place.x, place.y, sceneObject.position.z);
    }

    /// <summary>The same place at the depth that the camera has there.</summary>
    public Vector3 CalcZ(Vector3 pos) => new(pos.x, pos.y, zOrign + (pos.y - worldYStart) * zGradient);
}
