/*
 * Plays a given clip or a named sound for its object, either on an AudioSource of the object's own
 * or through a helper that QXAudioPlayer hands out. OnCreate settles which way holds, and Play and
 * Stop follow it. The object's own source takes the delay itself, while for a shared one timer
 * counts it down in OnStep.
 */
namespace Game;

/// <summary>Lets an object make a sound, on a source of its own or on a shared one.</summary>
public sealed class QXAudioPlayerSource : Component
{
    /// <summary>The sound to play when no clip is given.</summary>
    [Authored] public string audioName = "";

    [Authored] public AudioClip? audioClip;
    [Authored] public bool independentAudioSource;

    /// <summary>Plays whenever the object is switched on.</summary>
    [Authored] public bool autoPlay = true;

    [Authored] public bool loop;
    [Authored] public float delay;
    [Authored] public float volumeScale = 1;
    [Authored] public AudioSource? source;

    private float timer;
    private QXAudioHelper? helper;

    protected override void OnCreate()
    {
        if (source == null) source = sceneObject.Get<AudioSource>();
        if (source == null && independentAudioSource) source = sceneObject.Add<AudioSource>();
        if (source != null)
        {
            // A source that was assigned or found turns this on even when it was authored off, so
            // PlayOwn and Stop can count on source being set.
            independentAudioSource = true;
            source.loop = loop;
            source.playOnStart = false;
        }
    }

    protected override void OnEnable()
    {
        helper = null;
        timer = 0;
        if (autoPlay) Play();
    }

    protected override void OnDisable()
    {
        if (loop) Stop();
    }

    protected override void OnStep()
    {
        if (timer <= 0) return;
        timer -= Time.step;
        if (timer <= 0) PlayShared();
    }

    public void Play()
    {
        if (independentAudioSource) PlayOwn();
        else if (delay > 0) timer = delay;
        else PlayShared();
    }

    private void PlayOwn()
    {
        // A given clip plays at the volume the source already has; volumeScale only counts for a
        // sound found by name.
        if (audioClip != null) source!.clip = audioClip;
        else if (QXAudioPlayer.instance.Living()?.ClipOf(audioName) is { isNone: false } sound)
        {
            source!.clip = sound.clip;
            source.volume = sound.volume * volumeScale;
        }
        if (QXAudioPlayer.battleSoundEnable) source!.PlayDelayed(MathF.Max(delay, 0));
    }

    private void PlayShared()
    {
        helper = audioClip != null ? QXAudioPlayer.Play(audioClip, loop, volumeScale) : QXAudioPlayer.Play(audioName, loop, volumeScale);
        // Marks the helper as held by this object, because Stop leaves a helper alone once its
        // keeper is another.
        if (helper != null) helper.keeper = this;
    }

    public void Stop()
    {
        if (independentAudioSource) source!.Stop();
        else if (helper != null && helper.keeper == this) helper.Stop();
        helper = null;
    }
}
