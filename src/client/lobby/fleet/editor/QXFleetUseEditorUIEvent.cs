/*
 * Keeps the editor's state in static members and passes questions and changes to script functions
 * by name. What is chosen and dragged lives in one arrangement, to which the properties here
 * forward; that arrangement calls back into this class for the script's rules. Init hands the
 * script its fleet and comes before the other calls, and Free ends the session.
 */
namespace Game;

/// <summary>
/// What is chosen and dragged in the editor of cruise and five-versus-five fleets, and the way to the script with its rules.
/// All of it is shared; that scripts can make an object of it lets them hand it on.
/// </summary>
public sealed class QXFleetUseEditorUIEvent
{
    /// <summary>
    /// Each function is found by this name and its own at run time, so the compiler won't notice
    /// one that is renamed on either side.
    /// </summary>
    private const string script = "QXFleetUseEditorUIEventFunction";

    /// <summary>
    /// Runs once, at the first use of the class, and registers what each engine reset does.
    /// Handlers added to the old arrangement don't pass to the new one.
    /// </summary>
    static QXFleetUseEditorUIEvent() => Engine.OnReset(() =>
    {
        arrangement = new ScriptedFleetArrangement();
        onDriverWinowShow = onDriverWinowShowCallOnce = null;
        fleetUseType = "";
        mainPanel = null;
    });

    /// <summary>
    /// Read this anew instead of keeping a reference, as a reset replaces the object. The editor's
    /// widgets do so through their overrides.
    /// </summary>
    public static FleetArrangement arrangement { get; private set; } = new ScriptedFleetArrangement();

    /// <summary>
    /// A plain delegate, not an event: add and remove with += and -=, because = throws out the
    /// other listeners. The same holds for the delegates below.
    /// </summary>
    public static Action<GenericType>? onItemTypeChange
    {
        get => arrangement.onItemTypeChange;
        set => arrangement.onItemTypeChange = value;
    }

    public static Action<GenericType>? onItemTypeChangePre
    {
        get => arrangement.onItemTypeChangePre;
        set => arrangement.onItemTypeChangePre = value;
    }

    public static Action<FleetUnitFilter>? onUnitFilterChange
    {
        get => arrangement.onUnitFilterChange;
        set => arrangement.onUnitFilterChange = value;
    }

    public static Action<QX2GenericSource>? onBeginDrag { get => arrangement.onBeginDrag; set => arrangement.onBeginDrag = value; }
    public static Action<QX2GenericSource>? onEndDrag { get => arrangement.onEndDrag; set => arrangement.onEndDrag = value; }
    public static QX2GenericSource? sourceDragging { get => arrangement.sourceDragging; set => arrangement.sourceDragging = value; }
    public static GenericType curItemType { get => arrangement.curItemType; set => arrangement.curItemType = value; }
    public static FleetUnitFilter curUnitFilter { get => arrangement.curUnitFilter; set => arrangement.curUnitFilter = value; }

    /// <summary>Hears when the list of pilots opens and closes; without it the main panel makes way for the list.</summary>
    public static Action<bool>? onDriverWinowShow { get; set; }

    /// <summary>The one that heard the open list of pilots come, and will hear it go.</summary>
    public static Action<bool>? onDriverWinowShowCallOnce { get; set; }

    public static string fleetUseType { get; set; } = "";
    public static SceneObject? mainPanel { get; set; }

    public static bool inDragging => arrangement.inDragging;

    /// <summary>A fleet is being edited.</summary>
    public static bool isValid => KestLuaClient.Invoke<bool>($"{script}.IsValid");

    /// <summary>
    /// The members are set before the script is called, so script code that runs inside Init
    /// already finds the new panel, use type and callback.
    /// </summary>
    public static void Init(SceneObject mainPanel, string fleetUseType, int fleetId, Action<bool>? onDriverWinowShow)
    {
        QXFleetUseEditorUIEvent.mainPanel = mainPanel;
        QXFleetUseEditorUIEvent.fleetUseType = fleetUseType;
        QXFleetUseEditorUIEvent.onDriverWinowShow = onDriverWinowShow;
        KestLuaClient.Call($"{script}.Init", fleetUseType, fleetId);
    }

    /// <summary>
    /// Leaves onDriverWinowShowCallOnce alone, so a list of pilots that is still open can report
    /// its closing.
    /// </summary>
    public static void Free()
    {
        onDriverWinowShow = null;
        KestLuaClient.Call($"{script}.Free");
    }

    /// <summary>
    /// Checks no login itself; the main panel does that before its timed calls.
    /// </summary>
    public static void FleetPush() => KestLuaClient.Call($"{script}.FleetPush");
    public static void ChangeItemType(GenericType type) => arrangement.ChangeItemType(type);
    public static void ChangeUnitFilter(FleetUnitFilter filter) => arrangement.ChangeUnitFilter(filter);
    public static void BeginDrag(QX2GenericSource source) => arrangement.BeginDrag(source);
    public static void EndDrag(QX2GenericSource source) => arrangement.EndDrag(source);

    public static bool IsShowTonnage() => KestLuaClient.Invoke<bool>($"{script}.IsShowTonnage");
    public static bool IsInUse(QX2GenericSource source) => KestLuaClient.Invoke<QX2GenericSource, bool>($"{script}.IsInUse", source);

    public static bool IsInOtherUse(QX2GenericSource source) =>
        KestLuaClient.Invoke<QX2GenericSource, bool>($"{script}.IsInOtherUse", source);

    /// <summary>
    /// Null stands for an empty slot, and QX2FleetInUseSlot then shows its type icon.
    /// </summary>
    public static QX2GenericSource? GetInUseSource(GenericType type, int slotId) =>
        KestLuaClient.Invoke<GenericType, int, QX2GenericSource>($"{script}.GetInUseSource", type, slotId);

    /// <summary>
    /// May be null, which ScriptedFleetArrangement treats as no entries.
    /// </summary>
    public static QX2GenericSource[]? GetSourceArray(GenericType type) =>
        KestLuaClient.Invoke<GenericType, QX2GenericSource[]>($"{script}.GetSourceArray", type);

    /// <summary>
    /// Only fills a slot; emptying goes through SetUnuse, and ScriptedFleetArrangement picks
    /// between them by whether the source is null.
    /// </summary>
    public static void SetUse(GenericType type, int slotId, QX2GenericSource source) =>
        KestLuaClient.Call($"{script}.SetUse", type, slotId, source);

    public static void SetUnuse(GenericType type, int slotId) => KestLuaClient.Call($"{script}.SetUnuse", type, slotId);

    /// <param name="msg">Why it is refused.</param>
    public static bool DragCheck(QX2GenericSource source, out string msg)
    {
        // The script answers with the reason itself. A null answer becomes the text that the next
        // line takes for consent, so a script that returns nothing allows the drag.
        msg = KestLuaClient.Invoke<QX2GenericSource, string>($"{script}.DragCheck", source) ?? "";
        return msg == "";
    }

    public static bool DropCheck(bool returnToWarehouse, GenericType type, int slotId, QX2GenericSource source, out string msg)
    {
        // For a drop on the list, returnToWarehouse is true and QX2FleetItemListDrop passes Base
        // and -1, so type and slotId then say nothing about the card.
        msg = KestLuaClient.Begin($"{script}.DropCheck").With(returnToWarehouse, type, slotId, source).Result<string>() ?? "";
        return msg == "";
    }
}
