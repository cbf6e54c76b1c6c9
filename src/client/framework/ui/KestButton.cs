using Game;

namespace KestUI;

/// <summary>
/// What the buttons of the game add to a plain one: sounds, a check whether they may be used now, and a wait for the result of a click.
/// </summary>
public class KestButton : Component
{
    private const float checkInterval = 0.1f;

    /// <summary>The step in which the time to the next check is counted, once a frame.</summary>
    private const float checkStep = 0.02f;

    private const float disabledShade = 0.3f;

    /// <summary>A sound by a member of any enumeration with its name; a clip goes first, a name comes last.</summary>
    public Enum? clickAudio;

    [Authored] public string clickAudioName = "";
    [Authored] public AudioClip? clickAudioClip;

    public Enum? errorAudio;
    [Authored] public string errorAudioName = "";
    [Authored] public AudioClip? errorAudioClip;

    public Enum? clickAsyncResultAudio;
    [Authored] public string clickAsyncResultAudioName = "";
    [Authored] public AudioClip? clickAsyncResultAudioClip;

    /// <summary>Free for scripts.</summary>
    [Authored] public string errorMsg = "";

    // Children called Text, Tips, Icon and Light go before what a template sets here.
    [Authored] public Text? textTitle;
    [Authored] public Text? textTips;
    [Authored] public Image? imageIcon;
    [Authored] public Image? imageLight;

    /// <summary>Asks its check again and again, not only after clicks.</summary>
    [Authored] public bool autoCheck;

    /// <summary>After a click it stays blocked until the result is told.</summary>
    [Authored] public bool isClickAsyncResult;

    private float _autoCheckTimer;
    private int resultCount;
    private bool _interactable = true;
    private Color _orginTitleColor = Color.white;
    private Color _orignIconColor = Color.white;
    private Color _orignLightColor = Color.white;
    private protected Action<KestButton>? _onClick;
    private Action<KestButton>? _onClickError;
    private Func<KestButton, bool>? _onCheck;
    private protected Action<KestButton, object?>? _onClickAsyncResult;

    /// <summary>Whether clicks are accepted; it looks grey while they aren't.</summary>
    public bool interactable
    {
        get => _interactable;
        set
        {
            _interactable = value;
            if (textTitle != null) textTitle.color = value ? _orginTitleColor : Color.grey.WithAlpha(_orginTitleColor.a);
            Shade(imageIcon, _orignIconColor);
            Shade(imageLight, _orignLightColor);
        }
    }

    /// <summary>Waits for the result of a click.</summary>
    public bool inWaiting { get; set; }

    private protected Button button => sceneObject.GetOrAdd<Button>();

    public void AddListener(Action<KestButton>? onClick, Func<KestButton, bool>? onCheck = null, Action<KestButton>? onClickError = null) =>
        Listen(onClick, null, onCheck, onClickError, isAsync: false);

    /// <summary>Adds a listener; after a click the button stays blocked until <see cref="AsyncResultRsp"/> tells the result.</summary>
    public void AddListenerAysncResult(
        Action<KestButton>? onClick, Action<KestButton, object?>? onClickAsyncResult, Func<KestButton, bool>? onCheck = null,
        Action<KestButton>? onClickError = null) =>
        Listen(onClick, onClickAsyncResult, onCheck, onClickError, isAsync: true);

    private protected void Listen(
        Action<KestButton>? onClick, Action<KestButton, object?>? onResult, Func<KestButton, bool>? onCheck,
        Action<KestButton>? onClickError, bool isAsync)
    {
        _onClick = onClick;
        _onClickAsyncResult = onResult;
        _onCheck = onCheck;
        _onClickError = onClickError;
        isClickAsyncResult = isAsync;
    }

    public void AddAdditionalListener(Action<KestButton> onClick) => _onClick += onClick;

    public virtual void ClickAsyncResult(bool isClickAsyncResult) => this.isClickAsyncResult = isClickAsyncResult;

    public virtual void AsyncResultRsp(object? data)
    {
        resultCount++;
        _onClickAsyncResult?.Invoke(this, data);
        Unblock();
        PlayClickAsyncResultSound();
        Check();
    }

    protected override void OnCreate()
    {
        if (Child<Text>("Text") is { } title) (textTitle, _orginTitleColor) = (title, title.color);
        if (Child<Text>("Tips") is { } tips) textTips = tips;
        if (Child<Image>("Icon") is { } icon) (imageIcon, _orignIconColor) = (icon, icon.color);
        if (Child<Image>("Light") is { } light) (imageLight, _orignLightColor) = (light, light.color);
        button.clicked.Add(OnClick);
    }

    private T? Child<T>(string name) where T : Component => sceneObject.Find(name)?.Get<T>();

    protected override void OnStart()
    {
        if (clickAudio is null && clickAudioName == "") clickAudioName = KestUISoundId.Click;
        if (errorAudio is null && errorAudioName == "") errorAudioName = KestUISoundId.Error;
    }

    protected override void OnEnable()
    {
        if (autoCheck) UpdateState();
        Unblock();
    }

    private void Unblock()
    {
        inWaiting = false;
        button.interactable = true;
    }

    private void Shade(Image? image, Color color)
    {
        if (image != null)
            image.color = _interactable
                ? color
                : new Color(color.r * disabledShade, color.g * disabledShade, color.b * disabledShade, color.a);
    }

    /// <summary>Answers a click with a sound, and with the error handler if it is refused.</summary>
    private protected bool AcceptClick()
    {
        if (interactable)
        {
            PlayClickSound();
            return true;
        }
        PlayErrorSound();
        _onClickError?.Invoke(this);
        return false;
    }

    public virtual void OnClick()
    {
        if (!AcceptClick()) return;
        var answered = resultCount;
        _onClick?.Invoke(this);
        // A result that came at once would never come again to set the button free.
        if (isClickAsyncResult && resultCount == answered)
        {
            inWaiting = true;
            button.interactable = false;
        }
        else if (!isClickAsyncResult) Check();
    }

    private protected void Check()
    {
        if (_onCheck is not null) interactable = _onCheck(this);
    }

    public virtual void UpdateState() => interactable = _onCheck?.Invoke(this) ?? true;

    protected override void OnStep()
    {
        if (!autoCheck || (isClickAsyncResult && inWaiting)) return;
        _autoCheckTimer += checkStep;
        if (_autoCheckTimer <= checkInterval) return;
        UpdateState();
        _autoCheckTimer = 0;
    }

    public void PlayClickSound() => Play(clickAudioClip, clickAudio, clickAudioName);
    public void PlayErrorSound() => Play(errorAudioClip, errorAudio, errorAudioName);
    public void PlayClickAsyncResultSound() => Play(clickAsyncResultAudioClip, clickAsyncResultAudio, clickAsyncResultAudioName);

    private static void Play(AudioClip? clip, Enum? sound, string name)
    {
        if (clip != null) KestUISoundPlayer.Play(clip);
        else if (sound is not null) KestUISoundPlayer.Play(sound);
        else if (name != "") KestUISoundPlayer.Play(name);
    }
}
