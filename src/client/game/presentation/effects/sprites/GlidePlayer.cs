namespace Game;

/// <summary>Turns, scales or fades its sprite once for each use of the <see cref="GlideEffect"/> above it.</summary>
public sealed class GlidePlayer : Component
{
    [Authored] public GlideType type;

    /// <summary>A turn goes by its value in degrees instead of to it; a scale is a factor either way.</summary>
    [Authored] public bool byOrTo;
    [Authored] public Ease easeType;
    [Authored] public float value, time, delay;

    private readonly Action done;
    private GlideEffect.Counter counter = null!;
    private SpriteRenderer sprite = null!;
    private Vector3 orignScale;
    private float orginRotate, orginAlpha;

    public GlidePlayer() => done = () => counter.count--;

    /// <summary>With <see cref="Color"/> nothing changes.</summary>
    public enum GlideType { Rotate, Scale, Color, Alpha }

    protected override void OnCreate()
    {
        sprite = sceneObject.Get<SpriteRenderer>()!;
        orignScale = sceneObject.localScale;
        orginRotate = sceneObject.angle;
        orginAlpha = sprite.color.a;
    }

    public void MC_Play(GlideEffect.Counter counter)
    {
        if (type == GlideType.Color) return;
        this.counter = counter;
        counter.count++;
        Glide().Delay(delay).Ease(easeType).Id(counter).OnDone(done);
    }

    private Tween Glide()
    {
        if (type == GlideType.Alpha) return Tweens.Fade(sprite, value, time).From(orginAlpha);
        if (type == GlideType.Scale) return Tweens.Scale(sceneObject, (orignScale * value) with { z = 1 }, time).From(orignScale);
        sceneObject.angle = orginRotate;
        var turn = Tweens.Turn(sceneObject, value, time);
        return byOrTo ? turn.By() : turn;
    }
}
