/*
 * Decides which warehouse filters can be seen for the chosen layer. A changed filter is passed on
 * by sending the current layer through SlotLayerChange again, so that the listeners to the layer
 * look anew although it is the same.
 */
namespace Game;

/// <summary>The filters of the editor's warehouse; each layer has its own kinds to choose from.</summary>
public class QXUnitEditorPartFilterListPanel : PartListViewSubFilterListPanel, IKestSceneInit
{
    public void SceneInit() => QXUnitEditorUIEvent.onSlotLayerChange += OnSlotLayerChange;

    public void OnFilterChanged() => QXUnitEditorUIEvent.SlotLayerChange(QXUnitEditorUIEvent.curSlotLayer);

    public void OnSlotLayerChange(int unitId, SlotLayer slotLayer)
    {
        ShowSubs(slotLayer switch
        {
            SlotLayer.Weapon => [PartSub.WeaponHeavy, PartSub.WeaponLight],
            SlotLayer.Defence => [PartSub.ShieldGen, PartSub.ArmorLeft, PartSub.ArmorRight, PartSub.ArmorBack],
            _ => [],
        });
        if (slotLayer == SlotLayer.ModuleSkill) ShowSub2Skill();
        else HideSub2();
        // Without a layer there is nothing to filter, so the return also skips the default
        // category and the layout.
        if (slotLayer == SlotLayer.None)
        {
            buttonPartCategoryMainFilterShow.sceneObject.SetActive(false);
            buttonQualityFilterShow.sceneObject.SetActive(false);
            return;
        }
        ShowDefaultMainCategory();
        LayoutRebuild();
    }

    /// <summary>
    /// Filter changes count only while the panel is enabled, whereas the layer is followed from
    /// SceneInit on.
    /// </summary>
    protected override void OnEnable() => onFilterChanged += OnFilterChanged;

    protected override void OnDisable() => onFilterChanged -= OnFilterChanged;
}
