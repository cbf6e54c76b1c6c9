using KestUI;

namespace Game;

/// <summary>Base of the operations that use a part up.</summary>
public abstract class PartDisposal(string name) : PartOperation(name, QXAudio.None)
{
    protected static bool IsBuiltIn(Part part) => part.unit != null || part.dataPart!.isInstalled;

    internal static bool IsFine(DataPart part) => part.quality > PartQuality.Excellent2;

    /// <summary>Whether losing it by mistake would hurt.</summary>
    protected static bool IsPrecious(DataPart part) => IsFine(part) || part.level > 1 || part.star > 0;

    /// <summary>Whether no lock protects the part; tells the player if one does.</summary>
    protected static bool IsUnlocked(KestButton button, DataPart part)
    {
        if (part.isLock) QXUIUtils.Refuse(Message("PartOperForbiddenBecauseOfLock"), button.sceneObject.uiRect, messageHeight);
        return !part.isLock;
    }

    /// <summary>Puts a question in the place of the part's pop-up; the sound of a yes is left to its action.</summary>
    protected static KestMessageBox Ask(string question, string yes, Action onYes, string dialog = KestModalDialogManager.MESSAGEBOX_YES_NO)
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        PartInfoPopupWindow.Hide();
        var box = Confirmation(dialog, question, yes);
        box.SetExitAudio(ModalDialogExitCode.Yes, nameof(QXAudio.None)).SetExitCallback(ModalDialogExitCode.Yes, _ => onYes());
        return box;
    }

    internal static KestMessageBox Confirmation(string dialog, string question, string yes) =>
        ((KestMessageBox)KestModalDialogManager.ShowWindow(dialog)!).Init().ShowMsgWithText(question).ShowYes(yes).ShowNo("Cancel");

    protected static void Resolve(KestButton button, DataPart part, Action<KestButton>? onClickPost)
    {
        part.DTRL_Resolve(out var rewards);
        onClickPost?.Invoke(button);
        if (rewards.Count > 0) ShowGain(rewards);
    }

    internal static void ShowGain(IReadOnlyList<IReward> rewards, UIRect? above = null)
    {
        QXUIUtils.ShowRewardListPopupText(rewards, above);
        QXAudioPlayer.PlayOneShot(QXAudio.UIGetItem);
    }
}
