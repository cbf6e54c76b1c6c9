/*
 * Writes the level of the shown part and animates it when it differs from the last one. ShowLevel
 * compares with _oldLevel: a reload writes at once, while otherwise a change slides the number
 * away and WriteLevel swaps it halfway. ForgetLevel ends the slide and clears the memory.
 */
namespace Game;

/// <content>The level, which is wiped away and comes back when it has changed.</content>
public partial class PartInfoPanel
{
    private const int noLevel = -1;
    private const float wipeHeight = 70, wipeTime = 0.1f;

    [Authored] public Text textLevel = null!, textLevelAdd = null!;
    [Authored] public UIRect rtLevelRect = null!;

    private int _oldLevel = noLevel;

    private void ShowLevel(Part shown, bool reload)
    {
        var isChanged = !reload && shown.level != _oldLevel;
        _oldLevel = shown.level;
        if (isChanged) WipeLevel();
        else WriteLevel();
    }

    private void WipeLevel()
    {
        // A running slide is finished first, else the new one would start from a shifted offset.
        EndWipe();
        Tweens.OffsetTop(rtLevelRect, rtLevelRect.offsetMax.y - wipeHeight, wipeTime).Loops(2, Loop.ThereAndBack).Unscaled();
        Tweens.Call(wipeTime, WriteLevel).Unscaled();
    }

    private void WriteLevel()
    {
        if (part == null) return;
        textLevel.text = Numbers.Text(part.level);
        textLevelAdd.text = AttributeValueFmt.IntAddOnly(part.levelAdd);
    }

    private void EndWipe() => Tweens.Kill(rtLevelRect, complete: true);

    private void ForgetLevel()
    {
        EndWipe();
        _oldLevel = noLevel;
    }
}
