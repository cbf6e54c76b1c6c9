/*
 * Follows the isfire switch: while it is on, each step moves a timer along two curves for opacity
 * and size; while it is off, both sprites are hidden and the timer returns to 0, so the next shot
 * begins at the start of the curves.
 */
namespace Game;

/// <summary>The light that gathers before a shot, for as long as its template says that it fires.</summary>
public sealed class FireGuildingEffect : Component
{
    [Authored] public Curve curveAlpha = null!;
    [Authored] public Curve curveScale = null!;
    [Authored] public float duration = 1;
    [Authored] public bool isfire;
    [Authored] public SpriteRenderer glow = null!;
    [Authored] public SpriteRenderer core = null!;

    private Vector3 orginScale;
    private float m_Timer;

    protected override void OnCreate()
    {
        orginScale = sceneObject.localScale;
        isfire = false;
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        glow.enabled = core.enabled = isfire;
        if (isfire) Play();
        else m_Timer = 0;
    }

    public void Play()
    {
        // The timer advances here, not in OnStep, so an extra call within a step makes the light
        // run faster.
        m_Timer += Time.step;
        var alpha = curveAlpha.At(m_Timer / duration);
        var scale = curveScale.At(m_Timer / duration);
        glow.color = glow.color.WithAlpha(0.25f * alpha);
        core.color = core.color.WithAlpha(0.75f * alpha);
        sceneObject.localScale = new Vector3(scale * orginScale.x, scale * orginScale.y, 1);
    }
}
