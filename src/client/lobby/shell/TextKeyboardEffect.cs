namespace Game;

/// <summary>Lets the text beside it appear as if it were typed, if wanted in several sections one after the other.</summary>
public sealed class TextKeyboardEffect : Component
{
    private const float englishPace = 0.33f;
    private const float usualStop = 2;

    [Authored] public bool autoShowWhenOnEnable;
    [Authored] public bool useUnscaleTime = true;
    [Authored] public float delay;

    /// <summary>Seconds for each character; English ones take a third of it.</summary>
    [Authored] public float charDuration = 0.03f;

    /// <summary>Takes the text from the language files.</summary>
    [Authored] public bool loadFromLang;

    [Authored] public TextLocalizationType langType = TextLocalizationType.UI;
    [Authored] public string type = "";
    [Authored] public string key = "";

    /// <summary>The sections have the numbers from 1 on behind the key.</summary>
    [Authored] public bool multiSection;

    [Authored] public float stopTimeWhenSectionEnd = usualStop;

    private Text text = null!;
    private int num = 1;
    private float nextDuration, nextAddTimer, stopTimer, delayTimer, suggestMaxTime;

    /// <summary>All sections have been typed.</summary>
    public bool contextAllShown { get; private set; }

    public bool isComplete => contextAllShown;

    private string sectionKey => multiSection ? $"{key}_{num}" : key;

    protected override void OnCreate() => text = sceneObject.Get<Text>()!;

    protected override void OnEnable()
    {
        if (!autoShowWhenOnEnable) return;
        if (loadFromLang) RefreshFromLang();
        Show(delay, charDuration);
    }

    public void RefreshFromLang()
    {
        loadFromLang = true;
        num = 1;
        text.text = KestLocalization.Get((int)langType, type, sectionKey);
    }

    /// <summary>Begins to type; what is negative stays as it is.</summary>
    public void Show(float delay = -1, float charDuration = -1, float stopTimeWhenSectionEnd = -1)
    {
        if (delay >= 0) this.delay = delay;
        if (charDuration >= 0) this.charDuration = charDuration;
        if (stopTimeWhenSectionEnd >= 0) this.stopTimeWhenSectionEnd = stopTimeWhenSectionEnd;
        text.shownCount = 0;
        nextAddTimer = 0;
        contextAllShown = false;
        stopTimer = this.stopTimeWhenSectionEnd;
        delayTimer = this.delay;
        nextDuration = this.charDuration * (KestLocalization.langEigen == "En" ? englishPace : 1);
    }

    /// <summary>Types fast enough to be done with text and pause within some time.</summary>
    public void ShowWithMaxTime(float suggeestMaxTime, float delay = -1, float charDuration = -1, float stopTimeWhenSectionEnd = -1)
    {
        Show(delay, charDuration, stopTimeWhenSectionEnd);
        suggestMaxTime = suggeestMaxTime;
        var length = text.characterCount;
        if (suggeestMaxTime < this.charDuration * length) this.charDuration = suggeestMaxTime / (length + 1);
        var left = suggeestMaxTime - this.charDuration * length;
        if (left < this.stopTimeWhenSectionEnd) this.stopTimeWhenSectionEnd = left;
        Show();
    }

    protected override void OnStep()
    {
        if (contextAllShown || text.shownCount == int.MaxValue) return;
        var step = useUnscaleTime ? Time.unscaledStep : Time.step;
        if (delayTimer > 0) delayTimer -= step;
        else if (text.shownCount < text.characterCount) Type(step);
        else Rest(step);
    }

    private void Rest(float step)
    {
        stopTimer -= step;
        if (stopTimer < 0) EndSection();
    }

    private void Type(float step)
    {
        // A slow device shows several at once, or a line would last too long.
        nextAddTimer += step;
        while (nextAddTimer > nextDuration && text.shownCount < text.characterCount)
        {
            nextAddTimer -= nextDuration;
            text.shownCount++;
        }
    }

    private void EndSection()
    {
        num++;
        var next = multiSection ? KestLocalization.GetEmptyIfNull((int)langType, type, sectionKey) : "";
        if (next == "")
        {
            contextAllShown = true;
            return;
        }
        text.text = next;
        if (suggestMaxTime > 0) ShowWithMaxTime(suggestMaxTime);
        else Show();
        stopTimer = usualStop;
    }
}
