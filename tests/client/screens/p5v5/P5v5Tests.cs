/*
 * Plays the page of five against five through the real client and a local server, and checks that
 * both agree. Arena prepares the role and drives the battles; a test then compares the client's
 * fleet with storedFleet, the same fleet as the server has saved it. Relogin makes the client load
 * its state afresh, so what still holds afterwards did not live in the client alone. The daily
 * count starts at 5, falls by one with an attack, and goes below zero for attacks that are paid
 * for.
 */
namespace ClientTests;

public class P5v5Tests
{
    private static DataP5v5Fleet fleet => Arena.fleet;
    /// <summary>
    /// Read anew at each use, so an assertion sees what is stored at that moment. Its short keys
    /// are "c" for the ships by slot, "u" for published, "b" for the attacks left and "y" for the
    /// state of the battle.
    /// </summary>
    private static Json storedFleet => Session.stored.Field("p5v5Fleets").items[0];
    private static int medals => QXWorldData.items[PlayerItemName.P5v5WinPoint];

    [Fact]
    public void AFleetIsPublishedWhileItHasShips()
    {
        Arena.Open([]);
        Finger.Click("P5v5/Arrange");
        Lobby.Settle();
        Finger.Drag(Admiral.Card("Colossus"), Finger.On(Finger.Find("Editor/Slot4")));
        Finger.Run(0.5f);
        Assert.Equal($"Tonnage {fleet.GetCurTotalTonnage(QXWorldData.player)}/{fleet.tonnageLimit}", Finger.Read("Editor/Load"));
        Finger.Click("Close");
        Lobby.Settle();
        // Design 2 has landed at index 4, the slot it was dragged to, and closing the editor was
        // enough to publish the fleet.
        Assert.Equal((true, 2), (storedFleet.Field("u").flag, storedFleet.Ints("c").ElementAt(4)));
        Assert.Equal("Attacks left today: 5", Finger.Read("P5v5/Battles"));

        // Design 0 empties slot 4, which held the last ship, so the fleet must be withdrawn and
        // the page must offer to arrange one again.
        fleet.LM_SetCustomUnitInUse(0, 4);
        Finger.Run(1);
        Assert.False(storedFleet.Field("u").flag);
        Assert.True(Finger.Sees("P5v5/Arrange"));
    }

    [Fact]
    public void ShipsFlyUpBehindThePageAndBeginAgain()
    {
        // Four empty slots and one ship, so the parade has a single unit to follow.
        Arena.Open([0, 0, 0, 0, 2]);
        var parade = QXP5v5UnitShow.instance!;
        var ship = Assert.Single(parade.unitList).sceneObject;
        // The ship is seen above the middle and then below it, which it reaches only by being set
        // back to the start. Steps of a quarter second can carry it a little past the starting
        // node, hence the tolerance.
        Session.Until(() => ship.position.y > 0, step: 0.25f);
        Session.Until(() => ship.position.y < 0, step: 0.25f);
        Assert.Equal(parade.nodeStartMiddle.position.y, ship.position.y, tolerance: 50f);
    }

    /// <summary>
    /// The prize also tells who won: above zero the battle is ended as a victory and the box must
    /// show one. A quit or killed battle goes without Arena.End and must still come out as a
    /// defeat.
    /// </summary>
    [Theory]
    [InlineData("win", 3)]
    [InlineData("win whose report is lost", 3)]
    [InlineData("defeat", 0)]
    [InlineData("quit", 0)]
    [InlineData("kill", 0)]
    public void ABattleCountsOnceHoweverItEnds(string end, int prize)
    {
        Arena.Open([1, 2]);
        Arena.Attack();
        if (end == "quit")
        {
            Finger.Click("ButtonQuit");
            Finger.Click("MessageBoxP5v5QuitBattle/Leave");
        }
        else if (end == "kill") QXBattleP5v5Main.instance!.ReturnToLobby();
        else Arena.End(isWon: prize > 0, losesReport: end == "win whose report is lost");
        Arena.AwaitResultBox();
        Assert.Equal(prize > 0, Finger.Sees("MessageBoxP5v5Result/Victory"));
        Arena.CloseResultBox();

        // A second login would bring back a result that was not settled, or count it twice. One
        // attack of five is gone, so 4 are left, and the medals are still those of one victory.
        Session.Relogin();
        Lobby.Settle();
        Assert.Equal((prize, 4, 0), (medals, fleet.battleCount, fleet.battlePlayState));
        Assert.False(Finger.Sees("MessageBoxP5v5Result"));
    }

    [Fact]
    public void AResultComesBackUntilItIsClosedAndItsRecordCanBeDeleted()
    {
        Arena.Open([1, 2]);
        Arena.Fight(isWon: true);
        Session.Relogin();
        Arena.AwaitResultBox();
        // Escape closes the box as its button would; after that, leaving the page and returning
        // must not bring the result back.
        Finger.Press(Key.Escape);
        Lobby.Show("World");
        Lobby.Show("P5v5");
        Assert.False(Finger.Sees("MessageBoxP5v5Result"));

        Finger.Click("P5v5/Records");
        Finger.Click("RecordRow/Delete");
        Finger.WaitUntil(() => Finger.Sees("MessageBoxP5v5Records/Empty"));
        Assert.Equal(0, Session.Await(DataAPI.P5v5Record_Get()).dataRsp!.Int("win"));
    }

