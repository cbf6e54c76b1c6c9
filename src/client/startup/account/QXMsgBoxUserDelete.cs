namespace Game;

/// <summary>Deletes the player's role for good, once he has typed the word that says so.</summary>
public sealed class QXMsgBoxUserDelete : AccountDialog
{
    private const string word = "DELETE";

    [Authored] public KestNetButton buttonModify = null!;
    [Authored] public InputField inputDelete = null!;

    /// <summary>Shown when the player has typed anything but the word that confirms.</summary>
    [Authored] public SceneObject msgTips = null!;

    private protected override AccountForm form => field ??= new AccountForm(buttonModify, inputDelete);

    public static KestModalDialog ShowWindow() => Open<QXMsgBoxUserDelete>("MessageBoxUserDelete");

    public void OnClickModify()
    {
        var isConfirmed = inputDelete.text == word;
        msgTips.SetActive(!isConfirmed);
        if (!isConfirmed)
        {
            inputDelete.Focus();
            return;
        }
        form.Await(UserAPI.Delete()).AddRspSucc(_ =>
        {
            Succeed();
            GameClient.LoginOut();
            // Only special accounts may have other roles left.
            if (DataUser.instance is { isNormalUser: true } user) user.DeleteLocalData();
        });
    }

    protected override void OnCreate()
    {
        msgTips.SetActive(false);
        form.Connect(OnClickModify, movesOnWhenLeft: false);
    }
}
