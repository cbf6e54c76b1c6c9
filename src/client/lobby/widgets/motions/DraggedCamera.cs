namespace Game;

/// <summary>Base of the cameras that a finger, the wheel or a scroll button moves over an upright strip of the world.</summary>
public abstract class DraggedCamera : Component
{
    /// <summary>How far from the camera the finger takes hold of the world.</summary>
    private const float gripDistance = 6000;

    /// <summary>How far a finger would go for a step of the wheel.</summary>
    private const float wheelStep = 100;

    private const float buttonSpeed = 30000;
    private const float momentTime = 1;
    private const int uiLayer = 5;
    private const int noFinger = -1;

    /// <summary>How much farther than the finger it moves.</summary>
    private static readonly Vector2 gain = new(1.25f, 1.5f);

    /// <summary>The camera's limits up and down, in either order.</summary>
    [Authored] public float worldYStart;
    [Authored] public float worldYEnd = 57150;

    /// <summary>How far it goes to either side.</summary>
    [Authored] public float worldXBorder = 100;

    /// <summary>How much its depth changes with each unit of height.</summary>
    [Authored] public float zGradient;

    [Authored] public bool disableMove;
    [Authored] public bool disableXMove;
    [Authored] public bool disableYMove;

    /// <summary>Neither a finger nor a jump moves it.</summary>
    public bool lockMove;

    private readonly List<PointerHit> hits = [];
    private Vector2 lastPosition;
    private int __finger = noFinger;
    private int buttonCtrl;
    private float zOrign;

    protected Camera camera { get; private set; } = null!;

    /// <summary>The camera moves by itself.</summary>
    public bool inSpecialMoving { get; protected set; }

    /// <summary>A finger has moved it in this frame.</summary>
    public bool inTouching { get; private set; }

    protected override void OnCreate()
    {
        camera = sceneObject.Get<Camera>()!;
        zOrign = sceneObject.position.z;
    }

    protected override void OnEnable() => lockMove = inSpecialMoving = false;
    protected override void OnDisable() => StopMoves();

    /// <summary>For scroll buttons: it moves up or, with a negative number, down, until it meets a limit or a finger.</summary>
    public void ButtonCtrlMove(int buttonCtrl)
    {
        if (!lockMove) this.buttonCtrl = buttonCtrl;
    }

    public void LockForAMoment()
    {
        lockMove = true;
        Tweens.Call(momentTime, () => lockMove = inSpecialMoving).Unscaled().Id(this);
    }

    /// <summary>The same place at the depth that the camera has there.</summary>
    public Vector3 CalcZ(Vector3 place) => new(place.x, place.y, zOrign + (place.y - worldYStart) * zGradient);

    protected override void OnStep()
    {
        if (lockMove || disableMove || IsTouchForOthers()) return;
        inTouching = FollowFinger();
        FollowWheel();
        if (buttonCtrl == 0) return;
        var stops = inTouching || Move(new Vector2(0, Time.step * buttonSpeed * buttonCtrl));
        if (stops) buttonCtrl = 0;
    }

    protected override void OnLateStep()
    {
        if (!inSpecialMoving && zGradient > 0) sceneObject.position = CalcZ(sceneObject.position);
    }

    protected virtual void StopMoves()
    {
        Tweens.Kill(this);
        EndMove();
    }

    protected void EndMove()
    {
        lastPosition = PointerEvents.mousePosition;
        lockMove = inSpecialMoving = false;
    }

    protected virtual void PutAt(Vector2 place) => sceneObject.position = new Vector3(place.x, place.y, sceneObject.position.z);

    protected Vector2 Clamped(Vector2 place) => new(
        Math.Clamp(place.x, -worldXBorder, worldXBorder),
        Math.Clamp(place.y, MathF.Min(worldYStart, worldYEnd), MathF.Max(worldYStart, worldYEnd)));

    private bool IsTouchForOthers() => PointerEvents.touches is [{ position: var place }, ..] && IsForOthers(place);

    private bool IsForOthers(Vector2 place)
    {
        if (place.x <= 0 || place.y <= 0 || place.x > Screen.width || place.y > Screen.height) return true;
        hits.Clear();
        PointerEvents.HitAll(place, hits);
        return hits.Exists(static hit => hit.target.uiRect != null || hit.target.layer == uiLayer || hit.target.tag == "InputBlock");
    }

    /// <summary>Returns whether a finger has moved it.</summary>
    private bool FollowFinger()
    {
        for (var i = 0; i < PointerEvents.touches.Count; i++)
        {
            var touch = PointerEvents.touches[i];

            // The mouse comes down as the same finger each time, and may have been lifted while the camera didn't look.
            var isNew = touch.phase == TouchPhase.Began;
            if (__finger == noFinger ? !isNew : touch.finger != __finger) continue;
            if (!isNew) Move(Gripped(lastPosition) - Gripped(touch.position));
            (__finger, lastPosition) = (touch.finger, touch.position);
            return !isNew;
        }
        __finger = noFinger;
        return false;
    }

    private void FollowWheel()
    {
        var way = PointerEvents.wheel * wheelStep;
        if (way != Vector2.zero && !IsForOthers(PointerEvents.mousePosition)) Move(Gripped(way) - Gripped(Vector2.zero));
    }

    private Vector2 Gripped(Vector2 screenPoint) => camera.ToWorld(new Vector3(screenPoint.x, screenPoint.y, gripDistance));

    /// <summary>Returns whether a scroll button is to stop: at a limit, or after one frame where it could also move sideways.</summary>
    private bool Move(Vector2 way)
    {
        var from = sceneObject.position;
        var wanted = new Vector2(from.x + gain.x * way.x, from.y + gain.y * way.y);
        var place = Clamped(wanted);
        PutAt(new Vector2(disableXMove ? from.x : place.x, disableYMove ? from.y : place.y));
        return disableXMove ? !disableYMove && place.y != wanted.y : place.x == wanted.x;
    }
}
