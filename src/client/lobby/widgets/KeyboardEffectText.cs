namespace Game;

/// <summary>A text that appears as if it were typed, if wanted in numbered sections with a pause after each.</summary>
public sealed class KeyboardEffectText : Text, IPointerDown
{
    /// <summary>How many seconds a complete section ignores touches.</summary>
    public const float ForceStopTime = 0.25f;

    private const float englishPace = 0.33f;
    private const int single = -1;

    private enum ShowState { NotStarted = -1, Revealing, Complete }

    [Authored] public bool autoShowWhenOnEnable;
    [Authored] public bool useUnscaleTime = true;
    [Authored] public float delay;
    [Authored] public float charDuration = 0.03f;

    /// <summary>Above 0, it types fast enough for the first text to appear within so many seconds.</summary>
    [Authored] public float suggeestMaxTime;

    [Authored] public bool loadFromLang;
    [Authored] public TextLocalizationType langType = TextLocalizationType.UI;
    [Authored] public string type = "";
    [Authored] public string key = "";

    /// <summary>The sections have the numbers from 1 on behind the key.</summary>
    [Authored] public bool multiSection;

    /// <summary>At 0 a section waits for a touch.</summary>
    [Authored] public float stopTimeWhenSectionEnd = 1;

    /// <summary>A press on the text skips ahead.</summary>
    [Authored] public bool enableClick;

    public Action? onComplete;

    private ShowState showState = ShowState.NotStarted;
    private int num = 1;
    private float timer, nextDuration, delayTimer;
    private float stopTimer, stopTime, forceStopTimer;

    public bool IsComplete() => showState == ShowState.Complete;

    private bool isSection => multiSection && num != single;
    private bool isTyping => shownCount < characterCount;
    private string? nextSection => isSection ? Section(num + 1) : null;

    protected override void OnCreate() => takesPointer |= enableClick;

    protected override void OnEnable()
    {
        if (loadFromLang) RefreshFromLang();
        if (autoShowWhenOnEnable) Show();
    }

    /// <summary>Loads its text; what is empty or negative stays as it is.</summary>
    public void RefreshFromLang(string? key = null, string? type = null, int langType = -1)
    {
        if (!string.IsNullOrEmpty(key)) this.key = key;
        if (!string.IsNullOrEmpty(type)) this.type = type;
        if (langType >= 0) this.langType = (TextLocalizationType)langType;
        var first = multiSection ? Section(1) : null;
        num = first is null ? single : 1;
        text = first ?? KestLocalization.Get((int)this.langType, this.type, this.key);
    }

    public void RefreshFromLang(bool multiSection, string? key = null, string? type = null, int langType = -1)
    {
        this.multiSection = multiSection;
        RefreshFromLang(key, type, langType);
    }

    /// <summary>Begins to type; for what is negative it takes its own value.</summary>
    public void Show(
        Action? onComplete = null, float suggeestMaxTime = -1, float delay = -1, float charDuration = -1, float stopTimeWhenSectionEnd = -1)
    {
        this.onComplete = onComplete;
        showState = ShowState.Revealing;
        delayTimer = delay >= 0 ? delay : this.delay;
        stopTime = stopTimeWhenSectionEnd >= 0 ? stopTimeWhenSectionEnd : this.stopTimeWhenSectionEnd;
        var pace = KestLocalization.langEigen == "En" ? englishPace : 1;
        nextDuration = charDuration > 0 ? charDuration * pace : this.charDuration;
        var maxTime = suggeestMaxTime >= 0 ? suggeestMaxTime : this.suggeestMaxTime;
        if (maxTime > 0) nextDuration = MathF.Min(nextDuration, maxTime / characterCount);
        BeginSection();
    }

    /// <summary>Completes a single text, shows the rest of a section, or goes on to the next one.</summary>
    public void Touch()
    {
        if (showState != ShowState.Revealing) return;
        if (!isSection) Complete();
        else if (isTyping) shownCount = characterCount;
        else if (forceStopTimer <= 0) NextSection();
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (enableClick) Touch();
    }

    protected override void OnStep()
    {
        if (showState != ShowState.Revealing) return;
        var step = useUnscaleTime ? Time.unscaledStep : Time.step;
        if (delayTimer > 0) delayTimer -= step;
        else if (isTyping || !isSection) Type(step);
        else if (forceStopTimer > 0) forceStopTimer -= step;
        else if (stopTime > 0) Rest(step);
    }

    private void Rest(float step)
    {
        stopTimer -= step;
        if (stopTimer <= 0) NextSection();
    }

    private void Type(float step)
    {
        timer += step;
        if (timer <= nextDuration) return;
        timer -= nextDuration;
        shownCount++;
        if (!isTyping && nextSection is null) Complete();
    }

    private string? Section(int number) => KestLocalization.GetNullIfNull((int)langType, type, $"{key}_{number}");

    private void NextSection()
    {
        if (nextSection is not { } next)
        {
            Complete();
            return;
        }
        num++;
        text = next;
        BeginSection();
    }

    private void BeginSection()
    {
        shownCount = 0;
        timer = 0;
        (forceStopTimer, stopTimer) = (ForceStopTime, stopTime);
    }

    private void Complete()
    {
        showState = ShowState.Complete;
        shownCount = int.MaxValue;
        onComplete?.Invoke();
    }
}
