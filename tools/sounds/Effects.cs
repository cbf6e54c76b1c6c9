/*
 * Builds short sounds from a few recipes and lists them by name. A recipe makes a new Tape and
 * lays voices on it, which are functions from time in seconds to a sample, each with its start and
 * length. Add returns the tape, so that layers and a closing Echo can be chained, also onto the
 * result of a recipe. Shaped gives most struck or plucked voices their fade, while held ones such
 * as Beam, Rise and Buzz use Swell.
 */
using static Sounds.Voice;

namespace Sounds;

/// <summary>The short sounds, by clip name; the number behind the name is the volume in percent.</summary>
internal static partial class Effects
{
    /// <summary>
    /// The index syntax lets a repeated name silently replace the earlier entry instead of
    /// throwing. The values are functions, so filling the table renders nothing.
    /// </summary>
    public static readonly Dictionary<string, Func<Tape>> all = new()
    {
        ["FireNormal_45"] = () => Zap(0.16, 1500, 320, 0.05),
        ["FireFlash_45"] = () => Crackle(0.35),
        ["FireIon_50"] = () => Zap(0.4, 380, 900, 0.16).Add(0, 0.4, Shaped(Noise(_ => 1800), 0.1, 0.3)),
        ["FireLance_45"] = () => Beam(0.7),
        ["EffectHit_35"] = () => new Tape(0.12).Add(0, 0.12, Shaped(Noise(t => 5000 - 30000 * t), 0.03))
            .Add(0, 0.12, Shaped(Slide(700, 180, 0.03, Sine), 0.03, 0.5)),
        ["EffectAOE_110"] = () => Boom(0.9, 0.28, 1600),
        ["EffectExplode_130"] = () => Boom(0.8, 0.22, 2600),
        ["EffectFortress_80"] = () => Boom(1.6, 0.5, 900),
        ["BattleBossDead_90"] = () => Boom(2.2, 0.7, 1400).Echo(0.22, 0.5),
        ["SkillCast_70"] = () => Rise(0.9, 180, 720),
        ["Summon_60"] = () => Rise(0.7, 300, 900),
        ["UIButtonClick_50"] = () => Tap(1250, 0.02),
        ["Click_50"] = () => Tap(1250, 0.02),
        ["PlasticButton_50"] = () => Tap(820, 0.015),
        ["DialogType_20"] = () => new Tape(0.07).Add(0, 0.02, Shaped(Noise(_ => 4500), 0.004)),
        ["TutorialBoss1_40"] = () => Notes(0.05, 0.06, 12, 11, 7),
        ["TutorialChannel1_40"] = () => Notes(0.05, 0.06, 14, 19, 21),
        ["TutorialM1Start_40"] = () => Notes(0.05, 0.06, 19, 24, 19),
        ["TutorialBuildPoint_40"] = () => Notes(0.05, 0.06, 19, 24, 19),
        ["Tutorial1Introduce1_40"] = () => Notes(0.05, 0.06, 19, 24, 19),
        ["TutorialBuildUnit_40"] = () => Notes(0.05, 0.06, 14, 19, 21),
        ["TutorialBuildUnitMulti_40"] = () => Notes(0.05, 0.06, 12, 16, 19),
        ["TutorialAttackEnemy_40"] = () => Notes(0.05, 0.06, 19, 24, 19),
        ["TutorialBuildPoint1_40"] = () => Notes(0.05, 0.06, 14, 19, 21),
        ["TutorialSkill_40"] = () => Notes(0.05, 0.06, 12, 16, 19),
        ["TutorialBuildCustomUnit_40"] = () => Notes(0.05, 0.06, 19, 24, 19),
        ["TutorialBaseHp_40"] = () => Notes(0.05, 0.06, 14, 19, 21),
        ["TutorialFleet1_40"] = () => Notes(0.05, 0.06, 12, 16, 19),
        ["TutorialAttackBase_40"] = () => Notes(0.05, 0.06, 19, 24, 19),
        ["TutorialDefence_40"] = () => Notes(0.05, 0.06, 14, 19, 21),
        ["TutorialM6SkillPoint_40"] = () => Notes(0.05, 0.06, 12, 16, 19),
        ["TutorialM6UnitSkillPoint_40"] = () => Notes(0.05, 0.06, 19, 24, 19),
        ["TutorialMerchant_40"] = () => Notes(0.05, 0.06, 14, 19, 21),
        ["DialogAlienBoss_60"] = () => Notes(0.16, 0.3, -12, -11, -17).Echo(0.2, 0.4),
        ["TutorialsGoodJob_50"] = () => Notes(0.07, 0.12, 12, 16, 19, 24),
        ["TutorialsEnemyMedicBoss_50"] = () => Notes(0.09, 0.08, 12, 11, 12, 11),
        ["UIUnitAdd_30"] = () => Notes(0.06, 0.05, 7, 12),
        ["UIUnitUse_50"] = () => Notes(0.05, 0.08, 0, 7),
        ["UIMenuSwitch_45"] = () => Notes(0.05, 0.06, 12, 7),
        ["Close_45"] = () => Notes(0.06, 0.06, 7, 0),
        ["UICancel_45"] = () => Notes(0.06, 0.06, 7, 0),
        ["Yes_50"] = () => Notes(0.07, 0.1, 0, 7),
        ["No_50"] = () => Notes(0.07, 0.1, 3, -4),
        ["UIRight_50"] = () => Notes(0.08, 0.14, 0, 4, 7),
        ["UIWrong_50"] = () => Buzz(0.3, 150),
        ["Error_50"] = () => Buzz(0.22, 180),
        ["UIError_50"] = () => Buzz(0.22, 180),
        ["UIGetItem_30"] = () => Notes(0.05, 0.08, 12, 19),
        ["UILevelUp_60"] = () => Notes(0.1, 0.3, 0, 4, 7, 12, 16),
        ["UIUnlock_60"] = () => Notes(0.09, 0.25, 0, 7, 12),
        ["BattleBaseBeAttacked_40"] = () => Alarm(1.2, 520, 390),
        ["BattleBossAttack_45"] = () => Alarm(1.6, 220, 165),
        ["BattleChl0_55"] = () => Notes(0.1, 0.25, 0, 7).Echo(0.15, 0.3),
        ["BattleChl1_55"] = () => Notes(0.1, 0.25, 4, 11).Echo(0.15, 0.3),
        ["BattleChl2_55"] = () => Notes(0.1, 0.25, 7, 14).Echo(0.15, 0.3),
        ["BattleSupport_60"] = () => Notes(0.12, 0.35, 0, 5, 12).Echo(0.15, 0.4),
        ["BattleWin_55"] = () => Notes(0.14, 0.5, 0, 4, 7, 12, 7, 12, 16).Echo(0.2, 0.4),
        ["BattleLose_80"] = () => Notes(0.28, 0.7, 3, 0, -4, -9).Echo(0.3, 0.4),
    };

