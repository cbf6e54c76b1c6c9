namespace Game;

/// <summary>A sound with the volume at which it plays.</summary>
public readonly record struct KestAudioClip(AudioClip? clip, float volume)
{
    public static KestAudioClip None => default;

    public bool isNone => clip == null;
}
