/*
 * Each enabling schedules Begin after a random delay; Begin starts the animator and lets OnStep
 * move the scale towards destScale.
 */
namespace Game;

/// <summary>The light behind a ship: after a moment it begins its animation, and slowly swells and shrinks at random.</summary>
public sealed class QXUnitBGLight : Component
{
    private const float growthPerSecond = 0.1f;

    private bool begin;
    private float destScale;

    protected override void OnEnable() => Tweens.Call(LookRandom.Range(0.2f, 2.2f), Begin).Id(this);

    protected override void OnDisable()
    {
        // A Begin still waiting would otherwise run after the switch-off.
        Tweens.Kill(this);
        begin = false;
    }

    private void Begin()
    {
        var animator = sceneObject.Get<Animator>()!;
        animator.SetBool("Begin", true);
        animator.SetFloat("Speed", LookRandom.Range(0.3f, 0.5f));
        begin = true;
        destScale = DrawScale();
    }

    private static float DrawScale() => LookRandom.Range(0.7f, 1.3f);

    protected override void OnStep()
    {
        if (!begin) return;
        var scale = sceneObject.localScale.x;
        // Being within 0.01 counts as arrived, and a new goal is drawn.
        if (MathF.Abs(destScale - scale) < 0.01f) destScale = DrawScale();
        var most = Time.step * growthPerSecond;
        // The cap sets the pace and prevents overshooting: from 1 to 1.3 takes about three
        // seconds.
        scale += Math.Clamp(destScale - scale, -most, most);
        sceneObject.localScale = new Vector3(scale, scale, 1);
    }
}