    /// <summary>
    /// Wraps a voice in a new function and computes nothing until a sample is asked for. The volume
    /// is a plain factor and may exceed 1, as in Boom.
    /// </summary>
    private static Func<double, double> Shaped(Func<double, double> voice, double fade, double volume = 1) =>
        t => voice(t) * Pluck(t, fade) * volume;

    /// <summary>
    /// One fade drives both the slide and the loudness, and the noise gets a third of it, so it is
    /// heard only as the attack. The pitch may also rise, as in FireIon, from 380 to 900.
    /// </summary>
    private static Tape Zap(double length, double from, double to, double fade) =>
        new Tape(length).Add(0, length, Shaped(Slide(from, to, fade, Triangle), fade))
            .Add(0, length, Shaped(Noise(_ => 6000), fade / 3, 0.5));

    private static Tape Crackle(double length)
    {
        var tape = new Tape(length);
        // Nine pops, the first at full volume and the last at 1 - 8 * 0.09 = 0.28. With a length
        // of 0.35 they start about 0.032 s apart and overlap, and the last ends at about 0.305.
        // Below a length of about 0.18 it would reach past the end of the tape.
        for (var i = 0; i < 9; i++) tape.Add(i * length / 11, 0.05, Shaped(Noise(_ => 7000), 0.012, 1 - i * 0.09));
        return tape.Add(0, length, Shaped(Slide(2200, 500, 0.1, Saw), 0.09, 0.35));
    }

