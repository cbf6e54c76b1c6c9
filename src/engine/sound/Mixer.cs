namespace Orrery;

/// <summary>Adds up all that is being played. The sound device takes it from a thread of its own.</summary>
internal static class Mixer
{
    /// <summary>Pairs of samples a second.</summary>
    internal const int rate = 48000;

    /// <summary>More at once would be noise; of those beyond, only the time passes.</summary>
    private const int mostHeard = 32;

    /// <summary>
    /// Seconds over which copies of a sound are strewn that begin together, such as the shots of a group: at the same moment they would add
    /// up to one shot that drowns all else, and at even distances they hum.
    /// </summary>
    private const float spread = 0.017f;

    private static readonly Lock gate = new();
    private static readonly List<Voice> voices = [];
    private static readonly Stack<Voice> free = [];

    private static readonly Comparison<Voice> importantFirst = (a, b) => (a.source.priority, a.turn).CompareTo((b.source.priority, b.turn));

    static Mixer() => Engine.OnReset(() =>
    {
        lock (gate) voices.Clear();
    });

    internal static void Play(AudioSource source, AudioClip clip, bool oneShot, float scale = 1, float delay = 0)
    {
        lock (gate)
        {
            if (!oneShot) StopWhere(source, oneShots: false);
            var voice = free.TryPop(out var used) ? used : new Voice();
            voice.Begin(source, clip, oneShot, scale, delay + (IsNew(clip) ? LookRandom.Range(0, spread) : 0));
            voices.Add(voice);
        }
    }

    internal static void Stop(AudioSource source)
    {
        lock (gate) StopWhere(source, oneShots: true);
    }

    internal static bool IsPlaying(AudioSource source)
    {
        lock (gate)
            foreach (var voice in voices)
                if (ReferenceEquals(voice.source, source) && !voice.isStopped && !voice.isOver) return true;
        return false;
    }

    /// <summary>Lets time pass where no device takes the sound.</summary>
    internal static void Skip(double seconds)
    {
        lock (gate)
        {
            foreach (var voice in voices) voice.Skip(seconds);
            Clear();
        }
    }

    /// <summary>Fills a buffer with pairs of left and right.</summary>
    internal static void Mix(Span<float> into)
    {
        into.Clear();
        lock (gate)
        {
            if (voices.Count > mostHeard) voices.Sort(importantFirst);
            for (var i = 0; i < voices.Count; i++)
                if (i < mostHeard) voices[i].Mix(into);
                else voices[i].Skip(into.Length / 2.0 / rate);
            Clear();
        }
        foreach (ref var sample in into) sample = Rounded(sample);
    }

    // What is too loud is bent, since cut peaks rattle.
    private static float Rounded(float sample)
    {
        const float straight = 0.7f;
        var over = MathF.Abs(sample) - straight;
        return over <= 0 ? sample : MathF.CopySign(straight + (1 - straight) * MathF.Tanh(over / (1 - straight)), sample);
    }

    private static bool IsNew(AudioClip clip)
    {
        foreach (var voice in voices)
            if (voice.IsNew(clip)) return true;
        return false;
    }

    private static void StopWhere(AudioSource source, bool oneShots)
    {
        foreach (var voice in voices)
            if (ReferenceEquals(voice.source, source) && (oneShots || voice.isMain)) voice.isStopped = true;
    }

    private static void Clear()
    {
        for (var i = voices.Count - 1; i >= 0; i--)
        {
            if (!voices[i].isOver) continue;
            free.Push(voices[i]);
            voices.RemoveAt(i);
        }
    }
}
