/*
 * Holds a player's units as entries in three lists, finds them by id or name, builds their models
 * and moves these between the hidden exhibit node and the nodes where they are shown. Load must
 * come first: it empties the catalogue, keeps the player data and fills the lists, and the entries
 * take that data with them. Models are built when an entry's unit is read, so code that must not
 * build one asks isUnitCreated before. Showing goes through Show and hiding through Park.
 * CheckSlotSamePart keeps a part from sitting in two slots, in models and designs alike.
 */
using System.Text;

namespace Game;

/// <summary>The catalogue of a player: all that he could put into a fleet.</summary>
[OpenToRules("Each participant of a battle has a catalogue of his units")]
public class QX2GenericSourceList
{
    /// <summary>How far behind its camera's point a ship on show stands, and how much larger it is than in battle.</summary>
    private const float showDepth = 1500;
    private const float showScale = 2;

    public List<QX2GenericSource> customUnits = [];
    public List<QX2GenericSource> prefabUnits = [];
    public List<QX2GenericSource> allUnits = [];

    /// <summary>
    /// Set by Begin and handed to each new entry. Null means that nothing is loaded, which is what
    /// isLoad tests.
    /// </summary>
    protected PlayerData? _playerData;

    public bool isLoad => _playerData is not null;

    /// <summary>Each entry once.</summary>
    protected virtual IEnumerable<QX2GenericSource> entries => [.. customUnits, .. prefabUnits, .. allUnits];

    public virtual void Clear()
    {
        DropEntries();
        _playerData = null;
    }

    public virtual void Recalc()
    {
        foreach (var entry in entries) entry.Recalc();
    }

    public virtual void Load(PlayerData data)
    {
        // Has to run before the lists are filled, since it empties them and sets the player data
        // that NewEntry and ReloadCustomUnits pass on.
        Begin(data);
        allUnits.AddRange(data.units?.allUnits.Select(unit => NewEntry(GenericType.Unit, unit.name)) ?? []);
        ReloadCustomUnits();
        // These names come from the definitions and not from the player's data, so they are the
        // same for whoever is loaded.
        prefabUnits.AddRange(PrefabUnitDefine.GetAllPrefabUnitsName().Select(name => NewEntry(GenericType.PrefabUnit, name)));
    }

    public virtual void AllUnitCreate() => BuildModels(allUnits);

    public virtual void CustomUnitCreate() => BuildModels(customUnits);

    public virtual void PrefabUnitCreate() => BuildModels(prefabUnits);

    // The lobby's markers keep asking this, so it is written to make no garbage.
    public virtual QX2GenericSource? GetCustomUnitSource(int id)
    {
        // A plain loop over the list allocates nothing, while a lambda would have to capture id on
        // each call.
        foreach (var entry in customUnits)
            if (entry.id == id) return entry;
        return null;
    }

    public virtual QX2GenericSource? GetPrefabUnitSource(string name) => Named(prefabUnits, name);

    public virtual QX2GenericSource? GetUnitSource(string unitName) => Named(allUnits, unitName);

    public virtual CustomUnit? GetCustomUnit(int id)
    {
        // Reading unit builds the model if there is none yet, so this lookup can be costly. Only
        // an unknown id is logged as an error.
        if (GetCustomUnitSource(id) is { } entry) return entry.unit as CustomUnit;
        EngineLog.Error($"QX2GenericSourceList: try to get a invalid unit id:{id}");
        return null;
    }

    /// <summary>The part in the model of the unit into which it is built.</summary>
    public virtual Part? GetPart(DataPart partData) =>
        GetCustomUnit(partData.installOn)?.allParts.FirstOrDefault(part => part.id == partData.id);

    /// <summary>Adds the custom units that the player has gained.</summary>
    public virtual void ReloadCustomUnits()
    {
        // Only ids without an entry are added: with entries 3 and 5 and the ids 3, 5 and 8, just 8
        // is new. Entries whose id has gone from the player's data stay until RemoveCustomUnits is
        // called.
        foreach (var id in _playerData?.customUnits?.unitIdList ?? [])
            if (GetCustomUnitSource(id) is null) customUnits.Add(new QX2GenericSource(ModelExhibitNode.nodeInvisible, _playerData!, id));
    }

    public virtual void RemoveCustomUnits(int id)
    {
        if (GetCustomUnitSource(id) is not { } entry) return;
        // The entry is cleared while it is still at hand; once out of the list, no later Clear of
        // the catalogue would reach it.
        entry.Clear();
        customUnits.Remove(entry);
    }

