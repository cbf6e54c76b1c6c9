/*
 * Turns the strength passed to Shine into the opacity of three sprites and, with scaleTrans, into
 * the size of the object. Init tints the sprites from one colour, the shine whitest; Shine then
 * replaces just their alphas.
 */
namespace Game;

/// <summary>A light with a white shine over its core.</summary>
public class LightShineEffect : BreathingLight
{
    [Authored] public SpriteRenderer glow = null!;
    [Authored] public SpriteRenderer core = null!;
    [Authored] public SpriteRenderer shine = null!;
    [Authored] public float minCoreAlpha = 0.3f;
    [Authored] public float maxCoreAlpha = 0.75f;
    [Authored] public float minShineAlpha;
    [Authored] public float maxShineAlpha = 0.8f;
    [Authored] public float minGlowAlpha = 0.2f;
    [Authored] public float maxGlowAlpha = 0.3f;
    [Authored] public float minScale = 1;
    [Authored] public float maxScale = 1.2f;

    /// <summary>The light also grows.</summary>
    [Authored] public bool scaleTrans;

    /// <summary>
    /// Read from x alone but applied to x and y, so Shine gives both axes the same scale.
    /// </summary>
    private float orginScale;

    /// <summary>
    /// A breath is either slow or a quick flicker; no duration between 0.5 and 0.9 is drawn.
    /// </summary>
    protected override float DrawDuration() => LookRandom.Range(0, 2) == 1 ? LookRandom.Range(0.9f, 1.2f) : LookRandom.Range(0.2f, 0.5f);

    protected override void OnCreate()
    {
        base.OnCreate();
        orginScale = sceneObject.localScale.x;
    }

    public override void Init(Color color, Model? model)
    {
        glow.color = color;
        core.color = Color.Lerp(color, Color.white, 0.5f);
        shine.color = Color.Lerp(color, Color.white, 0.7f);
        base.Init(color, model);
    }

    protected override void Shine(float strength)
    {
        // At strength 0.5 the default ranges give scale factor 1.1, core alpha 0.525, glow 0.25
        // and shine 0.4.
        var size = orginScale * (scaleTrans ? float.Lerp(minScale, maxScale, strength) : minScale);
        sceneObject.localScale = new Vector3(size, size, 1);
        core.color = core.color.WithAlpha(float.Lerp(minCoreAlpha, maxCoreAlpha, strength));
        glow.color = glow.color.WithAlpha(float.Lerp(minGlowAlpha, maxGlowAlpha, strength));
        shine.color = shine.color.WithAlpha(float.Lerp(minShineAlpha, maxShineAlpha, strength));
    }
}
