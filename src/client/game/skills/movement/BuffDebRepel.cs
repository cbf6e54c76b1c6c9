namespace Game;

/// <summary>Knocks a ship back; its engine doesn't drive meanwhile. Buildings stay where they are.</summary>
public sealed class BuffDebRepel : Buff
{
    /// <summary>Seconds before the push begins to fade.</summary>
    private const float fullPush = 0.2f;

    [Attr("buffDuration")] public float buffDuration;
    [Attr("backSpeed")] public float backSpeed;
    private float backSpeedAttenuation;
    private float timer;

    protected override void OnNew() => SetKind(BuffGainType.Debuf, BuffGetMode.Normal);

    protected override void OnInit()
    {
        duration = buffDuration;
        backSpeedAttenuation = backSpeed / 200;
        timer = 0;
    }

    protected override void OnStart() => unitOn.engine.knockBacks++;
    protected override void OnCancel(BuffCancelReason reason) => unitOn.engine.knockBacks--;

    protected override void OnUpdate()
    {
        timer += Time.step;
        if (timer >= duration || unitOn.isSpecial) return;
        unitOn.sceneObject.position -= unitOn.sceneObject.up * (backSpeed * Time.step);
        // The fading grows with each frame, and would overflow while time stands still.
        if (timer <= fullPush || Time.step == 0) return;
        backSpeed = Math.Max(0, backSpeed - backSpeedAttenuation * Time.step);
        backSpeedAttenuation += backSpeedAttenuation / 6;
    }
}
