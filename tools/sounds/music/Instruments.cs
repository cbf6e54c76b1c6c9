/*
 * Sets up the voices that the pieces hand to their parts, each a function that takes two numbers
 * and gives back a finished Note. A field holds the Play method of one Synth or Bell, so the
 * object behind it is built once and shared by all parts that name the field. A Note scales itself
 * to a common loudness as it is made, so the values here shape the tone, while the Sound of a part
 * decides how loud it is.
 */
namespace Sounds;

/// <summary>What the band plays on.</summary>
internal static class Instruments
{
    /// <summary>
    /// Inside the braces, strings = 7 sets the Synth's own member and not this field. A member left
    /// out, as sink is here, keeps the value that Synth itself gives it.
    /// </summary>
    public static readonly Func<double, double, Note> strings = new Synth
    {
        strings = 7,
        detune = 0.13,
        rise = 0.3,
        hold = 0.9,
        fade = 0.45,
        edge = 4200,
        open = 1500,
        openIn = 0.5,
        openFor = 1.5,
        ring = 0,
    }.Play;

    /// <summary>
    /// Has the longest rise and fade of the Synth voices, 0.9 each; the pieces give it to Chords,
    /// not to a melody.
    /// </summary>
    public static readonly Func<double, double, Note> pad = new Synth
    {
        strings = 6,
        detune = 0.1,
        rise = 0.9,
        hold = 1,
        fade = 0.9,
        edge = 1300,
        open = 1500,
        openIn = 1.4,
        openFor = 2.5,
    }.Play;

    public static readonly Func<double, double, Note> bows = new Synth
    {
        strings = 5,
        detune = 0.1,
        rise = 0.015,
        sink = 0.12,
        hold = 0.45,
        fade = 0.07,
        edge = 4500,
        open = 4500,
        openFor = 0.08,
    }.Play;

    public static readonly Func<double, double, Note> horn = new Synth
    {
        strings = 4,
        detune = 0.05,
        rise = 0.04,
        sink = 0.5,
        hold = 0.8,
        fade = 0.14,
        edge = 2800,
        open = 3200,
        openIn = 0.07,
        openFor = 0.5,
        vibrato = 0.14,
    }.Play;

    public static readonly Func<double, double, Note> brass = new Synth
    {
        strings = 5,
        detune = 0.07,
        rise = 0.02,
        sink = 0.3,
        hold = 0.7,
        fade = 0.12,
        edge = 3000,
        open = 5200,
        openIn = 0.04,
        openFor = 0.3,
        grit = 0.15,
    }.Play;

    public static readonly Func<double, double, Note> flute = new Synth
    {
        strings = 2,
        detune = 0.03,
        pulse = 0.5,
        rise = 0.07,
        hold = 0.9,
        fade = 0.2,
        edge = 2400,
        open = 1200,
        openIn = 0.1,
        openFor = 0.4,
        vibrato = 0.2,
        breath = 0.05,
        ring = 0,
    }.Play;

    public static readonly Func<double, double, Note> lead = new Synth
    {
        strings = 3,
        detune = 0.07,
        pulse = 0.32,
        rise = 0.012,
        sink = 0.5,
        hold = 0.75,
        fade = 0.16,
        edge = 3600,
        open = 4000,
        openFor = 0.25,
        vibrato = 0.18,
        ring = 0.3,
    }.Play;

    /// <summary>
    /// Has the highest grit, 1 against 0.5 for bass and 0.15 for brass.
    /// </summary>
    public static readonly Func<double, double, Note> guitar = new Synth
    {
        strings = 3,
        detune = 0.06,
        rise = 0.004,
        sink = 0.6,
        hold = 0.7,
        fade = 0.06,
        edge = 3200,
        open = 1800,
        openFor = 0.2,
        grit = 1,
    }.Play;

    /// <summary>
    /// Pairs the shortest rise with the lowest hold, and an open nearly eight times its edge, 5500
    /// to 700.
    /// </summary>
    public static readonly Func<double, double, Note> pluck = new Synth
    {
        strings = 2,
        detune = 0.06,
        rise = 0.002,
        sink = 0.14,
        hold = 0.1,
        fade = 0.12,
        edge = 700,
        open = 5500,
        openFor = 0.09,
        ring = 0.45,
    }.Play;

    /// <summary>
    /// The two basses alone set sub, and both leave strings and detune to Synth's own values.
    /// </summary>
    public static readonly Func<double, double, Note> bass = new Synth
    {
        rise = 0.004,
        sink = 0.25,
        hold = 0.65,
        fade = 0.05,
        sub = 0.15,
        edge = 480,
        open = 2600,
        openFor = 0.12,
        ring = 0.35,
        grit = 0.5,
    }.Play;

    public static readonly Func<double, double, Note> softBass = new Synth
    {
        rise = 0.02,
        sink = 0.6,
        hold = 0.7,
        fade = 0.15,
        sub = 0.25,
        edge = 520,
        open = 700,
        openFor = 0.3,
        ring = 0.1,
    }.Play;

    /// <summary>
    /// A Bell takes its four numbers by position, so two of them swapped would still compile and
    /// only be heard.
    /// </summary>
    public static readonly Func<double, double, Note> piano = new Bell(1, 1.3, 0.5, 1.3).Play;
    public static readonly Func<double, double, Note> glass = new Bell(3.5, 1.4, 0.2, 1.1).Play;
    public static readonly Func<double, double, Note> mallet = new Bell(4, 0.9, 0.05, 0.35).Play;
}
