/*
 * Runs a small state machine that moves the hand over the focus and tells listeners when to
 * animate. Show stores the step and starts with Appearing; OnStep then counts the timer down, lets
 * BeginNextPhase choose what follows, and places the hand for the current phase. A click repeats
 * Tapping, a press alternates Tapping and Pressing, and a drag cycles through Grabbing, Moving,
 * Releasing and Resting. Hide clears the step, which makes OnStep idle.
 */
using static Game.KestUIGuideInputActionType;

namespace Game;

/// <summary>Times and places the guide's hand; how its taps and drags look is up to those who listen to it.</summary>
public sealed class KestUIGuidePointer : Component
{
    private const float appearTime = 0.3f;

    /// <summary>Where the hand stands from the middle of the focus, in units of its size.</summary>
    [Authored] public Vector2 dir;

    [Authored] public Text? text;

    public Action<float>? onShow, onLoop, onPress, onDragMove, onDragRelease;

    /// <summary>Gets the seconds of the press and those of the hold after it.</summary>
    public Action<float, float>? onDragPress;

    private KestUIGuideFocus[] _focus = [];
    private KestUIGuideInfoPointer? _info;
    private Phase _state;
    private float _timer;
    private float _moveTimer;

    private enum Phase { Appearing, Tapping, Pressing, Grabbing, Moving, Releasing, Resting }

    public void Show(KestUIGuideFocus[] focus, KestUIGuideInfoPointer info)
    {
        _focus = focus;
        _info = info;
        if (!focus[0].isValid || info.inputAction is None or TouchAnywhere) return;
        // A drag reads the second focus from Moving onwards, so it must exist and be valid before
        // the cycle starts.
        if (info.inputAction == Drag && !focus[1].isValid) return;
        (_state, _timer) = (Phase.Appearing, appearTime);
        sceneObject.SetActive(true);
        // Puts the hand in place at once, so that it does not show at its previous position until
        // the next step.
        OnStep();
        onShow?.Invoke(appearTime);
        if (text == null) return;
        text.text = KestUIGuide.instance!.GetLangText(info.textKey);
        text.sceneObject.SetActive(false);
    }

    public void Hide()
    {
        sceneObject.SetActive(false);
        _focus = [];
        _info = null;
    }

    protected override void OnStep()
    {
        if (_info is not { } info) return;
        // During a stall the phases stand still, but the hand is still placed anew and follows a
        // focus that moves.
        var step = Time.isStall ? 0 : Time.unscaledStep;
        _timer -= step;
        _moveTimer += step;
        if (_timer <= 0) BeginNextPhase(info);
        var point = _state switch
        {
            Phase.Moving => Vector2.Lerp(PointOf(_focus[0]), PointOf(_focus[1]), Math.Clamp(_moveTimer / info.dragTime, 0, 1)),
            Phase.Releasing or Phase.Resting => PointOf(_focus[1]),
            _ => PointOf(_focus[0]),
        };
        sceneObject.position = sceneObject.ToWorld(sceneObject.uiRect!.FromScreen(point));
    }

    private void BeginNextPhase(KestUIGuideInfoPointer info)
    {
        // With the default times a drag cycle lasts 3 seconds: 0.5 grabbing (press 0.5 plus hold
        // 0), 1 moving, 0.5 releasing and 1 resting. Appearing comes only once, after Show.
        switch (info.inputAction, _state)
        {
            case (Drag, Phase.Appearing or Phase.Resting):
                Begin(Phase.Grabbing, info.pressTime + info.holdTime, null);
                onDragPress?.Invoke(info.pressTime, info.holdTime);
                break;
            case (Drag, Phase.Grabbing):
                Begin(Phase.Moving, info.dragTime, onDragMove);
                break;
            case (Drag, Phase.Moving):
                Begin(Phase.Releasing, info.pressTime, onDragRelease);
                break;
            // Only Releasing gets here, as the cases above take the other phases of a drag.
            case (Drag, _):
                Begin(Phase.Resting, info.loopTime, onLoop);
                break;
            case (Press, Phase.Tapping):
                Begin(Phase.Pressing, info.pressTime, onPress);
                break;
            default:
                Begin(Phase.Tapping, info.loopTime, onLoop);
                break;
        }
    }

    private void Begin(Phase phase, float seconds, Action<float>? animate)
    {
        _state = phase;
        // Added, not assigned, so the overrun carries over: a timer at -0.02 with a phase of 1
        // second leaves 0.98, and the cycle keeps its pace.
        _timer += seconds;
        _moveTimer = 0;
        text.Living()?.sceneObject.SetActive(phase is Phase.Tapping or Phase.Pressing or Phase.Grabbing);
        animate?.Invoke(seconds);
    }

    private Vector2 PointOf(KestUIGuideFocus focus)
    {
        // Measured on every call, because the target may move or change size while the hand is
        // shown.
        focus.UpdatePosition();
        // The offset counts in focus sizes: 0.5 and -0.5 on a focus of 200 by 100 shift the hand
        // by 100 and -50.
        var offset = dir + focus.pointerOffset;
        return focus.position + new Vector2(focus.size.x * offset.x, focus.size.y * offset.y);
    }
}
