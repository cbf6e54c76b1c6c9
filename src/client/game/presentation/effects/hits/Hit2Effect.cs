/*
 * Plays both sprites once from Init and frees itself in OnStep when neither is in play any more.
 * The sound is played on the turns that heard grants, and heard is static, so all these hits share
 * one count.
 */
namespace Game;

/// <summary>A hit as two sprites that glow up once.</summary>
public class Hit2Effect : Effect
{
    private const float shortest = 0.1f;

    private static readonly EveryOther heard = new();

    [Authored] public SpriteGlowOneTime core = null!;
    [Authored] public SpriteGlowOneTime glow = null!;
    [Authored] public bool useFactionColor;

    private float m_Timer;

    public override void Init(Color color, Model? model)
    {
        mainColor = color;
        m_Timer = shortest;
        Begin(core);
        Begin(glow);
        if (heard.Next()) QXAudioPlayer.Play(QXAudio.EffectHit, loop: false, 1);
    }

    private void Begin(SpriteGlowOneTime sprite)
    {
        if (useFactionColor) sprite.SetColor(mainColor);
        sprite.Play();
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        m_Timer -= Time.step;
        // The wait of at least 0.1 seconds also holds when both sprites are done sooner.
        if (m_Timer <= 0 && !core.inPlay && !glow.inPlay) Free();
    }
}
