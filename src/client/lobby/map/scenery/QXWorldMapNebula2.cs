namespace Game;

/// <summary>A nebula that drifts across the view and changes between two colours.</summary>
public sealed class QXWorldMapNebula2 : Component
{
    private const float edge = 1300;
    private const float hueTime = 10, breathTime = 3;
    private const float faintest = 0.35f;

    [Authored] public Color color1 = Color.white, color2 = Color.white;

    private SpriteRenderer picture = null!;
    private float speed, alpha;

    /// <summary>The nebula's head start in seconds, so that no two breathe together.</summary>
    private float r;

    protected override void OnCreate()
    {
        picture = sceneObject.Get<SpriteRenderer>()!;
        alpha = picture.color.a;
        speed = LookRandom.Range(7f, 14);
        r = LookRandom.Range(0f, breathTime);
        sceneObject.localAngle = LookRandom.Range(0f, 360);
    }

    protected override void OnStep()
    {
        if (Time.isStall) return;
        var x = sceneObject.localPosition.x + speed * Time.step;
        sceneObject.localPosition = sceneObject.localPosition with { x = x > edge ? -edge : x };
        var hue = Color.Lerp(color1, color2, Wave.Triangle(Time.now + r, hueTime));
        picture.color = hue.WithAlpha(alpha * faintest * (1 + Wave.Triangle(Time.now + r, breathTime)));
    }
}
