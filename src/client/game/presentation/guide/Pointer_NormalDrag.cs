namespace Game;

/// <summary>The look of a hand that presses, drags and lets go.</summary>
public sealed class Pointer_NormalDrag : PointerHand
{
    private const float pulseTime = 0.2f;

    [Authored] public Text text = null!;

    /// <summary>Keeps the text readable over the bright bases; it is seen while the hand presses.</summary>
    [Authored] public SceneObject plate = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        pointer.onLoop = null;
        pointer.onDragPress = OnPressDown;
        pointer.onDragMove = OnDragMove;
        pointer.onDragRelease = OnReleaseUp;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        plate.SetActive(false);
        text.sceneObject.localScale = Vector3.one;
        Scale(text, 1.15f, pulseTime).Loops(-1, Loop.ThereAndBack);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Tweens.Kill(pointCircle);
    }

    /// <summary>The farther right the hand presses, the farther left its text stands, so that all of it is on the screen.</summary>
    protected override void OnLateStep()
    {
        if (plate.activeSelf) plate.uiRect!.pivot = new Vector2(sceneObject.uiRect!.ToScreen(default).x / Screen.width, 0);
    }

    public void OnPressDown(float pressTime, float holdTime)
    {
        Tweens.Kill(pointCircle);
        pointCircle.sceneObject.localScale = Vector3.zero;
        ScaleCircle(1, pressTime * 0.66f);
        ScaleCircle(0.55f, pressTime * 0.33f).Delay(pressTime * 0.66f);
        ScaleCircle(0.85f, pulseTime).Delay(pressTime).Loops(-1, Loop.ThereAndBack);
        Scale(mouse, 0.8f, pressTime);
        plate.SetActive(text.text != "");
    }

    public void OnDragMove(float time)
    {
        plate.SetActive(false);
        Tweens.Kill(pointCircle);
        ScaleCircle(0.45f, 0.1f);
        ScaleCircle(0.55f, pulseTime).Delay(0.1f).Loops(-1, Loop.ThereAndBack);
    }

    public void OnReleaseUp(float time)
    {
        Tweens.Kill(pointCircle);
        ScaleCircle(0, time);
        Scale(mouse, 1, time);
    }

    /// <summary>Scales the circle and binds the tween to it, so that each phase can end those of the one before.</summary>
    private Tween ScaleCircle(float to, float seconds) => Scale(pointCircle, to, seconds).Id(pointCircle);
}
