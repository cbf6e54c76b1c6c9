/*
 * Carries what the Mixer adds up to the default playback device through an SDL stream. Once Open
 * has succeeded, SDL calls Feed whenever the stream wants more. While the stream is null, Step
 * takes over and either lets time pass in the Mixer or hands the sound to the listener. Both ways
 * fill the same buffer, and the null check in Step keeps them apart.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Orrery;

/// <summary>The system's loudspeakers. Without them the game runs silently.</summary>
internal static unsafe class SoundDevice
{
    private static readonly float[] buffer = new float[2048];
    private static SDL_AudioStream* stream;

    /// <summary>Gets what would be heard while no device is open.</summary>
    internal static Action<ReadOnlySpan<float>>? listener { get; set; }

    internal static void Open()
    {
        // The sound library of systems without a card complains on the console when it is asked.
        if (!HasCard() && Environment.GetEnvironmentVariable("SDL_AUDIO_DRIVER") is null)
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "pipewire,pulseaudio"u8);
        // On failure the stream stays null, which leaves the sounds to Step.
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return;
        var spec = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = Mixer.rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &spec, &Feed, 0);
        // SDL opens the device paused, so Feed gets no calls for playback until it is resumed.
        if (stream is not null) SDL_ResumeAudioStreamDevice(stream);
    }

    internal static void Pause(bool paused)
    {
        if (stream is null) return;
        if (paused) SDL_PauseAudioStreamDevice(stream);
        else SDL_ResumeAudioStreamDevice(stream);
    }

    internal static void Close()
    {
        SDL_DestroyAudioStream(stream);
        stream = null;
    }

    /// <summary>Without a device the sounds pass in the game's own time.</summary>
    internal static void Step()
    {
        if (stream is not null) return;
        // A step of 1/32 s makes 1500 pairs, so 3000 samples, which Tell passes on as 2048 and
        // 952. Doubling after the cast keeps the count even.
        if (listener is null) Mixer.Skip(Time.unscaledStep);
        else Tell(listener, (int)(Time.unscaledStep * Mixer.rate) * 2);
    }

    private static void Tell(Action<ReadOnlySpan<float>> heard, int samples)
    {
        for (int size; samples > 0; samples -= size)
        {
            size = Math.Min(samples, buffer.Length);
            Mixer.Mix(buffer.AsSpan(0, size));
            heard(buffer.AsSpan(0, size));
        }
    }

    /// <summary>
    /// ALSA names its playback nodes with a final p, such as pcmC0D0p, and those for recording with
    /// a c.
    /// </summary>
    private static bool HasCard() => Directory.Exists("/dev/snd") && Directory.EnumerateFiles("/dev/snd", "pcm*p").Any();

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint _, SDL_AudioStream* into, int wanted, int total)
    {
        while (wanted > 0)
        {
            // SDL counts in bytes, and the Mixer needs whole pairs: 12 bytes are 3 floats, so 4
            // are mixed and the count ends at -4.
            var part = buffer.AsSpan(0, Math.Min(buffer.Length, (wanted / sizeof(float) + 1) & ~1));
            Mixer.Mix(part);
            fixed (float* samples = part) SDL_PutAudioStreamData(into, (nint)samples, part.Length * sizeof(float));
            wanted -= part.Length * sizeof(float);
        }
    }
}
