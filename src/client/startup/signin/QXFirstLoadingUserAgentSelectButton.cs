/*
 * Shows one login agent by icon and text, and passes its platform name to the callback given to
 * Init when it is clicked.
 */
namespace Game;

/// <summary>The button of one login agent; an agent without a name has none to be seen.</summary>
public sealed class QXFirstLoadingUserAgentSelectButton : Component
{
    [Authored] public Text? textName;
    [Authored] public Image? icon;

    private Action<string>? onSelect;
    private string userAgentPlatformName = "";

    public void Init(string? userAgentPlatformName, Action<string> onSelect)
    {
        this.userAgentPlatformName = userAgentPlatformName ?? "";
        this.onSelect = onSelect;
        // Null and "" both hide the button, and icon and text are then left as they were. Any
        // other name shows it, even if it was hidden before.
        sceneObject.SetActive(this.userAgentPlatformName != "");
        if (!sceneObject.activeSelf) return;
        // An agent without an icon of its own gets the one named Default.
        if (icon != null) icon.sprite = IconOf(this.userAgentPlatformName) ?? IconOf("Default");
        if (textName != null) textName.text = KestLocalization.Get("UserAgentPlatformName", this.userAgentPlatformName);
    }

    public void OnClick() => onSelect?.Invoke(userAgentPlatformName);

    protected override void OnCreate() => sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);

    private static Sprite? IconOf(string name) => KestResourceLoad.LoadAsset<Sprite>($"ChannelRes/UserAgentIcon/{name}");
}
