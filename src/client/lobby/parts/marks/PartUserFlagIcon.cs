/*
 * Draws a part's new or locked mark and keeps it up to date by polling. Init stores the data and
 * Refresh draws it, remembering the flag text it drew; OnStep compares that text with the current
 * one every quarter of a second. New wins over locked when both hold.
 */
namespace Game;

/// <summary>Marks a part as new or locked, and notices by itself when that changes.</summary>
public class PartUserFlagIcon : Component
{
    private const float checkInterval = 0.25f;

    [Authored] public Color colorNew;

    /// <summary>All lock groups take the entry 1.</summary>
    [Authored] public List<Color> colorLock = [];
    [Authored] public Sprite? spriteNormal, spriteLock, spriteCircle;
    [Authored] public SceneObject goIcon = null!;
    [Authored] public Image imageIcon = null!, imageCircle = null!;

    private DataPart? _dataPart;
    private string? _oldState;
    private float timer;

    public void Init(DataPart? dataPart)
    {
        _dataPart = dataPart;
        Refresh();
    }

    public void Refresh()
    {
        // Stored before the early return below; otherwise a hidden mark would be refreshed at
        // every check.
        _oldState = _dataPart?.userFlag;
        // Null data matches neither pattern, so the mark is hidden.
        goIcon.SetActive(_dataPart is { isNew: true } or { isLock: true });
        if (!goIcon.activeSelf) return;
        (imageIcon.sprite, imageIcon.color) = _dataPart!.isNew ? (spriteNormal, colorNew) : (spriteLock, colorLock[1]);
        (imageCircle.sprite, imageCircle.color) = (spriteCircle, imageIcon.color);
    }

    protected override void OnStep()
    {
        // Unscaled time keeps the check running while game time is slowed or stopped.
        timer += Time.unscaledStep;
        if (timer < checkInterval) return;
        timer = 0;
        if (_dataPart?.userFlag != _oldState) Refresh();
    }
}
