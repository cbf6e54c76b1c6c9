/*
 * Blends scale and alpha from the start to the end values over durationTime, runs the frames
 * alongside and then frees the effect. OnCreate keeps the renderer and the first scale, Init sets
 * back what an earlier use changed, and OnStep moves the timer on. Subclasses can reuse Blend, the
 * timer and anim with an OnStep of their own.
 */
namespace Game;

/// <summary>A plain flash that shrinks while its frames play.</summary>
public class HitEffect : Effect
{
    [Authored] public float startAlpha = 1;
    [Authored] public float startScale = 1;
    [Authored] public float endScale = 0.2f;
    [Authored] public float endAlpha = 0.2f;
    [Authored] public float durationTime = 0.5f;

    /// <summary>Without any it shows the sprite that it has.</summary>
    [Authored] public List<Sprite> sprites = [];

    [Authored] public TransparentRamp transparentRamp;

    protected readonly Anim anim = new();
    protected SpriteRenderer m_Renderer = null!;
    protected Vector3 m_OrignScale;
    protected float m_Timer;

    protected override void OnCreate()
    {
        m_Renderer = sceneObject.Get<SpriteRenderer>()!;
        m_OrignScale = sceneObject.localScale;
        if (sprites.Count > 0) anim.Init([.. sprites], durationTime, transparentRamp);
    }

    public override void Init(Color color, Model? model)
    {
        mainColor = color;
        m_Renderer.color = color;
        m_Timer = 0;
        // One from the pool is as its last use left it: small, and without a frame.
        Blend(startScale, startAlpha, endScale, endAlpha, 0);
        anim.Stop();
        anim.Play(1, showLast: false, 0);
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        m_Timer += Time.step;
        if (m_Timer > durationTime)
        {
            Free();
            // Leaves before Blend, so the part passed on stays at 1 or below.
            return;
        }
        Blend(startScale, startAlpha, endScale, endAlpha, m_Timer / durationTime);
        anim.OnUpdate(m_Renderer);
    }

    protected void Blend(float scale, float alpha, float toScale, float toAlpha, float part)
    {
        // Starts from the scale kept in OnCreate, so steps and reuse don't shrink it further each
        // time; with the defaults, half the time gives 0.6 for both scale and alpha.
        sceneObject.localScale = m_OrignScale * float.Lerp(scale, toScale, part);
        m_Renderer.color = m_Renderer.color.WithAlpha(float.Lerp(alpha, toAlpha, part));
    }
}
