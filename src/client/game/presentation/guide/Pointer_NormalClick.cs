/*
 * Plays one tap per onLoop call: the hand shrinks while the circle grows, then both go back.
 */
namespace Game;

/// <summary>The look of a hand that taps.</summary>
public sealed class Pointer_NormalClick : PointerHand
{
    private const float moveTime = 0.2f;

    protected override void OnCreate()
    {
        base.OnCreate();
        pointer.onLoop = OnLoop;
    }

    public void OnLoop(float time)
    {
        pointCircle.sceneObject.localScale = Vector3.zero;
        Scale(pointCircle, 1, moveTime);
        Scale(pointCircle, 0, moveTime).Delay(0.4f);
        Scale(mouse, 0.8f, moveTime);
        // The hand is back at 0.5 seconds, the circle gone at 0.6.
        Scale(mouse, 1, moveTime).Delay(0.3f);
    }
}
