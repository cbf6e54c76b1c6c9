/*
 * Turns the bytes of a sound file into 16-bit samples with their channels, rate and frame count,
 * from which Voice mixes. Read looks at the first four bytes: "OggS" leads to the Vorbis decoder,
 * all else to SDL's WAV loader. A short piece is decoded at once, while a long one keeps its
 * LongSound, which Voice asks for frames as it plays.
 */
using NVorbis;
using SDL;

namespace Orrery;

/// <summary>A sound in memory, ready to be mixed.</summary>
public sealed class AudioClip : EngineObject
{
    /// <summary>Seconds from which on a piece is read while it plays.</summary>
    private const int longest = 20;

    /// <summary>
    /// The channels are interleaved. With a reader this is the reader's own array, overwritten as
    /// it moves on, so indexes count from the reader's first frame and not from the start of the
    /// piece.
    /// </summary>
    internal short[] samples { get; private init; } = [];
    internal int channels { get; private init; } = 1;
    internal int rate { get; private init; } = Mixer.rate;
    internal int frames { get; private init; }

    /// <summary>Fills the samples of a long piece.</summary>
    internal LongSound? reader { get; private init; }

    /// <summary>The clip's length in seconds.</summary>
    public float length => (float)frames / rate;

    /// <summary>Reads a whole WAV or OGG file; throws <see cref="InvalidDataException"/> when it is neither.</summary>
    public static AudioClip Read(ReadOnlySpan<byte> file, string name) =>
        file.StartsWith("OggS"u8) ? ReadVorbis(file, name) : ReadWave(file, name);

    /// <param name="asItPlays">By default only a long piece is read while it plays.</param>
    internal static AudioClip ReadVorbis(ReadOnlySpan<byte> file, string name, bool asItPlays = false)
    {
        try
        {
            var vorbis = new VorbisReader(new MemoryStream(file.ToArray()), closeOnDispose: true);
            var isLong = asItPlays || vorbis.TotalTime.TotalSeconds > longest;
            // A short piece gets room for all its frames, so the single Show below decodes it
            // whole; a long one holds 4096 frames, filled when a voice first asks.
            var reader = new LongSound(vorbis, isLong ? LongSound.usual : (int)vorbis.TotalSamples);
            if (!isLong) reader.Show(0);
            return new AudioClip
            {
                name = name,
                samples = reader.samples,
                channels = vorbis.Channels,
                rate = vorbis.SampleRate,
                frames = (int)vorbis.TotalSamples,
                reader = isLong ? reader : null,
            };
        }
        catch (Exception error) when (error is ArgumentException or InvalidOperationException)
        {
            throw new InvalidDataException($"{name} is no sound that can be read: {error.Message}", error);
        }
    }

    private static unsafe AudioClip ReadWave(ReadOnlySpan<byte> file, string name)
    {
        SDL_AudioSpec spec;
        // Both start as null so that the finally block can free them whichever call fails;
        // SDL_free ignores null.
        byte* found = null, plain = null;
        uint foundSize;
        int size;
        try
        {
            fixed (byte* bytes = file)
            {
                // SDL reads this memory in place, so it must stay pinned until loading ends; true
                // lets the loader close the source.
                var source = SDL3.SDL_IOFromConstMem((nint)bytes, (nuint)file.Length);
                if (!SDL3.SDL_LoadWAV_IO(source, true, &spec, &found, &foundSize)) throw Unreadable(name);
            }
            // Only the sample format changes; Voice makes up for a different rate by the step it
            // takes through the frames.
            var wanted = spec with { format = SDL_AudioFormat.SDL_AUDIO_S16LE };
            if (!SDL3.SDL_ConvertAudioSamples(&spec, found, (int)foundSize, &wanted, &plain, &size)) throw Unreadable(name);
            // The size is in bytes: 8 bytes of stereo are 4 samples, or 2 frames. The copy must be
            // made before SDL's buffer is freed.
            var samples = new ReadOnlySpan<short>(plain, size / sizeof(short)).ToArray();
            return new AudioClip
            {
                name = name,
                samples = samples,
                channels = spec.channels,
                rate = spec.freq,
                frames = samples.Length / spec.channels
            };
        }
        finally
        {
            SDL3.SDL_free(found);
            SDL3.SDL_free(plain);
        }
    }

    private static InvalidDataException Unreadable(string name) => new($"{name} is no sound that can be read: {SDL3.SDL_GetError()}");
}
