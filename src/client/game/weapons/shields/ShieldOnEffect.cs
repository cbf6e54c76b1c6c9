namespace Game;

/// <summary>The surface of a shield that is up: it breathes.</summary>
public sealed class ShieldOnEffect : Component
{
    /// <summary>How far the colour is moved towards white.</summary>
    [Authored] public float whiteLerpWhenUseFactionColor;

    public Color color;
    public float alphaScale = 1;

    private SpriteRenderer surface = null!;
    private Vector3 m_OgrinScale;

    protected override void OnCreate() => surface = sceneObject.Get<SpriteRenderer>()!;
    protected override void OnStart() => m_OgrinScale = sceneObject.localScale;

    public void SetColor(Color factionColor)
    {
        color = Color.Lerp(factionColor, Color.white, whiteLerpWhenUseFactionColor);
        Fade(Breath());
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause || !DisplayEffectDetailOption.shieldHitOnEffect) return;
        var breath = Breath();
        sceneObject.localScale = m_OgrinScale * (1 - 0.05f * breath);
        Fade(breath);
    }

    private void Fade(float breath) => surface.color = color.WithAlpha(alphaScale * (1 - 0.5f * breath));

    /// <summary>From 0 to 1 and back in two seconds.</summary>
    private static float Breath() => Wave.Triangle(Time.now, 1);
}
