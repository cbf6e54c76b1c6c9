/*
 * Checks that a second click at the same place neither pays twice nor triggers what appears under
 * the finger after the first. Some tests open a prepared sample screen, let it settle and tap
 * through the input queue with Tap; the others use Finger.ClickTwice. What the player owns, or the
 * window or page he sees, then shows whether the second click did anything.
 */
namespace ClientTests;

/// <summary>A player who clicks once too often.</summary>
public class SecondClickTests
{
    [Theory]
    [InlineData("Endless.Running", "Endless/Start", false)]
    [InlineData("Endless.Running", "Endless/Start", true)]
    [InlineData("Map.MissionBox", "Buttons/Battle", true)]
    public void HePaysOnce(string screen, string path, bool anotherBlockEnds)
    {
        Sample.all.Single(sample => sample.name == screen).Open(Language.English);
        Session.Settle();
        // The place is found once and tapped again later, even if the button is gone by then.
        var place = Finger.On(Finger.Find(path));
        Tap(place);
        // Read after the first tap, so the price is already paid and further taps must leave the
        // fuel as it is.
        var left = QXWorldData.playerInfo.fuel;
        // Hides the shared input block as if another user of it had finished; the button must
        // still not pay again.
        if (anotherBlockEnds) FullScreenBlockController.instance!.inputBlock.Hide();
        Finger.WaitUntil(() =>
        {
            // Taps in each round until the battle exists, so no moment of the change of screens is
            // left out.
            Tap(place);
            return QX2BattleMain.instance != null;
        });
        Assert.Equal(left, QXWorldData.playerInfo.fuel);
    }

    [Theory]
    [InlineData("Endless.Running", "Endless/Start")]
    [InlineData("Map.MissionBox", "Buttons/Battle")]
    [InlineData("Cruise.Commander", "AtSea/Fight")]
    [InlineData("Suggestion.LevelsOnly", "MessageBoxFleetSuggest/Upgrade")]
    public void HeIsToldWhyNothingHappensYet(string screen, string path)
    {
        Sample.all.Single(sample => sample.name == screen).Open(Language.English);
        Session.Settle();
        Tap(Finger.On(Finger.Find(path)));
        // Checked right after the single frame of the tap, so the screen must come at once and not
        // only with the answer.
        Assert.True(FullScreenBlockController.instance!.rspWaitingDelay.shown);
    }

    [Fact]
    public void HeUnlocksASeatWithoutHiringForIt()
    {
        PilotTests.Open(money: 50_000);
        Finger.ClickTwice("Seat2");
        Finger.Run(1);
        // The first click unlocks the seat; on an unlocked seat the next would open the box for
        // hiring.
        Assert.Equal((50_000, false), (QXWorldData.account.money, Finger.Sees("MessageBoxDriverCreate")));
    }

    [Fact]
    public void HeReadsOfAResearchWithoutLearningIt()
    {
        ResearchTests.Open("");
        Finger.ClickTwice("Nodes/LightAttackAdd");
        // The first click only opens the window, and all 20 points are still there after the
        // second.
        Assert.Equal((20, true), (QXWorldData.talentTech.techPointLeft, QXPopupTechInfoWindow.isInShown));
    }

    [Fact]
    public void HeClosesAWindowWithoutLeavingItsPage()
    {
        PilotTests.Open(money: 50_000);
        Finger.ClickTwice("Bars/Close");
        Assert.Equal("FleetInUse", Lobby.Settle());
    }

    /// <summary>
    /// Press and release arrive in the same frame, and that frame takes no game time.
    /// </summary>
    private static void Tap(Vector2 place)
    {
        InputQueue.Add(new InputEvent(InputKind.PointerDown, place));
        InputQueue.Add(new InputEvent(InputKind.PointerUp, place));
        Engine.Frame(0);
    }
}
