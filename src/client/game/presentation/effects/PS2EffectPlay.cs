/*
 * Tints its particles in Init but leaves their start to Play, and adapts their speed to the time
 * that the action has.
 */
namespace Game;

/// <summary>Particles that are played on demand, as fast as the action needs them.</summary>
public class PS2EffectPlay : TintedEffect
{
    private ParticleSystem _psMain = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _psMain = sceneObject.Get<ParticleSystem>() ?? throw new InvalidOperationException($"{name} has no particles");
    }

    public override void SetDuration(float referenceDuration, float requireDuration)
    {
        base.SetDuration(referenceDuration, requireDuration);
        // An effect of 1 second for an action of 0.5 runs at speed 2. Particles below this object
        // are included, so that the parts keep together.
        foreach (var particles in sceneObject.GetAllInChildren<ParticleSystem>())
            particles.simulationSpeed = effectPlayDurationTime / actionRequireDuration;
    }

    public override void Play(string playKey) => _psMain.Play();
    public override void Stop() => _psMain.Stop();
    /// <summary>
    /// A required duration of 0 or less counts as none, and the effect's own length is given.
    /// </summary>
    public override float GetPlayDuration() => actionRequireDuration > 0 ? actionRequireDuration : effectPlayDurationTime;
}
