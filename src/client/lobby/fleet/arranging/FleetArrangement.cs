namespace Game;

/// <summary>
/// What the slots, lists and buttons share with which a fleet is put together: what is chosen and dragged, and the rules of that fleet.
/// </summary>
public abstract class FleetArrangement
{
    public Action<GenericType>? onItemTypeChangePre;
    public Action<GenericType>? onItemTypeChange;
    public Action<FleetUnitFilter>? onUnitFilterChange;
    public Action<QX2GenericSource>? onBeginDrag;
    public Action<QX2GenericSource>? onEndDrag;

    public QX2GenericSource? sourceDragging;
    public GenericType curItemType = GenericType.CustomUnit;
    public FleetUnitFilter curUnitFilter = FleetUnitFilter.None;

    public bool inDragging => sourceDragging is not null;

    /// <summary>Also with the type that is chosen already, which has all widgets look again.</summary>
    public void ChangeItemType(GenericType type)
    {
        curItemType = type;
        onItemTypeChangePre?.Invoke(type);
        onItemTypeChange?.Invoke(type);
    }

    public void ChangeUnitFilter(FleetUnitFilter filter)
    {
        curUnitFilter = filter;
        onUnitFilterChange?.Invoke(filter);
    }

    public void BeginDrag(QX2GenericSource source)
    {
        sourceDragging = source;
        onBeginDrag?.Invoke(source);
    }

    public void EndDrag(QX2GenericSource source)
    {
        onEndDrag?.Invoke(source);
        sourceDragging = null;
    }

    public abstract bool IsInUse(QX2GenericSource source);

    public abstract QX2GenericSource? GetInUseSource(GenericType type, int slotId);

    /// <summary>What the list may offer, in use or not.</summary>
    public abstract IEnumerable<QX2GenericSource> Candidates(GenericType type);

    /// <summary>Fills a slot, or empties it.</summary>
    public abstract void SetUse(GenericType type, int slotId, QX2GenericSource? source);

    /// <summary>Why it may not be picked up; null or empty when it may.</summary>
    public abstract string? DragRefusal(QX2GenericSource source);

    /// <summary>Why it may not go into a slot, or back to the list; null or empty when it may.</summary>
    public virtual string? DropRefusal(bool toList, GenericType type, int slotId, QX2GenericSource source) => null;

    /// <summary>Makes way for the list of pilots, or comes back after it.</summary>
    public abstract void OnDriverList(bool isOpen);
}
