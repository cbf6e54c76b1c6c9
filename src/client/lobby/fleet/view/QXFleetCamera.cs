namespace Game;

/// <summary>The camera behind the fleet's pages: a finger drags it within limits, and it glides to the area of a kind of ships.</summary>
public class QXFleetCamera : Component
{
    private const float farEnd = 57150;
    private const float dragDepth = 6000;
    private const float buttonSpeed = 30000;
    private const float glideTime = 0.75f;
    private const float glideDelay = 0.125f;
    private const float momentTime = 1;
    private const int uiLayer = 5;
    private const int noFinger = -1;

    /// <summary>How much farther than the finger it moves.</summary>
    private static readonly Vector2 gain = new(1.25f, 1.5f);

    /// <summary>Its limits up and down, in either order.</summary>
    [Authored] public float worldYStart;
    [Authored] public float worldYEnd = farEnd;
    [Authored] public float worldXBorder = 100;

    /// <summary>How much deeper it goes for each unit of height.</summary>
    [Authored] public float zGradient;
    [Authored] public bool disableMove;
    [Authored] public bool disableXMove;
    [Authored] public bool disableYMove;

    // The middle of each area, and its upper limit.
    [Authored] public SceneObject customUnitPos = null!;
    [Authored] public SceneObject simpleUnitPos = null!;
    [Authored] public float worldYEndInCustom = farEnd;
    [Authored] public float worldYEndInSimple = farEnd;

    private readonly List<PointerHit> hits = [];
    private bool inSpecialMoving;
    private Vector2 lastPosition;
    private int buttonCtrl;
    private float zOrign;
    private int __finger = noFinger;

    static QXFleetCamera() => Engine.OnReset(() => current = null);

    public static QXFleetCamera? current { get; private set; }

    public bool lockMove { get; private set; }

    protected override void OnCreate()
    {
        current = this;
        zOrign = sceneObject.position.z;
        QX2FleetUIEvent.onItemTypeChangeInShow += onItemTypeChangeInShow;
    }

    protected override void OnEnable() => lockMove = inSpecialMoving = false;

    protected override void OnDisable() => Tweens.Kill(this);

    protected override void OnDestroy() => QX2FleetUIEvent.onItemTypeChangeInShow -= onItemTypeChangeInShow;

    protected override void OnStep()
    {
        if (lockMove || disableMove || IsTouchForOthers()) return;
        var isDragged = FollowFinger();
        if (buttonCtrl == 0) return;
        var stops = isDragged || Move(new Vector2(0, Time.step * buttonSpeed * buttonCtrl));
        if (stops) buttonCtrl = 0;
    }

    protected override void OnLateStep()
    {
        if (!inSpecialMoving && zGradient > 0) sceneObject.position = CalcZ(sceneObject.position);
    }

    public void SceneShowFirstGameRun() => current = this;

    public Vector3 CalcZ(Vector3 point) => new(point.x, point.y, zOrign + (point.y - worldYStart) * zGradient);

    /// <summary>Glides to a point; false while it is locked.</summary>
    public bool switchType(Vector3 target)
    {
        if (lockMove) return false;
        lockMove = inSpecialMoving = true;
        Tweens.Move(sceneObject, CalcZ(target), glideTime).Ease(Ease.Linear).Delay(glideDelay).Unscaled().Id(this).OnDone(() =>
        {
            lastPosition = PointerEvents.mousePosition;
            lockMove = inSpecialMoving = false;
        });
        return true;
    }

    public void onItemTypeChangeInShow(GenericType type)
    {
        if (type is not (GenericType.Unit or GenericType.CustomUnit)) return;
        switchType((type == GenericType.Unit ? simpleUnitPos : customUnitPos).position);
        worldYEnd = type == GenericType.Unit ? worldYEndInSimple : worldYEndInCustom;
    }

    /// <summary>For scroll buttons: it moves with this speed until it meets a limit or a finger.</summary>
    public void ButtonCtrlMove(int speed)
    {
        if (!lockMove) buttonCtrl = speed;
    }

    public void LockForAMoment()
    {
        lockMove = true;
        Tweens.Call(momentTime, () => lockMove = false).Unscaled().Id(this);
    }

    private bool IsTouchForOthers()
    {
        if (PointerEvents.touches is not [{ position: var place }, ..]) return false;
        if (place.x <= 0 || place.y <= 0 || place.x > Screen.width || place.y > Screen.height) return true;
        hits.Clear();
        PointerEvents.HitAll(place, hits);
        return hits.Exists(static hit => hit.target.uiRect != null || hit.target.layer == uiLayer || hit.target.tag == "InputBlock");
    }

    /// <summary>True when a finger has moved it.</summary>
    private bool FollowFinger()
    {
        for (var i = 0; i < PointerEvents.touches.Count; i++)
        {
            var touch = PointerEvents.touches[i];
            var isTracked = touch.finger == __finger;
            if (!isTracked && (__finger != noFinger || touch.phase != TouchPhase.Began)) continue;
            if (isTracked) Move(InWorld(lastPosition) - InWorld(touch.position));
            __finger = touch.finger;
            lastPosition = touch.position;
            return isTracked;
        }
        __finger = noFinger;
        return false;
    }

    private Vector2 InWorld(Vector2 screenPoint) =>
        sceneObject.Get<Camera>()!.ToWorld(new Vector3(screenPoint.x, screenPoint.y, dragDepth));

    /// <summary>True when a scroll button is to stop; with sideways moves allowed that is whenever it stays within its sides.</summary>
    private bool Move(Vector2 way)
    {
        var from = sceneObject.position;
        var (wantedX, wantedY) = (from.x + gain.x * way.x, from.y + gain.y * way.y);
        var x = disableXMove ? from.x : Math.Clamp(wantedX, -worldXBorder, worldXBorder);
        var y = disableYMove ? from.y : Math.Clamp(wantedY, MathF.Min(worldYStart, worldYEnd), MathF.Max(worldYStart, worldYEnd));
        sceneObject.position = new Vector3(x, y, from.z);
        return disableXMove ? !disableYMove && y != wantedY : x == wantedX;
    }
}
