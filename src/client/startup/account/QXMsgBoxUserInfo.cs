/*
 * Shows the signed-in player's account and opens the dialogs that change it. OnCreate ties up
 * buttons and the handlers for showing and hiding; SlideIn calls _Show, which picks the panels
 * from the state of DataUser.instance. The handlers for nickname, password, deletion and
 * registration go through GiveWayTo, which closes this box and opens it again when the other
 * dialog exits. Linking to a social platform happens in place: OnClickBind waits behind a mask and
 * then refreshes through _Show.
 */
namespace Game;

/// <summary>Shows the player's account, and leads to all that he can do with it.</summary>
public sealed class QXMsgBoxUserInfo : Component
{
    [Authored] public SceneObject mainPanel = null!;
    [Authored] public SceneObject panelAccount = null!, panelAccountUnregister = null!;
    [Authored] public SceneObject panelRealNameNeed = null!, panelRealNamePass = null!;
    [Authored] public Button buttonPasswordModify = null!, buttonUserDelete = null!, buttonRegister = null!;
    [Authored] public Button buttonSignOut = null!, buttonRealName = null!;
    [Authored] public Text textPhoneNumber = null!, textEmail = null!;
    [Authored] public SceneObject panelSocialPlatform = null!, panelSocialPlatformNoBind = null!;
    [Authored] public Text textBindLabel = null!, textBindDesc = null!, textNoBindLabel = null!, textNoBindDesc = null!;
    [Authored] public Button buttonBind = null!;

    private KestModalDialog dialog = null!;

    /// <summary>
    /// Read afresh at each use, so a replaced instance is seen; a user must be present while the
    /// box is in use.
    /// </summary>
    private static DataUser user => DataUser.instance!;

    public static void ShowWindow() => KestModalDialogManager.ShowWindow("MessageBoxUserInfo");

    public void OnClickNickNameModify() =>
        GiveWayTo(() => QXMsgBoxUserNickNameModify.ShowWindow(QXMsgBoxUserNickNameModify.MsgType.UIEnter));

    public void OnClickPasswordModify() => GiveWayTo(QXMsgBoxUserPasswordModify.ShowWindow);
    public void OnclickUserDelete() => GiveWayTo(QXMsgBoxUserDelete.ShowWindow);
    public void OnClickRegister() => GiveWayTo(() => QXMsgBoxUserRegister.ShowWindow(newOrGuest: false));

    public void OnClickLoginOut()
    {
        PlayClick();
        GuestWarning.BeforeSignOut(GameClient.SignOutIncludeUserAgent);
    }

    public void OnClickRealName()
    {
        PlayClick();
        // Unlike GiveWayTo, this sets no exit callback, so the box doesn't come back by itself
        // after the real-name step.
        dialog.Exit(ModalDialogExitCode.Close);
        if (SimpleAntiAddictionTool.isOpen) SimpleAntiAddictionTool.OpenRealName();
    }

    public void OnClickCopyUserId()
    {
        Device.clipboard = SupportInfo.Of(user);
        PlayClick();
        var copied = KestLocalization.GetScene("Msg", "CopiedToClipboard");
        // The bind button may be hidden, and the hint then needs another anchor.
        if (buttonBind.isActiveAndEnabled) Hint.Above(buttonBind, copied);
        else Hint.Over(mainPanel, copied);
    }

    protected override void OnCreate()
    {
        dialog = sceneObject.GetOrAdd<KestModalDialog>().OnShow(SlideIn).OnHide(SlideOut);
        buttonPasswordModify.clicked.Add(OnClickPasswordModify);
        buttonUserDelete.clicked.Add(OnclickUserDelete);
        buttonRegister.clicked.Add(OnClickRegister);
        buttonBind.clicked.Add(OnClickBind);
        buttonSignOut.clicked.Add(OnClickLoginOut);
        buttonRealName.clicked.Add(OnClickRealName);
    }

    private static void PlayClick() => QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);

    private void SlideIn(KestModalDialog shown, float seconds)
    {
        shown.Show(seconds);
        // Fills the panels before the slide begins, so that the player doesn't see the state of
        // the last showing.
        _Show();
        mainPanel.localPosition = Vector3.zero;
        Slide.In(this, mainPanel, seconds);
    }

    private void SlideOut(KestModalDialog hidden, float seconds)
    {
        hidden.shown = false;
        mainPanel.localPosition = Vector3.zero;
        Slide.Out(this, mainPanel, seconds);
    }

    private void _Show()
    {
        // With a user agent login the two account panels and the two real-name panels all stay
        // hidden. Otherwise one account panel shows: an unregistered player gets
        // panelAccountUnregister.
        var isOwn = !user.useUserAgentLogin;
        var asksRealName = isOwn && SimpleAntiAddictionTool.isOpen;
        panelAccount.SetActive(isOwn && user.isRegister);
        panelAccountUnregister.SetActive(isOwn && !user.isRegister);
        panelRealNamePass.SetActive(asksRealName && user.rnPass);
        panelRealNameNeed.SetActive(asksRealName && !user.rnPass);
        // Eleven digits such as 13812345678 become 138****5678, since indexes 3 to 6 are masked.
        // An empty number or address passes through unchanged, but neither may be null, because
        // the mask reads their length.
        textPhoneNumber.text = ContactMask.PhoneNumber(user.phoneNumber);
        textEmail.text = ContactMask.Email(user.email);
        ShowSocialPlatform();
    }

    /// <summary>The box comes back after the other dialog, and then shows what that has changed.</summary>
    private void GiveWayTo(Func<KestModalDialog> showDialog)
    {
        PlayClick();
        dialog.Exit(ModalDialogExitCode.Close);
        // The exit code is ignored, so the box returns whether the other dialog succeeded or was
        // cancelled.
        showDialog().SetExitCallback(_ => ShowWindow());
    }

    public void OnClickBind()
    {
        PlayClick();
        var mask = FullScreenBlockController.instance!.greyBlockMask;
        // Blocks the screen while the request runs; success and failure each have to hide it.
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
        panelSocialPlatform.SetActive(false);
        panelSocialPlatformNoBind.SetActive(UserSocialPlatform.socialPlatformEnable && !user.socialPlatformBind);
        if (!UserSocialPlatform.socialPlatformEnable) return;
        textBindLabel.text = PlatformText("BindLabel");
        textNoBindLabel.text = PlatformText("NoBindLabel");
        textNoBindDesc.text = PlatformText("NoBindDesc");
        // The panel appears only once a callback answers: with the linked player's name, with the
        // text for another link, or with the error.
        if (user.socialPlatformBind)
            UserSocialPlatform.BindQuery(
                playerName => ShowBinding(PlatformText("BindDesc_Current", playerName)),
                () => ShowBinding(PlatformText("BindDesc_Other")),
                code => ShowBinding($"{PlatformText("BindDesc_Fail")}: {RspCodeBasic.GetMsg(code)}"));
    }

    private void ShowBinding(string description)
    {
        // The query can outlive the box, which the player may close meanwhile.
        if (!Alive(this)) return;
        panelSocialPlatform.SetActive(true);
        textBindDesc.text = description;
    }
}
