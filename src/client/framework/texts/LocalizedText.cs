namespace Game;

/// <summary>Fills the text beside it in the active language as soon as the texts are ready, and gives it the language's font.</summary>
public abstract class LocalizedText : Component
{
    [Authored] public UISourceFrom sourceFrom = UISourceFrom.Text;
    [Authored] public string key = "";

    /// <summary>Empty for the name of the scene.</summary>
    [Authored] public string type = "";

    /// <summary>What stands in the place "{0}" of the text.</summary>
    [Authored] public string param = "";

    [Authored] public TextLocalizationType langType = TextLocalizationType.UI;
    [Authored] public bool disableTextTransfer;
    [Authored] public bool disableFontTransfer;
    [Authored] public int fontIndex;

    /// <summary>More corrections of the size, as "jp,2;kr,-1".</summary>
    [Authored] public string specialCaseAdjust = "";

    private int _langId;
    private int _sizeOrign;
    private bool _defaultUISource = true;
    private bool _created;
    private bool _start;
    private bool _init;

    /// <summary>Where the key comes from.</summary>
    public enum UISourceFrom { Key = 0, Name = 1, Text = 2 }

    private protected abstract string shownText { get; set; }
    private protected abstract Font font { get; set; }
    private protected abstract int fontSize { get; set; }

    protected override void OnCreate()
    {
        _created = true;
        _sizeOrign = fontSize;
        if (_defaultUISource && sourceFrom == UISourceFrom.Name) key = name;
        if (_defaultUISource && sourceFrom == UISourceFrom.Text && shownText != "") key = shownText;
        ShowBeforeStart();
    }

    /// <summary>What is switched on late in a frame is drawn once before its start; it must show neither its key nor a gap then.</summary>
    private void ShowBeforeStart()
    {
        if (disableTextTransfer) return;
        if (KestLocalization.Has(file, place, key)) _TransferText();
        else shownText = "";
    }

    protected override void OnStart()
    {
        _start = true;
        if (!disableTextTransfer) shownText = "";
        Hide();
        FillWhenReady();
    }

    protected override void OnEnable()
    {
        if (_start) FillWhenReady();
    }

    private void FillWhenReady()
    {
        if (_init || KestLocalization.initializeAndNoError) Fill();
        else StartRoutine(WaitAndFill());
    }

    private IEnumerator<Wait> WaitAndFill()
    {
        yield return Wait.Until(() => KestLocalization.initializeAndNoError);
        Fill();
    }

    private void Fill()
    {
        Unhide();
        _init = true;
        _TransferFont();
        _TransferText();
    }

    private protected virtual void Hide() { }
    private protected virtual void Unhide() { }

    /// <summary>From now on shows a text that code chooses.</summary>
    public virtual void Set(int langId, string type, string key, string param = "")
    {
        _defaultUISource = false;
        _langId = langId;
        this.type = type;
        this.key = key;
        this.param = param;
        ShowChange();
    }

    /// <summary>Shows the same text with another value.</summary>
    public virtual void Refresh(string param)
    {
        this.param = param;
        ShowChange();
    }

    private void ShowChange()
    {
        if (_init) _TransferText();
        else if (_created && !_start) ShowBeforeStart();
    }

    protected virtual void _TransferText()
    {
        if (disableTextTransfer) return;
        shownText = param == "" ? KestLocalization.Get(file, place, key) : KestLocalization.Format(file, place, key, param);
    }

    private protected int file => _defaultUISource ? (int)langType : _langId;
    private protected string? place => _defaultUISource && type == "" ? KestLocalization.sceneName : type;

    private protected bool wantsFont => !disableFontTransfer && KestFontLocalizeMgr.enableFontLocalize;

    protected virtual void _TransferFont()
    {
        if (!wantsFont) return;
        var wanted = KestFontLocalizeMgr.fonts![fontIndex];
        if (font == wanted) return;
        var adjust = KestFontLocalizeMgr.fontSizeAdjusts![fontIndex] + SpecialAdjust();
        font = wanted;
        fontSize = _sizeOrign + adjust;
        Resize(adjust);
    }

    private protected virtual void Resize(int adjust) { }

    private int SpecialAdjust()
    {
        var adjust = 0;
        foreach (var part in specialCaseAdjust.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (part.Split(',') is not [var code, var size, ..] || !int.TryParse(size, out var value)) break;
            if (KestLocalization.langEigen.Contains(code)) adjust = value;
        }
        return adjust;
    }
}
