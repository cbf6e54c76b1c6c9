using Game;

namespace KestUI;

/// <summary>Base of the switches: they stand beside a plain button, and show by themselves whether they are on, off or disabled.</summary>
public abstract class ToggleButton<T> : Component where T : ToggleButton<T>
{
    private const float fadeTime = 0.15f;

    // What a check function can answer; anything else allows the toggle.
    private protected const int checkBlocks = -1;
    private protected const int checkDisables = 0;

    [Authored] public bool fade;
    [Authored] public Image? imageOn;
    [Authored] public CanvasGroup? cgTargetOn;
    [Authored] public bool defaultState;

    /// <summary>A toggle of a group asks its check whenever it is switched on in the scene.</summary>
    [Authored] public bool autoCheck;

    /// <summary>The colour of the main image while it is on, if the button shows its states by tints.</summary>
    [Authored] public Color colorOn = Color.white;

    /// <summary>The same for a button that shows its states by sprites.</summary>
    [Authored] public Sprite? spriteOn;

    /// <summary>Free for scripts.</summary>
    [Authored] public string disableMsg = "";

    // Without them it takes the children Label and Desc, and the image of its own object.
    [Authored] public Text? textLabel;
    [Authored] public Text? textDesc;
    [Authored] public Image? imageMain;

    /// <summary>Gets the toggle, its state and the trigger type.</summary>
    public Action<T, bool, int>? onValueChanged;

    public Action<T>? onClick;
    public Action<T>? onClickDisabled;

    /// <summary>Answers -1 to block the button, 0 to disable the toggle, anything else to allow it.</summary>
    public Func<T, int>? onCheck;

    private float orginImageOnAlpha;
    private Sprite? orginNormalSprite;
    private Color orginNormalColor = Color.white;
    private Color _colorOrignLabel, _colorOrignDesc;
    private bool knowsLooks;

    public bool isOn { get; private set; }

    /// <summary>A disabled toggle answers clicks with the error sound.</summary>
    public bool disable
    {
        get;
        set
        {
            field = value;
            SetGraphicState();
        }
    }

    /// <summary>Off, it takes no clicks at all.</summary>
    public bool interactable
    {
        get => button.interactable;
        set
        {
            button.interactable = value;
            if (value) SetGraphicState();
            else if (knowsLooks) ShowLabels(isGrey: true);
        }
    }

    private protected Button button => sceneObject.GetOrAdd<Button>();

    protected override void OnCreate()
    {
        button.clicked.Add(OnClick);
        FindPieces();
        RememberLooks();
        if (imageOn != null) imageOn.takesPointer = false;
        if (cgTargetOn != null) cgTargetOn.blocksPointer = false;
    }

    private void FindPieces()
    {
        if (textLabel == null) textLabel = sceneObject.Find("Label")?.Get<Text>();
        if (textDesc == null) textDesc = sceneObject.Find("Desc")?.Get<Text>();
        if (imageMain == null) imageMain = sceneObject.Get<Image>();
    }

    private void RememberLooks()
    {
        if (textLabel != null) _colorOrignLabel = textLabel.color;
        if (textDesc != null) _colorOrignDesc = textDesc.color;
        if (imageMain != null) (orginNormalSprite, orginNormalColor) = (imageMain.sprite, imageMain.color);
        if (imageOn != null) orginImageOnAlpha = imageOn.color.a;
        knowsLooks = true;
    }

    public void SetValue(bool value, bool valueChangeCallback)
    {
        if (!disable && value != isOn) Change(value, valueChangeCallback, KestToggle.TriggerType.SetState);
    }

    public void OnClick()
    {
        onClick?.Invoke((T)this);
        if (!disable)
        {
            Change(!isOn, valueChangeCallback: true, KestToggle.TriggerType.UIClick);
            return;
        }
        KestUISoundPlayer.Play(KestUISoundId.Error);
        onClickDisabled?.Invoke((T)this);
    }

    public void UpdateState()
    {
        if (onCheck is null) return;
        var answer = onCheck((T)this);
        if (answer == checkBlocks) Block();
        else if (answer == checkDisables && !disable) Disable();
        else if (answer != checkDisables && disable)
        {
            button.interactable = true;
            disable = false;
        }
    }

    private protected abstract void Change(bool value, bool valueChangeCallback, int triggerType);
    private protected abstract void Block();
    private protected virtual void Disable() => disable = true;

    private protected void SetState(bool value, bool valueChangeCallback, int triggerType)
    {
        isOn = value;
        SetGraphicState();
        if (valueChangeCallback) Report(triggerType);
    }

    private protected void Report(int triggerType) => onValueChanged?.Invoke((T)this, isOn, triggerType);

    private protected static void PlayOnClick(string sound, int triggerType)
    {
        if (triggerType == KestToggle.TriggerType.UIClick) KestUISoundPlayer.Play(sound);
    }

    /// <summary>Whether the marks of the on state vanish at once, and not only by fading.</summary>
    private protected virtual bool hidesMarks => false;

    private protected void SetGraphicState()
    {
        // Before OnCreate, the looks of a state would be remembered as those of the template.
        if (!knowsLooks) return;
        ShowLabels(isGrey: disable);
        if (disable)
        {
            if (hidesMarks) ShowMarks(false, fades: false);
            if (button.interactable) ShowMain(button.disabledColor, button.disabledSprite);
            return;
        }
        ShowMarks(isOn, fade);
        ShowMain(isOn ? colorOn : orginNormalColor, isOn ? spriteOn : orginNormalSprite);
    }

    private void ShowLabels(bool isGrey)
    {
        if (textLabel != null) textLabel.color = isGrey ? Color.grey.WithAlpha(_colorOrignLabel.a) : _colorOrignLabel;
        if (textDesc != null) textDesc.color = isGrey ? Color.grey.WithAlpha(_colorOrignDesc.a) : _colorOrignDesc;
    }

    private void ShowMarks(bool shown, bool fades)
    {
        Tweens.Kill(this);
        if (imageOn != null && (hidesMarks || !fades)) imageOn.enabled = shown;
        if (imageOn != null && fades) Tweens.Fade(imageOn, shown ? orginImageOnAlpha : 0, fadeTime).Unscaled().Id(this);
        if (cgTargetOn == null) return;
        if (fades) Tweens.Fade(cgTargetOn, shown ? 1 : 0, fadeTime).Unscaled().Id(this);
        else cgTargetOn.alpha = shown ? 1 : 0;
    }

    private void ShowMain(Color color, Sprite? sprite)
    {
        if (imageMain == null) return;
        if (button.transition == Transition.Tint) imageMain.color = color;
        else if (button.transition == Transition.Sprite && sprite != null) imageMain.sprite = sprite;
    }
}
