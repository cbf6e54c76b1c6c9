/*
 * Plays the main particle system on request, and sets the speed of all systems below the object so
 * that the effect fits the time of the action.
 */
namespace Game;

/// <summary>Particles that are played on demand, as fast as the action needs them.</summary>
public class PS2EffectPlay : ParticleEffect
{
    public override void SetDuration(float referenceDuration, float requireDuration)
    {
        base.SetDuration(referenceDuration, requireDuration);
        // An effect of 1 second for an action of 0.5 runs at speed 2.
        foreach (var particles in sceneObject.GetAllInChildren<ParticleSystem>())
            particles.simulationSpeed = effectPlayDurationTime / actionRequireDuration;
    }

    public override void Play(string playKey) => _psMain.Play();
    public override void Stop() => _psMain.Stop();
    public override float GetPlayDuration() => actionRequireDuration > 0 ? actionRequireDuration : effectPlayDurationTime;
}
