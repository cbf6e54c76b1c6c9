/*
 * Rolls its own pace and faintness once in OnCreate, then sets position and opacity from the clock
 * in each step, measured from the values it started with.
 */
namespace Game;

/// <summary>A nebula that sways and shimmers in its place.</summary>
public sealed class QXWorldMapNebulaHelper : Component
{
    private const float sway = 250;

    private SpriteRenderer picture = null!;

    /// <summary>The seconds of one way.</summary>
    private int speed;

    private float x, alpha, r, baseAlpha, cycle;

    protected override void OnCreate()
    {
        picture = sceneObject.Get<SpriteRenderer>()!;
        alpha = picture.color.a;
        x = sceneObject.localPosition.x;
        speed = LookRandom.Range(50, 80);
        r = LookRandom.Range(0f, 15);
        cycle = LookRandom.Range(3f, 6);
        baseAlpha = LookRandom.Range(0.2f, 0.5f);
    }

    protected override void OnStep()
    {
        // Adding to the stored x and not to the current one keeps the nebula in its place: a wave
        // of 0.5 puts it 125 beyond its start.
        sceneObject.localPosition = sceneObject.localPosition with { x = x + sway * Wave.Triangle(Time.now, speed) };
        picture.color = picture.color.WithAlpha(alpha * float.Lerp(baseAlpha, 1, Wave.Triangle(Time.now + r, cycle)));
    }
}
