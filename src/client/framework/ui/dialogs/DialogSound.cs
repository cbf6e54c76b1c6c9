namespace Game;

/// <summary>Plays the sound with which a dialog is left.</summary>
internal static class DialogSound
{
    /// <param name="audioName">A sound in place of the usual ones; a clip comes after it.</param>
    internal static void Play(KestModalDialog? dialog, ModalDialogExitCode code, string audioName = "", AudioClip? clip = null)
    {
        if (dialog != null && dialog.audioDict.TryGetValue(code, out var own)) KestUISoundPlayer.Play(own);
        else if (audioName != "") KestUISoundPlayer.Play(audioName);
        else if (clip != null) KestUISoundPlayer.Play(clip);
        else KestUISoundPlayer.Play(Usual(code));
    }

    private static string Usual(ModalDialogExitCode code) => code switch
    {
        ModalDialogExitCode.Yes => KestUISoundId.Yes,
        ModalDialogExitCode.No => KestUISoundId.No,
        ModalDialogExitCode.Close => KestUISoundId.Close,
        _ => KestUISoundId.Click,
    };
}
