using KestUI;

namespace Game;

/// <summary>A button that carries out an <see cref="OperButtonInfo"/>, and afterwards has those who show its subject look again.</summary>
public abstract class OperationButton : KestNetButton
{
    protected const string refreshMessage = nameof(MC_OperButtonClickRefresh);

    private const string icons = "GUI/OperIcon";

    /// <summary>Where below the common icons its own lie; they go first.</summary>
    protected virtual string iconFolder => "";

    public abstract void RefreshWindowAndSource();

    public virtual void OnClickPostRefresh(KestButton button) => RefreshWindowAndSource();

    public virtual void OnClickPostRefresh(KestButton button, object? result) => RefreshWindowAndSource();

    public virtual void OnClickError(KestButton button) => QXUIUtils.ButtonClickError(button);

    public void MC_OperButtonClickRefresh() => UpdateState();

    protected virtual string TitleOf(string operation) => KestLocalization.Get("OperButton", operation);

    /// <summary>Takes the look, the handlers and the sounds of an operation.</summary>
    protected void Take(OperButtonInfo info)
    {
        if (imageIcon != null)
            imageIcon.sprite = IconCacheManager.GetIcon(icons, iconFolder + info.name) ?? IconCacheManager.GetIcon(icons, info.name);
        if (textTitle != null) textTitle.text = TitleOf(info.name);
        if (textTips != null) textTips.text = "";
        var act = info.onClick + OnClickPostRefresh;
        if (info.question is not null) AddListener(_ => AskOrAct(info, act), info.onCheck, OnClickError);
        else if (info.onClickAsyncResult is null) AddListener(act, info.onCheck, OnClickError);
        else AddListenerAysncResult(info.onClick, info.onClickAsyncResult + OnClickPostRefresh, info.onCheck, OnClickError);
        (clickAudio, errorAudio) = (info.question is null ? info.audioClick : QXAudio.None, info.audioError);
        // A button that is used again must not keep the reason or the wait of its last operation.
        errorMsg = "";
        ClickRspMode_No();
        UpdateState();
    }

    private void AskOrAct(OperButtonInfo info, Action<KestButton> act)
    {
        if (info.question!(this) is not { } question)
        {
            QXAudioPlayer.PlayOneShot(info.audioClick);
            act(this);
            return;
        }
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        KestModalDialogManager.ShowWindow_MessageBoxYesNo()?.ShowMsgWithText(question).ShowYes("UpgradeAllConfirm").ShowNo("Cancel")
            .SetExitAudio(ModalDialogExitCode.Yes, info.audioClick.ToString())
            .SetExitCallback(ModalDialogExitCode.Yes, _ => act(this));
    }
}
