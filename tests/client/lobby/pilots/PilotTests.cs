/*
 * Hires, replaces, trains and dismisses pilots by pressing what a player would press. Open leads
 * to the seats of a prepared ship; Hire goes on from there and stops with the new pilot's card on
 * the screen, so a test that begins with Hire has already paid pilotPrice once. Money and pilots
 * are read from QXWorldData, in several tests after a new login, so that they are what the server
 * has kept and not just what the client showed. Two tests come from the fleet view instead and
 * check the way back to it.
 */
namespace ClientTests;

public class PilotTests
{
    private const string ship = "Human_Medic";
    private const int pilotPrice = 1000, licenceId = 3;

    private static int money => QXWorldData.account.money;

    /// <summary>
    /// Seats count from 0 here but from 1 on the screen, so Pilot(1) sits in "Seat2". An empty seat
    /// gives null.
    /// </summary>
    private static DataDriver? Pilot(int seat) => QXWorldData.units.Get(ship)!.GetDriverSlotInstall(seat);

    /// <summary>Opens the seats of a unit; the medic has a pilot in the first, and the level and licence for the second.</summary>
    internal static void Open(int money, string tab = "ShipsTab", string unit = ship)
    {
        Lobby.Open("FleetInUse", prepare: role =>
        {
            Admiral.Prepare(role, level: 10, money);
            Admiral.Unit(role, ship).Set("l", 10);
            role["playerItems"]!.items.First(item => item["id"]!.whole == licenceId).Set("a", 1);
        });
        Finger.Click(tab);
        Finger.Run(0.5f);
        Admiral.Inspect(unit);
        Finger.Click("DriverUp");
        Lobby.Settle();
    }

    internal static void Hire(int money)
    {
        Open(money);
        // The first press spends the licence to unlock the seat, and the second hires a pilot for
        // it.
        Finger.Click("Seat2");
        Finger.Click("Seat2");
        AwaitCard();
    }

    /// <summary>
    /// The Keep button marks the end of the pilot's arrival; the short run after it lets the card
    /// come to rest before the next press.
    /// </summary>
    private static void AwaitCard()
    {
        Finger.WaitUntil(() => Finger.Sees("MessageBoxDriverCreate/Keep"));
        Finger.Run(0.25f);
    }

    [Fact]
    public void ASeatIsUnlockedAndItsPilotHiredReplacedAndKept()
    {
        Hire(money: 10_000);
        Finger.Click("Again");
        Finger.Click("MessageBoxYesNo/Yes");
        AwaitCard();
        // Noted before the new login, to be compared with what comes back from the server after
        // it.
        var hired = Pilot(1)!.ToJsonObject().ToString();
        Finger.Click("Keep");

        Assert.True(Finger.Sees("Seat2/Pilot") && QXLobbyMain.enableTapBack);
        // The third seat asks for more than level 10, so the press brings a message and no pilot.
        Finger.Click("Seat3");
        Assert.Equal(KestLocalization.GetScene("Msg", "LevelRequireNoEnough"), Finger.Read("TextWindow/Text"));
        Finger.Click("Bars/Close");
        Lobby.Settle();
        Assert.True(Finger.Sees("Ship1"));
        Session.Relogin();
        // Two pilots were paid, the first and his replacement: 10,000 - 2 * 1,000 = 8,000.
        Assert.Equal((10_000 - 2 * pilotPrice, hired), (money, Pilot(1)!.ToJsonObject().ToString()));
        Assert.Equal(0, QXWorldData.items[PlayerItemName.DriverSlotKey]);
    }

