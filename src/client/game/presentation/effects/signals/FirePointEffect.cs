namespace Game;

/// <summary>A glow at a fire point, which breathes once it has been played.</summary>
public sealed class FirePointEffect : Component
{
    [Authored] public float duration;
    [Authored] public Color color = Color.white;

    /// <summary>The effect shows from the start, and then holds still.</summary>
    [Authored] public bool autoPlay = true;

    private SpriteRenderer m_Renderer = null!;
    private float m_Timer;
    private bool m_Playing, isBreathing;

    protected override void OnCreate()
    {
        m_Renderer = sceneObject.Get<SpriteRenderer>()!;
        m_Playing = m_Renderer.enabled = autoPlay;
    }

    public void Play()
    {
        if (m_Playing) return;
        m_Playing = isBreathing = m_Renderer.enabled = true;
        Show(duration > 0 ? 0 : 1);
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause || !m_Playing || duration <= 0) return;
        if (isBreathing) m_Timer += Time.step;
        Show(Wave.Triangle(m_Timer, duration));
    }

    private void Show(float part)
    {
        sceneObject.localScale = Vector3.one * (1.1f + 0.1f * part);
        m_Renderer.color = color.WithAlpha(0.2f + 0.2f * part);
    }
}
