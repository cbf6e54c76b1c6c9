/*
 * Composes the music from chords given as note numbers. Piece walks through its chords twice and
 * lets Step add bass, brush and bells at every half beat; everything is laid on with loops: true,
 * so that the end can run on into the beginning. Ending builds the two short closing pieces from
 * the same Pad and Bell, without looping.
 */
using static Sounds.Voice;

namespace Sounds;

/// <summary>The background music: slow chords, a soft pulse and a few high notes that wander.</summary>
internal static class Music
{
    public static readonly Dictionary<string, Func<Tape>> all = new()
    {
        ["Menu"] = () =>
            Piece(beat: 0.9, chords: [[-12, -5, 0, 3], [-16, -9, -4, 0], [-9, -5, 2, 7], [-14, -7, -2, 2]], pulse: 0, wander: 0.5),
        ["Battle"] = () =>
            Piece(beat: 0.6, chords: [[-12, -5, 0, 3], [-12, -4, 0, 3], [-14, -7, -2, 2], [-17, -10, -5, 2]], pulse: 0.8, wander: 0.35),
        ["BattleBoss"] = () =>
            Piece(beat: 0.5, chords: [[-17, -10, -5, -2, 7], [-16, -9, -4, 0, 8], [-17, -10, -5, -2, 7], [-18, -11, -6, -1, 6]], pulse: 1.2, wander: 0.4),
        ["Lobby"] = () =>
            Piece(beat: 0.75, chords: [[-9, -2, 2, 7], [-12, -5, 3, 7], [-16, -9, 0, 7], [-14, -7, 2, 5]], pulse: 0.3, wander: 0.55),
        ["BattleWin"] = () => Ending([0, 4, 7, 12, 16, 19]),
        ["BattleLoss"] = () => Ending([3, 0, -4, -7, -9, -12]),
    };

    private static Tape Piece(double beat, int[][] chords, double pulse, double wander)
    {
        const int beatsPerChord = 8, rounds = 2;
        var bar = beat * beatsPerChord;
        var tape = new Tape(bar * chords.Length * rounds);
        // The seed comes from the piece itself, so each rendering gives the same notes. A draw
        // added or moved in Step changes all that follow.
        var random = new Random(chords[0][0] * 31 + (int)(beat * 100));
        for (var i = 0; i < chords.Length * rounds; i++)
        {
            var chord = chords[i % chords.Length];
            // Each chord lasts a quarter longer than its bar and overlaps the next; the last one
            // reaches past the end of the tape.
            foreach (var note in chord) tape.Add(i * bar, bar * 1.25, Pad(Pitch(note - 12), bar * 1.25), loops: true);
            for (var step = 0; step < beatsPerChord * 2; step++) Step(tape, i * bar + step * beat / 2, step, chord, pulse, wander, random);
        }
        return tape.Echo(beat * 0.75, 0.45, loops: true);
    }

    private static void Step(Tape tape, double at, int step, int[] chord, double pulse, double wander, Random random)
    {
        // Even steps fall on the beat and carry the bass, every second beat also the brush. A
        // pulse of 0 leaves out both.
        if (pulse > 0 && step % 2 == 0) tape.Add(at, 0.5, Bass(Pitch(chord[0] - 24), pulse), loops: true);
        if (pulse > 0 && step % 4 == 2) tape.Add(at, 0.1, Brush(pulse * 0.12), loops: true);
        // The chance counts per half beat: 0.5 gives about eight bells in the 16 steps of a chord.
        if (random.NextDouble() < wander) tape.Add(at, 1.6, Bell(Pitch(chord[random.Next(chord.Length)] + 12)), loops: true);
    }

    // Three waves a little out of tune, with only their lowest overtones.
    private static Func<double, double> Pad(double pitch, double length) => t =>
    {
        var sum = 0.0;
        for (var detune = -1; detune <= 1; detune++)
            for (var overtone = 1; overtone <= 4; overtone++)
                sum += Sine(pitch * overtone * (1 + detune * 0.003) * t + detune * 0.3) / (overtone * overtone);
        return sum * 0.16 * Swell(t, length, length * 0.3, length * 0.3) * (0.85 + 0.15 * Sine(t * 0.21));
    };

    private static Func<double, double> Bass(double pitch, double volume) =>
        t => (Sine(pitch * t) + 0.4 * Triangle(pitch * 2 * t)) * Pluck(t, 0.16, 0.01) * volume * 0.55;

    private static Func<double, double> Brush(double volume)
    {
        // Shared by all samples of one stroke; inside the function each sample would get a new
        // noise.
        var noise = Noise(_ => 6500);
        return t => noise(t) * Pluck(t, 0.025) * volume;
    }

    private static Func<double, double> Bell(double pitch) =>
        t => (Sine(pitch * t) + 0.3 * Sine(pitch * 2.01 * t)) * Pluck(t, 0.4, 0.006) * 0.2;

    private static Tape Ending(int[] notes)
    {
        // The sixth note starts at 1.2 s and its pad ends at 6.2, which leaves 0.8 s for the echo.
        var tape = new Tape(7);
        for (var i = 0; i < notes.Length; i++)
        {
            tape.Add(i * 0.24, 5, Pad(Pitch(notes[i] - 12), 5));
            tape.Add(i * 0.24, 2, Bell(Pitch(notes[i])));
        }
        return tape.Echo(0.36, 0.45);
    }
}
