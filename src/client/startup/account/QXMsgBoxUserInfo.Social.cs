/*
 * Lets the player link his account to the device's social platform, and shows the state of that
 * link. _Show calls ShowSocialPlatform, which sets the texts and, for a linked account, sends a
 * query whose answer ShowBinding puts on the panel later. After a successful link OnClickBind
 * calls _Show again, so that the panels change over.
 */
namespace Game;

/// <content>The account's link to the device's social platform, where there is one.</content>
public sealed partial class QXMsgBoxUserInfo
{
    [Authored] public SceneObject panelSocialPlatform = null!, panelSocialPlatformNoBind = null!;
    [Authored] public Text textBindLabel = null!, textBindDesc = null!, textNoBindLabel = null!, textNoBindDesc = null!;
    [Authored] public Button buttonBind = null!;

    public void OnClickBind()
    {
        PlayClick();
        var mask = FullScreenBlockController.instance!.greyBlockMask;
        // The mask stays up until one of the two callbacks hides it, so a new way out of either
        // must hide it too.
        mask.Show();
        UserSocialPlatform.Bind(
            (_, _) =>
            {
                Hint.Over(mainPanel, PlatformText("BindSuccMsg"));
                mask.Hide();
                _Show();
            },
            code =>
            {
                Hint.Above(buttonBind, $"{PlatformText("BindFailMsg")}: {RspCodeBasic.GetMsg(code)}");
                mask.Hide();
            });
    }

    private static string PlatformText(string key, string playerName = "") =>
        KestLocalization.FormatUIType("User", key, UserSocialPlatform.displayName, playerName);

    private void ShowSocialPlatform()
    {
        // Starts hidden, since the query's answer comes later; without a platform both panels stay
        // hidden.
        panelSocialPlatform.SetActive(false);
        panelSocialPlatformNoBind.SetActive(UserSocialPlatform.socialPlatformEnable && !user.socialPlatformBind);
        if (!UserSocialPlatform.socialPlatformEnable) return;
        textBindLabel.text = PlatformText("BindLabel");
        textNoBindLabel.text = PlatformText("NoBindLabel");
        textNoBindDesc.text = PlatformText("NoBindDesc");
        if (user.socialPlatformBind)
            UserSocialPlatform.BindQuery(
                playerName => ShowBinding(PlatformText("BindDesc_Current", playerName)),
                () => ShowBinding(PlatformText("BindDesc_Other")),
                code => ShowBinding($"{PlatformText("BindDesc_Fail")}: {RspCodeBasic.GetMsg(code)}"));
    }

    private void ShowBinding(string description)
    {
        // The answer may come after the box is destroyed, when its panels can't be used.
        if (!Alive(this)) return;
        panelSocialPlatform.SetActive(true);
        textBindDesc.text = description;
    }
}
