/*
 * Switches the lock flag of the panel's part and labels its button accordingly. Check and Run both
 * go by Unlocks, so the label names what the next click will do. The derived class ties that test
 * to one lock group and numbers its labels, while the click itself stays in the base's Run.
 */
using KestUI;

namespace Game;

/// <summary>Locks a part against being sold or dismantled, or unlocks it.</summary>
public class PartInfoOperButtonInfoLock : PartOperation
{
    public readonly int group;

    private readonly Action<KestButton>? _onClickPost;

    public PartInfoOperButtonInfoLock(Action<KestButton>? onClickPost) : this("Lock", 1, onClickPost) { }

    protected PartInfoOperButtonInfoLock(string name, int group, Action<KestButton>? onClickPost) : base(name, QXAudio.None)
    {
        this.group = group;
        // Kept apart from onClick and called by Run, so it doesn't follow a click that OnClick
        // turns away for the tutorial or for a missing part.
        _onClickPost = onClickPost;
    }

    /// <summary>
    /// The numbered buttons inherit this, so one tutorial entry, "PartOperButton.Lock", holds them
    /// too.
    /// </summary>
    protected override string lockName => "Lock";

    protected virtual bool Unlocks(DataPart part) => part.isLock;

    protected override bool Check(PartInfoOperButton button, Part part)
    {
        button.Rename(Unlocks(part.dataPart!) ? "Unlock" : "Lock");
        return true;
    }

    protected override void Run(PartInfoOperButton button, Part part)
    {
        var data = part.dataPart!;
        // Locking shows its message on a non-null result; unlocking shows none. The sound and the
        // callback follow in either case.
        if (Unlocks(data)) data.DTRL_UnsetUserFlag_Lock();
        else if (data.DTRL_SetUserFlag_Lock(group) is not null)
        {
            var point = KestPopupWindowHelper.GetPopupScreenPoint(RowOf(button), new Vector2(0, messageHeight), 0);
            KestPopupFixWidthWindow.ShowMsg(Message("PartOperLock"), point);
        }
        QXAudioPlayer.PlayOneShot(QXAudio.UIRight);
        _onClickPost?.Invoke(button);
    }
}

/// <summary>Locks a part in one of the groups, also when another one holds it; in its own group it unlocks.</summary>
public class PartInfoOperButtonInfoLockEx(int group, Action<KestButton>? onClickPost)
    : PartInfoOperButtonInfoLock($"Lock{group}", group, onClickPost)
{
    /// <summary>
    /// With a part in group 1, the button of group 2 gets false here and moves it to 2, while the
    /// button of group 1 gets true and unlocks it.
    /// </summary>
    protected override bool Unlocks(DataPart part) => part.lockGroup == group;

    protected override bool Check(PartInfoOperButton button, Part part)
    {
        button.Rename(Unlocks(part.dataPart!) ? $"Unlock{group}" : name, withIcon: false);
        return true;
    }
}
