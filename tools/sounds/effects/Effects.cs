/*
 * Builds the battle sounds and holds the tone makers that the interface sounds use too. A table
 * entry keeps a volume and a function from variant number to Tape; the function creates a blank
 * tape, lays voices on it with Tape.Add and returns it. Voices are functions of the seconds since
 * their own start, mostly given their loudness curve by Shaped. Variants differ through Shift and
 * seeded generators, but Voice.Noise draws from one shared generator, so its exact samples also
 * depend on what was rendered before.
 */
using static Sounds.Voice;

namespace Sounds;

/// <summary>
/// The short sounds, by name. Their volume in percent goes into the name of the file; at 100 all are equally loud to the ear.
/// </summary>
internal static partial class Effects
{
    /// <param name="volume">Battles play at a quarter of it.</param>
    /// <param name="render">Makes the variant with the given number, from 0 on.</param>
    /// <param name="variants">What is heard again and again needs some.</param>
    internal sealed record Effect(int volume, Func<int, Tape> render, int variants = 1);

    /// <summary>
    /// Entries that pass the variant on give it to pitch, fade or a random seed. Raising the number
    /// of variants needs no other change here, as the makers accept any number from 0 on.
    /// </summary>
    private static readonly Dictionary<string, Effect> battle = new()
    {
        ["FireNormal"] = new(130, variant => Shot(variant, 1350, 0.045), 6),
        ["FireFlash"] = new(140, Crackle, 3),
        ["FireIon"] = new(150, Ion, 3),
        ["FireLance"] = new(115, Beam, 2),
        ["EffectHit"] = new(70, Clank, 6),
        ["EffectAOE"] = new(290, variant => Boom(variant, 1, 0.26, 3200), 3),
        ["EffectExplode"] = new(280, variant => Boom(variant, 0.8, 0.17, 4200), 5),
        ["BattleBossDead"] = new(280, variant => Boom(variant, 2.4, 0.6, 3600).Echo(0.21, 0.5)),
        ["SkillCast"] = new(70, _ => Rise(0.9, 220, 880)),
        ["Summon"] = new(60, _ => Rise(0.7, 330, 990)),
        ["BattleBaseBeAttacked"] = new(60, _ => Alarm(1.2, 880, 660)),
        ["BattleBossAttack"] = new(75, _ => Alarm(1.6, 330, 247)),
        ["BattleChl0"] = new(60, _ => Notes(0.1, 0.25, 5, 12).Echo(0.15, 0.3)),
        ["BattleChl1"] = new(60, _ => Notes(0.1, 0.25, 8, 15).Echo(0.15, 0.3)),
        ["BattleChl2"] = new(60, _ => Notes(0.1, 0.25, 12, 17).Echo(0.15, 0.3)),
        ["BattleSupport"] = new(65, _ => Notes(0.12, 0.35, 5, 12, 17).Echo(0.15, 0.4)),
        ["BattleWin"] = new(100, _ => Fanfare(0.15, 5, 5, 5, 12, 9, 12, 17)),
        ["BattleLose"] = new(80, _ => Fanfare(0.3, 12, 10, 8, 5)),
        ["DialogAlienBoss"] = new(70, _ => Notes(0.16, 0.3, -7, -6, -12).Echo(0.2, 0.4)),
        ["DialogType"] = new(20, _ => new Tape(0.07).Add(0, 0.02, Shaped(Noise(_ => 4500), 0.004))),
    };

    /// <summary>
    /// Pluck is 0 at the start, which avoids a click, and falls to about 37 percent after each
    /// further fade. A voice should therefore get a length of several fades, or its end is cut
    /// while still loud.
    /// </summary>
    private static Func<double, double> Shaped(Func<double, double> voice, double fade, double volume = 1) =>
        t => voice(t) * Pluck(t, fade) * volume;

    /// <summary>The same sound never comes twice in a row: each variant is a little higher or lower, from -1 to 1.</summary>
    private static double Shift(int variant) => variant * 0.618 % 1 * 2 - 1;

    /// <summary>
    /// Three layers: a falling triangle for the body, a shorter sine about an octave above it, and
    /// a burst of noise that grows duller.
    /// </summary>
    private static Tape Shot(int variant, double pitch, double fade)
    {
        // Variants 0, 1, 2 and 3 give about -1, 0.24, -0.53 and 0.71, so neighbours lie well
        // apart.
        var shift = Shift(variant);
        // For a pitch of 1350, variant 0 starts at 1053 and variant 1 at about 1420.
        var from = pitch * (1 + shift * 0.22);
        // Cycles through 0.16, 0.19 and 0.22 seconds.
        var length = 0.16 + variant % 3 * 0.03;
        return new Tape(length)
            .Add(0, length, Shaped(Slide(from, from * 0.24, fade * (1 + shift * 0.2), Triangle), fade, 0.8))
            .Add(0, length, Shaped(Slide(from * 2.02, from * 0.5, fade * 0.6, Sine), fade * 0.5, 0.35))
            .Add(0, length, Shaped(Noise(t => 7000 * Math.Exp(-t / 0.05)), fade * (0.5 + variant % 2 * 0.4), 0.9));
    }

