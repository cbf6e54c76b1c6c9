namespace Game;

/// <summary>Finds the points of the screen at which something pops up beside an element or a finger.</summary>
public sealed class KestPopupWindowHelper : Component
{
    private static KestPopupWindowHelper? _instance;

    /// <summary>Where the last touch began.</summary>
    private Vector2 lastScreenPoint;

    static KestPopupWindowHelper() => Engine.OnReset(() => _instance = null);

    protected override void OnCreate() => _instance = this;

    protected override void OnStep() => lastScreenPoint = Taps.begun ?? lastScreenPoint;

    public static void Init() => _ = Instance();

    private static KestPopupWindowHelper Instance()
    {
        if (_instance != null) return _instance;
        var host = KestModalDialogManager.instance.Living()?.sceneObject.Living() ?? SceneObject.FindActive(nameof(KestPopupWindowHelper));
        return (host.Living() ?? new SceneObject(nameof(KestPopupWindowHelper))).GetOrAdd<KestPopupWindowHelper>();
    }

    public static Vector2 GetLastScreenPoint() => Instance().lastScreenPoint;
    public static Vector2 GetInputPosition() => Taps.begun ?? Vector2.zero;
    public static Vector2 GetCenterPoint() => Screen.size / 2;

    /// <summary>The point of an element's edge in a direction, moved on by a distance.</summary>
    public static Vector2 GetPopupScreenPoint(UIRect target, Vector2 dir, float distanceAdd)
    {
        var point = Edge(target, dir);
        return distanceAdd > 0 ? point + new Vector2(Away(dir.x), Away(dir.y)) : point;

        float Away(float side) => side > 0 ? distanceAdd : -distanceAdd;
    }

    /// <summary>A point below an element in the upper half of the screen, above one in the lower half.</summary>
    public static Vector2 GetPopupScreenPointAutoUpperOrLower(out bool upper, UIRect target, float yOffset, float distanceAdd)
    {
        upper = IsUpperOrLower(target);
        var point = Edge(target, new Vector2(0, upper ? -yOffset : yOffset));
        return distanceAdd > 0 ? point - new Vector2(distanceAdd, 0) : point;
    }

    public static bool IsUpperOrLower(UIRect target) => IsUpperOrLower(Edge(target, Vector2.zero));
    public static bool IsUpperOrLower(Vector2 screenPoint) => screenPoint.y > Screen.height / 2;

    /// <summary>The point beside the element that was pressed last.</summary>
    public static Vector2 GetCurrentSelectedPoint(Vector2 dir, float distanceAdd) =>
        PointerEvents.selected.Living() is { uiRect: { } rect } ? GetPopupScreenPoint(rect, dir, distanceAdd) : GetCenterPoint();

    private static Vector2 Edge(UIRect target, Vector2 dir) =>
        target.ToScreen(new Vector2(dir.x * target.width / 2, dir.y * target.height / 2));
}
