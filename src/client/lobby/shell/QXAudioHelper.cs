namespace Game;

/// <summary>Gives its source back when the sound has ended.</summary>
public sealed class QXAudioHelper : Component
{
    public AudioSource source = null!;

    protected override void OnCreate() => source = sceneObject.Get<AudioSource>()!;

    protected override void OnLateStep()
    {
        if (!source.isPlaying) QXAudioPlayer.Free(this);
    }

    public void Stop()
    {
        source.Stop();
        QXAudioPlayer.Free(this);
    }
}
