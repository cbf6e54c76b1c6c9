using System.Collections.Concurrent;
using static Sounds.Voice;

namespace Sounds;

/// <summary>
/// The parts of which a band is made. Rhythms are written by steps and go round: "x" a hit, "o" a soft one, "." none.
/// </summary>
internal static class Band
{
    private const double soft = -6;

    private static readonly ConcurrentDictionary<(Func<double, double, Note>, int, double), Note> played = [];

    /// <summary>All tones of each chord, held for its bar.</summary>
    public static Part Chords(Func<double, double, Note> instrument, Sound sound, int lowest = -16, int voices = 3) => (section, stage) =>
    {
        for (var bar = 0; bar < section.chords.Count; bar++)
            for (var voice = 0; voice < voices; voice++)
                stage.Play(
                    Get(instrument, section.chords[bar].Tone(voice, lowest), section.bar * stage.step), bar * section.bar,
                    sound with { pan = (voice % 3 - 1) * 0.4 }, -3);
    };

    /// <summary>Chords on the hits of a rhythm.</summary>
    public static Part Strokes(Func<double, double, Note> instrument, string rhythm, Sound sound, int lowest = -9) => (section, stage) =>
        Each(section, rhythm, (step, length, hit) =>
        {
            for (var voice = 0; voice < 3; voice++)
                stage.Play(Get(instrument, section.ChordAt(step).Tone(voice, lowest), length * stage.step * 0.8), step, sound,
                    hit == 'o' ? soft : 0);
        });

    /// <summary>The root on "x" and "o", its octave on "8", its fifth on "5".</summary>
    public static Part Bass(Func<double, double, Note> instrument, string rhythm, Sound sound) => (section, stage) =>
        Each(section, rhythm, (step, length, hit) =>
        {
            var root = section.ChordAt(step).root;
            var note = (root > 0 ? root - 12 : root) - 24 + (hit == '8' ? 12 : hit == '5' ? 7 : 0);
            stage.Play(Get(instrument, note, length * stage.step * 0.92), step, sound, hit == 'o' ? soft : 0);
        });

    /// <summary>Tones of the chord one after the other: "0" is the lowest.</summary>
    public static Part Run(Func<double, double, Note> instrument, string rhythm, Sound sound, int lowest = -4) => (section, stage) =>
        Each(section, rhythm, (step, length, hit) =>
            stage.Play(
                Get(instrument, section.ChordAt(step).Tone(hit - '0', lowest), Math.Min(length, 3) * stage.step), step,
                sound with { pan = (hit - '0') % 2 == 0 ? -0.45 : 0.45 }));

    public static Part Melody(Func<double, double, Note> instrument, Sound sound, int octave = 0) => (section, stage) =>
    {
        foreach (var tone in section.melody)
            stage.Play(Get(instrument, tone.note + octave * 12, tone.length * stage.step * 0.95), tone.step, sound);
    };

    /// <summary>A second voice below the melody, on the next tone of the chord that is at least a third away.</summary>
    public static Part Harmony(Func<double, double, Note> instrument, Sound sound) => (section, stage) =>
    {
        foreach (var tone in section.melody)
        {
            var note = Enumerable.Range(3, 7).Select(below => tone.note - below)
                .First(note => section.ChordAt(tone.step).tones.Any(of => (note - section.ChordAt(tone.step).root - of) % 12 == 0));
            stage.Play(Get(instrument, note, tone.length * stage.step * 0.95), tone.step, sound);
        }
    };

    public static Part Beat(Note drum, string rhythm, double volume, double pan = 0, double room = 0.08) => (section, stage) =>
        Each(section, rhythm, (step, _, hit) => stage.Play(drum, step, new Sound(volume, room, 0, pan), hit == 'o' ? soft : 0));

    /// <summary>Drums that lead from the last bar into the next section, which begins with a crash.</summary>
    public static Part Fill(double volume) => (section, stage) =>
    {
        var first = section.steps - section.bar / 2;
        foreach (var (i, drum) in new[] { Drum.snare, Drum.snare, Drum.highTom, Drum.highTom, Drum.lowTom, Drum.lowTom }.Index())
            stage.Play(drum, first + 2 + i, new Sound(volume, 0.25, 0, 0.5 - i * 0.2), i % 2 * -2);
        stage.Play(Drum.crash, section.steps, new Sound(volume - 7, 0.2));
    };

    private static Note Get(Func<double, double, Note> instrument, int note, double seconds) =>
        played.GetOrAdd((instrument, note, Math.Round(seconds, 3)), key => key.Item1(Pitch(key.Item2), key.Item3));

    private static void Each(Section section, string rhythm, Action<int, int, char> hit)
    {
        for (var step = 0; step < section.steps; step++)
        {
            var at = step % rhythm.Length;
            if (rhythm[at] == '.') continue;
            var length = 1;
            while (at + length < rhythm.Length && rhythm[at + length] == '.') length++;
            hit(step, Math.Min(length, section.steps - step), rhythm[at]);
        }
    }
}
