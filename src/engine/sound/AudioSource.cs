namespace Orrery;

/// <summary>Plays clips; when its object is switched off it falls silent.</summary>
public sealed class AudioSource : Component
{
    [Authored] public AudioClip? clip { get; set; }

    /// <summary>1 plays the clip as it is; more is allowed.</summary>
    [Authored] public float volume { get; set; } = 1;

    [Authored] public bool loop { get; set; }
    [Authored] public bool mute { get; set; }

    /// <summary>When too many sounds play at once, those with the highest number fall silent first.</summary>
    [Authored] public int priority { get; set; } = 128;

    /// <summary>Plays its clip whenever its object is switched on.</summary>
    [Authored] public bool playOnStart { get; set; }

    public bool isPlaying => Mixer.IsPlaying(this);

    /// <summary>How many sounds have begun since the start.</summary>
    internal static int begun { get; private set; }

    /// <summary>Plays its clip from the beginning.</summary>
    public void Play() => PlayDelayed(0);

    /// <summary>Plays its clip after some real time.</summary>
    public void PlayDelayed(float seconds)
    {
        if (clip == null || !isActiveAndEnabled) return;
        begun++;
        Mixer.Play(this, clip, oneShot: false, delay: seconds);
    }

    /// <summary>Plays a clip once beside all that the source plays already.</summary>
    public void PlayOneShot(AudioClip once, float scale = 1)
    {
        if (once == null || !isActiveAndEnabled) return;
        begun++;
        Mixer.Play(this, once, oneShot: true, scale);
    }

    /// <summary>Ends its clip and all that it plays once.</summary>
    public void Stop() => Mixer.Stop(this);

    protected override void OnEnable()
    {
        if (playOnStart) Play();
    }

    internal override void OnTakenOut() => Stop();
}
