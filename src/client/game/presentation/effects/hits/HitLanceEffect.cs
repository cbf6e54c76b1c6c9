namespace Game;

/// <summary>The light where a beam strikes: it comes up and then pulses until the beam lets go.</summary>
public class HitLanceEffect : HitEffect
{
    [Authored] public float scaleA = 0.8f;
    [Authored] public float alphaA = 0.8f;
    [Authored] public float scaleB = 1;
    [Authored] public float alphaB = 1;

    /// <summary>Seconds in which it comes up, at the end of its lead-in.</summary>
    [Authored] public float startTime = 0.3f;

    public HitLanceEffect()
    {
        startAlpha = 0.3f;
        startScale = 0.3f;
        durationTime = 0.3f;
    }

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        m_Timer = -durationTime;
        m_Renderer.enabled = false;
    }

    public override void Play(string playKey) => m_Renderer.enabled = true;

    /// <summary>Hides it; the beam keeps it for its next strike.</summary>
    public override void Stop() => m_Renderer.enabled = false;

    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        m_Timer += Time.step;
        if (m_Timer < 0) Blend(startScale, startAlpha, scaleA, alphaA, MathF.Max(0, 1 + m_Timer / startTime));
        else Blend(scaleA, alphaA, scaleB, alphaB, Wave.Triangle(m_Timer, durationTime));
        anim.OnUpdate(m_Renderer);
    }
}
