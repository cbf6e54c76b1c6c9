/*
 * Shows catalogue models by moving them under a screen's node, and parks them under the invisible
 * exhibit node afterwards. ShowOne picks a single entry of a list and tracks it in isShown, while
 * ShowAllUnit gives each custom unit its own camera. Both go through Show, which needs
 * ModelExhibitNode.Init to have run, because the engine routine runs on that node.
 */
namespace Game;

/// <content>Moves models between their hiding place and the screens that show them.</content>
public partial class QX2GenericSourceList
{
    private const float showDepth = 1500;
    private const float showScale = 2;

    /// <summary>Shows one custom unit and parks the others; one that is on show already is parked too.</summary>
    public virtual void ShowCustomUnit(int id, SceneObject? nodeShow) => ShowOne(customUnits, GetCustomUnitSource(id), nodeShow);

    public virtual void ShowPrefabUnit(string prefabName, SceneObject? nodeShow)
    {
        var entry = GetPrefabUnitSource(prefabName);
        ShowOne(prefabUnits, entry, nodeShow);
        if (entry is { isShown: true }) EngineLog.Warning($"Show:{entry.unit.Living()?.name}");
    }

    public virtual void ShowCustomUnitOnSlotLayerChange(int unitId, SlotLayer slotLayer)
    {
        if (GetCustomUnit(unitId) is not { } unit) return;
        unit.EditMode_ShowLayer(slotLayer);
        // The switch binds tighter than the product, so it picks the factor: 1.75 for weapons, 2
        // for no layer, 2.5 for the others.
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
        foreach (var entry in customUnits.Concat(allUnits)) Park(entry);
    }

    private static void ShowOne(List<QX2GenericSource> list, QX2GenericSource? wanted, SceneObject? node)
    {
        foreach (var entry in list)
        {
            // Asking for the same entry again toggles it: the first call shows it, the second
            // finds isShown set and parks it, the third shows it again. The flag is written last
            // because the parking branch still needs its old value.
            var shows = entry == wanted && !entry.isShown;
            if (shows) Show(entry, node, showShieldAnim: true);
            else if (entry.isShown) Park(entry);
            entry.isShown = shows;
        }
    }

    private static void Show(QX2GenericSource entry, SceneObject? node, bool showShieldAnim)
    {
        // Reading unit builds the model if there is none yet; a failed one, or one not assembled
        // from parts, is left alone.
        if (entry.unit is not AssembleUnit { isError: false } unit) return;
        unit.sceneObject.SetParent(node);
        ModelExhibitNode.instance!.StartRoutine(LightEngines(unit, node));
        unit.UnitHideFlag_Show(showShieldAnim);
        // The offset is the negated centre: a Center at (30, -10) puts the model at (-30, 10,
        // 1500), and without one it stands at (0, 0, 1500).
        var center = unit.rootPart!.sceneObject.Find("Center")?.localPosition ?? Vector3.zero;
        unit.sceneObject.localPosition = new Vector3(-center.x, -center.y, showDepth);
        unit.sceneObject.localScale = Vector3.one * showScale;
    }

    // A model that has only just been built gets its flames with its first frame.
    private static IEnumerator<Wait> LightEngines(Unit unit, SceneObject? node)
    {
        unit.mainFrame!.flameCtrl.Start(FlameCtrl.MAIN);
        yield return Wait.frame;
        // During the frame waited, the model may have been destroyed or moved to another node, and
        // then its flames must stay as they are.
        if (unit != null && unit.sceneObject.parent == node) unit.mainFrame.flameCtrl.Start(FlameCtrl.MAIN);
    }

    private static void Park(QX2GenericSource entry)
    {
        // isUnitCreated is asked first, since reading unit would build a model only to hide it.
        if (!entry.isUnitCreated || entry.unit.Living() is not { isError: false } unit) return;
        unit.sceneObject.SetParent(ModelExhibitNode.nodeInvisible);
        unit.sceneObject.localPosition = Vector3.zero;
        unit.mainFrame!.flameCtrl.Stop(FlameCtrl.MAIN);
        if (unit is AssembleUnit assembled) assembled.UnitHideFlag_Hide();
        else ((SimpleUnit)unit).UnitHideFlag_Hide();
    }
}