    /// <summary>
    /// Sparks at uneven intervals over a hum that flutters 47 times a second.
    /// </summary>
    private static Tape Crackle(int variant)
    {
        const double length = 0.36;
        // Seeded by the variant, so the spacing and fades of the sparks repeat from run to run. An
        // extra draw in the loop would change the later ones.
        var random = new Random(variant);
        var tape = new Tape(length);
        // Sparks follow after 12 to 52 milliseconds and grow weaker. The last starts before 0.288
        // seconds and lasts 0.05, so it ends within the tape.
        for (var at = 0.0; at < length * 0.8; at += 0.012 + random.NextDouble() * 0.04)
            tape.Add(at, 0.05, Shaped(Noise(_ => 8000), 0.006 + random.NextDouble() * 0.01, 1 - at / length));
        var hum = Saw(190 * (1 + Shift(variant) * 0.12));
        return tape.Add(0, length, Shaped(t => hum(t) * (0.6 + 0.4 * Sine(47 * t)), 0.12, 0.5));
    }

    private static Tape Ion(int variant)
    {
        // Variant 0 gives 357, and no variant goes beyond 483.
        var pitch = 420 * (1 + Shift(variant) * 0.15);
        // Phases count in whole turns, because Sine multiplies by Tau. The inner sine thus pushes
        // the tone by up to 0.9 of a turn at first, and the sound clears as that push dies away.
        return new Tape(0.42).Add(0, 0.42, Shaped(t => Sine(pitch * t + 0.9 * Sine(pitch * 1.5 * t) * Math.Exp(-t / 0.08) + 3 * t * t),
            0.13))
            .Add(0, 0.42, Shaped(Noise(t => 900 + 5000 * t), 0.09, 0.6));
    }

    private static Tape Beam(int variant)
    {
        // Swell, not Pluck, shapes this sound: it is full after 0.03 seconds, holds until 0.35 and
        // then fades to the end.
        const double length = 0.75;
        var pitch = 130 * (1 + Shift(variant) * 0.08);
        // The second saw is 0.7 percent higher; the two drift in and out of step, which makes the
        // tone shimmer.
        var (one, other) = (Saw(pitch), Saw(pitch * 1.007));
        var air = Noise(_ => 6000);
        return new Tape(length).Add(0, length,
            t => (one(t) + other(t) + 0.5 * Sine(pitch * 8 * t + Sine(13 * t)) + 0.4 * air(t)) * Swell(t, length, 0.03, 0.4));
    }

    private static Tape Clank(int variant)
    {
        var pitch = 760 * (1 + Shift(variant) * 0.35);
        // The ratios 1.58 and 2.76 are not whole numbers, so the partials don't merge into one
        // clear note and it rings like metal.
        double Metal(double t) => Sine(pitch * t) + 0.7 * Sine(pitch * 1.58 * t) + 0.5 * Sine(pitch * 2.76 * t);
        // The noise edge falls from 8000 to 2400 at 0.14 seconds. It would drop below zero after
        // 0.2, where the filter no longer settles, so a longer sound needs another curve.
        return new Tape(0.14).Add(0, 0.14, Shaped(Metal, 0.022 + variant % 3 * 0.006, 0.5)).Add(0, 0.14,
            Shaped(Noise(t => 8000 - 40000 * t), 0.016));
    }

    /// <summary>A blow, the fire after it and the splinters, most of it in the middle, which small loudspeakers play.</summary>
    private static Tape Boom(int variant, double length, double fade, double edge)
    {
        var shift = Shift(variant);
        var random = new Random(variant);
        // With an edge of 3200, variant 0 starts near 2590 and sinks towards 350, so the fire
        // darkens as it burns.
        var fire = Noise(t => 350 + edge * (1 + shift * 0.3) * Math.Exp(-t / (fade * 0.7)));
        // Tanh presses the amplified noise against 1, which makes it dense and rough but keeps it
        // within bounds before it fades.
        var tape = new Tape(length)
            .Add(0, length, Shaped(t => Math.Tanh(fire(t) * 5), fade * (1 + shift * 0.2)))
            .Add(0, length, Shaped(Slide(210 * (1 + shift * 0.2), 52, fade * 0.3, Sine), fade * 0.7, 0.9));
        // Seven splinters start between 0.04 and 0.04 + 1.5 fades, with random loudness. Start is
        // drawn before volume; swapping them changes the variants.
        for (var i = 0; i < 7; i++)
            tape.Add(0.04 + random.NextDouble() * fade * 1.5, 0.08, Shaped(Noise(_ => 5000), 0.012, 0.9 * random.NextDouble()));
        return tape;
    }

