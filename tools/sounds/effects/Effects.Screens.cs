/*
 * Pairs the names of interface sounds with recipes that build a Tape from tones, slides and
 * filtered noise. Nothing is rendered while the tables are filled: a recipe runs when a caller
 * invokes its render function. The property that lists the sounds joins these tables with the
 * battle table from the other part of the class, and turns the three notes of a lesson into a
 * short run of bells. Whoosh and Latch add noises that bells can't give.
 */
using static Sounds.Voice;

namespace Sounds;

/// <content>The sounds of buttons, pages and lessons.</content>
internal static partial class Effects
{
    /// <summary>
    /// Volumes in percent, as Effect takes them, so one change here moves a whole group; click + 6
    /// makes 38.
    /// </summary>
    private const int click = 32, chime = 48, feast = 70, speech = 42;

    /// <summary>
    /// The recipes ignore the variant number and keep the default of one variant. A key written
    /// twice would silently replace the earlier entry, since the initializer assigns through the
    /// indexer.
    /// </summary>
    private static readonly Dictionary<string, Effect> screens = new()
    {
        ["UIButtonClick"] = new(click, _ => Tap(1250, 0.02)),
        ["Click"] = new(click, _ => Tap(1250, 0.02)),
        ["UIButtonClickHouse"] = new(click, _ => Notes(0.04, 0.07, 3, 15).Echo(0.09, 0.3)),
        ["UIButtonClickPlant"] = new(click, _ => Notes(0.06, 0.16, -2, 5, 10).Echo(0.14, 0.35)),
        ["UIMenuSwitch"] = new(click, _ => Notes(0.05, 0.06, 15, 10)),
        ["UICancel"] = new(click, _ => Notes(0.06, 0.06, 10, 3)),
        ["UIError"] = new(click, _ => Buzz(0.2, 180)),
        ["UIButtonEnter"] = new(chime, _ => Rise(0.5, 220, 520)),
        ["UIButtonLeave"] = new(chime, _ => Rise(0.45, 480, 200)),
        ["UIButtonSwitchChapter"] = new(chime, _ => Whoosh(0.5)),
        ["UILoading"] = new(chime, _ => Whoosh(0.7).Add(0.1, 0.6, Shaped(Slide(180, 520, 0.2, Sine), 0.3, 0.4))),
        ["UIRight"] = new(chime, _ => Notes(0.08, 0.14, 3, 7, 10)),
        ["UIUnitAdd"] = new(click, _ => Notes(0.06, 0.05, 10, 15)),
        ["UIUnitUse"] = new(chime, _ => Notes(0.05, 0.08, 3, 10)),
        ["UIGetItem"] = new(click + 6, _ => Notes(0.05, 0.08, 15, 22)),
        ["UILevelUp"] = new(feast, _ => Notes(0.1, 0.3, 3, 7, 10, 15, 19)),
        ["UIUnlock"] = new(feast, _ => Notes(0.09, 0.25, 3, 10, 15)),
        ["UIChestOpen"] = new(feast, _ => Latch(3).Add(0, 0.25, Shaped(Slide(240, 90, 0.03, Sine), 0.06, 1.2))),
        ["UIChestLucky"] = new(feast, _ => Notes(0.07, 0.3, 10, 15, 19, 22, 27, 31, 34).Echo(0.16, 0.4)),
        ["UIDriverCreate"] = new(chime, _ => Notes(0.07, 0.16, 5, 10, 14, 17)),
        ["UIDriverInstall"] = new(chime, _ => Notes(0.07, 0.1, -2, 5, 10)),
        ["UIDriverUninstall"] = new(chime, _ => Notes(0.07, 0.1, 10, 5, -2)),
        ["UIPartInstall"] = new(chime, _ => Latch(3)),
        ["UIRemove"] = new(chime, _ => Whoosh(0.3).Add(0, 0.25, Shaped(Slide(600, 140, 0.07, Triangle), 0.07))),
        ["UIAffix"] = new(chime, _ => Notes(0.04, 0.18, 22, 25, 29, 34).Echo(0.11, 0.4)),
        ["TutorialsGoodJob"] = new(feast, _ => Notes(0.07, 0.12, 15, 19, 22, 27)),
        ["TutorialsEnemyMedicBoss"] = new(speech, _ => Notes(0.09, 0.08, 15, 14, 15, 14)),
        ["TutorialBoss1"] = new(speech, _ => Notes(0.05, 0.06, 15, 14, 10)),
    };

    /// <summary>What the officer says, as he has no voice.</summary>
    private static readonly Dictionary<string, int[]> lessons = new()
    {
        ["Channel1"] = [17, 22, 24],
        ["BuildUnit"] = [17, 22, 24],
        ["BuildPoint1"] = [17, 22, 24],
        ["BaseHp"] = [17, 22, 24],
        ["Defence"] = [17, 22, 24],
        ["Merchant"] = [17, 22, 24],
        ["M1Start"] = [22, 27, 22],
        ["BuildPoint"] = [22, 27, 22],
        ["1Introduce1"] = [22, 27, 22],
        ["AttackEnemy"] = [22, 27, 22],
        ["BuildCustomUnit"] = [22, 27, 22],
        ["AttackBase"] = [22, 27, 22],
        ["M6UnitSkillPoint"] = [22, 27, 22],
        ["BuildUnitMulti"] = [15, 19, 22],
        ["Skill"] = [15, 19, 22],
        ["Fleet1"] = [15, 19, 22],
        ["M6SkillPoint"] = [15, 19, 22],
    };

    /// <summary>
    /// Builds a new list on every read. Lesson keys get their prefix here, so "Skill" comes out as
    /// "TutorialSkill"; tables are joined without a check for equal names, so a new key must not
    /// match one elsewhere.
    /// </summary>
    public static IEnumerable<(string name, Effect effect)> all =>
    [
        .. battle.Concat(screens).Select(each => (each.Key, each.Value)),
        .. lessons.Select(each => ($"Tutorial{each.Key}", new Effect(speech, _ => Notes(0.05, 0.06, each.Value)))),
    ];

    private static Tape Whoosh(double length)
    {
        // The edge climbs from 300 to 4900 at mid-length and sinks back. The noise keeps its
        // filter state between samples, so it is made anew for each call.
        var air = Noise(t => 300 + 4600 * Math.Sin(Math.PI * t / length));
        // Rise and fall share out the whole length: at 0.5 seconds it swells for 0.225 and fades
        // for 0.275, without a held stretch.
        return new Tape(length).Add(0, length, t => air(t) * Swell(t, length, length * 0.45, length * 0.55));
    }

    /// <summary>Metal that snaps into place, each click a little lower.</summary>
    private static Tape Latch(int clicks)
    {
        // Three clicks give 0.39 seconds; the last starts at 0.14 and ends at 0.29, so it fits
        // whole.
        var tape = new Tape(clicks * 0.07 + 0.18);
        // The slides start at 900, 830 and 760 and all drop to 160.
        for (var i = 0; i < clicks; i++)
            tape.Add(i * 0.07, 0.15, Shaped(Slide(900 - i * 70, 160, 0.012, Triangle), 0.03))
                .Add(i * 0.07, 0.03, Shaped(Noise(_ => 5000), 0.006));
        return tape;
    }
}