    [Fact]
    public void HiringByItselfGoesOnUntilTheQualityComesOrTheMoneyEnds()
    {
        // The first pilot leaves 4,001, which pays for four more and leaves 1. A rest of 1
        // therefore means that the money ran out before the quality came.
        Hire(money: 5 * pilotPrice + 1);
        var window = Finger.Find("MessageBoxDriverCreate").Get<QX2DriverCreateWindow>()!;
        Finger.Click("Auto/Prev");
        // One step back from the closed setting, which is 0, comes round to quality 4.
        Assert.Equal(4, window.autoQuality);

        Finger.Click("Again");
        Finger.Click("MessageBoxYesNo/Yes");
        Finger.WaitUntil(() => window.autoQuality == 0 || Pilot(1)!.quality == 4);
        AwaitCard();
        var left = money;
        // Hiring that had not really ended would take more money in these two seconds.
        Finger.Run(2);

        Assert.True(left == 1 || Pilot(1)!.quality == 4);
        Session.Relogin();
        Assert.Equal(left, money);
    }

    /// <summary>
    /// The touch comes either while the card of the second pilot is in sight, or after it has gone
    /// because the third is being hired.
    /// </summary>
    [Theory]
    [InlineData("Auto/Next", false)]
    [InlineData("Again", false)]
    [InlineData("Again", true)]
    public void AnyPressEndsTheHiringByItselfWithThePilotInSightOrOnHisWay(string pressed, bool isOnHisWay)
    {
        Hire(money: 10_000);
        Finger.Click("Auto/Prev");
        // The place is noted while the button can be found, since the touch below has to land
        // there even when the card is out of sight.
        var place = Finger.On(Finger.Find(pressed));
        Finger.Click("Again");
        Finger.Click("MessageBoxYesNo/Yes");
        Finger.WaitUntil(() => Finger.Sees("MessageBoxDriverCreate/Keep"));
        if (isOnHisWay) Finger.WaitUntil(() => !Finger.Sees("MessageBoxDriverCreate/Keep"));
        // This pilot must be the last: what is noted before the touch has to equal what is there
        // after it.
        var seen = Pilot(1)!.ToJsonObject().ToString();

        Finger.Down(place);
        Finger.Run(1);
        Finger.Up(place);
        Finger.Run(1);

        // Hire and the first replacement cost 2,000. A pilot on his way is paid for as well, which
        // makes 3,000.
        var paid = (isOnHisWay ? 3 : 2) * pilotPrice;
        Assert.Equal((10_000 - paid, seen), (money, Pilot(1)!.ToJsonObject().ToString()));
        Assert.Equal(KestLocalization.GetUI("Default", "Closed"), Finger.Read("Auto/Target"));
        // With the setting closed again, one press buys one pilot and starts no further round.
        Finger.Click("Again");
        Finger.Run(1);
        Assert.Equal(10_000 - paid - pilotPrice, money);
    }

    [Fact]
    public void TheOddsStayInViewWhileTheHiringGoesOnUntilEscapeEndsIt()
    {
        Hire(money: 10_000);
        Finger.Click("Auto/Prev");
        var odds = Finger.Read("Auto/Label");
        Finger.Click("Again");
        Finger.Click("MessageBoxYesNo/Yes");
        Finger.WaitUntil(() => Finger.Sees("MessageBoxDriverCreate/Keep"));
        Assert.Equal(odds, Finger.Read("Auto/Label"));

        // Escape ends the hiring but leaves the card open, so the pilot in sight can still be
        // kept. No third price may be taken during the two seconds.
        Finger.Press(Key.Escape);
        Finger.Run(2);
        Assert.Equal(10_000 - 2 * pilotPrice, money);
        Assert.True(Finger.Sees("MessageBoxDriverCreate/Keep"));
    }

    [Fact]
    public void ARefusedReplacementKeepsThePilotAndFreesTheScreen()
    {
        Hire(money: 10_000);
        // The pilot is held by reference, because the world data through which Pilot finds him is
        // cleared before the answer is given.
        var (pilot, before) = (Pilot(1)!, Pilot(1)!.ToJsonObject().ToString());
        Finger.Click("Again");
        // With the data gone, the replacement fails once Yes is given. The error is expected in
        // the log, and the block on input must be lifted all the same.
        QXWorldData.Clear();

        KestModalDialogManager.ExitWindow(ModalDialogExitCode.Yes);
        Finger.WaitUntil(() => !KestModalDialogManager.inModel);

        TestLog.Expect("GameClient error");
        Assert.Equal(before, pilot.ToJsonObject().ToString());
        Assert.False(FullScreenBlockController.instance!.inputBlock.shown);
    }

