/*
 * Runs the core through Starting, Doing, Stoping and Stopped, with OnStep as the clock: half a
 * second of growing, breathing until a stop, half a second of shrinking. StartFlame and StopFlame
 * switch the state and restart m_Timer, and from Init on the object is active only outside
 * Stopped. Both materials and the core's first scale are taken in OnCreate, which has to run
 * before Init, Fade or Resize.
 */
namespace Game;

/// <summary>An engine flame of two sprites: the core grows, breathes and shrinks, the glow stays as it is.</summary>
public sealed class Flame2Effect : FlameEffectBase
{
    private const float changeTime = 0.5f;
    private const string alpha = "_Alpha";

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

    /// <summary>How much the core glows.</summary>
    [Authored] public float coreLightFactor = 1;

    private Material coreMaterial = null!;
    private Material glowMaterial = null!;
    private State m_State = State.Stopped;
    private Vector2 _orignScale;
    private Vector2 _curScale = Vector2.one;
    private float durationTime;
    private float m_Timer;

    private enum State { Starting, Stoping, Doing, Stopped }

    protected override void OnCreate()
    {
        // The new material is built while the sprite still holds its template material, so
        // isAdditive is read from the old one before the assignment replaces it.
        coreMaterial = GiveMaterial(spriteCore);
        glowMaterial = GiveMaterial(spriteGlow);
        _orignScale = spriteCore.sceneObject.localScale;
        durationTime = DrawDuration();
    }

    /// <summary>Each sprite has values of its own; whether it adds its light is left to the template.</summary>
    private static Material GiveMaterial(SpriteRenderer sprite) =>
        sprite.material = new Material(Shader.Find("SpaceFx/Fx")!) { isAdditive = sprite.material != null && sprite.material.isAdditive };

    private static float DrawDuration() => LookRandom.Range(0.4f, 0.6f);

    public override void Init(Color color, Model? model)
    {
        spriteGlow.color = color;
        spriteCore.color = Color.Lerp(color, Color.white, coreWhiteFactor);
        coreMaterial.SetFloat("_Glow", coreLightFactor);
        Fade(0);
        // Without scaling the flame grows to its full size and stays there, because both the
        // growth and Burn aim at minScale.
        if (!scaleTrans) minScale = Vector2.one;
        sceneObject.SetActive(m_State != State.Stopped);
    }

    public override void Reset()
    {
        m_State = State.Stopped;
        durationTime = DrawDuration();
        sceneObject.SetActive(false);
    }

    public override void StartFlame()
    {
        if (m_State is State.Starting or State.Doing) return;
        // A flame that is still shrinking skips the growth and goes straight back to minScale.
        if (m_State == State.Stoping) Burn();
        else Grow();
        sceneObject.SetActive(true);
    }

    private void Grow()
    {
        (m_State, m_Timer) = (State.Starting, 0);
        // Shrunk to nothing before StartFlame activates the object, so the full core isn't shown
        // before the first step.
        Resize(Vector2.zero);
    }

    private void Burn()
    {
        (m_State, m_Timer) = (State.Doing, 0);
        BreatheTo(minScale);
    }

    public override void StopFlame()
    {
        // While growing, _curScale doesn't follow the size on show, so shrinking from it would
        // jump; the flame is hidden at once instead.
        if (m_State == State.Starting) End();
        else if (m_State == State.Doing) (m_State, m_Timer) = (State.Stoping, 0);
    }

    public override void Shutdown() => StopFlame();

    // It looks the same in a sprint.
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
            // At 0.25 of 0.5 seconds part is 0.5: a starting core has half of minScale, a stopping
            // one half of the size it last burned at.
            var part = m_Timer / changeTime;
            Resize(m_State == State.Starting ? minScale * part : _curScale * (1 - part));
        }
        else if (m_State == State.Stoping) End();
        else Burn();
    }

    private void Breathe()
    {
        var part = Wave.Triangle(m_Timer, durationTime);
        if (scaleTrans) BreatheTo(Vector2.Lerp(minScale, maxScale, part));
        if (alphaTrans) Fade(part);
    }

    /// <summary>Remembers the size, since the flame shrinks from it when it stops.</summary>
    private void BreatheTo(Vector2 scale)
    {
        _curScale = scale;
        Resize(scale);
    }

    private void Fade(float part)
    {
        coreMaterial.SetFloat(alpha, float.Lerp(minCoreAlpha, maxCoreAlpha, part));
        glowMaterial.SetFloat(alpha, float.Lerp(minGlowAlpha, maxGlowAlpha, part));
    }

    /// <summary>
    /// Multiplies the scale kept from OnCreate rather than the present one, so calls in each step
    /// don't add up.
    /// </summary>
    private void Resize(Vector2 by) => spriteCore.sceneObject.localScale = new Vector3(_orignScale.x * by.x, _orignScale.y * by.y, 1);
}
