namespace Game;

/// <summary>Lets an input field pulse while it has the focus, and fills its empty placeholder with a tip made of its label.</summary>
public sealed class InputFieldHighlight : Component
{
    private const float pulseTime = 0.5f;
    private static readonly Color pulse = new(1.25f, 1.25f, 1.25f, 1.25f);

    [Authored] public Color bgColor = KestColor.HexStrToColor("172A31FF");
    [Authored] public Text? label;

    private InputField inputField = null!;
    private Image image = null!;
    private Color bgColorNormal;
    private bool inFocus;

    /// <summary>The placeholder, if its template has left it empty.</summary>
    private Text? tips;

    private string? inputTips;

    protected override void OnStart()
    {
        inputField = sceneObject.Get<InputField>()!;
        image = sceneObject.Get<Image>()!;
        bgColorNormal = image.color;
        if (inputField.placeholder is Text { text: "" } empty) tips = empty;
    }

    protected override void OnStep()
    {
        if (inFocus == inputField.isFocused) return;
        inFocus = !inFocus;
        Tweens.Kill(this);
        image.color = inFocus ? bgColor : bgColorNormal;
        if (inFocus) Tweens.Color(image, bgColor * pulse, pulseTime).Loops(-1, Loop.ThereAndBack).Unscaled().Id(this);
        if (tips != null) tips.text = inFocus ? inputTips ??= BuildTips() : "";
    }

    private string BuildTips() =>
        KestLocalization.Format(KestLocalization.UI, "Default", "InputFieldPlaceHolderTipsFormat", label == null ? "" : label.text);
}