    [Fact]
    public void TheBackKeyWorksInTheNextLobbyWhenOneHasEndedBelowTheNewPilot()
    {
        Hire(money: 10_000);
        // The lobby is entered anew with the card still open, so nothing that the card has set may
        // keep the back key from asking its question.
        Lobby.Enter();
        Finger.Press(Key.Escape);
        Assert.Equal("Leave the game?", Finger.Read("MessageBoxYesNo/Message"));
    }

    /// <summary>
    /// With 50,000 the training stops at 10, the level that Open gives the base. With 900 it stops
    /// at 4, and a question has to be answered first.
    /// </summary>
    [Theory]
    [InlineData(50_000, 10)]
    [InlineData(900, 4, true)]
    public void TrainingEndsAtTheLevelOfTheBaseOrWithTheMoneyAndAsksWhenItIsDear(int purse, int level, bool asks = false)
    {
        Open(purse);
        Finger.Click("Seat1");
        Finger.Run(0.5f);

        // The first operation in the window trains the pilot; the last one, used further down,
        // dismisses him.
        Finger.Click(Finger.Find("PopupDriverInfoWindow/Operations").children[0]);
        if (asks) Finger.Click("MessageBoxYesNo/Yes");

        Assert.Equal($"{level}", Finger.Read("Seat1/Number"));
        Session.Settle();
        Session.Relogin();
        Assert.Equal(level, Pilot(0)!.level);
    }

    [Fact]
    public void TheFleetViewComesBackOnTheListFromWhichTheSeatsWereOpened()
    {
        Lobby.Open("FleetView", "SimpleUnit", prepare: Admiral.Prepare);
        // Name and cost of each card, in the order of the list, so the comparison at the end
        // notices a changed order as well as a changed price.
        var costs = Costs();
        var card = Admiral.Card("Human_Fighter");
        Finger.Click(card.Get<QXFleetViewSimpleUnitGridPanel>()!.simpleUnitEditEnter.sceneObject);
        Finger.Click("DriverUp");
        Lobby.Settle();
        Finger.Click("Seat1");
        Assert.True(Finger.Sees("Seat1/Hire"));

        Finger.Click("Bars/Close");
        Lobby.Settle();

        Assert.True(Admiral.Card("Human_Fighter").activeInHierarchy);
        Assert.Equal(costs, Costs());

        static string[] Costs() =>
            [.. Finger.Find("Main/Ships").GetAllInChildren<QXFleetViewSimpleUnitGridPanel>()
                .Select(card => $"{card.source!.name} {card.sceneObject.Find("Cost/Build")!.Get<Text>()!.text}")];
    }

    [Fact]
    public void ANewLoginOverTheSeatsLeadsToTheListFromWhichTheyWereOpened()
    {
        Lobby.Open("FleetView", prepare: Admiral.Prepare);
        Finger.Click("Bars/SimpleUnit");
        Finger.Run(0.5f);
        Finger.Click(Admiral.Card("Human_Fighter").Get<QXFleetViewSimpleUnitGridPanel>()!.simpleUnitEditEnter.sceneObject);
        Finger.Click("DriverUp");
        Lobby.Settle();

        // The login comes while the seats are still open, and the list must appear without a press
        // on Close.
        Session.Relogin();
        Lobby.Settle();

        Assert.True(Admiral.Card("Human_Fighter").activeInHierarchy);
    }

    [Fact]
    public void ADismissedPilotLeavesAFreeSeat()
    {
        Open(money: 600);
        Finger.Click("Seat1");
        Finger.Run(0.5f);

        Finger.Click(Finger.Find("PopupDriverInfoWindow/Operations").children[^1]);
        Finger.Click("MessageBoxYesNo/Yes");

        Assert.True(Finger.Sees("Seat1/Hire"));
        Session.Settle();
        Session.Relogin();
        // Dismissing costs 500 of the 600.
        Assert.Equal((100, null), (money, Pilot(0)));
    }
}
