/*
 * Takes a name and an identity number, checks their form locally and sends them to the account
 * service. Show resets the panel, and a click or the submit key leads through OnClickCommit to
 * Commit. A pass and a pending answer both let the player in and hide the panel; a refusal leaves
 * it open for another try. OnStep keeps the commit button in line with canCommit and clears an
 * error when its time is up.
 */
namespace Game;

/// <summary>Asks for the player's name and identity number, and lets the account service check them.</summary>
public sealed class RealNameAuthenticatePanel : Component
{
    public const float slideSeconds = 0.15f;

    private const float slideWay = 1080;
    private const float errorSeconds = 5;
    private const float errorSecondsWhileTyping = 0.15f;

    [Authored] public Button buttonCommit = null!;
    [Authored] public Button buttonQuit = null!;
    [Authored] public SceneObject mainPanel = null!;
    [Authored] public InputField inputRealname = null!;
    [Authored] public InputField inputIDCardNumber = null!;
    [Authored] public Text? textError;

    private float errorShowTimer;
    private Action? onAuthenticateSucc;

    /// <summary>From the request until it is refused; another click would send it again.</summary>
    private bool isCommitted;

    /// <summary>
    /// Looks at the untrimmed texts, so a name of one blank enables the button; OnClickCommit trims
    /// it and refuses.
    /// </summary>
    private bool canCommit => !isCommitted && inputRealname.text != "" && inputIDCardNumber.text != "";

    public void Show(Action? onAuthenticateSucc, bool allowQuit, float animTime)
    {
        this.onAuthenticateSucc = onAuthenticateSucc;
        // A successful commit leaves this set, so a panel shown again would otherwise stay
        // blocked.
        isCommitted = false;
        sceneObject.SetActive(true);
        Slide(-slideWay, 0, animTime);
        inputRealname.text = inputIDCardNumber.text = "";
        inputRealname.Focus();
        ShowError("", 0);
        buttonQuit.sceneObject.SetActive(allowQuit);
    }

    /// <summary>
    /// The object is switched off only when the slide has ended, or the player wouldn't see it move
    /// out.
    /// </summary>
    public void Hide(float animTime) => Slide(0, slideWay, animTime).OnDone(() => sceneObject.SetActive(false));

    /// <summary>
    /// Doesn't ask canCommit itself: the button is disabled without it, and CommitIfFilled tests it
    /// for the keyboard. The name is checked first, so one error shows at a time.
    /// </summary>
    public void OnClickCommit()
    {
        var realName = inputRealname.text.Trim();
        var idNumber = inputIDCardNumber.text.Trim();
        var isName = realName != "" && !KestStringTool.HasSpecChar(realName) && !realName.Any(char.IsAsciiLetterOrDigit);
        if (!isName) Refuse(inputRealname, "请输入正确的姓名");
        else if (!IDCardUtils.CheckIDCard(idNumber)) Refuse(inputIDCardNumber, "请输入正确的身份证号码");
        else Commit(realName, idNumber);
    }

    protected override void OnCreate()
    {
        buttonCommit.clicked.Add(OnClickCommit);
        buttonQuit.clicked.Add(() => Hide(slideSeconds));
        inputRealname.changed.Add(ShortenError);
        inputIDCardNumber.changed.Add(ShortenError);
        inputRealname.submitted.Add(_ => inputIDCardNumber.Focus());
        inputRealname.ended.Add(OnNameEnded);
        inputIDCardNumber.submitted.Add(_ => CommitIfFilled());
    }

    protected override void OnStep()
    {
        buttonCommit.interactable = canCommit;
        if (errorShowTimer <= 0) return;
        errorShowTimer -= Time.unscaledStep;
        if (errorShowTimer <= 0) ShowError("", 0);
    }

    private void OnNameEnded(string realName)
    {
        // Leaving the name empty doesn't move the focus, whereas submitting does so even then.
        if (realName != "") inputIDCardNumber.Focus();
    }

    private void CommitIfFilled()
    {
        if (canCommit) OnClickCommit();
    }

    private void Commit(string realName, string idNumber)
    {
        // Set before the request, because a refusal that came within the call would clear it too
        // early and leave the panel blocked.
        isCommitted = true;
        buttonCommit.interactable = false;
        UserGlobalServer.RealNameAuthenticate(realName, idNumber, OnPassed, OnRefused, OnPending);
    }

    private void OnPassed()
    {
        KestLog.Info("RealNameAuthenticatePanel.RealNameAuthenticate succ.");
        LetIn("实名认证成功");
    }

    private void OnPending()
    {
        KestLog.Info("RealNameAuthenticatePanel.RealNameAuthenticate pending, skip it.");
        LetIn(KestLocalization.GetUI("RealName", "Pending"));
    }

    private void OnRefused(string reason)
    {
        KestLog.Info($"RealNameAuthenticatePanel.RealNameAuthenticate fail: {reason}");
        KestAppTool.SystemUtilsShowMessage($"实名认证失败，原因：{reason}");
        ShowError("认证失败，请重写输入有效的身份信息" + (reason == "" ? "" : $"\n原因:{reason}"), errorSeconds);
        inputRealname.Focus();
        // Opens the way for another commit; the inputs keep their texts, so the player can correct
        // them.
        isCommitted = false;
    }

    private void LetIn(string message)
    {
        // isCommitted stays true from here on, which keeps the button disabled while the panel
        // slides out.
        onAuthenticateSucc?.Invoke();
        Hide(slideSeconds);
        KestAppTool.SystemUtilsShowMessage(message);
    }

    private void Refuse(InputField input, string message)
    {
        KestAppTool.SystemUtilsShowMessage(message);
        ShowError(message, errorSeconds);
        input.Focus();
    }

    private void ShowError(string message, float seconds)
    {
        errorShowTimer = seconds;
        if (textError != null) textError.text = message;
    }

    /// <summary>
    /// Typing lets an error vanish soon, but never prolongs it: 3 seconds left become 0.15, while
    /// 0.1 stays 0.1 and 0 stays 0.
    /// </summary>
    private void ShortenError(string typed) => errorShowTimer = MathF.Min(errorShowTimer, errorSecondsWhileTyping);

    private Tween Slide(float from, float to, float seconds)
    {
        // Ends a slide still running, so that two don't move the panel at once. The new one runs
        // on unscaled time and thus doesn't depend on the game's time scale.
        Tweens.Kill(mainPanel);
        mainPanel.localPosition = new Vector3(from, 0, 0);
        return Tweens.MoveLocalX(mainPanel, to, seconds).Unscaled();
    }
}
