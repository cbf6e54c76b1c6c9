using KestUI;

namespace Game;

/// <summary>Leads to the operations of the ship's hull, which lie behind its frame in the layer of the defences.</summary>
public class QXUnitEditorUnitMainLevelUpButton : Component
{
    private const float delay = 0.25f;

    [Authored] public SceneObject defencePartSlotList = null!;

    public void OnClick(KestButton button)
    {
        Tweens.Call(delay, ClickHull).Unscaled();
        QXUnitEditorUIEvent.SlotLayerChange(SlotLayer.Defence);
    }

    protected override void OnCreate() => sceneObject.GetOrAdd<KestNetButton>().AddListenerRspMode(OnClick);

    private void ClickHull()
    {
        // The player may have left the page meanwhile.
        if (defencePartSlotList == null || !defencePartSlotList.activeInHierarchy) return;
        defencePartSlotList.GetAllInChildren<PartGridDragButton>()
            .FirstOrDefault(button => button.partData?.type == PartType.MainFrame).Living()?.ManualClick();
    }
}
