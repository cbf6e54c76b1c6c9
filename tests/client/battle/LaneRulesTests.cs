/*
 * Checks rules of the lanes and of the battle's end: the strip a new ship takes, capture points,
 * the turrets' opening lock, pausing, results, and errors that must not stop play. Apart from the
 * strip rule, which is a plain function, tests begin a mission through MissionBattle and then
 * change its live state, such as clocks, hull points or events. Ships are placed with
 * LaneBattle.Send, which works on the same static battle. Times are checked just before and just
 * after a limit.
 */
namespace ClientTests;

/// <summary>Where ships begin on a lane, who holds it, and how a battle ends.</summary>
public class LaneRulesTests
{
    private static QX2BattleMain main => MissionBattle.main;

    /// <summary>
    /// One character per strip: x is locked, a digit is the number of ships on it.
    /// </summary>
    private static SubChlUse[] Strips(string use) =>
        [.. use.Select(mark => mark == 'x' ? new SubChlUse { locked = true } : new SubChlUse { count = mark - '0' })];

    /// <summary>
    /// Fewest ships comes first, then distance, then the lower index. In the second row strips 4
    /// and 8 are empty and 4 is nearer to 5. In the third, 4 and 6 are equally near. In the fourth,
    /// the empty strip 10 wins although 0 is wanted. A locked strip is passed over even if the one
    /// left holds two ships.
    /// </summary>
    [Theory]
    [InlineData("11111111111", 5, 5)]
    [InlineData("11110111011", 5, 4)]
    [InlineData("00000x00000", 5, 4)]
    [InlineData("11111111110", 0, 10)]
    [InlineData("xxxxxxxx2xx", 0, 8)]
    public void ANewShipTakesTheEmptiestStripNearTheWantedOne(string use, int wanted, int taken) =>
        Assert.Equal(taken, QX2BattleMain._SelectLeastUnitSubChl(Strips(use), wanted));

    [Fact]
    public void ALaneIsTakenByWhoIsThereAlone()
    {
        // The opponent is left without points or recovery below, so it can't send ships that would
        // contest the lane.
        MissionBattle.Begin(1, slots: "");
        (main.enemy1Building.point, main.enemy1Building.disableRecover) = (0, true);
        var point = main.channelCaptures[1];
        var ship = LaneBattle.Send(0, "Human_Cruiser", 1, 0, QXUnitAI.Stop).unit;
        // Taking a neutral point lasts about five seconds: not yet at 4.8, done at 5.2.
        MissionBattle.Run(4.8f);
        Assert.Equal(QX2ChannelCapture.Own.Neutral, point.curOwn);
        MissionBattle.Run(0.4f);
        Assert.Equal((QX2ChannelCapture.Own.Player, 0), (point.curOwn, point.captureLevel));
        Assert.Equal((0, -1), (BuffQXBattleChannelCapture.capture[0, 1], BuffQXBattleChannelCapture.capture[1, 1]));
        ship.ForceFree();
        // A point that is held needs no ship beside it to rise to level 1.
        MissionBattle.Run(15);
        Assert.Equal(1, point.captureLevel);
        var enemy = LaneBattle.Send(1, "Alien_Cruiser", 1, 0, QXUnitAI.Stop);
        // Taking it from the other side lasts about ten seconds, twice as long as from neutral,
        // and the level starts at 0 again.
        MissionBattle.Run(9.8f);
        Assert.Equal(QX2ChannelCapture.Own.Player, point.curOwn);
        MissionBattle.Run(0.4f);
        Assert.Equal((QX2ChannelCapture.Own.Enemy, 0), (point.curOwn, point.captureLevel));
    }

    [Fact]
    public void APointThatAShipOnlyTouchesIsNotSeenAfterwards()
    {
        MissionBattle.Begin(1, slots: "");
        (main.enemy1Building.point, main.enemy1Building.disableRecover) = (0, true);
        var sprite = main.channelCaptures[1].sceneObject.Get<SpriteRenderer>()!;
        var ship = LaneBattle.Send(0, "Human_Cruiser", 1, 0, QXUnitAI.Stop).unit;
        MissionBattle.Run(0.2f);
        Assert.True(sprite.color.a > 0);
        ship.ForceFree();
        MissionBattle.Run(2);
        Assert.Equal(0, sprite.color.a);
    }

