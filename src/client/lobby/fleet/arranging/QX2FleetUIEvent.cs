namespace Game;

/// <summary>What is chosen and dragged on the page of the main fleet; it outlasts the page, which opens where it was left.</summary>
public static class QX2FleetUIEvent
{
    /// <summary>The view behind the lists is to turn to another kind.</summary>
    public static event Action<GenericType>? onItemTypeChangeInShow;

    static QX2FleetUIEvent() => Engine.OnReset(() => (arrangement, onItemTypeChangeInShow) = (new MainFleetArrangement(), null));

    /// <summary>Has the events to which the widgets of the page listen.</summary>
    public static FleetArrangement arrangement { get; private set; } = new MainFleetArrangement();

    public static QX2GenericSource? sourceDragging => arrangement.sourceDragging;

    public static GenericType curItemType => arrangement.curItemType;

    public static FleetUnitFilter curUnitFilter => arrangement.curUnitFilter;

    public static bool inDragging => arrangement.inDragging;

    /// <summary>Forgets all listeners.</summary>
    public static void Init()
    {
        onItemTypeChangeInShow = arrangement.onItemTypeChangePre = arrangement.onItemTypeChange = null;
        arrangement.onBeginDrag = arrangement.onEndDrag = null;
        arrangement.onUnitFilterChange = null;
    }

    public static void ChangeItemType(GenericType type) => arrangement.ChangeItemType(type);

    public static void ChangeItemTypeInShow(GenericType type)
    {
        arrangement.curItemType = type;
        onItemTypeChangeInShow?.Invoke(type);
    }

    public static void ChangeUnitFilter(FleetUnitFilter filter) => arrangement.ChangeUnitFilter(filter);

    public static void BeginDrag(QX2GenericSource source) => arrangement.BeginDrag(source);

    public static void EndDrag(QX2GenericSource source) => arrangement.EndDrag(source);
}
