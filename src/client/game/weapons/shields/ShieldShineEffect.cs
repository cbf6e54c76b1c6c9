namespace Game;

/// <summary>The flash of a shield on the side where it was hit.</summary>
public sealed class ShieldShineEffect : Component
{
    private const float duration = 0.8f;

    /// <summary>How far the colour is moved towards white.</summary>
    [Authored] public float whiteLerpWhenUseFactionColor;

    public Color color;
    public float alphaScale = 1;
    public float m_Timer;

    private SpriteRenderer flash = null!;

    public bool inPlay => m_Timer > 0;
    public float playLeftTime => m_Timer;

    protected override void OnCreate()
    {
        flash = sceneObject.Get<SpriteRenderer>()!;
        flash.enabled = false;
    }

    /// <summary>What is left of a flash ends with the shield.</summary>
    protected override void OnDisable()
    {
        m_Timer = 0;
        flash.enabled = false;
    }

    public void SetColor(Color factionColor) => color = Color.Lerp(factionColor, Color.white, whiteLerpWhenUseFactionColor);

    /// <summary>Flashes at a heading, also when it still did at another.</summary>
    public void Play(float angle)
    {
        m_Timer = duration;
        sceneObject.angles = new Vector3(0, 0, angle);
        flash.enabled = true;
        flash.color = color.WithAlpha(alphaScale);
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        flash.enabled = inPlay;
        if (!inPlay) return;
        flash.color = color.WithAlpha(alphaScale * Math.Min(1, m_Timer / duration));
        m_Timer -= Time.step;
    }
}
