/*
 * Shows one of four states by colour and blink period. The setters store both, and OnStep then
 * changes just the alpha, taking the phase from the shared clock without an offset, so lamps with
 * the same period flash together.
 */
namespace Game;

/// <summary>A status lamp on a hull; all of them blink in step.</summary>
public sealed class IndicatorEffect : Effect
{
    [Authored] public Color colorGood = Color.white;
    [Authored] public Color colorNormal = Color.white;
    [Authored] public Color colorWarning = Color.white;
    [Authored] public Color colorDangerous = Color.white;
    [Authored] public bool autoPlay = true;

    private SpriteRenderer m_Renderer = null!;
    private float duration;
    private bool m_Playing;

    protected override void OnCreate()
    {
        m_Renderer = sceneObject.Get<SpriteRenderer>()!;
        m_Playing = m_Renderer.enabled = autoPlay;
        // Gives duration a value above 0 before the first step; with a period of 0 the remainder
        // in Blink would be NaN and the lamp would never flash.
        SetStateGood();
    }

    /// <summary>The colour of an indicator tells its state, not its side.</summary>
    public override void Init(Color color, Model? model) { }

    public override void Play(string playKey) => m_Playing = true;
    public override void Stop() => m_Playing = false;

    public void SetStateGood() => SetState(colorGood, period: 0.5f);
    public void SetStateNormal() => SetState(colorNormal, period: 0.5f);
    public void SetStateWarning() => SetState(colorWarning, period: 0.1f);
    public void SetStateDangerous() => SetState(colorDangerous, period: 0.2f);

    private void SetState(Color color, float period)
    {
        m_Renderer.color = color;
        duration = period;
    }

    protected override void OnStep()
    {
        if (!m_Playing || KestGlobal.pause) return;
        // Between flashes the lamp is dimmed, not hidden. A period of 0.5 is bright for a tenth of
        // the time, one of 0.1 for half.
        var alpha = Blink.IsLit(Time.now, duration) ? 0.7f : 0.2f;
        m_Renderer.color = m_Renderer.color.WithAlpha(alpha);
    }
}
