namespace Orrery;

/// <summary>One sound that is being played.</summary>
internal sealed class Voice
{
    private static long lastTurn;

    private AudioClip clip = null!;
    private bool isOneShot;
    private float scale;
    private float loudness;
    private double place;

    internal AudioSource source { get; private set; } = null!;
    internal bool isStopped { get; set; }

    /// <summary>The voice's number in the order of all beginnings.</summary>
    internal long turn { get; private set; }

    internal bool isOver => isStopped && loudness == 0 || place >= clip.frames && !isLooping;
    internal bool isMain => !isOneShot;

    private bool isLooping => isMain && source.loop && clip.frames > 0;
    private float wanted => isStopped || source.mute ? 0 : source.volume * scale;

    internal void Begin(AudioSource from, AudioClip sound, bool oneShot, float volumeScale, float delay)
    {
        source = from;
        clip = sound;
        isOneShot = oneShot;
        scale = volumeScale;
        isStopped = false;
        turn = ++lastTurn;
        place = -delay * clip.rate;
        // A loop begins in the middle of its waves, which would click.
        loudness = isLooping ? 0 : wanted;
    }

    /// <summary>Whether it plays this clip but wasn't heard yet.</summary>
    internal bool IsNew(AudioClip sound) => ReferenceEquals(clip, sound) && place <= 0 && !isStopped;

    /// <summary>Passes the time without being heard.</summary>
    internal void Skip(double seconds)
    {
        place += seconds * clip.rate;
        if (isLooping && place >= clip.frames) place %= clip.frames;
        loudness = 0;
    }

    /// <summary>Adds its sound to pairs of left and right; changes of volume are spread over them, since jumps crackle.</summary>
    internal void Mix(Span<float> into)
    {
        var samples = clip.samples;
        var reader = clip.reader;
        var channels = clip.channels;
        var right = clip.channels > 1 ? 1 : 0;
        var step = (double)clip.rate / Mixer.rate;
        var growth = (wanted - loudness) / (into.Length / 2);
        for (var i = 0; i < into.Length; i += 2, place += step, loudness += growth)
        {
            if (place < 0) continue;
            if (place >= clip.frames)
            {
                if (!isLooping) break;
                place %= clip.frames;
            }
            var frame = (int)place;
            var next = frame + 1 < clip.frames ? frame + 1 : isLooping && reader is null ? 0 : frame;
            reader?.Show(frame);
            var first = reader?.first ?? 0;
            var a = (frame - first) * channels;
            var b = (next - first) * channels;
            var share = (float)(place - frame);
            var gain = loudness / short.MaxValue;
            into[i] += (samples[a] + (samples[b] - samples[a]) * share) * gain;
            into[i + 1] += (samples[a + right] + (samples[b + right] - samples[a + right]) * share) * gain;
        }
        loudness = wanted;
    }
}
