namespace Game;

/// <summary>A nebula that drifts to the right in real time, begins again on the left, and glows up and down.</summary>
public abstract class DriftingNebula(float leastSpeed, float mostSpeed, float leftEdge, float rightEdge) : Component
{
    private const float glowTime = 3;

    private SpriteRenderer cloud = null!;
    private float speed;
    private float alpha;

    /// <summary>Seconds by which its glow runs ahead, so that no two nebulae glow in step.</summary>
    private float r;

    protected override void OnCreate()
    {
        cloud = sceneObject.Get<SpriteRenderer>()!;
        speed = LookRandom.Range(leastSpeed, mostSpeed);
        alpha = cloud.color.a;
        r = LookRandom.Range(0, glowTime);
        sceneObject.localAngle = LookRandom.Range(0f, 360);
    }

    protected void Tint(Color color)
    {
        cloud.color = color;
        alpha = color.a;
    }

    protected override void OnStep()
    {
        if (!Time.isStall) Drift();
        var glow = float.Lerp(0.35f, 0.7f, Wave.Triangle(Time.now + r, glowTime));
        cloud.color = cloud.color.WithAlpha(alpha * glow);
    }

    private void Drift()
    {
        var place = sceneObject.position;
        place.x += speed * Time.unscaledStep;
        if (place.x > rightEdge) place.x = leftEdge;
        sceneObject.position = place;
    }
}
