/*
 * Checks how KestAudioPlayer fades a sound, using a silent clip of four seconds built in memory.
 * The constructor sets a fade-in of two seconds, a fade-out of one and a full volume of 0.8; the
 * tests then advance the engine with Run and read the source's volume.
 */
using System.Buffers.Binary;

namespace ClientTests;

public class AudioPlayerTests
{
    private readonly AudioSource source;
    private readonly KestAudioPlayer player;

    public AudioPlayerTests()
    {
        Engine.Restart();
        var host = new SceneObject("music");
        // The host stays inactive until clip, volume and fade times are set, so the components
        // start with them in place.
        host.SetActive(false);
        source = host.Add<AudioSource>();
        (source.clip, source.volume) = (Silence(seconds: 4), 0.8f);
        player = host.Add<KestAudioPlayer>();
        (player.startTime, player.endTime) = (2, 1);
        host.SetActive(true);
    }

    /// <summary>
    /// The header fills 44 bytes and the samples stay zero, at 16,000 bytes a second: four seconds
    /// make 64,044 bytes.
    /// </summary>
    private static AudioClip Silence(int seconds)
    {
        ReadOnlySpan<int> head = [0x46464952, 36 + seconds * 16000, 0x45564157, 0x20746d66, 16, 1 | 1 << 16, 8000, 16000, 2 | 16 << 16,
            0x61746164, seconds * 16000];
        var file = new byte[44 + seconds * 16000];
        for (var i = 0; i < head.Length; i++) BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(i * 4), head[i]);
        return AudioClip.Read(file, "silence");
    }

    /// <summary>
    /// Twenty frames make a second.
    /// </summary>
    private void Run(float seconds)
    {
        for (var i = 0; i < seconds * 20; i++) Engine.Frame(0.05f);
    }

    /// <summary>
    /// Halfway through the fade-in the volume is 0.4. At 3.5 seconds the closing fade is halfway
    /// too, and at 4.5 the clip is over.
    /// </summary>
    [Fact]
    public void ASoundFadesInAndOutWithItsClip()
    {
        player.Play();
        Assert.Equal((0f, true), (source.volume, source.isPlaying));
        Run(1);
        Assert.Equal(0.4f, source.volume, 2);
        Run(1.5f);
        Assert.Equal((0.8f, KestAudioPlayer.State.Playing), (source.volume, player.state));
        Run(1);
        Assert.Equal(0.4f, source.volume, 1);
        Run(1);
        Assert.Equal((0f, false, KestAudioPlayer.State.None), (source.volume, source.isPlaying, player.state));
    }

    /// <summary>
    /// Two seconds after the second start, a clip begun afresh is still at full volume, while one
    /// resumed where it stopped would be at its end.
    /// </summary>
    [Fact]
    public void ANewStartIsNeitherSilentNorCutShort()
    {
        player.startTime = 0;
        player.Play();
        Run(2);
        player.Stop();
        Run(1.5f);
        player.Play();
        Run(2);
        Assert.Equal((0.8f, true), (source.volume, source.isPlaying));
    }
}