    [Fact]
    public void AllTurretsAreLockedForTheFirstSeconds()
    {
        MissionBattle.BeginQuiet();
        // Sets the battle clock by hand and then runs briefly, so that the turrets can react to
        // it.
        int LockedAt(float time)
        {
            QXBattle.gameTimer = time;
            MissionBattle.Run(0.1f);
            return QXBattle.baseTurrets.Sum(side => side.Count(turret => turret!.isDamageByDown));
        }

        // Two sides with three turrets each make six. The first call ends at about 19.6 s, still
        // before the limit of 20.
        Assert.Equal([6, 0], [LockedAt(19.5f), LockedAt(20)]);
    }

    [Theory]
    [InlineData(QXGameMode.Mission, 1, "MessageBoxQuitBattle")]
    [InlineData(QXGameMode.Movie, 1, "MessageBoxQuitDrill")]
    [InlineData(QXGameMode.Tutorial, 14, null)]
    [InlineData(QXGameMode.Tutorial, 16, "MessageBoxQuitTutorialBattle")]
    public void EscapePausesAndGoesOnButNotEarlyInATutorial(string mode, float time, string? dialog)
    {
        MissionBattle.BeginQuiet();
        (QXBattle.gameMode, QXBattle.gameTimer) = (mode, time);
        (bool, string?) Escape()
        {
            InputQueue.Add(new InputEvent(InputKind.KeyDown, key: Key.Escape));
            InputQueue.Add(new InputEvent(InputKind.KeyUp, key: Key.Escape));
            Finger.Run(0.4f);
            return (QXBattle.isGamePause, KestModalDialogManager.instance!.callStack.Last?.Value.name);
        }

        // The first Escape pauses and opens the dialog, the second closes it and goes on. Where no
        // dialog is expected, neither press changes anything.
        Assert.Equal([(dialog is not null, dialog), (false, null)], [Escape(), Escape()]);
    }

    [Fact]
    public void TheFirstResultStays()
    {
        MissionBattle.Begin(1, slots: "");
        main.baseHulls[1].curHp = 0;
        MissionBattle.Run(0.1f);
        main.GameLose();
        Assert.Equal((0, false), (QXBattle.winner, QXBattle.eventGameEnd));

        MissionBattle.Enter(1);
        main.Quit();
        main.baseHulls[0].curHp = 0;
        // MissionBattle.Run ends as soon as the battle has stopped, so the frames are driven
        // directly to give a late result its chance.
        for (var i = 0; i < 10; i++) Engine.Frame(0.1f);
        Assert.Equal(-1, QXBattle.winner);
    }

    [Fact]
    public void TimeRunsOutForThePlayer()
    {
        MissionBattle.Begin(1, slots: "");
        QXBattle.gameTimer = QXBattle.gameTime - 0.1f;
        MissionBattle.Run(0.3f);
        Assert.Equal(1, QXBattle.winner);
    }

    [Fact]
    public void WhatFailsInABattleDoesNotStopIt()
    {
        // This start loads the mission records; the edited list takes effect when the mission is
        // entered again below.
        MissionBattle.Begin(1, slots: "");
        QXMissionDefine.missionList.missions[1].eventList =
            "# a note; ;MENothing,1;MEWaves_Line,Alien_Cruiser; MEBoss,Alien_Boss1,2,0,yes,30,100,3,no,no ";
        MissionBattle.Enter(1);
        Assert.Equal((1, 18), (main.missionEvents.Count, QXBattle.statistics!.enemy1BossTotalCount));
        // Of the entries split by semicolons, one becomes an event and two fail with a logged
        // error; the battle begins all the same.
        Assert.Equal(2, TestLog.TakeErrors().Count(error => error.Contains("MissionEvent.OnStart Exception: ")));

        KestLua.KestLuaClient.instance!.lua!.Load("function BattleUpdate() error('a script fails') end"u8, "test").Run();
        // Placed first, so the real event has to be updated after one that throws.
        main.missionEvents.Insert(0, new FailingEvent());
        var ship = LaneBattle.Send(0, "Human_Cruiser", 1, 0).unit;
        // Freeing the unit inside its own death notice checks that the code around it copes with a
        // unit that is gone by then.
        ship.onDie += unit => unit.ForceFree();
        ship.curHp = 0;
        MissionBattle.Run(2);
        var errors = TestLog.TakeErrors();
        Assert.Contains(errors, error => error.Contains("a script fails"));
        Assert.Contains(errors, error => error.Contains("an event fails"));
        Assert.True(QXBattle.gameTimer > 1.9f && ship.isFree);
    }

    private sealed class FailingEvent : MissionEvent
    {
        public override void OnUpdate() => throw new InvalidOperationException("an event fails");
    }
}
