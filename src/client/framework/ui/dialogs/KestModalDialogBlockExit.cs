namespace Game;

/// <summary>The background of a dialog: a press on it closes the dialog.</summary>
public sealed class KestModalDialogBlockExit : DialogCloser, IPointerDown
{
    public void OnPointerDown(PointerEvent e)
    {
        if (e.hit == sceneObject) Close();
    }
}
