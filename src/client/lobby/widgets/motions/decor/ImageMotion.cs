namespace Game;

/// <summary>Lets an image breathe, turn, or circle about another object.</summary>
public sealed class ImageMotion : Component
{
    /// <summary>Three ways to breathe, then turning and circling, each also the other way round.</summary>
    public enum MotionType { Alpha, AlphaHalf, AlphaBreath, Rotaton, RotatonRev, Revolution, RevolutionRev, None }

    private const float longestDelay = 0.75f;

    [Authored] public MotionType type = MotionType.None;

    /// <summary>The seconds of a whole turn, or of half a breath.</summary>
    [Authored] public float duration = 10;

    [Authored] public SceneObject? revolutionOrign;

    /// <summary>While it circles, it turns about itself as well.</summary>
    [Authored] public bool isRotation;

    private Image? image;
    private PingPong timer;
    private float fullAlpha;
    private float delay;

    protected override void OnStart()
    {
        image = sceneObject.Get<Image>();
        fullAlpha = image == null ? 1 : image.color.a;
        delay = LookRandom.Range(0, longestDelay);
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        delay -= Time.step;
        if (delay > 0) return;
        var turn = 360 / duration * Time.step;
        switch (type)
        {
            case MotionType.Alpha: SetAlpha(fullAlpha * timer.share); break;
            case MotionType.AlphaHalf: SetAlpha(fullAlpha * (timer.share + 1) / 2); break;
            case MotionType.AlphaBreath: SetAlpha(MathF.Max(0, timer.share * 1.25f - 0.1f) + fullAlpha * 0.25f); break;
            case MotionType.Rotaton: sceneObject.localAngle += turn; break;
            case MotionType.RotatonRev: sceneObject.localAngle -= turn; break;
            case MotionType.Revolution: Circle(-turn); break;
            case MotionType.RevolutionRev: Circle(turn); break;
        }
        timer.Advance(Time.step, duration);
    }

    private void SetAlpha(float alpha) => image!.color = image.color.WithAlpha(MathF.Min(1, alpha));

    /// <summary>Counter-clockwise, keeping the same side towards the middle.</summary>
    private void Circle(float degrees)
    {
        if (revolutionOrign == null) return;
        var way = sceneObject.position - revolutionOrign.position;
        var (sin, cos) = MathF.SinCos(degrees * Angle.radians);
        sceneObject.position = revolutionOrign.position + new Vector3(way.x * cos - way.y * sin, way.x * sin + way.y * cos, way.z);
        sceneObject.localAngle += isRotation ? 2 * degrees : degrees;
    }
}
