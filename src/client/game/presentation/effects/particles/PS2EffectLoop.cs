namespace Game;

/// <summary>Particles that go on until their owner stops them.</summary>
public class PS2EffectLoop : ParticleEffect
{
    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        _psMain.Play();
    }
}
