/*
 * Play and Stop only set the state and starting volume, while OnStep moves the volume a little
 * each step until the fade is done. The volume found on the source at creation is the full level
 * that fades aim for. A clip that does not loop also gets a delayed Stop, so its fade-out ends
 * about when the clip does.
 */
namespace Game;

/// <summary>Fades the sound of its object in and out.</summary>
public class KestAudioPlayer : Component
{
    private const float close = 0.001f;

    /// <summary>Seconds to fade in; 0 begins at full volume.</summary>
    [Authored] public float startTime;

    /// <summary>Seconds to fade out; 0 stops at once.</summary>
    [Authored] public float endTime;

    private float playSpeed;
    private float endSpeed;
    private float dstVolumn;
    private AudioSource source = null!;
    private Routine? pendingStop;

    /// <summary>What the fader is doing.</summary>
    public enum State { None = 0, Starting = 1, Playing = 2, Ending = 3 }

    public State state { get; private set; }

    protected override void OnCreate()
    {
        source = sceneObject.Get<AudioSource>()!;
        dstVolumn = source.volume;
        // Speeds are volume per second: a volume of 0.8 with startTime 2 gives 0.4.
        playSpeed = startTime > 0 ? dstVolumn / startTime : 0;
        endSpeed = endTime > 0 ? dstVolumn / endTime : 0;
        if (source.playOnStart) state = Begin();
    }

    private State Begin() => startTime > 0 ? State.Starting : State.Playing;

    public void Play()
    {
        // A source that is still fading out counts as playing, so Play is ignored until the fade
        // ends.
        if (source.clip == null || source.isPlaying) return;
        // A stop still waiting from an earlier play would otherwise cut this one short.
        StopRoutine(pendingStop);
        source.volume = startTime > 0 ? 0 : dstVolumn;
        source.Play();
        state = Begin();
        // A clip of 10 seconds with endTime 2 begins to fade after 8.
        if (!source.loop && endTime > 0) pendingStop = StartRoutine(StopAfter(source.clip.length - endTime));
    }

    private IEnumerator<Wait> StopAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Stop();
    }

    public void Stop()
    {
        if (source.clip == null || !source.isPlaying) return;
        StopRoutine(pendingStop);
        if (endTime > 0) state = State.Ending;
        else End();
    }

    protected override void OnStep()
    {
        // Fade changes the volume, so the state must be tested first.
        if (state == State.Starting && Fade(dstVolumn, playSpeed) > dstVolumn - close)
        {
            source.volume = dstVolumn;
            state = State.Playing;
        }
        else if (state == State.Ending && Fade(0, endSpeed) < close)
        {
            source.volume = 0;
            End();
        }
    }

    private float Fade(float target, float speed)
    {
        var gap = target - source.volume;
        // Taking the smaller of gap and step prevents overshoot; the sign of the gap gives the
        // direction.
        source.volume += MathF.CopySign(MathF.Min(MathF.Abs(gap), speed * Time.step), gap);
        return source.volume;
    }

    private void End()
    {
        source.Stop();
        state = State.None;
    }
}
