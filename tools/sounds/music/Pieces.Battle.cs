/*
 * Composes the battle music, one method for each piece, and returns it as a plan with nothing
 * rendered yet. A method first writes its sections, then keeps in locals the parts and drum groups
 * that several sections share, and last chains Then calls, whose order is the order of play.
 * Piece.Render later calls each part with its section and the stage. The static usings bring in
 * the makers of parts, such as Bass, and the instruments, such as bass, which differ only in case.
 */
using static Sounds.Band;
using static Sounds.Instruments;

namespace Sounds;

/// <content>The music of the battles, all with drums.</content>
internal static partial class Pieces
{
    /// <summary>
    /// Runs at 128 beats a minute, so a step lasts 60 / 128 / 4 = 0.117 s: the four bars of the
    /// opening take 7.5 s, a section of eight bars 15 s, and all seven sections 97.5 s. With no
    /// ending set it goes round, from the A under the last bar of hope to the Dm of the opening.
    /// </summary>
    private static Piece Battle()
    {
        // The melody needs one bar for each chord, so the two silent bars are written out as rests
        // of 16 steps; leaving them out would throw a FormatException.
        var opening = new Section(16, "Dm Dm Bb C", "-:16 | -:16 | d5:4 f5:4 bb5:8 | c6:4 g5:4 e5:4 c5:4");
        // The fifth from d5 to a5 is 5 to 12 in half tones above the A of 440. Each piece of the
        // string ends with a bar line, because without it the bars on both sides of the join would
        // run together and the count of bars would no longer match the chords.
        var theme = new Section(16, "Dm Bb F C Dm Bb Gm A",
            "d5:6 a5:6 g5:2 f5:2 | f5:2 g5:2 f5:4 d5:8 | c5:6 a5:6 g5:2 f5:2 | e5:4 f5:2 e5:2 c5:8 | "
            + "d5:6 a5:6 bb5:2 a5:2 | f5:2 a5:2 bb5:4 d6:8 | c6:4 bb5:4 a5:4 g5:4 | a5:8 e5:4 c#5:4");
        var hope = new Section(16, "F C Gm Dm Bb F Gm A",
            "a5:8 f5:4 g5:4 | g5:12 e5:4 | bb5:8 g5:4 a5:4 | a5:12 f5:4 | d6:8 c6:4 bb5:4 | c6:8 a5:8 | bb5:4 a5:4 g5:4 f5:4 | "
            + "e5:8 a5:8");
        // A chord lasts one bar, so one that stays for two is named twice. Eb lies a half tone
        // above Dm, with roots of -6 and -7. Most bars split their 16 steps as 3+3+2, which sets
        // the melody against the even beat of four steps.
        var clash = new Section(16, "Dm Dm Eb Eb Gm Gm A A",
            "d4:3 d4:3 f4:2 d4:3 d4:3 c4:2 | d4:3 d4:3 a4:2 g4:4 f4:4 | eb4:3 eb4:3 g4:2 eb4:3 eb4:3 d4:2 | "
            + "eb4:3 eb4:3 bb4:2 ab4:4 g4:4 | "
            + "g4:3 g4:3 bb4:2 g4:3 g4:3 f4:2 | g4:3 bb4:3 d5:2 c5:4 bb4:4 | a4:4 c#5:4 e5:4 g5:4 | a5:12 -:4");
        // A part is only a delegate and is tied to no section: the same gallop is handed the theme
        // or hope, whichever section lists it. A Sound with only a volume still sends 0.3 of
        // itself to the room, by its default.
        var gallop = Bass(bass, "x.xxx.xxx.xxx.x8", new Sound(-7));
        var drive = Run(bows, "0121012101210123", new Sound(-12, 0.25));
        var sky = Chords(strings, new Sound(-10, 0.5), -9);
        Part[] light = [Beat(Drum.kick, "x.....x.x.......", -6), Beat(Drum.hat, "x.o.x.o.x.o.x.oo", -18, 0.3),
            Beat(Drum.snare, "....x.......x...", -8)];
        // Takes the place of light where the piece should press on: its kick pattern has five
        // strokes to light's three.
        Part[] full =
        [
            Beat(Drum.kick, "x..x..x.x..x....", -5), Beat(Drum.snare, "....x..o....x..o", -6),
            Beat(Drum.hat, "x.xox.xox.xox.xo", -16, 0.3),
            Beat(Drum.openHat, "..............x.", -18, 0.3), Fill(-7),
        ];
        // Then takes its parts one by one or as a single array; the brackets are needed where a
        // drum group is spread in among them. The order within a band matters a little too: each
        // note draws its delay, up to 4 ms, and its drop in level, up to 1.2 dB, from one random
        // sequence on the stage, so adding or moving a part changes those of the notes laid down
        // after it.
        return new Piece(128) { room = 0.5 }
            .Then(opening, gallop, drive, Melody(horn, new Sound(-2, 0.4)), Beat(Drum.taiko, "x.....x.....x...", -7, room: 0.4), Fill(-8))
            .Then(theme, [gallop, drive, sky, Melody(horn, new Sound(0, 0.4)), .. light])
            .Then(theme, [gallop, drive, sky, Melody(lead, new Sound(-1, 0.3, 0.2)), Harmony(horn, new Sound(-5, 0.4)), .. full])
            .Then(hope, [Bass(bass, "x...x...x...x.8.", new Sound(-7)), Chords(strings, new Sound(-7, 0.5)),
                Melody(strings, new Sound(-2, 0.5)),
                Melody(horn, new Sound(-3, 0.5), -1), Run(pluck, "0.2.4.2.3.5.3.2.", new Sound(-12, 0.3, 0.4)), .. light])
            .Then(theme, [gallop, drive, sky, Melody(brass, new Sound(0, 0.4)), Harmony(lead, new Sound(-5, 0.3, 0.2)),
                Strokes(guitar, "x.....x.........", new Sound(-13, 0.1), -21), .. full])
            .Then(clash, [Bass(bass, "x..x..x.x..x..x.", new Sound(-6)), Melody(brass, new Sound(-1, 0.3)),
                Melody(guitar, new Sound(-7, 0.2), -1),
                Beat(Drum.taiko, "x..x..x.x..x..x.", -7, room: 0.4), Beat(Drum.hat, "x.x.x.x.x.x.x.x.", -18, 0.3), Fill(-6)])
            .Then(hope, [gallop, Run(bows, "0123432101234321", new Sound(-12, 0.25)), Chords(strings, new Sound(-8, 0.5)),
                Melody(brass, new Sound(0, 0.4)),
                Harmony(horn, new Sound(-4, 0.4)), .. full]);
    }

