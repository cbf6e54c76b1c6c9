namespace Game;

/// <summary>Makes the button of its object leave the dialog with a code.</summary>
public sealed class KestModalDialogButton : Component
{
    [Authored] public ModalDialogExitCode mb;
    [Authored] public string audioName = "";
    [Authored] public AudioClip? clipAudio;

    /// <summary>Without one the nearest above.</summary>
    [Authored] public KestModalDialog? dialog;

    protected override void OnCreate() => sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);

    protected override void OnStart()
    {
        if (dialog == null) dialog = sceneObject.GetInParents<KestModalDialog>();
    }

    private void OnClick()
    {
        DialogSound.Play(dialog, mb, audioName, clipAudio);
        KestModalDialogManager.NearestTo(sceneObject)?.Exit(mb);
    }
}
