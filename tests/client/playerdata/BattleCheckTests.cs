/*
 * Tests the check that compares the player's data with the server before a battle may begin.
 * Veteran.Start signs in a player who already owns things, and RunCheck then drives
 * QXBattleDataChecker by hand until it has its answer. The checker's state is static, as are the
 * fleet ids that the battles read, so a check must be started before RunCheck is called.
 */
namespace ClientTests;

public class BattleCheckTests
{
    private int battles;

    public BattleCheckTests()
    {
        Veteran.Start();
        SceneObject.Instantiate(Assets.Load<SceneObject>("GUI/Overlay")!);
    }

    private static void RunCheck() => Session.Until(() =>
    {
        QXBattleDataChecker.OnUpdate();
        return QXBattleDataChecker.isRsp;
    });

    [Fact]
    public void BattlesOfAllKindsTakeTurnsAtTheSlices()
    {
        QXGlobalBattleCruise.player0FleetId = QXGlobalBattleP5v5.player0FleetId = 1;
        Action<LoadTaskQueue> lane = DataAPI.CreateBattleCheckTask, cruise = DataAPI.CreateBattleCruiseCheckTask;
        Action<LoadTaskQueue>[] checks = [lane, cruise, lane, cruise, lane, lane, DataAPI.CreateBattleP5v5CheckTask, lane];
        // Select is lazy, so the checks run in order inside the one ToList; going through asked
        // twice would move the shared turn on.
        var asked = checks.Select(check =>
        {
            var queue = new LoadTaskQueue(checkIOState: true);
            check(queue);
            queue.OnUpdate();
            return Veteran.Brief(((IKestRequest)queue.curTask!).dataReq!);
        });
        string[] slices = ["partIds:[1,3]", "customUnitIds:[1]", "unitNames:[Human_Fighter,Human_TurretNormal,BaseBigBomb]", ""];
        // Lane and cruise checks share one turn. The P5v5 check comes when the unit names are due
        // but gets the empty slice, and the next check starts again with the parts.
        Assert.Equal([.. slices, slices[0], slices[1], slices[3], slices[0]], asked.ToList());
    }

    [Fact]
    public void TheBattleBeginsOnceTheServerHasAllEditsAndActions()
    {
        // Leaves one unsaved edit and one unanswered action, both of which must be settled before
        // the callback runs.
        QXWorldData.talentTech.LevelUpTech(QXWorldData.talentTech.techs[0]!.type);
        var raise = DataAPI.Parts_LevelUp(QXWorldData.parts.Get(3)!, 1, AccountChange.None)!;
        QXBattleDataChecker.CheckBattleQX(new(), "Mission", 1, 0, () => battles += 10);
        QXBattleDataChecker.CheckBattleQX(new(), "Mission", 1, 0, () => battles++);
        Assert.True(FullScreenBlockController.instance!.rspWaitingDelay.shown);
        RunCheck();
        // A count of 1 shows that the second request took the place of the first, which would have
        // added 10.
        Assert.Equal((1, true, false), (battles, raise.isRspOK, QXWorldData.talentTech.dirty));
        Assert.False(FullScreenBlockController.instance.rspWaitingDelay.shown);
    }

    [Fact]
    public void ACheckThatLosesItsLoginIsMadeAgain()
    {
        QXBattleDataChecker.CheckBattleQX(new(), "Mission", 1, 0, () => battles++);
        // One update starts the check, so that the new login falls in the middle of it.
        QXBattleDataChecker.OnUpdate();
        GameClient.Relogin();
        RunCheck();
        Assert.Equal((1, false), (battles, QXBattleDataChecker.isError));
    }

    [Fact]
    public void AFleetThatIsNotThereFightsNoBattle()
    {
        QXGlobalBattleCruise.player0FleetId = 9;
        QXBattleDataChecker.CheckBattleCruise(() => battles++);
        RunCheck();
        Assert.Equal((0, true, false), (battles, QXBattleDataChecker.isError, GameClient.allowDataAPI));
        Assert.Contains(TestLog.TakeErrors(), error => error.Contains("QXBattleDataChecker"));
    }
}
