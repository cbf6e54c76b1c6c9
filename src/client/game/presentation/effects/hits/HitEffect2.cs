/*
 * Shows core and glow from a single timer: Init colours them and starts it at 0, and OnStep
 * redraws until durationTime has passed and then frees the effect. Subclasses change the look and
 * the sound through whiteness and isHeard.
 */
namespace Game;

/// <summary>A hit as a bright core and a wide glow that shrink away.</summary>
public class HitEffect2 : Effect
{
    private const float glowAlpha = 0.15f;

    /// <summary>The core is gone before the glow.</summary>
    private const float corePart = 0.75f;

    private static readonly EveryOther heard = new();

    [Authored] public SpriteRenderer core = null!;
    [Authored] public SpriteRenderer glow = null!;
    [Authored] public float startAlpha = 1;
    [Authored] public float startScale = 1;
    [Authored] public float endScale = 0.001f;
    [Authored] public float endAlpha = 0.2f;
    [Authored] public float durationTime = 0.5f;
    [Authored] public bool useFactionColor = true;
    [Authored] public QXAudio audioType;

    private float m_Timer;
    private Vector3 m_OrignScale;

    /// <summary>How far the core is moved to white.</summary>
    protected virtual float whiteness => 0.5f;

    /// <summary>Of many hits at once, half are loud enough.</summary>
    protected virtual bool isHeard => heard.Next();

    protected override void OnCreate() => m_OrignScale = core.sceneObject.localScale;

    public override void Init(Color color, Model? model)
    {
        mainColor = color;
        m_Timer = 0;
        if (useFactionColor)
        {
            glow.color = color.WithAlpha(glowAlpha);
            core.color = Color.Lerp(color, Color.white, whiteness);
        }
        Show();
        // Read once per hit, since in this class each reading moves the shared count of heard on
        // by one turn.
        if (isHeard) QXAudioPlayer.Play(audioType, loop: false, 1);
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        m_Timer += Time.step;
        // Past durationTime the glow's alpha would be negative, so the effect is freed instead of
        // drawn.
        if (m_Timer < durationTime) Show();
        else Free();
    }

    private void Show()
    {
        // With the default 0.5 seconds the core is done at 0.375; Min then holds it at its end
        // values while the glow goes on fading until 0.5.
        var part = MathF.Min(1, m_Timer / (corePart * durationTime));
        sceneObject.localScale = m_OrignScale * float.Lerp(startScale, endScale, part);
        core.color = core.color.WithAlpha(float.Lerp(startAlpha, endAlpha, part));
        glow.color = glow.color.WithAlpha(glowAlpha * (1 - m_Timer / durationTime));
    }
}
