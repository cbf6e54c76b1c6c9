namespace Game;

/// <summary>Closes its dialog when the player taps outside of this object.</summary>
public sealed class KestModalDialogAutoExit : DialogCloser
{
    protected override void OnStep()
    {
        if (enableClose && Taps.Outside(sceneObject)) Close();
    }
}
