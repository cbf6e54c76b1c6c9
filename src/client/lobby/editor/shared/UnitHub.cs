namespace Game;

/// <summary>What the widgets of a page that shows one custom unit tell each other. Each subclass has its own state and events.</summary>
public abstract class UnitHub<THub> where THub : UnitHub<THub>
{
    static UnitHub() => Engine.OnReset(() =>
    {
        Init();
        curUnitId = 0;
        curSlotLayer = SlotLayer.None;
        curSlot = null;
        player = null;
    });

    public static event Action<int>? onUnitChangePre, onUnitChange, onUnitRecalc;
    public static event Action<int, SlotLayer>? onSlotLayerChangePre, onSlotLayerChange;
    public static event Action<int, Slot?>? onSlotChange;

    public static int curUnitId { get; private set; }
    public static SlotLayer curSlotLayer { get; private set; }

    /// <summary>The slot that was clicked last.</summary>
    public static Slot? curSlot { get; private set; }

    /// <summary>Whose units are shown.</summary>
    public static PlayerData? player { get; set; }

    /// <summary>The current unit; null when the player doesn't have it any more.</summary>
    public static CustomUnit? FindUnit() =>
        player?.sourceList?.GetCustomUnitSource(curUnitId)?.unit.Living() is CustomUnit { isError: false } unit ? unit : null;

    /// <summary>Forgets all listeners.</summary>
    public static void Init()
    {
        onUnitChangePre = onUnitChange = onUnitRecalc = null;
        onSlotLayerChangePre = onSlotLayerChange = null;
        onSlotChange = null;
    }

    public static void UnitChange(int unitId, SlotLayer slotLayer)
    {
        curSlot = null;
        curUnitId = unitId;
        curSlotLayer = slotLayer;
        onUnitChangePre?.Invoke(unitId);
        onUnitChange?.Invoke(unitId);
        SlotLayerChange(curSlotLayer);
    }

    /// <summary>With the current layer it has all that depends on the layer drawn anew.</summary>
    public static void SlotLayerChange(SlotLayer slotLayer)
    {
        curSlotLayer = slotLayer;
        curSlot = null;
        onSlotLayerChangePre?.Invoke(curUnitId, slotLayer);
        onSlotLayerChange?.Invoke(curUnitId, slotLayer);
        onSlotChange?.Invoke(curUnitId, null);
    }

    public static void SlotChange(Slot? slot)
    {
        curSlot = slot;
        onSlotChange?.Invoke(curUnitId, slot);
    }

    /// <summary>Tells that the values of the unit have changed.</summary>
    public static void UnitRecalc() => onUnitRecalc?.Invoke(curUnitId);
}
