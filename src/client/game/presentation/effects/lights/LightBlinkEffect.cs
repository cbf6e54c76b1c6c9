/*
 * Draws a strength as scale and alpha of its one sprite, while BreathingLight runs the rhythm,
 * whose slow and quick ranges alternate from light to light.
 */
namespace Game;

/// <summary>A light of one sprite that flashes up.</summary>
public class LightBlinkEffect : BreathingLight
{
    private static readonly EveryOther slow = new();

    private SpriteRenderer m_Renderer = null!;

    protected override float DrawDuration() => slow.Next() ? LookRandom.Range(0.4f, 0.7f) : LookRandom.Range(0.1f, 0.3f);

    protected override void OnCreate()
    {
        base.OnCreate();
        m_Renderer = sceneObject.Get<SpriteRenderer>()!;
    }

    protected override void Shine(float strength)
    {
        sceneObject.localScale = Vector3.one * (0.8f + 0.1f * strength);
        // From a strength of 0.8 on the light is at full alpha.
        m_Renderer.color = mainColor.WithAlpha(MathF.Min(1, 0.2f + strength));
    }
}
