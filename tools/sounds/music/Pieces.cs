/*
 * Lists the music of the game by name and composes the pieces outside the battles. A caller picks
 * a function from the table, calls it to get a Piece, and renders that to a Tape; the methods only
 * write down sections and the bands that play them. Section reads its text at once, so a chord or
 * bar written wrongly throws when the piece is made, not when the table is. Menu and Lobby set no
 * ending and go round, while Win and Loss set one and stop.
 */
using static Sounds.Band;
using static Sounds.Instruments;

namespace Sounds;

/// <summary>The music of the game. A rising fifth and the steps back down are its theme: each piece tells it in its own way.</summary>
internal static partial class Pieces
{
    /// <summary>
    /// Holds the methods themselves, not their results, so each call composes a new Piece. The keys
    /// do not always match the methods, as with BattleBoss and Boss, and a new piece can be found
    /// here only once it has its own entry.
    /// </summary>
    public static readonly Dictionary<string, Func<Piece>> all = new()
    {
        ["Menu"] = Menu,
        ["Lobby"] = Lobby,
        ["Battle"] = Battle,
        ["BattleBoss"] = Boss,
        ["Cruise"] = Cruise,
        ["Duel"] = Duel,
        ["BattleWin"] = Win,
        ["BattleLoss"] = Loss,
    };

    /// <summary>The start: wide and slow, in threes.</summary>
    private static Piece Menu()
    {
        // A bar of 12 steps is three beats of four, so patterns for this piece are 12 characters
        // long where the others have 16. The f5 in the second bar is 8, the minor third of Dm an
        // octave up: -7 + 3 + 12.
        var theme = new Section(12, "Dm Bb F C Dm Gm Bb A",
            "d5:4 a5:6 g5:2 | f5:8 d5:4 | c5:4 a5:6 g5:2 | e5:12 | d5:4 a5:4 d6:4 | c6:4 bb5:8 | a5:4 f5:4 g5:4 | a5:12");
        // Ends on c#6, the third of A, which pulls back to the Dm where the theme begins again.
        var light = new Section(12, "F C Bb F Gm Dm Eb A",
            "a5:8 c6:4 | g5:8 e5:4 | f5:4 g5:4 a5:4 | c5:12 | d5:4 g5:4 bb5:4 | a5:8 f5:4 | g5:4 bb5:4 eb6:4 | c#6:12");
        // Whole bars of rest after the long notes let them ring out. The close is on D and no
        // longer on Dm, so the piece brightens before it goes round.
        var stars = new Section(12, "Bbmaj7 C Dm Dm Bbmaj7 C D D",
            "d5:4 f5:4 bb5:4 | g5:4 c6:8 | a5:12 | -:12 | f5:4 bb5:4 d6:4 | e6:8 c6:4 | d6:12 | -:12");
        var low = Chords(pad, new Sound(-7, 0.6));
        var ground = Bass(softBass, "x...........", new Sound(-9, 0.1));
        var waves = Run(piano, "0.1.2.3.2.1.", new Sound(-11, 0.4, 0.3));
        // At 68 beats a minute a bar takes 2.6 s and the five sections 105.9 s. The crash pattern
        // is one stroke and 47 rests, 48 steps or four bars long, so that it does not strike in
        // each bar.
        return new Piece(68) { room = 0.85 }
            .Then(theme, low, ground, Melody(piano, new Sound(-1, 0.5, 0.3)), Run(glass, "....2...4...", new Sound(-15, 0.6, 0.4), 3))
            .Then(theme, low, ground, waves, Melody(flute, new Sound(-2, 0.6, 0.2)), Chords(strings, new Sound(-14, 0.6), -4),
                Beat(Drum.taiko, "x...........", -15, room: 0.6))
            .Then(light, low, ground, waves, Melody(horn, new Sound(-1, 0.6, 0.15), -1), Melody(strings, new Sound(-7, 0.6)),
                Beat(Drum.taiko, "x.......o.o.", -12, room: 0.6))
            .Then(theme, ground, waves, Chords(strings, new Sound(-8, 0.6)), Melody(horn, new Sound(-1, 0.6)),
                Harmony(strings, new Sound(-6, 0.6)),
                Beat(Drum.taiko, "x.....o.o.o.", -11, room: 0.6), Beat(Drum.crash, "x" + new string('.', 47), -19))
            .Then(stars, low, Melody(glass, new Sound(-3, 0.7, 0.5)), Run(piano, "0...2...4...", new Sound(-10, 0.5, 0.4)));
    }

