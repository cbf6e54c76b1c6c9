/*
 * Plays its particles at each Init, after the base class has tinted them, so that the first ones
 * already have the colour. An object without particles fails at creation.
 */
namespace Game;

/// <summary>Particles that go on until their owner stops them.</summary>
public class PS2EffectLoop : TintedEffect
{
    protected ParticleSystem _psMain = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _psMain = sceneObject.Get<ParticleSystem>() ?? throw new InvalidOperationException($"{name} has no particles");
    }

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        _psMain.Play();
    }
}
