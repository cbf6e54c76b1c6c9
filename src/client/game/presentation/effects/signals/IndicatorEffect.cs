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
        SetStateGood();
    }

    /// <summary>Its colour tells its state, not its side.</summary>
    public override void Init(Color color, Model? model) { }

    public override void Play(string playKey) => m_Playing = true;
    public override void Stop() => m_Playing = false;

    public void SetStateGood() => (duration, m_Renderer.color) = (0.5f, colorGood);
    public void SetStateNormal() => (duration, m_Renderer.color) = (0.5f, colorNormal);
    public void SetStateWarning() => (duration, m_Renderer.color) = (0.1f, colorWarning);
    public void SetStateDangerous() => (duration, m_Renderer.color) = (0.2f, colorDangerous);

    protected override void OnStep()
    {
        if (m_Playing && !KestGlobal.pause) m_Renderer.color = m_Renderer.color.WithAlpha(Blink.IsLit(Time.now, duration) ? 0.7f : 0.2f);
    }
}