    private static Tape Rise(double length, double from, double to)
    {
        var air = Noise(t => 1500 + 5000 * t / length);
        // The phase is the sum of the pitch over time, hence the half. Without it, a rise from 220
        // to 880 would end at 1540.
        double Phase(double t) => (from + (to - from) * t / length / 2) * t;
        return new Tape(length)
            .Add(0, length, t => (Sine(Phase(t)) + 0.5 * Sine(Phase(t) * 1.5) + 0.25 * Sine(Phase(t) * 3)) * Swell(t, length, 0.1,
                0.25) * 0.6)
            .Add(0, length, t => air(t) * Swell(t, length, length * 0.8, 0.1) * 0.7);
    }

    /// <summary>
    /// With a fade of 0.02, the tone is down to about 1 percent when the tape ends; a much longer
    /// fade needs a longer tape.
    /// </summary>
    private static Tape Tap(double pitch, double fade) =>
        new Tape(0.09).Add(0, 0.09, Shaped(t => Sine(pitch * t), fade)).Add(0, 0.02, Shaped(Noise(_ => 5000), 0.004, 0.6));

    /// <summary>Half tones above the A of 440, struck like small bells.</summary>
    private static Tape Notes(double step, double fade, params int[] notes)
    {
        // Notes ring for four fades, down to about 2 percent, and may overlap. The last one ends a
        // step before the tape does.
        var tape = new Tape(step * notes.Length + fade * 4);
        for (var i = 0; i < notes.Length; i++)
        {
            var pitch = Pitch(notes[i]);
            // The extra decay applies to the top partial alone, so the strike is bright and the
            // rest mellow.
            double Bell(double t) => Sine(pitch * t) + 0.35 * Sine(pitch * 2 * t) + 0.2 * Sine(pitch * 3.01 * t) * Math.Exp(-t / 0.05);
            tape.Add(i * step, fade * 4, Shaped(Bell, fade));
        }
        return tape;
    }

    /// <summary>Horns that begin the piece which follows.</summary>
    private static Tape Fanfare(double step, params int[] notes)
    {
        // The last note starts a step before step * notes.Length and is read for step + 1.2
        // seconds, so it ends exactly with the tape.
        var tape = new Tape(step * notes.Length + 1.2);
        for (var i = 0; i < notes.Length; i++)
        {
            // Earlier notes stop a little short of the step to stay distinct; the last is held a
            // second longer.
            var length = i == notes.Length - 1 ? step + 1 : step * 0.95;
            var horn = Instruments.brass(Pitch(notes[i] - 12), length).left;
            // Lies five half tones below the brass, which itself plays an octave under the written
            // note.
            var fifth = Instruments.horn(Pitch(notes[i] - 17), length).left;
            // Reads 0.2 seconds past the held length to catch the release. The index is capped, so
            // a shorter recording repeats its last sample instead of running out of range.
            tape.Add(i * step, length + 0.2, t => horn[Math.Min((int)(t * Tape.rate),
                horn.Length - 1)] + 0.5 * fifth[Math.Min((int)(t * Tape.rate), fifth.Length - 1)]);
        }
        return tape.Echo(0.17, 0.35);
    }

    private static Tape Buzz(double length, double pitch)
    {
        var tone = Saw(pitch);
        // The last factor cuts the tone into two bursts: at 0.2 seconds, 77 milliseconds of sound
        // and 23 of silence, twice.
        return new Tape(length).Add(0, length, t => tone(t) * Swell(t, length, 0.005, 0.05) * (t % (length / 2) < length / 2.6 ? 1 : 0));
    }

    private static Tape Alarm(double length, double high, double low)
    {
        var (first, second) = (Saw(high), Saw(low));
        // The pitch changes every 0.2 seconds. The first Swell falls to zero at each change, so
        // the switch makes no click; the second shapes the whole alarm.
        return new Tape(length).Add(0, length,
            t => (t % 0.4 < 0.2 ? first(t) : second(t)) * Swell(t % 0.2, 0.2, 0.01, 0.05) * Swell(t, length, 0.02, 0.3)).Echo(0.11, 0.35);
    }
}
