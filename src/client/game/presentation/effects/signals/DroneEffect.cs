/*
 * Switches a sprite on and off by the shared game clock instead of a timer of its own, so lamps
 * with equal duration and delay flash together. Play and Stop decide whether OnStep touches the
 * sprite at all.
 */
namespace Game;

/// <summary>A lamp that flashes at the end of each period.</summary>
public sealed class DroneEffect : Effect
{
    [Authored] public float duration = 0.2f;
    [Authored] public bool autoPlay = true;

    /// <summary>Shifts its rhythm against that of other lamps.</summary>
    [Authored] public float delay;

    private SpriteRenderer m_Renderer = null!;
    private float orginScale;
    private bool m_Playing;

    protected override void OnCreate()
    {
        m_Renderer = sceneObject.Get<SpriteRenderer>()!;
        m_Playing = m_Renderer.enabled = autoPlay;
        orginScale = sceneObject.localScale.x;
    }

    public override void Init(Color color, Model? model)
    {
        m_Renderer.color = color.WithAlpha(0.75f);
        sceneObject.localScale = new Vector3(orginScale, orginScale, 1);
    }

    public override void Play(string playKey) => Reset();
    public override void Stop() => m_Playing = m_Renderer.enabled = false;

    public override void Reset()
    {
        // A lamp that already runs is left alone, so repeated calls don't light it outside its
        // rhythm.
        if (!m_Playing) m_Playing = m_Renderer.enabled = true;
    }

    public void SetDurationFast() => duration = 0.2f;
    public void SetDurationNormal() => duration = 0.5f;
    public void SetDurationSlow() => duration = 1;

    protected override void OnStep()
    {
        // At duration 0.2 the lamp is lit for the last 0.05, a quarter of the time. A pause
        // freezes it as it is.
        if (m_Playing && !KestGlobal.pause) m_Renderer.enabled = Blink.IsLit(Time.now + delay, duration);
    }
}
