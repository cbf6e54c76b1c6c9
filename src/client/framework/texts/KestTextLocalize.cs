/*
 * Connects the shared logic of LocalizedText to a Text component by giving it access to the
 * string, font, size and visibility. OnCreate fetches the component and notes its best-fit sizes,
 * on which the other overrides depend.
 */
namespace Game;

/// <summary>Fills a text of the user interface in the active language; until then it is hidden.</summary>
public class KestTextLocalize : LocalizedText
{
    private Text _cpText = null!;
    private int _resizeTextMaxSizeOrgin;
    private int _resizeTextMinSizeOrgin;
    private float? orignAlpha;
    private bool _fontTransfered;

    private protected override string shownText { get => _cpText.text; set => _cpText.text = value; }
    private protected override Font font { get => _cpText.font; set => _cpText.font = value; }
    private protected override int fontSize { get => _cpText.fontSize; set => _cpText.fontSize = value; }

    protected override void OnCreate()
    {
        // Taken before base.OnCreate, because the properties above work only once _cpText is set.
        _cpText = sceneObject.Get<Text>()!;
        (_resizeTextMaxSizeOrgin, _resizeTextMinSizeOrgin) = (_cpText.maxSize, _cpText.minSize);
        base.OnCreate();
    }

    private protected override void Hide()
    {
        orignAlpha = _cpText.color.a;
        _cpText.color = _cpText.color.WithAlpha(0);
    }

    private protected override void Unhide()
    {
        // Without a stored alpha nothing is touched, so a repeated call leaves a colour set since
        // then alone.
        if (orignAlpha is { } alpha) _cpText.color = _cpText.color.WithAlpha(alpha);
        orignAlpha = null;
    }

    /// <summary>Only once, so that a font which code sets later stays.</summary>
    protected override void _TransferFont()
    {
        // The flag is set only when a font is wanted, so earlier calls don't use up the single
        // transfer.
        if (_fontTransfered || !wantsFont) return;
        _fontTransfered = true;
        base._TransferFont();
    }

    private protected override void Resize(int adjust)
    {
        if (!_cpText.bestFit || adjust <= 0) return;
        // Adds to the sizes noted at creation, so repeated calls don't pile up: 40 with adjust 4
        // stays 44.
        _cpText.maxSize = _resizeTextMaxSizeOrgin + adjust;
        _cpText.minSize = _resizeTextMinSizeOrgin + adjust;
    }
}
