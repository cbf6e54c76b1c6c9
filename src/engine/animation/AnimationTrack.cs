namespace Orrery;

/// <summary>What an animation does to one object: a curve over the shares 0 to 1 for each thing that changes.</summary>
public sealed class AnimationTrack
{
    [Authored] public SceneObject? target { get; set; }
    [Authored] public Curve? x { get; set; }
    [Authored] public Curve? y { get; set; }
    [Authored] public Curve? angle { get; set; }
    [Authored] public Curve? scale { get; set; }
    [Authored] public Curve? alpha { get; set; }

    internal void Show(float share)
    {
        if (target == null) return;
        var place = target.localPosition;
        target.localPosition = new Vector3(x?.At(share) ?? place.x, y?.At(share) ?? place.y, place.z);
        if (angle is not null) target.localAngle = angle.At(share);
        if (scale?.At(share) is { } size) target.localScale = new Vector3(size, size, 1);
        if (alpha is not null && target.Get<IColored>() is { } colored) colored.color = colored.color.WithAlpha(alpha.At(share));
    }
}
