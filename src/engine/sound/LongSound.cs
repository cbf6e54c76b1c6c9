using NVorbis;

namespace Orrery;

/// <summary>Reads a long piece while it plays, since all its samples would take tens of megabytes.</summary>
/// <param name="size">How many frames are held at once.</param>
internal sealed class LongSound(VorbisReader vorbis, int size)
{
    internal const int usual = 4096;

    private readonly float[] part = new float[Math.Min(size, usual) * vorbis.Channels];
    private readonly int channels = vorbis.Channels;
    private int count;

    /// <summary>The frames from <see cref="first"/> on.</summary>
    internal short[] samples { get; } = new short[size * vorbis.Channels];

    internal int first { get; private set; }

    /// <summary>Makes a frame and the next one readable.</summary>
    internal void Show(int frame)
    {
        var end = first + count;
        if (frame >= first && frame + 1 < end) return;
        if (frame == end - 1)
        {
            samples.AsSpan((count - 1) * channels, channels).CopyTo(samples);
            count = 1;
        }
        else
        {
            if (frame != end) GoTo(frame, end);
            count = 0;
        }
        first = frame;
        Fill();
    }

    /// <summary>Reads on until there: after a jump into the middle of some files the decoder fails or never returns.</summary>
    private void GoTo(int frame, int from)
    {
        if (frame < from)
        {
            vorbis.SeekTo(0);
            from = 0;
        }
        while (from < frame)
        {
            var read = vorbis.ReadSamples(part.AsSpan(0, Math.Min((frame - from) * channels, part.Length)));
            if (read == 0) return;
            from += read / channels;
        }
    }

    private void Fill()
    {
        while (count < size)
        {
            var wanted = Math.Min((size - count) * channels, part.Length);
            var read = vorbis.ReadSamples(part.AsSpan(0, wanted));
            if (read == 0) break;
            for (var i = 0; i < read; i++) samples[count * channels + i] = (short)(Math.Clamp(part[i], -1, 1) * short.MaxValue);
            count += read / channels;
        }
        // A file that ends too early ends in silence.
        samples.AsSpan(count * channels).Clear();
        count = size;
    }
}