    protected void Begin(PlayerData data)
    {
        // Comes before the assignment, because Clear may set the player data to null.
        Clear();
        _playerData = data;
        // Must be done before an entry is made, since entries are given the node for hidden
        // models.
        ModelExhibitNode.Init();
    }

    protected void DropEntries()
    {
        // The entries are cleared before the lists are emptied, or there would be none left to
        // walk. A subclass with more lists widens entries and empties those lists itself.
        foreach (var entry in entries) entry.Clear();
        customUnits.Clear();
        prefabUnits.Clear();
        allUnits.Clear();
    }

    protected QX2GenericSource NewEntry(GenericType type, string name) => new(ModelExhibitNode.nodeInvisible, _playerData!, type, name);

    protected static QX2GenericSource? Named(List<QX2GenericSource> list, string name) => list.Find(entry => entry.name == name);

    private static void BuildModels(List<QX2GenericSource> list)
    {
        // Reading the property is what builds the model; the value itself isn't needed.
        foreach (var entry in list) _ = entry.unit;
    }

    /// <summary>Shows one custom unit and parks the others; one that is on show already is parked too.</summary>
    public virtual void ShowCustomUnit(int id, SceneObject? nodeShow) => ShowOne(customUnits, GetCustomUnitSource(id), nodeShow);

    public virtual void ShowPrefabUnit(string prefabName, SceneObject? nodeShow)
    {
        var entry = GetPrefabUnitSource(prefabName);
        ShowOne(prefabUnits, entry, nodeShow);
        // True only if this call has put it on show. If it was on show before, ShowOne has just
        // parked it.
        if (entry is { isShown: true }) EngineLog.Warning($"Show:{entry.unit.Living()?.name}");
    }

    public virtual void ShowCustomUnitOnSlotLayerChange(int unitId, SlotLayer slotLayer)
    {
        if (GetCustomUnit(unitId) is not { } unit) return;
        unit.EditMode_ShowLayer(slotLayer);
        // None brings back the scale that Show gives; the other layers replace it until the next
        // Show.
        unit.sceneObject.localScale = Vector3.one * slotLayer switch
        {
            SlotLayer.Weapon => 1.75f,
            SlotLayer.None => showScale,
            _ => 2.5f,
        };
    }

    /// <summary>Puts each custom unit in front of its camera.</summary>
    public virtual void ShowAllUnit(Dictionary<int, QXFleetViewRRTCamera> customUnitShowCameraDict)
    {
        foreach (var entry in customUnits)
            if (customUnitShowCameraDict.GetValueOrDefault(entry.id).Living() is { } camera)
                Show(entry, camera.point, showShieldAnim: false);
            else KestLog.MError(nameof(QX2GenericSourceList), $"ShowAllUnit: customUnit is not is dict, id={entry.id}");
    }

    public virtual void HideAllUnit()
    {
        // Prefab units are left as they are. Entries without a model cost nothing, as Park skips
        // them.
        foreach (var entry in customUnits.Concat(allUnits)) Park(entry);
    }

    private static void ShowOne(List<QX2GenericSource> list, QX2GenericSource? wanted, SceneObject? node)
    {
        foreach (var entry in list)
        {
            // Works as a switch. With B on show and A wanted, B is parked and A shown; asking for
            // A again makes this false, so A is parked too. A null wanted parks whatever is shown.
            // The old isShown is read here and below, so it may be overwritten only at the end.
            var shows = entry == wanted && !entry.isShown;
            if (shows) Show(entry, node, showShieldAnim: true);
            else if (entry.isShown) Park(entry);
            entry.isShown = shows;
        }
    }

    private static void Show(QX2GenericSource entry, SceneObject? node, bool showShieldAnim)
    {
        // Builds the model if need be. Units of other kinds and those with an error are passed
        // over.
        if (entry.unit is not AssembleUnit { isError: false } unit) return;
        // The parent is set before the routine starts, because LightEngines compares it with the
        // node a frame later.
        unit.sceneObject.SetParent(node);
        ModelExhibitNode.instance!.StartRoutine(LightEngines(unit, node));
        unit.UnitHideFlag_Show(showShieldAnim);
        // A root part without a Center counts as zero. A Center at (30, -20) gives the position
        // (-30, 20, 1500); its own depth is ignored.
        var center = unit.rootPart!.sceneObject.Find("Center")?.localPosition ?? Vector3.zero;
        unit.sceneObject.localPosition = new Vector3(-center.x, -center.y, showDepth);
        unit.sceneObject.localScale = Vector3.one * showScale;
    }

