namespace Game;

/// <summary>Particles that are shown once; it frees itself when the last one is gone.</summary>
public class PS2EffectOneOff : PS2EffectLoop
{
    private bool startPlay;
    private float timer;

    /// <summary>Looking for living particles costs more than waiting.</summary>
    protected virtual float checkTime => 0.1f;

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        startPlay = true;
        timer = checkTime;
    }

    protected override void OnStep()
    {
        timer -= Time.step;
        if (timer > 0) return;
        timer = checkTime;
        if (!startPlay || _psMain.isAlive) return;
        startPlay = false;
        Free();
    }
}