    /// <summary>
    /// Runs at 140 beats a minute, so eight bars take 13.7 s and the whole, with its opening of
    /// four bars, 102.9 s. It goes round from the G that ends stamp to the Cm of the opening.
    /// </summary>
    private static Piece Boss()
    {
        // The motif climbs the fifth from c4 to g4 and then sinks to f#4, only six half tones
        // above c4; the same turn begins the theme an octave higher.
        var opening = new Section(16, "Cm Cm Db G", "-:16 | c4:6 g4:6 f#4:4 | -:16 | db4:6 ab4:6 g4:4");
        var theme = new Section(16, "Cm Ab Db G Cm Ab Fm G",
            "c5:6 g5:6 f#5:2 g5:2 | ab5:8 eb5:8 | f5:6 db5:6 eb5:2 f5:2 | g5:12 -:4 | c5:6 g5:6 ab5:2 bb5:2 | c6:8 ab5:8 | "
            + "g5:4 f5:4 eb5:4 d5:4 | d5:4 b4:4 g4:8");
        // Ddim is read as the letter d and the kind dim, giving the tones 0, 3 and 6 above d. A
        // kind must stand in the table of Section, or reading the chord throws.
        var doom = new Section(16, "Fm Cm Db Ab Fm Cm Ddim G",
            "c6:8 ab5:8 | g5:8 eb5:8 | f5:4 ab5:4 db6:8 | c6:12 -:4 | ab5:4 bb5:4 c6:8 | eb6:8 c6:8 | d6:4 c6:4 b5:4 ab5:4 | g5:16");
        // The repeated notes come as 2+2, a rest of 2 and 2 again, so the gap falls on the fifth
        // step of the bar. The rest must be written, since a bar that does not add up to 16 steps
        // is refused.
        var stamp = new Section(16, "Cm Cm Db Db Cm Cm Ab G",
            "c4:2 c4:2 -:2 c4:2 eb4:4 d4:4 | c4:2 c4:2 -:2 c4:2 f#4:4 g4:4 | db4:2 db4:2 -:2 db4:2 f4:4 e4:4 | "
            + "db4:2 db4:2 -:2 db4:2 g4:4 ab4:4 | "
            + "c5:2 c5:2 -:2 c5:2 eb5:4 d5:4 | c5:2 c5:2 -:2 c5:2 f#5:4 g5:4 | ab5:4 g5:4 f5:4 eb5:4 | d5:4 b4:4 g4:8");
        var engine = Bass(bass, "xxx.xxx.xxx.xx8.", new Sound(-6));
        var riff = Strokes(guitar, "x..x..x...x.x...", new Sound(-10, 0.15), -21);
        var mass = Chords(strings, new Sound(-7, 0.6), -16);
        var alarm = Run(bows, "2021202120212023", new Sound(-12, 0.25), 0);
        // Serves the first theme and the first doom; the later sections turn to run or to drums of
        // their own.
        Part[] war =
        [
            Beat(Drum.taiko, "x...x..x..x.x...", -7, room: 0.5), Beat(Drum.kick, "x.x...x.x.x...x.", -7),
            Beat(Drum.snare, "........x.......", -4, room: 0.3),
            Beat(Drum.hat, "x.x.x.x.x.x.x.x.", -18, 0.3), Fill(-6),
        ];
        // Denser than war: eight kicks in the pattern against six, and a hat on all 16 steps
        // against eight, while the taiko falls back from five strokes to two.
        Part[] run =
        [
            Beat(Drum.kick, "x..xx..xx..xx.x.", -6), Beat(Drum.snare, "....x.......x..x", -5),
            Beat(Drum.hat, "xoxoxoxoxoxoxoxo", -17, 0.3),
            Beat(Drum.taiko, "x.......x.......", -10, room: 0.5), Fill(-6),
        ];
        // The second melody of a section stands a few decibels under the first, as the horn at -3
        // under the brass at 0. Since all notes are made equally loud beforehand, these numbers
        // alone decide who leads.
        return new Piece(140) { room = 0.65 }
            .Then(opening, engine, Melody(brass, new Sound(0, 0.5)), Melody(horn, new Sound(-3, 0.5), -1),
                Beat(Drum.taiko, "x..x..x.x..x..x.", -7, room: 0.5), Fill(-6))
            .Then(theme, [engine, riff, mass, Melody(brass, new Sound(0, 0.5), -1), Melody(horn, new Sound(-3, 0.5)), .. war])
            .Then(theme, [engine, riff, mass, alarm, Melody(lead, new Sound(-1, 0.35, 0.2)), Harmony(brass, new Sound(-4, 0.5)), .. run])
            .Then(doom, [Bass(bass, "x...x...x...x...", new Sound(-6)), Chords(strings, new Sound(-5, 0.7)),
                Melody(strings, new Sound(-2, 0.7)), Melody(horn, new Sound(-2, 0.6), -1),
                Run(glass, "0...2...1...3...", new Sound(-13, 0.6, 0.4), 3), .. war])
            .Then(theme, [engine, mass, alarm, Melody(brass, new Sound(0, 0.5)), Harmony(horn, new Sound(-3, 0.5)), .. run])
            .Then(stamp, [Bass(bass, "xx.xx.x.xx.xx.x.", new Sound(-5)), Melody(guitar, new Sound(-5, 0.2)),
                Melody(brass, new Sound(-2, 0.4)), Chords(pad, new Sound(-9, 0.6)),
                Beat(Drum.kick, "x.......x.......", -5), Beat(Drum.snare, "....x.......x...", -4),
                Beat(Drum.taiko, "xx.xx...xx.xx...", -9, room: 0.5), Fill(-6)])
            .Then(doom, [engine, riff, Chords(strings, new Sound(-6, 0.7)), Melody(lead, new Sound(-1, 0.4, 0.2)),
                Harmony(brass, new Sound(-3, 0.5)), alarm, .. run])
            .Then(stamp, [engine, riff, Melody(brass, new Sound(0, 0.4)), Harmony(horn, new Sound(-4, 0.5)),
                Run(bows, "0123432101234321", new Sound(-11, 0.25)), .. run]);
    }

