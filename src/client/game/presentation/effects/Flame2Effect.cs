/*
 * Runs an engine flame as a small state machine: Stopped, Starting, Doing, Stoping and back to
 * Stopped. StartFlame and StopFlame change the state, and OnStep moves m_Timer on and sizes the
 * core from it. Sizes are factors of _orignScale, which OnCreate reads before anything resizes the
 * core. The object is inactive while the flame is stopped.
 */
namespace Game;

/// <summary>An engine flame of two sprites: the core grows, breathes and shrinks, the glow stays as it is.</summary>
public sealed class Flame2Effect : FlameEffectBase
{
    private const float changeTime = 0.5f;

    [Authored] public SpriteRenderer spriteCore = null!;
    [Authored] public SpriteRenderer spriteGlow = null!;
    [Authored] public bool alphaTrans;
    [Authored] public bool scaleTrans = true;
    [Authored] public Vector2 minScale = Vector2.one;
    [Authored] public Vector2 maxScale = new(1.2f, 1.2f);
    [Authored] public float minCoreAlpha = 0.3f;
    [Authored] public float maxCoreAlpha = 0.75f;
    [Authored] public float minGlowAlpha = 0.2f;
    [Authored] public float maxGlowAlpha = 0.3f;

    /// <summary>How far the core is moved to white.</summary>
    [Authored] public float coreWhiteFactor = 0.6f;

    private State m_State = State.Stopped;
    private Vector2 _orignScale;
    /// <summary>
    /// The last size that Breathe gave the core; the shrinking starts from it, so that the core
    /// doesn't jump.
    /// </summary>
    private Vector2 _curScale = Vector2.one;
    private float durationTime;
    private float m_Timer;

    private enum State { Starting, Stoping, Doing, Stopped }

    protected override void OnCreate()
    {
        _orignScale = spriteCore.sceneObject.localScale;
        durationTime = DrawDuration();
    }

    /// <summary>
    /// Drawn anew for each flame and at each Reset, so that flames side by side don't breathe in
    /// step.
    /// </summary>
    private static float DrawDuration() => EngineRandom.Range(0.4f, 0.6f);

    public override void Init(Color color, Model? model)
    {
        spriteGlow.color = color.WithAlpha(minGlowAlpha);
        spriteCore.color = Color.Lerp(color, Color.white, coreWhiteFactor).WithAlpha(minCoreAlpha);
        // Without scaling the core grows to its first size and stays there, which fits _curScale,
        // since Breathe then leaves that at one.
        if (!scaleTrans) minScale = Vector2.one;
        sceneObject.SetActive(m_State != State.Stopped);
    }

    public override void Reset()
    {
        (m_State, durationTime) = (State.Stopped, DrawDuration());
        sceneObject.SetActive(false);
    }

    public override void StartFlame()
    {
        if (m_State is State.Starting or State.Doing) return;
        // A flame that is still shrinking goes straight back to breathing at minScale; only a
        // stopped one grows from nothing.
        m_State = m_State == State.Stopped ? State.Starting : State.Doing;
        m_Timer = 0;
        Resize(m_State == State.Starting ? Vector2.zero : minScale);
        sceneObject.SetActive(true);
    }

    public override void StopFlame()
    {
        // A flame that is still growing vanishes at once; only one that breathes shrinks first.
        if (m_State == State.Starting) End();
        else if (m_State == State.Doing) (m_State, m_Timer) = (State.Stoping, 0);
    }

    public override void Shutdown() => StopFlame();
    public override void StartSprint(float duration) { }
    public override void StopSprint() { }

    private void End()
    {
        (m_State, m_Timer) = (State.Stopped, 0);
        sceneObject.SetActive(false);
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause || m_State == State.Stopped) return;
        m_Timer += Time.step;
        if (m_State == State.Doing) Breathe();
        else if (m_Timer < changeTime)
        {
            var part = m_Timer / changeTime;
            // Halfway, at 0.25 of the 0.5 seconds, a starting core has half of minScale and a
            // stopping one half of _curScale.
            Resize(m_State == State.Starting ? minScale * part : _curScale * (1 - part));
        }
        else if (m_State == State.Stoping) End();
        else (m_State, m_Timer) = (State.Doing, 0);
    }

    private void Breathe()
    {
        // Runs from 0 to 2 and is folded back to rise and fall: with a durationTime of 0.5, a
        // timer of 0.75 gives 1.5 and so 0.5. It begins at 0, which is minScale, where the growth
        // ended.
        var part = m_Timer / durationTime % 2;
        if (part > 1) part = 2 - part;
        if (scaleTrans) Resize(_curScale = minScale + (maxScale - minScale) * part);
        if (!alphaTrans) return;
        spriteCore.color = spriteCore.color.WithAlpha(minCoreAlpha + (maxCoreAlpha - minCoreAlpha) * part);
        spriteGlow.color = spriteGlow.color.WithAlpha(minGlowAlpha + (maxGlowAlpha - minGlowAlpha) * part);
    }

    private void Resize(Vector2 by) => spriteCore.sceneObject.localScale = new Vector3(_orignScale.x * by.x, _orignScale.y * by.y, 1);
}
