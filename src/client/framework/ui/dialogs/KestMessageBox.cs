namespace Game;

/// <summary>
/// A dialog with a title, a message and up to three buttons; each call sets a text if there is a place for it, and returns the box.
/// </summary>
public class KestMessageBox : KestModalDialog
{
    private const string buttonType = "Button";
    private const string yes = "Yes";
    private const string no = "No";
    private const string ok = "OK";

    [Authored] public Text? textLabel;
    [Authored] public Text? textMessage;
    [Authored] public Text? textYes;
    [Authored] public Text? textNo;
    [Authored] public Text? textOK;

    public KestMessageBox Init() => ShowLabelWithText("").ShowMsgWithText("").ShowOK("").ShowYes("").ShowNo("");

    public KestMessageBox ShowLabel(string? labelKey) => ShowLabelWithText(TextOf(labelKey));
    public KestMessageBox ShowMsg(string? msgKey) => ShowMsgWithText(TextOf(msgKey));

    public KestMessageBox ShowMsg(string? msgKey, params object?[] args) =>
        ShowMsgWithText(string.IsNullOrEmpty(msgKey) ? "" : KestLocalization.FormatUI(msgKey, args));

    public KestMessageBox ShowYes(string? yesKey) => ShowYesWithText(ButtonText(yesKey, yes));
    public KestMessageBox ShowNo(string? noKey) => ShowNoWithText(ButtonText(noKey, no));
    public KestMessageBox ShowOK(string? okKey) => ShowOKWithText(ButtonText(okKey, ok));

    public KestMessageBox ShowLabelWithText(string? msg) => Set(textLabel, msg);
    public KestMessageBox ShowMsgWithText(string? msg) => Set(textMessage, msg);
    public KestMessageBox ShowYesWithText(string? msg) => Set(textYes, msg);
    public KestMessageBox ShowNoWithText(string? msg) => Set(textNo, msg);
    public KestMessageBox ShowOKWithText(string? msg) => Set(textOK, msg);

    private static string TextOf(string? key) => string.IsNullOrEmpty(key) ? "" : KestLocalization.GetUI(key);
    private static string ButtonText(string? key, string usual) =>
        KestLocalization.GetUI(buttonType, string.IsNullOrEmpty(key) ? usual : key);

    private KestMessageBox Set(Text? text, string? msg)
    {
        if (text != null) text.text = msg ?? "";
        return this;
    }

    // Most boxes have no title, which then takes no room; callers may also write the text themselves.
    protected override void OnLateStep() => textLabel.Living()?.sceneObject.SetActive(textLabel!.text != "");
}