    /// <summary>
    /// The two saws differ by only 0.9, so they drift slowly in and out of step. The sine inside
    /// the phase of the third wave makes its pitch tremble.
    /// </summary>
    private static Tape Beam(double length) => new Tape(length)
        .Add(0, length, t => (Saw(110 * t) + Saw(110.9 * t) + Sine(880 * t + Sine(13 * t))) * 0.3 * Swell(t, length, 0.05, 0.3));

    /// <summary>
    /// The noise starts bright and grows dull: its value falls from 120 + edge towards 120, faster
    /// than the loudness fades. For EffectAOE it is 1720 at first and about 709 after 0.168 s. A
    /// low slide from 130 to 36 lies underneath.
    /// </summary>
    private static Tape Boom(double length, double fade, double edge) => new Tape(length)
        .Add(0, length, Shaped(Noise(t => 120 + edge * Math.Exp(-t / (fade * 0.6))), fade, 2))
        .Add(0, length, Shaped(Slide(130, 36, fade * 0.4, Sine), fade, 1.1));

    private static Tape Rise(double length, double from, double to)
    {
        var air = Noise(_ => 3000);
        // The phase is the sum of all pitches up to t, hence the halving. For 180 to 720 in 0.9 s
        // it ends at 450 * 0.9 = 405, the mean pitch times the length; without the halving the
        // pitch would end at 1260.
        double Phase(double t) => (from + (to - from) * t / length / 2) * t;
        return new Tape(length)
            .Add(0, length, t => (Sine(Phase(t)) + 0.5 * Sine(Phase(t) * 1.5)) * Swell(t, length, 0.1, 0.25) * 0.6)
            .Add(0, length, t => air(t) * Swell(t, length, length * 0.8, 0.1) * 0.5);
    }

    /// <summary>
    /// The noise covers only the first 0.02 s, as the touch before the tone. Buttons differ in
    /// pitch and fade alone.
    /// </summary>
    private static Tape Tap(double pitch, double fade) =>
        new Tape(0.09).Add(0, 0.09, Shaped(t => Sine(pitch * t), fade)).Add(0, 0.02, Shaped(Noise(_ => 5000), 0.004, 0.6));

    private static Tape Notes(double step, double fade, params int[] notes)
    {
        // The last note starts one step before step * notes.Length and rings for four fades, so it
        // always fits. Two notes with 0.05 and 0.08 make 0.42 s, and the second one ends at 0.37.
        var tape = new Tape(step * notes.Length + fade * 4);
        for (var i = 0; i < notes.Length; i++)
        {
            // A 0 in the tables therefore means Pitch(3). Declared inside the loop, the variable
            // gives each note's function a pitch of its own.
            var pitch = Pitch(notes[i] + 3);
            tape.Add(i * step, fade * 4, Shaped(t => Sine(pitch * t) + 0.35 * Sine(pitch * 2 * t) + 0.12 * Sine(pitch * 3 * t), fade));
        }
        return tape;
    }

    /// <summary>
    /// Tanh flattens the sine into a harsher wave. The last factor cuts it into two bursts: with a
    /// length of 0.3 each half of 0.15 s sounds for about 0.115 and is silent for the rest.
    /// </summary>
    private static Tape Buzz(double length, double pitch) =>
        new Tape(length).Add(0, length,
            t => Math.Tanh(3 * Sine(pitch * t)) * Swell(t, length, 0.005, 0.05) * (t % (length / 2) < length / 2.6 ? 1 : 0));

    /// <summary>
    /// The pitch changes every 0.2 s, so 1.2 s hold six tones. The first Swell restarts with each
    /// tone, which puts the jump between the two pitches at the edges of its curve; the second
    /// shapes the whole alarm.
    /// </summary>
    private static Tape Alarm(double length, double high, double low) => new Tape(length)
        .Add(0, length, t => Math.Tanh(2 * Sine((t % 0.4 < 0.2 ? high : low) * t)) * Swell(t % 0.2, 0.2, 0.01, 0.05) * Swell(t, length,
            0.02, 0.3)).Echo(0.11, 0.35);
}
