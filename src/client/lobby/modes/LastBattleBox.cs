using KestNetwork;

namespace Game;

/// <summary>A dialog that asks the server for a fleet's last battle against another player.</summary>
public abstract class LastBattleBox : KestModalDialog
{
    [Authored] public SceneObject mainPanel = null!;

    /// <summary>Without one it takes that of its own object.</summary>
    [Authored] public KestRequestWaitingController? rwController;

    protected override void OnCreate()
    {
        if (rwController == null) rwController = sceneObject.Get<KestRequestWaitingController>();
    }

    /// <summary>Opens a dialog, also when it is open already.</summary>
    protected static T? Reopen<T>(string name) where T : LastBattleBox
    {
        if (KestModalDialogManager.IsWindowInShown(name)) KestModalDialogManager.ExitWindow(name, ModalDialogExitCode.Close);
        return KestModalDialogManager.ShowWindow(name) as T;
    }

    /// <summary>Waits for an answer, and shows the record in one of its fields.</summary>
    protected void Await(IKestRequest request, string field, Action<Json> show) => rwController!.StartRequest(request, answer =>
    {
        if (answer.dataRsp?[field] is not { } record) return new(succ: false, RspCodeBasic.GetMsg(RspCode.RspDataParseError));
        if (shown) show(record);
        return new(succ: true);
    });
}