    [Fact]
    public void TheAttacksOnHisFleetAreToldOnce()
    {
        Arena.Open([1, 2], Arena.Raided);
        var rows = Finger.Find("MessageBoxP5v5Attacks/List/Content").children;
        // The rows arrive after the box is open, and waiting for more than one keeps Assert.All
        // from passing on an empty list.
        Finger.WaitUntil(() => rows.Count > 1);
        Assert.All(rows, row => Assert.StartsWith("Your defence", row.Find("Occasion")!.Get<Text>()!.text));
        Finger.Click("MessageBoxP5v5Attacks/Close");
        Session.Relogin();
        Finger.Run(2);
        Assert.False(Finger.Sees("MessageBoxP5v5Attacks"));
    }

    [Fact]
    public void ADamagedOpponentInARecordIsAClientError()
    {
        Arena.Open([1]);
        // The start is requested directly, without a battle scene, since the test needs just the
        // stored match to damage. The database is closed again before the records are read.
        Session.Await(fleet.DTRL_BattlePlayStart());
        using (var database = new Server.Database(Session.server.folder))
            database.Execute(
                "UPDATE matches SET fleetDataOpp = json_set(fleetDataOpp, '$.parts', 'x', '$.customUnits[0]', 7) WHERE attacker = $1",
                DataUser.instance!.id);
        Finger.Click("P5v5/Records");
        Finger.Run(1);
        Assert.Equal(RspCode.RspDataParseError, GameClient.errorRspCode);
        // The error is provoked on purpose, so the log is told to expect it.
        TestLog.Expect("RspDataParseError");
    }

    [Fact]
    public void AnExtraBattleIsPaidFor()
    {
        // Six attacks used leave 5 - 6 = -1. The next one costs 20, taking the bills from 25 to 5
        // and the count to -2.
        Arena.Open([1], Arena.HasAttacked(6, bills: 25));
        Assert.Contains("20", Finger.Read("P5v5/Attack/Tips"));
        Arena.Attack();
        Assert.Equal((5, -2), (QXWorldData.account.bill, storedFleet.Int("b")));
    }

    [Fact]
    public void AnAttackThatFindsNobodyIsGivenBackWithItsPrice()
    {
        Arena.Open([1], Arena.HasAttacked(6, bills: 25));
        Session.Settle();
        // The level is changed in the server's own store after the page is open, so the client
        // still offers the attack and the server is the one to find nobody.
        Arena.LeaveWithoutEquals();
        Finger.Click("P5v5/Attack");
        Lobby.Settle();
        Assert.True(GameClient.isLoginOK);
        // Both sides must be back where they began, with 25 bills and a count of -1, and no battle
        // left open.
        Assert.Equal((25, -1, 0), (QXWorldData.account.bill, fleet.battleCount, fleet.battlePlayState));
        Assert.Equal((-1, 0), (storedFleet.Int("b"), storedFleet.Int("y")));
    }

    /// <summary>
    /// The first fleet is too heavy with attacks to spare. The second has used its five and holds 9
    /// bills, short of the price. The third has 500 bills but stands at 5 - 8 = -3, where money no
    /// longer helps.
    /// </summary>
    [Theory]
    [InlineData(new[] { 2, 4, 5 }, 0, 0, "onnage")]
    [InlineData(new[] { 1 }, 5, 9, "nough")]
    [InlineData(new[] { 1 }, 8, 500, "No more attacks")]
    public void AnAttackIsRefusedWithItsReason(int[] ships, int attacks, int bills, string reason)
    {
        Arena.Open(ships, Arena.HasAttacked(attacks, bills));
        Finger.Click("P5v5/Attack");
        Assert.Contains(reason, Finger.Find("P5v5/Attack").Get<KestNetwork.KestNetButton>()!.errorMsg);
        Assert.Equal(0, fleet.battlePlayState);
    }

    [Fact]
    public void TheArenaClosesWhileTheWeekIsSettledAndOpensWithFreeAttacks()
    {
        Arena.Open([1]);
        var role = Session.server.roles.Find(DataUser.instance!.id)!;
        // Eight days back is more than a week, so a settlement is due; raising the minute event by
        // hand saves waiting for the clock.
        role.data.Set(Server.WeeklySettlement.settledAt, DateTime.Now.AddDays(-8).ToTimestamp());
        Session.server.roles.Save(role);
        MissionBattle.RunScript("Lobby.Raise('Minute')");
        Finger.WaitUntil(() => Finger.Sees("P5v5/Settling"));
        Assert.False(Finger.Sees("P5v5/Attack"));

        // Clearing the flag on the client stands for the end of the settlement. The page must
        // notice by itself, and an empty tip means that the attack has no price.
        DataP5v5FleetList.serverStateWeekGenericSettle = false;
        Finger.WaitUntil(() => Finger.Sees("P5v5/Attack"));
        Assert.Equal("", Finger.Read("P5v5/Attack/Tips"));
    }
}
