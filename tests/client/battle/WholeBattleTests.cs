namespace ClientTests;

/// <summary>Missions from their first frame to their end, played by the two computer players.</summary>
public class WholeBattleTests
{
    private readonly List<string> errors = [];

    private void Begin(int mission, int seed)
    {
        MissionBattle.Begin(mission, seed);
        EngineLog.received += (message, _, type) =>
        {
            if (type is not (LogType.Log or LogType.Warning)) errors.Add(message);
        };
    }

    /// <summary>One number for each frame, from all that can be seen of the ships.</summary>
    private static List<int> PlayToTheEnd()
    {
        var frames = new List<int>();
        while (!QXBattle.isGameStop)
        {
            MissionBattle.Run(1 / 30f);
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
        var (first, winner) = (PlayToTheEnd(), QXBattle.winner);
        Begin(1, seed: 5);
        Assert.Equal(first, PlayToTheEnd());
        Assert.Equal(winner, QXBattle.winner);
        Begin(1, seed: 6);
        Assert.NotEqual(first, PlayToTheEnd());
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void EachMissionIsWonOrLostAndShowsIt(int mission)
    {
        Begin(mission, seed: 1);
        PlayToTheEnd();
        var main = MissionBattle.main;
        Assert.InRange(QXBattle.winner, 0, 1);
        for (var i = 0; i < 100; i++) Engine.Frame(1 / 30f);
        Assert.Equal((QXBattle.winner == 0, QXBattle.winner == 1), (main.uiWin.activeSelf, main.uiLose.activeSelf));
        Assert.Equal((0, true), (UnitManager.allUnits.Count, QXBattleClear.instance!.cleanUp));
        Assert.Empty(errors);
    }

    [Fact]
    public void BattlesLeaveNothingBehind()
    {
        long Play(int battles)
        {
            for (var i = 0; i < battles; i++)
            {
                MissionBattle.Enter(2);
                MissionBattle.Run(12);
            }
            return GC.GetTotalMemory(forceFullCollection: true);
        }
        Begin(2, seed: 1);
        var early = Play(8);
        Assert.InRange(Play(20), 0, early + 2_000_000);
        Assert.Empty(errors);
    }
}
