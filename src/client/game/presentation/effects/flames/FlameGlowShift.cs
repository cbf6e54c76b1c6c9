/*
 * Keeps in progress how far thrust, back and shutdown are each blended in, with idle as the look
 * they start from. ShiftTo kills the running tweens, lets Unwind take a state that shows back to 0
 * and has Raise bring in the new one after that delay. Each tween step goes through a setter to
 * Blend, which records the progress and has Show apply scale and brightness. OnCreate has to run
 * first, since it takes the material that Show, Paint and OnStep write to.
 */
namespace Game;

/// <summary>A flame on a quad that hangs from its object. It leaves one state through the idle look before it enters the next.</summary>
public sealed class FlameGlowShift : Component
{
    private const float shutdownDuration = 0.25f;
    private const float breath = 0.6f;

    [Authored] public float width = 128, length = 100;

    /// <summary>Seconds from idle to a full state, and back from one.</summary>
    [Authored] public float intoThrustDuration = 2, intoBackDuration = 2, intoIdleDuration = 2;
    [Authored] public float thrustScale = 3, thrustFlameBrightnetss = 0.5f, thrustGlowBrightnetss = 1.2f;
    [Authored] public float idleScale = 1, idleFlameBrightnetss = 1.2f, idleGlowBrightnetss = 0.5f;
    [Authored] public float backScale = 1, backFlameBrightnetss = 1.2f, backGlowBrightnetss = 0.5f;
    [Authored] public Color glowColor = Color.white, flameColor = Color.white;

    /// <summary>By state: how far it is blended in, and what a tween calls to change that.</summary>
    private readonly float[] progress = new float[4];
    private readonly Action<float>[] setters;
    private Material _material = null!;

    /// <summary>
    /// Indexed by the number of the State, so the order here and in the enum must agree; Idle has
    /// an empty one because it isn't raised or unwound itself.
    /// </summary>
    public FlameGlowShift() => setters = [UpdateToThrust, UpdateToBack, _ => { }, UpdateToShutdown];

    public enum State { Thrust, Back, Idle, Shutdown }

    public State destState { get; private set; }

    protected override void OnCreate()
    {
        var renderer = sceneObject.Get<MeshRenderer>()!;
        (renderer.sortingLayer, renderer.sortingOrder) = (SortingLayer.Effect, -5);
        var mesh = renderer.mesh = Mesh.Quad(width, length);
        for (var i = 0; i < mesh.vertices.Length; i++) mesh.vertices[i] -= new Vector3(0, length / 2);
        mesh.colors = [Color.white.WithAlpha(0), Color.white.WithAlpha(0), Color.white, Color.white];
        _material = renderer.TakeOwnMaterial();
        Paint();
        Reset();
    }

    /// <summary>Dark until it is first fired.</summary>
    public void Reset()
    {
        // A tween left running would write its progress and brightness back after the clearing.
        Tweens.Kill(this);
        Array.Clear(progress);
        destState = State.Shutdown;
        Show(idleScale, waves: 1, flame: 0, glow: 0);
    }

    public void SetColor(Color factionColor)
    {
        flameColor = FactionTint.Of(factionColor, 0.5f, flameColor);
        glowColor = factionColor.WithAlpha(glowColor.a);
        Paint();
    }

    public void Thrust() => ShiftTo(State.Thrust);
    public void Back() => ShiftTo(State.Back);
    public void Idle() => ShiftTo(State.Idle);
    public void Shutdown() => ShiftTo(State.Shutdown);

    public void ShiftTo(State state)
    {
        // A repeated call leaves the running tweens alone instead of starting the shift again.
        if (destState == state) return;
        destState = state;
        Tweens.Kill(this);
        switch (state)
        {
            case State.Thrust:
                // OutBack swings past 1 before it settles, so progress can exceed 1 for a while.
                Raise(intoThrustDuration, delay: Unwind(State.Back, State.Shutdown)).Ease(Ease.OutBack);
                break;
            case State.Back:
                // From a thrust of 0.5, Unwind takes 0.5 * 2 = 1 second to idle with the default
                // times, and Back then rises from 0 over 2 seconds.
                Raise(intoBackDuration, delay: Unwind(State.Thrust, State.Shutdown));
                break;
            case State.Shutdown:
                Raise(shutdownDuration, delay: Unwind(State.Thrust, State.Back));
                break;
            default:
                // Idle needs no rise of its own: the unwinding alone ends in it, so the time
                // returned isn't used.
                Unwind(State.Back, State.Thrust, State.Shutdown);
                break;
        }
    }

    /// <summary>Lets the first of these states that shows fall back to idle, and tells how long that takes.</summary>
    private float Unwind(params ReadOnlySpan<State> states)
    {
        foreach (var state in states)
        {
            var from = progress[(int)state];
            if (from <= 0) continue;
            Tweens.Value(from, 0, from * intoIdleDuration, setters[(int)state]).Id(this);
            return from * intoIdleDuration;
        }
        return 0;
    }

    private Tween Raise(float duration, float delay)
    {
        var from = progress[(int)destState];
        // Takes only the share of the time that is left, so 0.25 with a duration of 2 needs 1.5
        // seconds; Max keeps this at 0 when an overshoot has left progress above 1.
        return Tweens.Value(from, 1, MathF.Max(1 - from, 0) * duration, setters[(int)destState]).Delay(delay).Id(this);
    }

    public void UpdateToThrust(float f) => Blend(State.Thrust, f, thrustScale, thrustFlameBrightnetss, thrustGlowBrightnetss);
    public void UpdateToBack(float f) => Blend(State.Back, f, backScale, backFlameBrightnetss, backGlowBrightnetss);
    public void UpdateToShutdown(float f) => Blend(State.Shutdown, f, idleScale, flame: 0, glow: 0);

    private void Blend(State state, float f, float scale, float flame, float glow)
    {
        progress[(int)state] = f;
        // Progress is stored unclamped, so that a fall starts from the true value, but scale and
        // brightness are drawn between idle and the full state.
        var part = Math.Clamp(f, 0, 1);
        var now = float.Lerp(idleScale, scale, part);
        // With the default scales this is 1 at full thrust and a third at idle.
        var waves = state == State.Shutdown ? 1 : now / 3;
        Show(now, waves, float.Lerp(idleFlameBrightnetss, flame, part), float.Lerp(idleGlowBrightnetss, glow, part));
    }

    private void Show(float scale, float waves, float flame, float glow)
    {
        sceneObject.localScale = new Vector3(1, scale, 1);
        _material.SetFloat("_TexGlowVCount", waves);
        _material.SetFloat("_BrightnessFlame", flame);
        _material.SetFloat("_BrightnessGlow", glow);
    }

    private void Paint()
    {
        _material.SetColor("_ColorFlame", flameColor);
        _material.SetColor("_ColorGlow", glowColor);
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        _material.SetFloat("_TexAnimFactor", Wave.Triangle(Time.now, breath));
        _material.SetFloat("_TexGlowVShift", Time.now % 1);
    }

    protected override void OnDisable() => Tweens.Kill(this);
}
