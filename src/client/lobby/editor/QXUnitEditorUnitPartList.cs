namespace Game;

/// <summary>The editor's frames at one place of the page; locked slots tell what opens them.</summary>
public class QXUnitEditorUnitPartList : UnitPartList<QXUnitEditorUIEvent>
{
    [Authored] public SceneObject? prefabLockSlotFrame;

    protected override SceneObject? LockedFrame()
    {
        if (prefabLockSlotFrame == null) KestLog.Error("QXUnitEditorUnitPartList: prefab is null! unlock=False");
        return prefabLockSlotFrame;
    }
}
