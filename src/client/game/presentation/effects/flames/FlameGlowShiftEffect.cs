/*
 * Passes each engine command on to the flame and to the glows that are set. Thrust and back start
 * the flame's shift and flash the glows, both stops lead to idle, and a sprint touches the glows
 * alone. The flame ignores a state it is already heading for, but the glows flash again once the
 * last flash is over.
 */
namespace Game;

/// <summary>An engine flame that a shader draws, with up to two glows that flash when it fires and stay lit in a sprint.</summary>
public sealed class FlameGlowShiftEffect : FlameEffectBase
{
    [Authored] public FlameGlowShift flame = null!;
    [Authored] public FlameGlow? glow;
    [Authored] public FlameGlow? halo;
    [Authored] public bool useFactionColor;

    public override void Init(Color color, Model? model)
    {
        // Without the faction colour the authored colours stay as they are.
        if (!useFactionColor) return;
        flame.SetColor(color);
        ForGlows(each => each.SetColor(color));
    }

    public override void Reset()
    {
        flame.Reset();
        ForGlows(static each => each.Reset());
    }

    public override void StartFlame() => Fire(FlameGlowShift.State.Thrust);
    public override void StartBack() => Fire(FlameGlowShift.State.Back);
    public override void StopFlame() => Rest(FlameGlowShift.State.Idle);
    public override void StopBack() => Rest(FlameGlowShift.State.Idle);
    public override void Shutdown() => Rest(FlameGlowShift.State.Shutdown);
    /// <summary>
    /// The duration isn't used: the glows are held until StopSprint or another command ends it.
    /// </summary>
    public override void StartSprint(float duration) => ForGlows(static each => each.StartSprint());
    public override void StopSprint() => ForGlows(static each => each.StopSprint());

    private void Fire(FlameGlowShift.State state)
    {
        flame.ShiftTo(state);
        ForGlows(static each => each.PlayOneTime());
    }

    private void Rest(FlameGlowShift.State state)
    {
        flame.ShiftTo(state);
        ForGlows(static each => each.Stop());
    }

    private void ForGlows(Action<FlameGlow> change)
    {
        if (glow != null) change(glow);
        if (halo != null) change(halo);
    }
}
