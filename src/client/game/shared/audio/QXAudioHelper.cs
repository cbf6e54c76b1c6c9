namespace Game;

/// <summary>Gives its source back when the sound has ended.</summary>
public sealed class QXAudioHelper : Component
{
    public AudioSource source = null!;

    /// <summary>The player that keeps the source for the sound that plays now; the next sound isn't its to stop.</summary>
    internal QXAudioPlayerSource? keeper;

    /// <summary>The name of what it plays, whichever of its variants that is.</summary>
    internal string sound = "";

    protected override void OnCreate() => source = sceneObject.Get<AudioSource>()!;

    protected override void OnLateStep()
    {
        if (!source.isPlaying) QXAudioPlayer.Free(this);
    }

    protected override void OnDisable()
    {
        keeper = null;
        // A fade that outlasts its sound would swallow the next one.
        Tweens.Kill(source);
    }

    public void Stop()
    {
        source.Stop();
        QXAudioPlayer.Free(this);
    }
}
