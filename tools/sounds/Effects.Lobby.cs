/*
 * Adds the lobby's table of sounds to the class, with two recipes of its own, Whoosh and Latch.
 * The entries are functions, so a tape is built only when one is called. They also use Notes,
 * Rise, Zap and Shaped from the rest of the class, lay further voices over the result with Add,
 * and put Echo last so that it covers them all.
 */
using static Sounds.Voice;

namespace Sounds;

/// <content>The sounds of the lobby's pages.</content>
internal static partial class Effects
{
    public static readonly Dictionary<string, Func<Tape>> lobby = new()
    {
        ["UIButtonClickHouse_45"] = () => Notes(0.04, 0.07, 0, 12).Echo(0.09, 0.3),
        ["UIButtonClickMechanical_50"] = () => Latch(2),
        ["UIButtonClickPlant_45"] = () => Notes(0.06, 0.16, -5, 2, 7).Echo(0.14, 0.35),
        ["UIButtonEnter_45"] = () => Rise(0.5, 220, 520),
        ["UIButtonLeave_45"] = () => Rise(0.45, 480, 200),
        ["UIButtonSwitchChapter_45"] = () => Whoosh(0.5),
        ["UILoading_45"] = () => Whoosh(0.7).Add(0.1, 0.6, Shaped(Slide(90, 260, 0.2, Sine), 0.3, 0.5)),
        ["UIChestRoll_45"] = () => Latch(6),
        ["UIChestOpen_60"] = () => Rise(0.8, 200, 800).Add(0, 0.2, Shaped(Slide(240, 70, 0.03, Sine), 0.06, 1.5)),
        ["UIChestGet_60"] = () => Notes(0.06, 0.2, 7, 12, 16, 19),
        ["UIChestLucky_60"] = () => Notes(0.07, 0.3, 7, 12, 16, 19, 24, 28, 31).Echo(0.16, 0.4),
        ["UIAchievementSpecial_55"] = () => Notes(0.12, 0.35, 0, 7, 12, 7, 12, 19).Echo(0.18, 0.35),
        ["UIQuestSideShow_45"] = () => Notes(0.08, 0.12, 14, 19),
        ["UIDriverCreate_55"] = () => Notes(0.07, 0.16, 2, 7, 11, 14),
        ["UIDriverInstall_50"] = () => Notes(0.07, 0.1, -5, 2, 7),
        ["UIDriverUninstall_50"] = () => Notes(0.07, 0.1, 7, 2, -5),
        ["UIPartInstall_80"] = () => Latch(3),
        ["UIBuild_55"] = () => Latch(4).Echo(0.1, 0.3),
        ["UIRemove_50"] = () => Zap(0.25, 600, 140, 0.07),
        ["UISell_55"] = () => Notes(0.05, 0.12, 24, 31),
        ["UIMelting_55"] = () => Whoosh(0.9).Add(0, 0.9, Shaped(Slide(160, 50, 0.3, Triangle), 0.35, 0.6)),
        ["UIAffix_55"] = () => Notes(0.04, 0.18, 19, 22, 26, 31).Echo(0.11, 0.4),
    };

    /// <summary>
    /// The value handed to Noise climbs from 300 to 2900 at half the length and falls back.
    /// </summary>
    private static Tape Whoosh(double length)
    {
        // Made once, outside the sample function, which would otherwise build a new noise for
        // every sample.
        var air = Noise(t => 300 + 2600 * Math.Sin(Math.PI * t / length));
        return new Tape(length).Add(0, length, t => air(t) * Swell(t, length, length * 0.45, length * 0.55));
    }

    /// <summary>Metal that snaps into place, each click a little lower.</summary>
    private static Tape Latch(int clicks)
    {
        // The last click starts at (clicks - 1) * 0.07 and lasts 0.15, so it fits with 0.07 s to
        // spare.
        var tape = new Tape(clicks * 0.07 + 0.15);
        // The first pitch falls by 70 a click: 900, 830, 760. From the twelfth click on it would
        // lie below the 160 it slides to.
        for (var i = 0; i < clicks; i++)
            tape.Add(i * 0.07, 0.15, Shaped(Slide(900 - i * 70, 160, 0.012, Triangle), 0.03))
                .Add(i * 0.07, 0.03, Shaped(Noise(_ => 5000), 0.006));
        return tape;
    }
}
