namespace Game;

/// <summary>Shows the user agreement and the privacy policy: to be read, or to be accepted before the first start goes on.</summary>
public sealed class QXMsgBoxUserAgreement : Component
{
    /// <summary>Seen when the texts are only read.</summary>
    [Authored] public SceneObject panelMulti = null!;

    /// <summary>Seen when they are to be accepted.</summary>
    [Authored] public SceneObject panelPrivacy = null!;

    [Authored] public Button buttonConfirm = null!, buttonExit = null!, buttonClose = null!;
    [Authored] public Text textUserAgreement = null!, textPrivacyPolicy = null!;
    [Authored] public Text? textPrivacyPolicy2;

    static QXMsgBoxUserAgreement() => Engine.OnReset(() => agree = false);

    /// <summary>The player has confirmed in this run.</summary>
    public static bool agree { get; private set; }

    /// <param name="showOrAgree">True only shows the texts.</param>
    public static void ShowWindow(bool showOrAgree)
    {
        if (!showOrAgree) agree = false;
        KestModalDialogManager.ShowWindow("MessageBoxPrivacyAndAgreement")!.sceneObject.Get<QXMsgBoxUserAgreement>()!.Init(showOrAgree);
    }

    public void Init(bool isMultiType)
    {
        panelMulti.SetActive(isMultiType);
        panelPrivacy.SetActive(!isMultiType);
    }

    public void OnClickConfirm()
    {
        Close(QXAudio.UIButtonClick);
        agree = true;
    }

    public void OnClickExit() => Engine.Quit();
    public void OnClickClose() => Close(QXAudio.UICancel);

    protected override void OnCreate()
    {
        buttonConfirm.clicked.Add(OnClickConfirm);
        buttonExit.clicked.Add(OnClickExit);
        buttonClose.clicked.Add(OnClickClose);
    }

    protected override void OnStart() => StartRoutine(FillWhenReady());

    private static void Close(QXAudio sound)
    {
        QXAudioPlayer.PlayOneShot(sound);
        KestModalDialogManager.ExitWindow(ModalDialogExitCode.Close);
    }

    private IEnumerator<Wait> FillWhenReady()
    {
        yield return Wait.Until(() => KestLocalization.initializeAndNoError);
        var publisher = KestAppTool.GetAppConfig("PublisherName", "Default");
        textUserAgreement.text = KestLocalization.GetUI("UserAgreement", publisher);
        textPrivacyPolicy.text = KestLocalization.GetUI("PrivacyPolicy", publisher);
        if (textPrivacyPolicy2 != null) textPrivacyPolicy2.text = textPrivacyPolicy.text;
    }
}
