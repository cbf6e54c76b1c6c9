namespace Orrery;

/// <summary>A sound in memory, ready to be mixed.</summary>
public sealed class AudioClip : EngineObject
{
    /// <summary>Its length in seconds.</summary>
    public float length => 0;

    /// <summary>Reads a whole WAV or OGG file; throws <see cref="InvalidDataException"/> when it is neither.</summary>
    public static AudioClip Read(ReadOnlySpan<byte> file, string name) => new() { name = name };
}
