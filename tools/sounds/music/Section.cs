namespace Sounds;

/// <summary>Some bars of a piece: a chord for each, and the melody above them.</summary>
/// <remarks>A note is written "f#5:6", six steps long, a rest "-:4"; a bar line ends each bar.</remarks>
internal sealed class Section
{
    private static readonly Dictionary<string, int[]> kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["sus"] = [0, 5, 7],
        ["add9"] = [0, 4, 7, 14],
        ["m9"] = [0, 3, 10, 14],
        ["dim"] = [0, 3, 6],
        ["5"] = [0, 7],
    };

    public IReadOnlyList<Chord> chords { get; }
    public IReadOnlyList<Tone> melody { get; }

    /// <summary>The steps of a bar.</summary>
    public int bar { get; }

    public int steps => bar * chords.Count;

    public Section(int bar, string chords, string melody = "")
    {
        this.bar = bar;
        this.chords = [.. chords.Split(' ').Select(ReadChord)];
        this.melody = melody == "" ? [] : [.. ReadMelody(melody)];
    }

    /// <summary>Half tones above the A of 440.</summary>
    internal sealed record Chord(int root, int[] tones)
    {
        /// <summary>Its tones in the octave that begins at the given one, from below, and then those above.</summary>
        public int Tone(int index, int lowest)
        {
            var near = tones.Select(tone => lowest + Modulo(root + tone - lowest)).Order().ToArray();
            return near[Modulo(index, near.Length)] + 12 * (int)Math.Floor((double)index / near.Length);
        }
    }

    /// <summary>A note of the melody, with its place and length in steps.</summary>
    internal readonly record struct Tone(int step, int length, int note);

    public Chord ChordAt(int step) => chords[step / bar % chords.Count];

    private static Chord ReadChord(string name)
    {
        var letters = name.Length > 1 && name[1] is '#' or 'b' ? 2 : 1;
        return kinds.TryGetValue(name[letters..], out var tones)
            ? new Chord(ReadLetter(name[..letters].ToLowerInvariant()), tones)
            : throw new FormatException($"{name} is no chord");
    }

    private IEnumerable<Tone> ReadMelody(string text)
    {
        var bars = text.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        if (bars.Length != chords.Count)
            throw new FormatException($"{bars.Length} bars of melody stand over {chords.Count} chords: {text}");
        for (var i = 0; i < bars.Length; i++)
        {
            var step = i * bar;
            foreach (var word in bars[i].Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                var colon = word.IndexOf(':');
                var length = int.Parse(word[(colon + 1)..]);
                if (word[0] != '-') yield return new Tone(step, length, ReadLetter(word[..(colon - 1)]) + (word[colon - 1] - '4') * 12);
                step += length;
            }
            if (step != (i + 1) * bar) throw new FormatException($"This bar has {step - i * bar} steps in place of {bar}: {bars[i]}");
        }
    }

    private static int ReadLetter(string name) =>
        "c d ef g a b".IndexOf(name[0]) - 9 + (name.EndsWith('#') ? 1 : name.Length > 1 ? -1 : 0);

    private static int Modulo(int value, int by = 12) => (value % by + by) % by;
}
