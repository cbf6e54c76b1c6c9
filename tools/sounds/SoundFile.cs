using OggVorbisEncoder;

namespace Sounds;

/// <summary>Writes sounds as the game loads them.</summary>
internal static class SoundFile
{
    private const int part = 4096;

    /// <summary>What the encoder swallows at the end.</summary>
    private const int lost = 1024;

    /// <summary>Writes a short sound for both ears alike, which is loaded at once.</summary>
    public static void WriteWave(string path, Tape tape)
    {
        // A dull sound needs only every second sample.
        var step = IsDull(tape.left) ? 2 : 1;
        var samples = tape.left.Where((_, i) => i % step == 0).Select(sample => (short)(sample * short.MaxValue)).ToArray();
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        file.Write(36 + samples.Length * 2);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)1);
        file.Write(Tape.rate / step);
        file.Write(Tape.rate / step * 2);
        file.Write((short)2);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(samples.Length * 2);
        foreach (var sample in samples) file.Write(sample);
    }

    /// <summary>Whether the samples between could as well be guessed.</summary>
    private static bool IsDull(float[] samples)
    {
        double all = 0, missed = 0;
        for (var i = 1; i < samples.Length - 1; i++)
        {
            all += samples[i] * samples[i];
            missed += Math.Pow(samples[i] - (samples[i - 1] + samples[i + 1]) / 2, 2);
        }
        return missed < all * 0.0005;
    }

    /// <summary>Writes music, which is read while it plays.</summary>
    /// <param name="quality">From 0 to 1; 0.1 gives some 80 kbit a second.</param>
    public static void WriteVorbis(string path, Tape tape, float quality)
    {
        using var file = File.Create(path);
        // A piece that goes round goes on with its beginning.
        float[][] channels = [[.. tape.left, .. tape.left.Take(lost)], [.. tape.right, .. tape.right.Take(lost)]];
        var length = channels[0].Length;
        var info = VorbisInfo.InitVariableBitRate(2, Tape.rate, quality);
        // The same sounds always give the same file.
        var stream = new OggStream(1);
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        Flush(stream, file, all: true);

        var state = ProcessingState.Create(info);
        for (int done = 0, size; done < length; done += size)
        {
            size = Math.Min(part, length - done);
            state.WriteData([.. channels.Select(channel => channel[done..(done + size)])], size);
            TakePackets(state, stream, file);
        }
        state.WriteEndOfStream();
        TakePackets(state, stream, file);
        Flush(stream, file, all: true);
    }

    private static void TakePackets(ProcessingState state, OggStream stream, Stream file)
    {
        while (!stream.Finished && state.PacketOut(out var packet))
        {
            stream.PacketIn(packet);
            Flush(stream, file, all: false);
        }
    }

    private static void Flush(OggStream stream, Stream file, bool all)
    {
        while (stream.PageOut(out var page, all))
        {
            file.Write(page.Header);
            file.Write(page.Body);
        }
    }
}
