/*
 * Checks the mixer by ear: a source plays a clip, Mixer.Mix fills a buffer and the tests look at
 * the levels in it. Most clips hold one steady level, so a level heard tells which sounds play and
 * how loud each is. Time passes for the mixer with the frames asked of it, so the order and length
 * of the Heard calls matter, even where their result is dropped.
 */
using System.Buffers.Binary;

namespace EngineTests;

public class SoundTests
{
    private readonly AudioSource source;

    public SoundTests()
    {
        Engine.Restart();
        source = new SceneObject("source").Add<AudioSource>();
        // 4800 frames at 48000 a second last 0.1 s.
        source.clip = Steady(0.25f, 4800);
    }

    /// <summary>A clip of one unchanging level, which shows how it was mixed.</summary>
    private static AudioClip Steady(float level, int frames)
    {
        // A WAV file in memory: 44 bytes of header, then one 16-bit sample for each frame.
        var file = new byte[44 + frames * 2];
        "RIFF"u8.CopyTo(file);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(4), file.Length - 8);
        "WAVEfmt "u8.CopyTo(file.AsSpan(8));
        // Some numbers hold two 16-bit fields, the lower half first: 1 | 1 << 16 is PCM with one
        // channel, 2 | 16 << 16 is 2 bytes a frame with 16 bits a sample.
        ReadOnlySpan<int> format = [16, 1 | 1 << 16, 48000, 96000, 2 | 16 << 16];
        for (var i = 0; i < format.Length; i++) BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(16 + i * 4), format[i]);
        "data"u8.CopyTo(file.AsSpan(36));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(40), frames * 2);
        for (var i = 0; i < frames; i++) BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(44 + i * 2), (short)(level * short.MaxValue));
        return AudioClip.Read(file, "steady");
    }

    /// <summary>The level at the end of the next so many frames.</summary>
    private static float Heard(int frames = 480)
    {
        // Two floats for each frame, left and right. Only the last frame is looked at, so a swell
        // or fade before it goes unnoticed.
        var buffer = new float[frames * 2];
        Mixer.Mix(buffer);
        Assert.Equal(buffer[^2], buffer[^1]);
        return MathF.Round(buffer[^1], 2);
    }

    [Fact]
    public void ASourcePlaysItsClipToTheEnd()
    {
        Assert.Equal(0.1f, source.clip!.length, 4);
        source.Play();
        Assert.Equal(0.25f, Heard(4800));
        Assert.Equal((0f, false), (Heard(), source.isPlaying));
        source.loop = true;
        source.Play();
        // 9700 frames are two rounds of 4800 and 100 frames of a third.
        Assert.Equal(0.25f, Heard(9700));
        source.Stop();
        Assert.False(source.isPlaying);
        // Lets the sound die away after Stop; only the stretch after this one must be silent.
        Heard();
        Assert.Equal(0, Heard());
    }

    [Fact]
    public void VolumesAddUpAndFollowTheirSource()
    {
        source.Play();
        source.PlayOneShot(source.clip!);
        source.PlayOneShot(source.clip!, 0.4f);
        // 0.25 + 0.25 + 0.4 * 0.25 = 0.6. It takes 960 frames because copies of one clip do not
        // all begin at once.
        Assert.Equal(0.6f, Heard(960));
        source.volume = 0.5f;
        Assert.Equal(0.3f, Heard());
        source.mute = true;
        Assert.Equal(0, Heard());
        source.mute = false;
        source.volume = 2;
        source.Play();
        // At volume 2 the three would add up to 1.2, but the mix stays below 1.
        Assert.InRange(Heard(), 0.8f, 0.99f);
    }

    [Fact]
    public void CopiesThatBeginTogetherAreStrewn()
    {
        for (var i = 0; i < 3; i++) source.PlayOneShot(source.clip!, 0.4f);
        // Each copy gives 0.1. In the first frame only one has begun, and by frame 817 all three
        // have. A fourth that comes later begins without delay.
        Assert.Equal(0.1f, Heard(1));
        Assert.Equal(0.3f, Heard(816));
        source.PlayOneShot(source.clip!, 0.4f);
        Assert.Equal(0.4f, Heard(1));
    }

    [Fact]
    public void ALoopSwellsWhereItBegins()
    {
        source.loop = true;
        source.Play();
        var buffer = new float[960];
        Mixer.Mix(buffer);
        Assert.Equal(0, buffer[0]);
        // Index 480 is the left side of frame 240, halfway through the swell, where about half of
        // 0.25 is heard.
        Assert.InRange(buffer[480], 0.1f, 0.15f);
        Assert.Equal(0.25f, Heard());
    }

    [Fact]
    public void ADelayedOneComesLaterAndTheSwitchEndsAll()
    {
        // 0.02 s are 960 frames: the first 480 are silent, though the source already counts as
        // playing, and the next 960 reach into the clip.
        source.PlayDelayed(0.02f);
        Assert.Equal((0f, true), (Heard(), source.isPlaying));
        Assert.Equal(0.25f, Heard(960));
        source.sceneObject.SetActive(false);
        Heard();
        Assert.Equal((0f, false), (Heard(), source.isPlaying));
        source.playOnStart = true;
        source.sceneObject.SetActive(true);
        Assert.True(source.isPlaying);
        // Six frames make 0.12 s, longer than the clip, so it ends by the engine's frames without
        // a call to Mix here.
        for (var i = 0; i < 6; i++) Engine.Frame(0.02f);
        Assert.False(source.isPlaying);
    }

    [Fact]
    public void OfTooManyTheImportantAreHeard()
    {
        var other = new SceneObject("other").Add<AudioSource>();
        other.priority = 0;
        // The silent clips take up the places first. The later sound is heard only because
        // priority 0 goes before theirs.
        for (var i = 0; i < 100; i++) source.PlayOneShot(Steady(0, 4800));
        other.PlayOneShot(source.clip!);
        Heard();
        Assert.Equal(0.25f, Heard());
    }

    [Fact]
    public void AMusicThatIsReadWhileItPlaysGoesRoundWithoutASeam()
    {
        var file = File.ReadAllBytes("files/phrase.ogg");
        var (whole, asItPlays) = (new float[400_000], new float[400_000]);
        source.loop = true;
        foreach (var (clip, into) in new[] { (AudioClip.Read(file, "whole"), whole), (AudioClip.ReadVorbis(file, "long", asItPlays: true), asItPlays) })
        {
            source.clip = clip;
            source.Play();
            // Mixes 500 frames at a time, so that the clip read in parts has to fetch more between
            // the calls.
            for (var i = 0; i < into.Length; i += 1000) Mixer.Mix(into.AsSpan(i, 1000));
            source.Stop();
            // Takes up the fading end, which would otherwise run into the second recording.
            Heard();
        }
        Assert.True(whole.Zip(asItPlays, (a, b) => Math.Abs(a - b)).Max() < 0.01f);
    }

    [Fact]
    public void AMusicThatIsReadWhileItPlaysIsFoundAgainAtAnyPlace()
    {
        var file = File.ReadAllBytes("files/phrase.ogg");
        var (whole, clip) = (AudioClip.Read(file, "whole"), AudioClip.ReadVorbis(file, "long", asItPlays: true));
        // The places jump from the end to the start and on again, so the reader must also go back.
        foreach (var frame in new[] { clip.frames - 100, 7, clip.frames / 2, clip.frames - 2 })
        {
            clip.reader!.Show(frame);
            // The samples are only a window of the clip that begins at the reader's first frame,
            // so the index counts from there.
            var sample = clip.samples[(frame - clip.reader.first) * clip.channels];
            Assert.InRange(sample - whole.samples[frame * clip.channels], -2, 2);
        }
    }

    [Fact]
    public void OggFilesAreReadAndOthersRefused()
    {
        var tone = AudioClip.Read(File.ReadAllBytes("files/tone.ogg"), "tone");
        Assert.Equal(0.25f, tone.length, 3);
        source.PlayOneShot(tone);
        var buffer = new float[9600];
        Mixer.Mix(buffer);
        Assert.InRange(buffer.Max(), 0.45f, 0.55f);
        Assert.Throws<InvalidDataException>(() => AudioClip.Read("nothing"u8, "broken"));
        // The right opening mark is not enough: a file that breaks off after it is refused with
        // the same exception.
        Assert.Throws<InvalidDataException>(() => AudioClip.Read("OggS and nothing"u8, "broken"));
    }
}