    /// <summary>The cruise: a fleet on a long way, in the major.</summary>
    private static Piece Cruise()
    {
        // The theme in G: g4 to d5 is -2 to 5, again seven half tones, but here the fifth is held
        // for eight steps.
        var theme = new Section(16, "G D Em C G D Am D",
            "g4:4 d5:8 c5:2 b4:2 | a4:8 d5:4 f#5:4 | g5:6 f#5:2 e5:4 d5:4 | e5:12 -:4 | g4:4 d5:8 e5:2 f#5:2 | g5:6 a5:2 f#5:8 | "
            + "e5:4 c5:4 d5:4 e5:4 | d5:12 -:4");
        var wind = new Section(16, "Em C G D Em C Am D",
            "b5:6 a5:2 g5:8 | e5:4 g5:4 c6:8 | b5:6 a5:2 g5:4 d5:4 | a5:12 f#5:4 | g5:4 b5:4 e6:8 | d6:6 c6:2 g5:8 | "
            + "c6:4 b5:4 a5:4 g5:4 | f#5:8 a5:8");
        // Asus holds d, five half tones above its root, and the A after it lets that fall to c#,
        // four above. The melody follows: d5 sounds in the seventh bar, and c#6 fills twelve steps
        // of the last.
        var shallows = new Section(16, "F F C C G G Asus A",
            "f4:2 c5:2 f5:4 e5:4 c5:4 | a4:8 -:8 | e4:2 c5:2 e5:4 d5:4 c5:4 | g4:8 -:8 | g4:2 d5:2 g5:4 f#5:4 d5:4 | b4:8 d5:8 | "
            + "e5:4 d5:4 e5:4 a5:4 | c#6:12 -:4");
        var hull = Bass(bass, "x..x..x.x..x..8.", new Sound(-7));
        var oars = Run(bows, "0.1.2.1.0.1.2.3.", new Sound(-11, 0.3));
        var spray = Run(mallet, "0.24.3.50.24.3.2", new Sound(-14, 0.3, 0.4));
        var sails = Chords(strings, new Sound(-9, 0.5));
        Part[] crew = [Beat(Drum.kick, "x.....x.x.......", -7), Beat(Drum.clap, "....x.......x...", -11, room: 0.3),
            Beat(Drum.shaker, "xoxoxoxoxoxoxoxo", -19, 0.3)];
        // Takes over from crew when the theme returns, so that the same melody comes back with
        // more weight.
        Part[] storm =
        [
            Beat(Drum.kick, "x...x...x...x.x.", -6), Beat(Drum.snare, "....x.......x...", -7),
            Beat(Drum.hat, "..x...x...x...x.", -16, 0.3),
            Beat(Drum.highTom, "...........x....", -10, -0.4, 0.3), Beat(Drum.lowTom, ".............x.x", -9, 0.4, 0.3), Fill(-8),
        ];
        // At 116 beats a minute the six sections of 128 steps take 99.3 s. The last chord of wind
        // is D, which leads back to the G of the theme when the piece goes round.
        return new Piece(116) { room = 0.55 }
            .Then(theme, [hull, oars, Melody(horn, new Sound(-1, 0.5)), .. crew])
            .Then(theme, [hull, oars, sails, spray, Melody(flute, new Sound(-1, 0.5, 0.2), 1), Harmony(horn, new Sound(-6, 0.5)),
                .. storm])
            .Then(wind, [Bass(bass, "x...x...x...5.8.", new Sound(-7)), Chords(strings, new Sound(-7, 0.5)), spray,
                Melody(lead, new Sound(-1, 0.4, 0.25)), .. crew])
            .Then(theme, [hull, oars, sails, Melody(brass, new Sound(0, 0.4)), Harmony(strings, new Sound(-4, 0.5)), .. storm])
            .Then(shallows, [Bass(bass, "x.......x.......", new Sound(-7)), Run(pluck, "0.2.4.2.5.4.2.4.", new Sound(-9, 0.35, 0.4)),
                Chords(pad, new Sound(-8, 0.6)),
                Melody(mallet, new Sound(-2, 0.5, 0.4)), Beat(Drum.taiko, "x.....x.....x...", -9, room: 0.4),
                    Beat(Drum.shaker, "xoxoxoxoxoxoxoxo", -19, 0.3), Fill(-8)])
            .Then(wind, [hull, oars, sails, Melody(brass, new Sound(-1, 0.4)), Harmony(horn, new Sound(-4, 0.5)), spray, .. storm]);
    }

