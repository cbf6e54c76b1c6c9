namespace Game;

/// <summary>A star behind the dock, which turns slowly and swells and fades.</summary>
public class QXUnitEditorStar : Component
{
    private const float degreesPerSecond = -1;
    private const float halfPeriod = 4;
    private const float faintest = 0.2f, swell = 0.3f;

    /// <summary>Above 1, so that the star rests a while at its brightest.</summary>
    private const float overshoot = 1.5f;

    private SpriteRenderer sprite = null!;

    protected override void OnStart()
    {
        sceneObject.angle = LookRandom.Range(0, 360);
        sprite = sceneObject.Get<SpriteRenderer>()!;
    }

    protected override void OnStep()
    {
        sceneObject.angle += degreesPerSecond * Time.step;
        var rise = Wave.Triangle(Time.now, halfPeriod);
        sprite.color = sprite.color.WithAlpha(faintest + swell * Math.Clamp(rise * overshoot, 0, 1));
    }
}
