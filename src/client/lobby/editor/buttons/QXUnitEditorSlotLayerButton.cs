namespace Game;

/// <summary>Chooses a layer in the editor; the tutorial can lock it by the name of its object.</summary>
public class QXUnitEditorSlotLayerButton : SlotLayerButton<QXUnitEditorUIEvent>
{
    protected override void OnClick()
    {
        if (!GlobalTutorial.TestWindowDisable(name, sceneObject.uiRect!) && !QXUnitEditorUIEvent.inDragging) base.OnClick();
    }
}