    /// <summary>Five against five: quick, lean and full of gaps.</summary>
    private static Piece Duel()
    {
        // Most bars end in a rest of four steps; these are the gaps that the drums and the short
        // strokes of the band can fill.
        var theme = new Section(16, "Am Am F G Am Am F E",
            "a4:3 e5:3 d5:2 c5:2 d5:2 -:4 | a4:3 e5:3 g5:2 e5:4 -:4 | f5:3 e5:3 c5:2 a4:4 -:4 | b4:3 c5:3 d5:2 g5:4 -:4 | "
            + "a4:3 e5:3 d5:2 c5:2 d5:2 -:4 | e5:3 a5:3 g5:2 e5:4 -:4 | a5:3 g5:3 f5:2 e5:4 c5:4 | b4:4 g#4:4 e4:4 -:4");
        // B7 has its root at 2 and its third at 6, so the d#6 above it, at 18, is that third an
        // octave up; it leads on to the E of the last bar.
        var rise = new Section(16, "Dm Am F C Dm Am B7 E",
            "f5:8 a5:4 f5:4 | e5:12 c5:4 | a5:8 c6:4 a5:4 | g5:12 e5:4 | d6:8 c6:4 a5:4 | c6:8 e5:8 | d#6:4 b5:4 a5:4 f#5:4 | "
            + "e5:4 g#5:4 b5:8");
        // Notes of two steps with rests of six leave the bar nearly bare. The kind m9 has the
        // tones 0, 3, 10 and 14 and so leaves out the fifth.
        var stare = new Section(16, "Am9 Am9 Fmaj7 Fmaj7 Dm9 Dm9 Esus E",
            "e5:2 -:6 b5:2 -:6 | c6:2 -:6 a5:4 -:4 | e5:2 -:6 a5:2 -:6 | g5:4 e5:4 c5:8 | f5:2 -:6 c6:2 -:6 | e6:2 -:6 d6:4 -:4 | "
            + "b5:4 a5:4 e5:8 | g#5:4 b5:4 e6:8");
        // Runs through four of the six sections, and gives way to other basses in the first rise
        // and in stare.
        var strut = Bass(bass, "x..x..8.x.x..5.8", new Sound(-5));
        var chop = Strokes(pluck, "..x..x....x..x..", new Sound(-9, 0.25, 0.25));
        var clock = Run(mallet, "0.0.2.0.0.3.0.2.", new Sound(-14, 0.25, 0.35), 3);
        Part[] broken = [Beat(Drum.kick, "x.....x...x..x..", -6), Beat(Drum.snare, "....x..o.o..x..o", -5),
            Beat(Drum.hat, "xoxxxoxoxoxxxoxo", -17, 0.3)];
        Part[] quick = [Beat(Drum.kick, "x..x..x...x.x...", -5), Beat(Drum.snare, "....x..o.o..x.oo", -4),
            Beat(Drum.clap, "....x.......x...", -10), Beat(Drum.openHat, "..x...x...x...x.", -18, 0.3), Fill(-8)];
        // At 124 beats a minute the six sections take 92.9 s. The low room of 0.4 keeps the gaps
        // of the theme from filling up with its sound. The rise comes last because its closing E
        // leads back to the Am of the beginning.
        return new Piece(124) { room = 0.4 }
            .Then(theme, [strut, chop, Melody(pluck, new Sound(0, 0.3, 0.35)), .. broken])
            .Then(theme, [strut, chop, clock, Melody(lead, new Sound(-1, 0.3, 0.25)), Harmony(pluck, new Sound(-4, 0.3, 0.2)), .. quick])
            .Then(rise, [Bass(bass, "x.x.x.x.x.x.x.8.", new Sound(-6)), Chords(strings, new Sound(-7, 0.4)),
                Melody(horn, new Sound(-1, 0.4)), clock, .. broken])
            .Then(theme, [strut, Strokes(guitar, "x..x......x.....", new Sound(-12, 0.1), -21), clock, Melody(brass, new Sound(0, 0.3)),
                Harmony(lead, new Sound(-5, 0.3, 0.2)), .. quick])
            .Then(stare, [Bass(softBass, "x.......x.....x.", new Sound(-6)), Chords(pad, new Sound(-8, 0.6)),
                Melody(glass, new Sound(-1, 0.5, 0.5)), clock,
                Beat(Drum.kick, "x...............", -6), Beat(Drum.hat, "x.x.x.xxx.x.x.xx", -17, 0.3), Fill(-8)])
            .Then(rise, [strut, chop, Chords(strings, new Sound(-8, 0.4)), Melody(lead, new Sound(0, 0.3, 0.25)),
                Harmony(brass, new Sound(-4, 0.4)), .. quick]);
    }
}