    // A model that has only just been built gets its flames with its first frame.
    private static IEnumerator<Wait> LightEngines(Unit unit, SceneObject? node)
    {
        unit.mainFrame!.flameCtrl.Start(FlameCtrl.MAIN);
        yield return Wait.frame;
        // The model may have been parked or moved during the frame; its flames must then stay as
        // Park left them.
        if (unit != null && unit.sceneObject.parent == node) unit.mainFrame.flameCtrl.Start(FlameCtrl.MAIN);
    }

    private static void Park(QX2GenericSource entry)
    {
        // isUnitCreated is asked first, so that hiding never builds a model.
        if (!entry.isUnitCreated || entry.unit.Living() is not { isError: false } unit) return;
        unit.sceneObject.SetParent(ModelExhibitNode.nodeInvisible);
        unit.sceneObject.localPosition = Vector3.zero;
        unit.mainFrame!.flameCtrl.Stop(FlameCtrl.MAIN);
        // The two kinds have separate hide methods. A unit that is neither would fail at the cast
        // below.
        if (unit is AssembleUnit assembled) assembled.UnitHideFlag_Hide();
        else ((SimpleUnit)unit).UnitHideFlag_Hide();
    }

    /// <summary>Leaves each part in one slot only, and sends what has changed; false when all was in order.</summary>
    public bool CheckSlotSamePart()
    {
        // One set for all units, so a part shared by two units is found as well, and the unit
        // earlier in customUnits keeps it.
        var seen = new HashSet<int>();
        var isRepaired = false;
        foreach (var entry in customUnits)
            if (entry.isUnitCreated) isRepaired |= RepairModel((CustomUnit)entry.unit!, seen);
            else if (_playerData!.customUnits!.Get(entry.id, logIfNotFound: false) is { } design) isRepaired |= RepairDesign(design, seen);
        if (isRepaired) QXWorldData.customUnits.LazyPush();
        return isRepaired;
    }

    /// <summary>The parts of all custom units, as their designs and their models have them.</summary>
    public string DebugCustomUnitParts()
    {
        var text = new StringBuilder();
        foreach (var entry in customUnits)
            try
            {
                // A failure costs only the rest of this entry: its text so far stays, the error
                // follows it, and the next entry is described.
                Describe(entry, text);
            }
            catch (Exception error)
            {
                text.Append($"expection : {error}\n");
            }
        return text.ToString();
    }

    private bool RepairModel(CustomUnit unit, HashSet<int> seen)
    {
        // The main frame is neither removed nor entered in the set.
        var doubles = unit.allParts.Where(part => part.partType != PartType.MainFrame && !seen.Add(part.dataPart!.id)).ToList();
        if (doubles.Count == 0) return false;
        // All doubles are reported before the first is plugged out, so that each dump still shows
        // the faulty state.
        foreach (var part in doubles) ReportDouble("source", part.dataPart!.id, part.slotPlug.Living()?.name, unit.name);
        foreach (var part in doubles)
        {
            part.PlugOut();
            EngineObject.Destroy(part.sceneObject);
        }
        unit.SaveSlots();
        unit.Recalc();
        return true;
    }

    private bool RepairDesign(DataCustomUnit design, HashSet<int> seen)
    {
        // Ids of zero or below hold no part to compare and are passed over, however often they
        // occur.
        var doubles = Enumerable.Reverse(design.slots).Where(slot => slot.id > 0 && !seen.Add(slot.id)).ToList();
        if (doubles.Count == 0) return false;
        foreach (var slot in doubles) ReportDouble("data", slot.id, slot.name, $"{design.id}");
        design.slots.RemoveAll(doubles.Contains);
        design.DP_DirtySlot();
        return true;
    }

    private void ReportDouble(string place, int partId, string? slot, string unit) => KestLog.Error(
        $"QX2GenericSourceList same part in slot found({place}),partId={partId},slot={slot},unit={unit}\n{DebugCustomUnitParts()}");

    private void Describe(QX2GenericSource entry, StringBuilder text)
    {
        // A missing design throws at the next line, which DebugCustomUnitParts catches and writes
        // into the text.
        var design = _playerData!.customUnits!.Get(entry.id)!;
        text.Append($"unitData.{entry.id}(root={design.rootId}):\n");
        foreach (var slot in Enumerable.Reverse(design.slots)) text.Append($"{slot.name}={slot.id}\n");
        // Without a built model only the design is listed; asking first keeps a mere dump from
        // building one.
        if (!entry.isUnitCreated || entry.unit is not CustomUnit unit) return;
        text.Append($"unitSource.{entry.id}(root={Label(unit.rootPart!)}):\n");
        foreach (var part in unit.allParts) text.Append($"{part.sceneObject.parent.Living()?.name ?? "NULL"}={Label(part)}\n");

        static string Label(Part part) => $"{part.dataPart!.id}.{part.dataPart.name}";
    }
}
