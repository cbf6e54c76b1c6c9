/*
 * Rebuilds the icons for each entry shown: it frees the old children, then adds a pooled icon for
 * each slot that holds a pilot. Empty slots add no icon, and an entry without unit data leaves
 * none.
 */
namespace Game;

/// <summary>The pilots of a unit, side by side.</summary>
public class QX2GenericInfo_DriverListPanel : InfoWidget
{
    [Authored] public SceneObject prefabDriverIconItem = null!;

    public void MC_Show(QX2GenericSource source)
    {
        sceneObject.FreeChildren();
        if (source.genericUnitData is not { } record) return;
        for (var slot = 0; slot < record.driverInstall.Count; slot++)
            if (record.GetDriverSlotInstall(slot) is { } driver)
                sceneObject.AddPooled<QX2GenericInfoDriverIcon>(prefabDriverIconItem)?.Init(driver, slot);
    }

    protected override void OnDisable()
    {
        foreach (var child in sceneObject.children)
            if (child.Get<InlineText>() is { } text) text.text = " ";
    }
}
