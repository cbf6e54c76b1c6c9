/*
 * Makes the warehouse a target for parts dragged off a ship. The tip and highlight last from the
 * begin of a drag to its end, and OnDrop removes the part, empties the slot it came from and
 * reloads the view.
 */
namespace Game;

/// <summary>Takes a part off its ship when it is dropped on the warehouse.</summary>
public class QXUnitEditorPartWarehouseDrop : KestRepeatBehaviour, IDrop
{
    [Authored] public QXUnitEditorPartWarehouseView view = null!;
    [Authored] public DropHighlight imageDropHighlight = null!;
    [Authored] public SceneObject panelDropTips = null!;

    public override void SceneInit()
    {
        QXUnitEditorUIEvent.onPartBeginDrag += OnBeginDrag;
        QXUnitEditorUIEvent.onPartEndDrag += OnEndDrag;
        panelDropTips.SetActive(false);
    }

    public void OnBeginDrag(int unitId, DataPart partData)
    {
        panelDropTips.SetActive(true);
        imageDropHighlight.Pulse();
    }

    public void OnEndDrag(int unitId, DataPart partData)
    {
        panelDropTips.SetActive(false);
        imageDropHighlight.Stop();
    }

    public void OnDrop(PointerEvent e)
    {
        if (QXUnitEditorUIEvent.DroppedBy(e) is not { srcSlot: { } source } button) return;
        button.Drop();
        // Only a part that is marked as installed and is found in the player's list goes on; a
        // part that is on no ship gets the cancel sound and changes nothing.
        if (source.Get() is not { isInstalled: true } record || QXWorldData.player.sourceList!.GetPart(record) is not { } part)
        {
            QXAudioPlayer.PlayOneShot(QXAudio.UICancel);
            return;
        }
        PartFitting.Remove(part);
        source.Take();
        // Comes after the removal, because the view collects only parts that are not installed.
        view.Reload();
        QXAudioPlayer.PlayOneShot(QXAudio.UIPartInstall);
    }
}
