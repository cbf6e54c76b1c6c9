namespace ClientTests;

/// <summary>Missions from their first frame to their end, played by the two computer players.</summary>
public class WholeBattleTests
{
    private void Begin(int mission, int seed)
    {
        MissionBattle.Begin(mission, seed);
    }

    /// <summary>One number for each frame, from all that can be seen of the ships.</summary>
    private static List<int> Play(float seconds = float.PositiveInfinity)
    {
        var frames = new List<int>();
        while (!QXBattle.isGameStop && QXBattle.gameTimer < seconds)
        {
            MissionBattle.Run(MissionBattle.frame);
            var state = new HashCode();
            foreach (var unit in UnitManager.allUnits) state.Add((unit.id, unit.position, unit.rotateZ, unit.curHp));
            foreach (var bullet in BulletManager.manager!.sceneObject.Find("List")!.children) state.Add(bullet.position);
            frames.Add(state.ToHashCode());
        }
        return frames;
    }

    [Fact]
    public void OneSeedGivesOneBattleFrameByFrame()
    {
        Begin(1, seed: 5);
        var (first, winner) = (Play(), QXBattle.winner);

        // What the player has chosen to see makes no difference.
        Begin(1, seed: 5);
        QXOption.battleShowPopMode.value = 0;
        BattleTextPopManager.UpdateMode();
        Assert.Equal(first, Play());
        Assert.Equal(winner, QXBattle.winner);
        Begin(1, seed: 6);
        Assert.NotEqual(first, Play());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void EachMissionIsWonOrLostAndShowsIt(int mission)
    {
        Begin(mission, seed: 1);
        Play();
        var main = MissionBattle.main;
        Assert.InRange(QXBattle.winner, 0, 1);
        for (var i = 0; i < 100; i++) Engine.Frame(1 / 30f);
        Assert.Equal((QXBattle.winner == 0, QXBattle.winner == 1), (main.uiWin.activeSelf, main.uiLose.activeSelf));
        Assert.Equal((0, true), (UnitManager.allUnits.Count, QXBattleClear.instance!.cleanUp));
    }

    [Fact]
    public void AfterAHundredBattlesTheNextIsLikeTheFirstAndMemoryIsFlat()
    {
        List<int> Sample()
        {
            KestRandom.Reset();
            EngineRandom.Seed(5);
            MissionBattle.Enter(3);

            // What can drop, and so how many numbers are drawn, changes with the missions that the player has won meanwhile.
            QXItemDropper.start = false;
            var frames = Play(seconds: 90);
            QXBattleClear.instance!.ClearForce();
            return frames;
        }

        Begin(3, seed: 1);
        var first = Sample();
        var memory = new long[100];
        for (var i = 0; i < memory.Length; i++)
        {
            BreakOff(i);
            memory[i] = GC.GetTotalMemory(forceFullCollection: true);
        }

        // A pooled shot knows its last shooter until it flies again, so memory swings by some megabytes; each battle that stayed would add
        // one.
        Assert.InRange(memory[^27..].Min(), 0, memory[9..36].Max() + 1_000_000);
        Assert.Equal(first, Sample());
    }

    /// <summary>A battle that ends in the middle of a fight, each time in another way.</summary>
    private static void BreakOff(int battle)
    {
        MissionBattle.Enter(battle % 3 + 1);
        var main = MissionBattle.main;
        foreach (var name in (string[])["Bomber", "SmallTank", "Medic", "Boss1"])
        {
            main.CreateUnit(0, new DataGenericUnit("Human_" + name, 1, 0), 1, -1500, false, 0, true);
            main.CreateUnit(1, new DataGenericUnit("Alien_" + name, 1, 0), 1, -1500, false, 0, true);
        }
        MissionBattle.Run(3);
        Action[] ends = [main.safeBox.GameWin, main.GameLose, main.Quit];
        ends[battle / 3 % ends.Length]();
        Finger.Run(2.5f, 0.25f);
    }
}
