/*
 * Hooks OnShow to the pointer on the same object and keeps both circles turning while enabled.
 * Subclasses add their phases through Scale, whose tweens carry this component as id unless given
 * another, so OnDisable ends them together with the turning.
 */
namespace Game;

/// <summary>What the looks of the guide's pointers share: a hand that grows in, over two circles that turn against each other.</summary>
public abstract class PointerHand : Component
{
    private const float turnTime = 0.25f;

    /// <summary>The hand.</summary>
    [Authored] public Image mouse = null!;

    [Authored] public Image pointCircle = null!;
    [Authored] public Image pointCircleInner = null!;

    protected KestUIGuidePointer pointer => sceneObject.Get<KestUIGuidePointer>()!;

    protected override void OnCreate() => pointer.onShow = OnShow;

    protected override void OnEnable()
    {
        Spin(pointCircle, 30);
        Spin(pointCircleInner, -60);
    }

    protected override void OnDisable() => Tweens.Kill(this);

    public void OnShow(float time)
    {
        // The circle stays at zero here; growing it is left to the subclasses.
        pointCircle.sceneObject.localScale = Vector3.zero;
        mouse.sceneObject.localScale = Vector3.zero;
        Scale(mouse, 1, time);
    }

    protected Tween Scale(Graphic part, float to, float seconds) => Tweens.Scale(part.sceneObject, to, seconds).Unscaled().Id(this);

    /// <summary>
    /// Each loop adds to the last: 30 degrees in 0.25 seconds make 120 a second.
    /// </summary>
    private void Spin(Image circle, float degrees) =>
        Tweens.Turn(circle.sceneObject, degrees, turnTime).By().Ease(Ease.Linear).Loops(-1, Loop.Incremental).Unscaled().Id(this);
}
