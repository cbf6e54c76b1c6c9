/*
 * Tints a trail at both ends in Init, keeping the alpha of each, and adjusts how long it lasts to
 * the speed that it is told.
 */
namespace Game;

/// <summary>A trail in the colour of its side that keeps its length whatever the speed of what draws it.</summary>
public sealed class TrailEffect : Effect
{
    [Authored] public float whiteLerpWhenUseFactionColor = 0.3f;
    [Authored] public float trailLength = 200;

    private TrailRenderer trail = null!;

    protected override void OnCreate() => trail = sceneObject.Get<TrailRenderer>()!;

    public override void Init(Color color, Model? model)
    {
        var white = Math.Clamp(whiteLerpWhenUseFactionColor, 0, 1);
        trail.enabled = true;
        trail.startColor = FactionTint.Of(color, white, trail.startColor);
        trail.endColor = FactionTint.Of(color, white, trail.endColor);
    }

    public override void Stop() => trail.enabled = false;
    /// <summary>
    /// Drops the points from before a jump, which would otherwise be joined to the new place by a
    /// streak.
    /// </summary>
    public override void PositionReset() => trail.Clear();

    public override void Reset()
    {
        trail.Clear();
        trail.enabled = true;
    }

    public void MC_SetSpeed(float speed)
    {
        // A length of 200 at speed 400 lasts 0.5 seconds. At 0 or below the last time is kept, as
        // there is nothing to divide by.
        if (speed > 0) trail.time = trailLength / speed;
    }
}
