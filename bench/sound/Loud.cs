/*
 * Plays the lobby, two missions and a crowded battle, and measures what the sound device passes to
 * its listener meanwhile. Each scene is brought about first and then goes through `Hear`, which
 * attaches a new `Loudness`, runs the frames and reports. The order counts: missions are entered
 * from the lobby, where `GoToLobby` clears the last battle, and the three parts of `HearCrowd` go
 * on with one and the same battle.
 */
using ClientTests;
using Sounds;

namespace Bench;

/// <summary>How loud the scenes of the game are, as its mixer gives them to the loudspeakers.</summary>
public sealed class Loud : Measurement
{
    private const double highestPeak = -1.5;
    private const float longest = 100;

    /// <summary>Frames from one death to the next, and those in which the ships reach the front.</summary>
    private const int life = 20, approach = 600;
    /// <summary>
    /// 600 frames of this length make 30 seconds of battle; at 1/60 s they would have to be 1800.
    /// </summary>
    private const float approachStep = 1 / 20f;

    private static readonly int[] missions = [1, 5];

    public override string name => "sound";
    internal override bool isTimed => false;
    protected override string what => "the loudness of each scene; missions aim at -18 to -20 LUFS, with music and battle alike";

    protected override void Measure()
    {
        OnlineGame.Start(content);
        GoToLobby();
        Hear("the lobby", 30);
        foreach (var id in missions) HearMission(id);
        GoToLobby();
        HearCrowd();
    }

    private static void GoToLobby()
    {
        Scenes.Load(QXLobbyMain.sceneName);
        do Engine.Frame(step);
        while (QXLobbyMain.instance == null || LobbyPageManager.InSwitching);
        // The state of the last battle would pass for that of the next one.
        QXBattle.InitClear();
    }

    private static void HearMission(int id)
    {
        GoToLobby();
        QXLobbyMain.EnterBattle(new BattleEnterInfo { mode = QXGameMode.Mission, id = id });
        do Engine.Frame(step);
        while (!QXBattle.initBattleOK);
        KestModalDialogManager.ExitWindow(ModalDialogExitCode.Ok);
        DisplayEffectDetailOption.Apply(DisplayEffectLevel.High);
        Hear($"mission {id}", longest, () => CareerHand.Play(Tactic.BuilderAndSkill), () => QXBattle.isGameStop);
        Hear($"the end of mission {id}", 12);
    }

    private static void HearCrowd()
    {
        var battle = new CrowdedBattle(() => Engine.Frame(step));
        DisplayEffectDetailOption.Apply(DisplayEffectLevel.High);
        var frame = 0;
        void Fight()
        {
            // One death in 20 calls is three a second at the step of `Hear`, and one a second
            // during the approach. With no units left, nothing dies.
            if (++frame % life == 0) UnitManager.allUnits.First?.Value.Die();
            battle.Supply(LaneBattle.mostShips);
        }

        for (var i = 0; i < approach; i++)
        {
            Fight();
            Engine.Frame(approachStep);
        }
        Hear("a crowd of 60 ships a side", 20, Fight);
        var player = QXAudioPlayer.instance!;
        player.bgmSource.mute = player.bossSource.mute = true;
        Hear("its ships alone", 20, Fight);
        QXAudioPlayer.ApplyOption();
        QXAudioPlayer.battleAudioEnable = false;
        Hear("its music alone", 20, Fight);
    }

    private static void Hear(string scene, float seconds, Action? play = null, Func<bool>? isOver = null)
    {
        var loudness = new Loudness();
        SoundDevice.listener = loudness.Add;
        // Counts the game's time, not the clock's: 30 seconds are about 1800 frames, however fast
        // they run. Without `isOver` the comparison is null with true, so the scene runs its full
        // length.
        for (var time = 0f; time < seconds && isOver?.Invoke() != true; time += step)
        {
            play?.Invoke();
            Engine.Frame(step);
            // Gives the server real time to answer, so that fewer frames of the scene go by while
            // the game waits.
            if (GameClient.isInWaiting) Thread.Sleep(1);
        }
        // Detached here, or the frames that lead to the next scene would count as part of this
        // one.
        SoundDevice.listener = null;
        Report.Figure(scene, loudness.whole, "LUFS");
        // The peak alone has an aim: -2 holds, -1 is missed. The loudness above is printed without
        // a verdict.
        Report.Figure($"{scene}: its highest peak", loudness.truePeak, "dBTP", highestPeak);
    }
}
