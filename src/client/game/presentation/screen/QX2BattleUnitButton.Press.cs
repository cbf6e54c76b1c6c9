/*
 * Turns a press into a number of ships and a drag into an order to build them. A press leads from
 * None to SelectCount if one ship can be built, a drag leads on to Drag, and Drop goes back to
 * None with a count of 0. While a count is being chosen, OnStep runs the timers in Count: one for
 * the hold, one for each further ship, and one for the wait after the release.
 */
namespace Game;

/// <content>Counting by holding, and the drag. Times are real ones, whatever the speed of the battle.</content>
public sealed partial class QX2BattleUnitButton : IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>What the player does with it: he chooses how many ships to build, drags them to a lane, or neither.</summary>
    public enum State { SelectCount, Drag, None }

    /// <summary>How long a choice waits for its drag after the release.</summary>
    private const float waitTime = 0.5f;

    private const float holdTime = 0.2f;
    private const float addTime = 0.1f;
    /// <summary>
    /// Below 0, so that RunsOut passes over the timer and Count takes _pressAddTimer as stopped;
    /// for that one 0 already means running.
    /// </summary>
    private const float off = -1;

    public State state { get; private set; } = State.None;

    private int _buildCount;
    private float _pointerUpWaitTimer = off;
    private float _startPressTimer = off;
    private float _pressAddTimer = off;

    public void OnPointerDown(PointerEvent e)
    {
        // A new press while a choice still waits changes nothing, so a drag that follows it takes
        // the chosen count along.
        if (state != State.None) return;
        if (CanBuild(1))
        {
            state = State.SelectCount;
            _pointerUpWaitTimer = off;
            Add();
        }
        // Done even if this button can't build, so a press here drops the choice on the others in
        // any case.
        QX2BattlePlayUI.instance!.ClearState(this);
        _startPressTimer = holdTime;
        _pressAddTimer = off;
    }

    public void OnPointerUp(PointerEvent e)
    {
        // In a drag the release is left to OnEndDrag, which still needs the count.
        if (state != State.SelectCount) return;
        _pressAddTimer = off;
        _pointerUpWaitTimer = waitTime;
        _startPressTimer = off;
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (QXBattle.isGameStop || _buildCount < 1) return;
        state = State.Drag;
        textBuildCountOnUnit.text = Numbers.Text(_buildCount);
        drag.Begin(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!QXBattle.isGameStop && state == State.Drag) drag.Step(e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (QXBattle.isGameStop || state != State.Drag) return;
        // The order needs _buildCount, so it is given before ClearState sets the count to 0.
        if (drag.Drop(e, out var lane, out var finger)) building.CreateUnit(unitIdx, lane, _buildCount, finger.x);
        ClearState();
    }

    /// <summary>Drops what was chosen, also out of a drag.</summary>
    public void ClearState()
    {
        // The state is read before Drop resets it; only a drag has a preview and lanes to hide.
        if (state == State.Drag) drag.End();
        Drop();
    }

    private void Drop()
    {
        _buildCount = 0;
        state = State.None;
    }

    private void Add()
    {
        _buildCount++;
        QXAudioPlayer.PlayOneShot(QXAudio.UIUnitAdd, 1);
    }

    protected override void OnStep()
    {
        if (building is null) return;
        var isCounting = state == State.SelectCount;
        panelCount.SetActive(isCounting);
        textBuildCount.text = isCounting ? Numbers.Text(_buildCount) : "";
        if (isCounting) Count(Time.unscaledStep);
        // isCounting was taken before Count, so a choice that runs out in this step is still
        // painted as chosen until the next one.
        Show(isChosen: isCounting || state == State.Drag);
    }

    private void Count(float seconds)
    {
        if (RunsOut(ref _pointerUpWaitTimer, seconds)) Drop();
        // With steps of 0.03 seconds the hold of 0.2 runs out in the 7th, which already counts
        // towards the next ship: 0.03, 0.06, 0.09, 0.12. The 10th step passes 0.1 and adds it, and
        // while the button is held each 4th step after that tries again.
        if (RunsOut(ref _startPressTimer, seconds))
        {
            _startPressTimer = 0;
            _pressAddTimer = 0;
        }
        if (_pressAddTimer < 0) return;
        _pressAddTimer += seconds;
        if (_pressAddTimer <= addTime) return;
        _pressAddTimer = 0;
        // If one more can't be built the count stays, but the timer has started anew, so holding
        // on adds a ship as soon as a later try succeeds.
        if (CanBuild(_buildCount + 1)) Add();
    }

    /// <summary>
    /// True only in the step that takes a running timer below 0; after that the first check turns
    /// it away.
    /// </summary>
    private static bool RunsOut(ref float timer, float seconds)
    {
        if (timer <= 0) return false;
        timer -= seconds;
        return timer < 0;
    }
}
