namespace Game;

/// <summary>A planet that turns about itself and goes round another object on an ellipse.</summary>
public sealed class PlantMotion : Component
{
    [Authored] public float RotationTime = 10;

    /// <summary>The angles by which it turns in that time.</summary>
    [Authored] public Vector3 RotationAxis;

    [Authored] public SceneObject? RevolutionTarget;

    // The way from the target to the middle of the ellipse.
    [Authored] public float XDeviation, YDeviation, ZDeviation;

    // The reach of the ellipse, in multiples of the first distance from the target.
    [Authored] public float XRotateSpeed = 1.2f, YRotateSpeed = 1, ZRotateSpeed;

    /// <summary>Degrees a second.</summary>
    [Authored] public float RevolutionSpeed = 50;

    [Authored] public bool isRandomAngle = true;
    [Authored] public float Angle;

    private float radius;
    private float timer;

    protected override void OnCreate()
    {
        if (RevolutionTarget != null) radius = Vector3.Distance(RevolutionTarget.localPosition, sceneObject.localPosition);
        if (isRandomAngle) Angle = LookRandom.Range(0, 360);
    }

    protected override void OnStep()
    {
        timer -= Time.step;
        if (timer < 0 && RotationTime > 0)
        {
            Tweens.Turn(sceneObject, RotationAxis, RotationTime).By();
            timer = RotationTime;
        }
        if (RevolutionTarget == null) return;
        Angle = (Angle + RevolutionSpeed * Time.step) % 360;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Angle));
        var middle = RevolutionTarget.localPosition + new Vector3(XDeviation, YDeviation, ZDeviation);
        sceneObject.localPosition = middle + new Vector3(XRotateSpeed * cos, YRotateSpeed * sin, ZRotateSpeed * sin) * radius;
    }
}