    /// <summary>Between the battles: warm and unhurried.</summary>
    private static Piece Lobby()
    {
        // The second bar ends with an a4 of two steps that leads into the third; it has to be
        // counted within its own bar, which must come to 16 steps.
        var theme = new Section(16, "Fmaj7 C Dm7 Bbmaj7 Fmaj7 C Gm7 C7",
            "f4:4 c5:8 bb4:2 a4:2 | g4:12 -:2 a4:2 | a4:4 f5:8 e5:2 d5:2 | d5:6 c5:2 bb4:8 | "
            + "f4:4 c5:8 d5:2 e5:2 | e5:6 d5:2 c5:8 | bb4:4 d5:4 c5:4 a4:4 | g4:12 -:4");
        var answer = new Section(16, "Dm7 Am7 Bbmaj7 F Gm7 Dm7 Eb C7",
            "a5:6 g5:2 f5:4 e5:4 | e5:8 c5:8 | f5:6 e5:2 d5:4 c5:4 | c5:12 a4:4 | bb4:4 d5:4 g5:6 f5:2 | f5:8 d5:4 a4:4 | "
            + "bb4:4 eb5:4 g5:8 | "
            + "g5:4 e5:4 c5:8");
        // Csus and C7 share their root: the f of the first falls to the e of the second, and the
        // melody lands on that e5 in the last bar, ready for the Fmaj7 of the theme.
        var rest = new Section(16, "Bbmaj7 Bbmaj7 Am7 Am7 Gm9 Gm9 Csus C7",
            "f5:4 d5:4 a5:8 | -:8 c6:8 | e5:4 c5:4 g5:8 | -:8 a5:8 | d5:4 bb4:4 f5:8 | -:4 g5:4 a5:4 bb5:4 | c6:12 g5:4 | e5:8 -:8");
        // Four voices match chords such as Fmaj7, which has the four tones 0, 4, 7 and 11.
        var warm = Chords(pad, new Sound(-8, 0.5), voices: 4);
        var ground = Bass(softBass, "x.....x...x.5...", new Sound(-8, 0.05));
        var keys = Strokes(piano, "x.....o...o.....", new Sound(-10, 0.3, 0.2));
        var ripple = Run(pluck, "0.2.4.3.5.4.2.3.", new Sound(-16, 0.3, 0.5));
        Part[] brushes = [Beat(Drum.kick, "x.........x.....", -12), Beat(Drum.shaker, "o.x.o.x.o.x.o.xo", -21, 0.3),
            Beat(Drum.clap, "........x.......", -17, -0.2, 0.4)];
        // At 84 beats a minute the five sections take 114.3 s. The drums join only with the second
        // theme and drop out again in rest, so that going round begins as quietly as it ended.
        return new Piece(84) { room = 0.7 }
            .Then(theme, warm, ground, keys, Melody(piano, new Sound(-1, 0.4, 0.35)))
            .Then(theme, [warm, ground, keys, ripple, Melody(flute, new Sound(-2, 0.5, 0.25), 1), .. brushes])
            .Then(answer, [warm, ground, keys, ripple, Melody(lead, new Sound(-4, 0.4, 0.3)), Harmony(strings, new Sound(-9, 0.5)),
                .. brushes])
            .Then(theme, [warm, ground, ripple, Melody(piano, new Sound(-1, 0.4, 0.3), 1), Melody(strings, new Sound(-7, 0.6)),
                Harmony(flute, new Sound(-8, 0.5)), .. brushes])
            .Then(rest, warm, Run(piano, "0...2.3.4...3.2.", new Sound(-9, 0.4, 0.4)), Melody(glass, new Sound(-4, 0.6, 0.5)),
                Bass(softBass, "x...............", new Sound(-9, 0.05)));
    }

