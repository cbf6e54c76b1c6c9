/*
 * Checks the bookkeeping of the lanes with bare test units, without a mission. The constructor
 * restarts the engine, clears the static battle and sets up three lanes plus the list for units
 * beside them. Joining puts a unit on a lane, and a walk through QXBattle.UpdateList then sorts,
 * removes and starts units. Tests therefore change a unit, call Walk, and compare the names
 * visited with the names Lane reports.
 */
namespace ClientTests;

public class LaneTests
{
    public LaneTests()
    {
        Engine.Restart();
        QXBattle.InitClear();
        QXBattle.channelPosX = QXConst.battleQXmoveChannelPosX;
        QXBattle.InitChlUnit(3, hasOtherUnit: true);
        QXBattle.Init();
    }

    private static string Lane(int player, int lane) => string.Join(' ', QXBattle.chlUnits![player][lane].Select(ai => ai.unit.name));

    /// <summary>
    /// Walks once and returns the names in the order of the visits. The name is noted before the
    /// visitor runs, so a unit whose visitor throws is listed too.
    /// </summary>
    private static string Walk(Action<QXUnitAI>? visit = null)
    {
        var visited = new List<string>();
        QXBattle.UpdateList((ai, _, _) =>
        {
            visited.Add(ai.unit.name);
            visit?.Invoke(ai);
        });
        return string.Join(' ', visited);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, -1)]
    public void TheForemostUnitComesFirst(int player, int forward)
    {
        // Multiplying y by the direction mirrors the same formation for player 1, who moves the
        // other way.
        foreach (var (name, y, radius) in new[]
        {
            ("mid", 100f, 10f),
            ("back", 0f, 10f),
            ("front", 200f, 10f),
            ("long", 150f, 90f),
            ("mid2", 100f, 10f)
        })
            TestUnit.Make(player, name, y: y * forward, radius: radius).Join(1);
        // Joining orders by position alone. The walk adds the radius, so long at 150 + 90 = 240
        // passes front at 200 + 10 = 210. Units that are level, like mid and mid2, stay in the
        // order they joined.
        Assert.Equal("front long mid mid2 back", Lane(player, 1));
        Walk();
        Assert.Equal("long front mid mid2 back", Lane(player, 1));
    }

    [Fact]
    public void AWalkOutlivesErrorsDeathsAndNewUnits()
    {
        var first = TestUnit.Make(0, "first", y: 30);
        var second = TestUnit.Make(0, "second", y: 20);
        var third = TestUnit.Make(0, "third", y: 10);
        foreach (var unit in new[] { first, second, third }) unit.Join(0);
        // While the first unit is visited, the next one dies, a new one joins at the head and the
        // visitor throws. The walk must still reach third, skip second, and leave late for another
        // walk.
        var visited = Walk(ai =>
        {
            if (ai.unit != first) return;
            second.state = UnitState.Dying;
            QXBattle.OnUnitDead(second);
            TestUnit.Make(0, "late", y: 40).Join(0);
            throw new InvalidOperationException("a script failed");
        });
        Assert.Equal("first third", visited);
        Assert.Equal("late first third", Lane(0, 0));
        Assert.Contains("a script failed", Assert.Single(TestLog.TakeAll()));
    }

    [Fact]
    public void WhatIsNoUnitAnyMoreLeavesTheLane()
    {
        var gone = TestUnit.Make(0, "gone");
        var freed = TestUnit.Make(0, "freed");
        var stays = TestUnit.Make(0, "stays");
        foreach (var unit in new[] { gone, freed, stays }) unit.Join(0);
        EngineObject.DestroyNow(gone.sceneObject);
        (freed.state, freed.freeTime) = (UnitState.Free, Time.now);
        Assert.Equal("freed stays", Walk());
        // A freed unit is tolerated for about a second, since the walk before this still visited
        // it. After 1.1 s it is removed and kept in errorUnits, which the destroyed unit is not.
        freed.freeTime = Time.now - 1.1f;
        Assert.Equal("stays", Walk());
        Assert.Equal("freed", Assert.Single(QXBattle.errorUnits![0]).unit.name);
    }

    [Fact]
    public void UnitsBesideTheLanesCountForTheNearest()
    {
        var unit = TestUnit.Make(1, "craft", x: 700);
        // Lane -1 means beside the lanes. The walk files such a unit under the nearest lane, and
        // again when it has moved.
        unit.Join(-1);
        Walk();
        Assert.Equal(("", "craft"), (Lane(1, 1), Lane(1, 2)));
        unit.position = new Vector3(-100, 0);
        Walk();
        Assert.Equal(("craft", ""), (Lane(1, 1), Lane(1, 2)));
        QXBattle.OnUnitDead(unit);
        Assert.Equal(("", 0), (Lane(1, 1), QXBattle.otherUnits![1].Count));
    }

    [Fact]
    public void AUnitThatIsNeverStartedStartsByItself()
    {
        var unit = TestUnit.Make(0);
        unit.state = UnitState.Borning;
        var ai = unit.Join(0);
        ai.PushCmd(QXUnitAI.InitStop, 0);
        // The timer is set by hand on both sides of the limit of 8 s. Past it, the unit becomes
        // valid, gets the move command, and the log says so.
        ai.PeekCmd2()!.timer = 7.9f;
        Walk();
        Assert.False(unit.isValid);
        ai.PeekCmd2()!.timer = 8.1f;
        Walk();
        Assert.Equal((true, QXUnitAI.QXMove), (unit.isValid, ai.PeekCmd()));
        TestLog.Expect("unit is InitStop for long time");
    }

    [Fact]
    public void OnlyUnitsOfTheRunningBattleCount()
    {
        TestUnit.Make(0).Join(0, buildPoint: 5);
        TestUnit.Make(0).Join(0, buildPoint: -1);
        var mini = TestUnit.Make(0);
        mini.defenceType = DefenceType.Mini;
        mini.Join(0);
        var statistics = QXBattle.statistics!;
        // The -1 adds nothing to the points, which stay at 5, but its unit counts as created. The
        // mini unit isn't counted at all.
        Assert.Equal((2, 2, 5), (statistics.player0Created, statistics.player0Alive, statistics.player0NoBossPoint));
        QXBattle.StopGame();
        TestUnit.Make(0).Join(0);
        // After the stop a unit can still join, but the statistics no longer change.
        Assert.Equal((2, 3), (statistics.player0Created, QXBattle.chlUnits![0][0].Count));
    }

    [Fact]
    public void TheClockStandsStillWhileTheGameDoes()
    {
        new SceneObject("battle").Add<QXBattle>();
        // Runs one frame of 0.1 s and expects the clock to show that many tenths in total.
        void Play(int expected)
        {
            Engine.Frame(0.1f);
            Assert.Equal(expected * 0.1f, QXBattle.gameTimer, 0.001f);
        }
        Play(0);
        QXBattle.InitOK();
        Play(1);
        QXBattle.PauseGame(true);
        Play(1);
        QXBattle.PauseGame(false);
        // This pause is separate from the battle's own and is ended with the value it returned;
        // either one alone must stop the clock.
        var pause = KestPauseManager.Pause();
        Play(1);
        KestPauseManager.Resume(pause);
        Play(2);
        QXBattle.StopGame();
        Play(2);
    }
}
