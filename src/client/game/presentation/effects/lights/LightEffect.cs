/*
 * Turns the strength that BreathingLight supplies into the size of the object and the alpha of
 * glow and core. The static slow is shared, so lights created in turn alternate between slow and
 * quick rhythms.
 */
namespace Game;

/// <summary>A light with a bright core whose glow grows with it.</summary>
public class LightEffect : BreathingLight
{
    private const float glowAlpha = 0.25f;
    private const float coreAlpha = 0.75f;

    private static readonly EveryOther slow = new();

    [Authored] public SpriteRenderer glow = null!;
    [Authored] public SpriteRenderer core = null!;

    private float orginScale;

    /// <summary>How far the core is moved to white.</summary>
    protected virtual float whiteness => 0.5f;

    protected override float DrawDuration() => slow.Next() ? LookRandom.Range(0.6f, 0.9f) : LookRandom.Range(0.1f, 0.5f);

    protected override void OnCreate()
    {
        base.OnCreate();
        orginScale = sceneObject.localScale.x;
    }

    public override void Init(Color color, Model? model)
    {
        glow.color = color;
        core.color = Color.Lerp(color, Color.white, whiteness);
        // Comes last, because it plays at once and Shine sets the alphas on the colours assigned
        // above.
        base.Init(color, model);
    }

    protected override void Shine(float strength)
    {
        var size = orginScale * (1 + 0.2f * strength);
        // At strength 0.5 the size is 1.1 times the first, share is 0.65 and the core's alpha is
        // 0.4875.
        var share = float.Lerp(0.3f, 1, strength);
        sceneObject.localScale = new Vector3(size, size, 1);
        glow.color = glow.color.WithAlpha(glowAlpha * share);
        core.color = core.color.WithAlpha(coreAlpha * share);
    }
}