    /// <summary>A victory: the theme as a fanfare, and then time to look at the loot.</summary>
    private static Piece Win()
    {
        // In D major the theme has f#5 where the Menu has f5: 9 in place of 8, a half tone higher.
        var fanfare = new Section(16, "D G A D", "d5:4 a5:6 g5:2 f#5:4 | g5:4 b5:4 d6:8 | c#6:4 e6:4 a5:4 c#6:4 | d6:16");
        var after = new Section(16, "D A Bm7 G D A Gmaj7 A",
            "d5:4 a5:8 g5:2 f#5:2 | e5:12 -:4 | d5:4 f#5:8 e5:2 d5:2 | b4:12 -:4 | d5:4 a5:8 b5:2 a5:2 | c#6:8 a5:8 | "
            + "b5:4 a5:4 g5:4 f#5:4 | e5:16");
        // The final d5 fills one bar and a silent bar follows, while the chord of D goes on
        // beneath it.
        var last = new Section(16, "Gmaj7 A D D", "b5:4 a5:4 g5:8 | a5:4 g5:4 e5:8 | d5:16 | -:16");
        var warm = Chords(strings, new Sound(-9, 0.6));
        var ground = Bass(softBass, "x.......5...x...", new Sound(-9, 0.1));
        var keys = Run(piano, "0.1.2.3.4.3.2.1.", new Sound(-11, 0.4, 0.3));
        Part[] march = [Beat(Drum.kick, "x.......x.x.....", -11), Beat(Drum.snare, "....o.o.....o.oo", -17, room: 0.3)];
        // A step lasts 0.15 s, so the sections take 57.6 s, and the ending adds 6 s of tape in
        // which the last notes and the room can die away. The crash pattern is 32 steps, two bars,
        // long.
        return new Piece(100) { room = 0.75, ending = 6 }
            .Then(fanfare, Melody(brass, new Sound(0, 0.4)), Harmony(brass, new Sound(-3, 0.4)), Chords(strings, new Sound(-7, 0.5)),
                Bass(bass, "x...x...x...x...", new Sound(-9)),
                Beat(Drum.taiko, "x...o...x...o.oo", -8, room: 0.5), Beat(Drum.snare, "..xx..xx..xxxxxx", -12, room: 0.3),
                Beat(Drum.crash, "x" + new string('.', 31), -13))
            .Then(after, [warm, ground, keys, Melody(horn, new Sound(-3, 0.6)), .. march])
            .Then(after, [warm, ground, keys, Melody(flute, new Sound(-4, 0.6, 0.2)), Harmony(horn, new Sound(-9, 0.6)), .. march])
            .Then(last, warm, Bass(softBass, "x...............", new Sound(-9, 0.1)), Melody(piano, new Sound(-3, 0.6, 0.4)));
    }

    /// <summary>A defeat: the theme in the minor, over few chords.</summary>
    private static Piece Loss()
    {
        // Begins with the same fifth from d5 to a5 as the Menu, and then sinks bar by bar to a4.
        var fall = new Section(16, "Dm Bb Gm A", "d5:4 a5:8 g5:4 | f5:8 d5:8 | bb4:8 a4:4 g4:4 | a4:16");
        var after = new Section(16, "Dm C Bb F Gm Dm Bb A",
            "a4:8 f4:8 | e4:4 g4:12 | d5:8 c5:4 bb4:4 | a4:16 | bb4:8 d5:8 | a4:12 f4:4 | d4:4 f4:4 bb4:8 | a4:16");
        // Closes on d4, an octave below the d5 that opened the piece, and on the same chord, Dm.
        var last = new Section(16, "Gm Dm", "bb4:8 a4:8 | d4:16");
        var dark = Chords(strings, new Sound(-8, 0.6));
        var ground = Bass(softBass, "x...............", new Sound(-8, 0.1));
        // At 72 beats a minute the sections take 73.3 s, and with 7 s of ending the tape is 80.3 s
        // long. No drum plays after the fall, and the only thing added when after is repeated is
        // the running piano under the flute.
        return new Piece(72) { room = 0.85, ending = 7 }
            .Then(fall, Melody(horn, new Sound(-1, 0.6)), Chords(strings, new Sound(-6, 0.6)), ground,
                Beat(Drum.taiko, "x.......o.......", -9, room: 0.7))
            .Then(after, dark, ground, Melody(piano, new Sound(-2, 0.6, 0.35)))
            .Then(after, dark, ground, Run(piano, "0...1...2...1...", new Sound(-11, 0.5, 0.3)),
                Melody(flute, new Sound(-4, 0.6, 0.2), 1))
            .Then(last, dark, ground, Melody(piano, new Sound(-3, 0.6, 0.4)));
    }
}
