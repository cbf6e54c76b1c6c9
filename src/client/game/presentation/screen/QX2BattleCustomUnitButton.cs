/*
 * Shows the state of the player's custom unit, read anew from building at each step, and sends
 * that unit by a drag. Init has to come first, as it sets building and makes the preview and the
 * LaneDrag that the pointer handlers use. beginDrag links those handlers: OnBeginDrag sets it only
 * if canSend holds, OnDrag and OnEndDrag do nothing without it, and EndDrag takes it back.
 */
namespace Game;

/// <summary>Sends the next unit of the player's own design onto a lane.</summary>
public sealed class QX2BattleCustomUnitButton : CoolingButton, IBeginDrag, IDrag, IEndDrag
{
    [Authored] public Sprite spriteNormal = null!;
    [Authored] public Text textCount = null!;

    /// <summary>Says when the next one can go, while there is one that has to wait.</summary>
    [Authored] public Text? textNext;

    /// <summary>Hangs above the finger.</summary>
    public SceneObject buildShow = null!;

    /// <summary>The unit whose icon is shown.</summary>
    private int _currentId = -1;

    /// <summary>The seconds that were written last; -1 while the next one waits for the end of its forerunner.</summary>
    private int? shownWait;

    private readonly NumberText count = new('/');

    private bool canSend => !disable && building.isCustomUnitReady && !building.isNoneCustomUnit;

    public void Init(QX2PlayerBuilding building, int faction)
    {
        this.building = building;
        lastReadyState = false;
        buildShow = MakePreview("UnitBuildShow", 0);
        drag = new LaneDrag(buildShow, 0);
        // Has to follow MakePreview, because a change of unit also writes the icon into buildShow.
        _SetUnit(building.currentCustomUnitId);
        if (disable || !isTutorialDone) Disable();
        else panelDisable.SetActive(false);
    }

    /// <summary>
    /// The flag is set before ShowDisabled, which reads it to darken the button and to show the
    /// cover. From then on OnStep leaves the button as it is.
    /// </summary>
    public void Disable()
    {
        disable = true;
        // Clear also forgets the numbers, so after Enable the same count is written again.
        count.Clear(textCount);
        ShowDisabled();
    }

    /// <summary>
    /// Only the cover is removed here; the next OnStep paints the rest.
    /// </summary>
    public void Enable()
    {
        disable = false;
        panelDisable.SetActive(false);
    }

    private void _SetUnit(int unitId)
    {
        if (unitId == _currentId) return;
        _currentId = unitId;
        imageIcon.sprite = IconOf(unitId).Living() ?? noIcon;
        // The preview is inactive until a drag begins, so its renderer is only found with inactive
        // objects included.
        buildShow.GetInChildren<SpriteRenderer>(inactive: true)!.sprite = imageIcon.sprite;
    }

    private static Sprite? IconOf(int unitId)
    {
        if (unitId < 1) return null;
        var hull = QXWorldData.customUnits.Get(unitId, true)!.GetMainFrameName();
        return Icon("PartIcon", PartDefine.GetIcon(hull));
    }

    protected override void OnStep()
    {
        if (building is null || disable) return;
        _SetUnit(building.currentCustomUnitId);
        count.Write(textCount, building.currentCustomUnitCount, building.customUnitCount);
        ShowWait();
        // The first case that fits wins. The first two leave lastReadyState alone, so a button
        // that goes from ready to joined and back, with no cooling step between, doesn't pulse
        // again.
        if (building.isNoneCustomUnit) Show(spriteNoPoint, grey, 0);
        else if (building.isCustomUnitJoined) Show(spriteHighlight, cyan, 1);
        else if (building.isCustomUnitReady) ShowReady(spriteNormal);
        else ShowCooling(building.custsomUnitRatio);
    }

    private void ShowWait()
    {
        if (textNext == null) return;
        int? wait = null;
        if (building.customUnitList.Count > 0 && building.isCustomUnitJoined) wait = -1;
        else if (building.customUnitList.Count > 0 && !building.isCustomUnitReady) wait = Numbers.Truncate(MathF.Ceiling(building.customUnitCreateCDTimer));
        if (wait == shownWait) return;
        shownWait = wait;
        textNext.sceneObject.SetActive(wait is not null);
        if (wait is not { } seconds) return;
        textNext.text = seconds < 0 ? KestLocalization.GetUI("Battle", "NextWhenLost") : KestLocalization.FormatUIType("Battle", "NextIn", seconds);
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (!canSend) return;
        QXAudioPlayer.PlayOneShot(QXAudio.UIUnitAdd, 1);
        beginDrag = true;
        drag.Begin(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (beginDrag && !disable) drag.Step(e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!beginDrag || disable) return;
        // canSend is asked again because the unit may have stopped being ready during the drag.
        // EndDrag follows in either case, so a failed drop also hides the preview and the lanes.
        if (drag.Drop(e, out var lane, out var finger) && canSend) building.CreateCustomUnit(lane, finger.x);
        EndDrag();
    }
}
