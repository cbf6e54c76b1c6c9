/*
 * Adds selection marks and press handling to the part cell. Show stores the click mode, the list
 * and the callbacks, then Take resets the marks and redraws. A press is timed from OnPointerDown
 * through OnStep, and OnPointerUp decides between a long press and a click, which Click carries
 * out by clickMode. Clicks change the shared PartSelectList; RefreshSelect brings the marks of a
 * cell in line with it.
 */
namespace Game;

/// <summary>The cell of a part in a grid: it is clicked, chosen or pressed for long.</summary>
public class PartGridButton : PartCell, IPointerDown, IPointerUp
{
    private const float longPressTime = 0.3f;
    private const float dimAlpha = 0.7f, dimTime = 0.15f;

    [Authored] public Image? imageType, imageSelected;

    /// <summary>Dims the cell while no more parts can be chosen.</summary>
    [Authored] public Image? imageDisableSelect;

    public Action<PartGridButton>? onClick, onLongPress;
    public PartSelectList? selectList;
    public PartGridButtonClickMode clickMode;

    /// <summary>Null while it isn't pressed.</summary>
    private float? pressTime;
    private bool isDimmed;

    protected override string invalidIcon => "None";

    public void Show(
        DataPart? partData, PartGridButtonClickMode clickMode, PartSelectList? selectList, Action<PartGridButton>? onClick,
        Action<PartGridButton>? onLongPress, bool showUserFlagIcon)
    {
        this.clickMode = clickMode;
        this.selectList = selectList;
        this.onClick = onClick;
        this.onLongPress = onLongPress;
        Take(partData, showUserFlagIcon);
    }

    public void ShowEmpty() => Take(null, showsFlag: false);

    private void Take(DataPart? part, bool showsFlag)
    {
        partData = part;
        showUserFlagIcon = showsFlag;
        // The veil and the mark of the previous part go at once, without a fade; Refresh then sets
        // them anew if the new part needs them.
        Dim(false, seconds: 0);
        imageSelected.Living()?.sceneObject.SetActive(false);
        Refresh();
    }

    public override void Refresh()
    {
        base.Refresh();
        if (imageType != null) imageType.enabled = partData is { isValid: true };
        if (partData is not { isValid: true }) return;
        if (imageType != null) imageType.sprite = PartLooks.SubIcon(partData.sub);
        ShowSelection(seconds: 0);
    }

    public void RefreshSelect() => ShowSelection(dimTime);

    private void ShowSelection(float seconds)
    {
        if (selectList is null || partData is null) return;
        var isSelected = selectList.Contains(partData);
        imageSelected.Living()?.sceneObject.SetActive(isSelected);
        // With maxCount 3 and three parts chosen, the other cells dim and the chosen three stay
        // clear, so they can still be clicked off. A list of one never dims, because a click there
        // replaces the choice.
        var dims = selectList.IsFull() && !isSelected;
        if (clickMode == PartGridButtonClickMode.MultiSelect && selectList.maxCount != 1 && dims != isDimmed) Dim(dims, seconds);
    }

    private void Dim(bool dims, float seconds)
    {
        if (imageDisableSelect.Living() is not { } veil) return;
        isDimmed = dims;
        Tweens.Kill(veil);
        // The veil has to stay active while it fades out; the end of the fade switches it off.
        veil.sceneObject.SetActive(dims || seconds > 0);
        if (seconds <= 0) veil.color = veil.color.WithAlpha(dimAlpha);
        else if (dims) Tweens.Fade(veil, dimAlpha, seconds).From(Color.clear).Unscaled();
        else Tweens.Fade(veil, 0, seconds).Unscaled().OnDone(() => veil.sceneObject.SetActive(false));
    }

    public void OnPointerDown(PointerEvent e) => pressTime = 0;

    protected override void OnStep()
    {
        // Adding to null gives null, so time runs only during a press. Stalled frames don't count,
        // which keeps a short tap from becoming a long press.
        if (!Time.isStall) pressTime += Time.unscaledStep;
    }

    /// <summary>
    /// A cell switched off during a press forgets it, so a later release does nothing.
    /// </summary>
    protected override void OnDisable() => pressTime = null;

    public void OnPointerUp(PointerEvent e)
    {
        if (pressTime is not { } seconds) return;
        pressTime = null;
        if (e.isDragging) return;
        // The long press fires on release, from 0.3 seconds on, and even for an empty cell; a
        // click needs a part.
        if (seconds >= longPressTime) onLongPress?.Invoke(this);
        else if (partData is not null && Click(partData)) QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
    }

    /// <returns>Whether it did anything.</returns>
    private bool Click(DataPart part)
    {
        // A mode whose callback or list is missing falls to the default, and no click sound is
        // played.
        switch (clickMode)
        {
            case PartGridButtonClickMode.CallbackFunc when onClick is not null:
                onClick(this);
                return true;
            case PartGridButtonClickMode.Select when selectList is not null:
                ChooseOnly(selectList, part);
                // Called after the list has changed, so the receiver finds the new choice in it.
                selectList.selectReturn?.Invoke(part);
                return true;
            case PartGridButtonClickMode.MultiSelect when selectList is not null:
                return Toggle(selectList, part);
            default:
                return false;
        }
    }

    private static bool Toggle(PartSelectList chosen, DataPart part)
    {
        var isChosen = chosen.Contains(part);
        var isSingle = chosen.maxCount == 1;
        // In a list of one, a new part replaces the old. In a longer list, a chosen part is
        // removed. Everything else is added only if CanAdd allows it; otherwise the click counts
        // as having done nothing.
        if (isSingle && !isChosen) ChooseOnly(chosen, part);
        else if (!isSingle && isChosen) chosen.Remove(part);
        else if (chosen.CanAdd(part)) chosen.Add(part);
        else return false;
        return true;
    }

    private static void ChooseOnly(PartSelectList chosen, DataPart part)
    {
        chosen.Clear();
        chosen.Add(part);
    }
}
