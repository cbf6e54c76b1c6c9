/*
 * Lets the player rename his role, either when the game asks for a name or when he opens the
 * dialog himself. ShowWindow opens the dialog and Init fills in the present name; OnClickModify
 * checks the new one locally before it goes to the server, and OnRenamed closes the dialog on
 * success.
 */
namespace Game;

/// <summary>Gives the player's role another name.</summary>
public sealed class QXMsgBoxUserNickNameModify : AccountDialog
{
    /// <summary>Whether the game asks a player who has no name yet, or he has come by himself.</summary>
    public enum MsgType { NoNameAutoTips, UIEnter }

    [Authored] public KestNetButton buttonModify = null!;
    [Authored] public InputField inputNickName = null!;
    [Authored] public Text textMsg = null!;

    private string oldName = "";

    private protected override AccountForm form => field ??= new AccountForm(buttonModify, inputNickName);
    /// <summary>
    /// Asked at each step by AccountDialog, which keeps the button off while the name is unchanged.
    /// </summary>
    protected override bool maySend => inputNickName.text != oldName;

    public static KestModalDialog ShowWindow(MsgType msgType)
    {
        var box = Open<QXMsgBoxUserNickNameModify>("MessageBoxUserNickNameModify");
        box.Init(msgType);
        return box;
    }

    public void Init(MsgType msgType)
    {
        // The enum member's name is part of the text key, as in NickNameModifyMsg_UIEnter, so
        // renaming a member needs a new key.
        textMsg.text = KestLocalization.GetUI("User", $"NickNameModifyMsg_{msgType}");
        inputNickName.Unfocus();
        // Has to follow the clearing in AccountDialog.Show, which would otherwise empty the name
        // again.
        inputNickName.text = oldName = QXWorldData.user.nickName;
        inputNickName.Focus();
    }

    public void OnClickModify()
    {
        var name = inputNickName.text.Trim();
        if (QXUtils.NameInputCheck(name, out var problem, out var needClean))
        {
            // A refusal by the server keeps the typed name for correction, whereas a failed local
            // check may empty it.
            form.Await(UserAPI.NickNameModify(name)).AddRspSucc(_ => OnRenamed()).AddRspFail(_ => inputNickName.Focus());
            return;
        }
        Hint.Above(inputNickName, problem);
        inputNickName.Focus();
        if (needClean) inputNickName.text = "";
    }

    protected override void OnCreate() => form.Connect(OnClickModify, movesOnWhenLeft: false);

    private void OnRenamed()
    {
        QXWorldData.user.nickNameFirstModified = true;
        KestFacade.Init().SendMessageCommand("GuildSystem.Refresh");
        Succeed();
    }
}
