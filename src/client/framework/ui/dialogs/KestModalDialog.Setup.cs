namespace Game;

/// <content>What a caller sets right after the dialog was shown; each call returns the dialog for the next one.</content>
public partial class KestModalDialog
{
    public KestModalDialog SetId(object id)
    {
        this.id = id;
        return this;
    }

    public KestModalDialog SetExitCallback(ModalDialogExitCode code, ModalDialogExitCallback callback)
    {
        callDict[code] = callDict.GetValueOrDefault(code) + callback;
        return this;
    }

    public KestModalDialog SetExitCallback(ModalDialogExitCode[] codes, ModalDialogExitCallback callback)
    {
        foreach (var code in codes) SetExitCallback(code, callback);
        return this;
    }

    /// <summary>For every exit, whatever its code.</summary>
    public KestModalDialog SetExitCallback(ModalDialogExitCallback callback)
    {
        exitCall += callback;
        return this;
    }

    /// <summary>For every end of the dialog, silent ones too.</summary>
    public KestModalDialog SetCloseCallback(ModalDialogExitCallback callback)
    {
        closeCall += callback;
        return this;
    }

    public KestModalDialog OnHide(Action<KestModalDialog, float>? action)
    {
        onHide = action;
        return this;
    }

    public KestModalDialog OnShow(Action<KestModalDialog, float>? action)
    {
        onShow = action;
        return this;
    }

    public KestModalDialog SetExitAudio(ModalDialogExitCode code, string audio)
    {
        audioDict[code] = audio;
        return this;
    }

    public KestModalDialog GetMD(out KestModalDialog dialog) => dialog = this;
}
