/*
 * Plays the chapter maps as a player would, with simulated fingers, wheel turns and frames, then
 * checks where the camera stands, which boxes are visible and which map is open. Most tests begin
 * with Campaign.Open, which takes a map and a progress string with one character per finished
 * mission, so "3333" leaves mission 5 as the next. Campaign.PlaceOf turns a thing on the map into
 * a screen position for the Finger calls. Arrivals and camera moves take game time, so they have
 * to be run or waited for before anything is asserted.
 */
namespace ClientTests;

public class MapTests
{
    private static QXWorldMapCamera camera => QXWorldMapCamera.current!;

    /// <summary>
    /// The finger passes the midpoint first, so the map gets two moves before a release at the very
    /// place of the last one.
    /// </summary>
    private static void Drag(Vector2 from, Vector2 to)
    {
        Finger.Down(from);
        Finger.Move(Vector2.Lerp(from, to, 0.5f));
        Finger.Move(to);
        Finger.Up(to);
    }

    [Fact]
    public void TheMapFollowsAFingerWithinItsBordersButNotOneOnTheInterface()
    {
        Campaign.Open("Chapter1", "3333");
        var start = Campaign.camera.position;
        var button = Finger.On(Finger.Find("Difficulty"));
        // The drag begins on the difficulty button, so the interface owns the finger and the
        // camera has to stay exactly where it was.
        Drag(button, button + new Vector2(0, 600));
        Assert.Equal(start, Campaign.camera.position);

        // At the depth where the finger takes hold, the screen is this high.
        var height = 2 * 6000 * MathF.Tan(30 * Angle.radians);
        var mission = Campaign.PlaceOf("Things/5");
        Drag(mission, mission + new Vector2(-300, -192));
        // 192 pixels are a tenth of the 1920 pixel screen height. With height at about 6928 and a
        // factor of 1.5, the camera climbs about 1039 while the finger goes down.
        Assert.Equal(start.y + 1.5f * height / 10, Campaign.camera.position.y, 1f);
        // Sideways the same drag asks for more than the map allows, so the camera ends exactly on
        // the border.
        Assert.Equal(camera.worldXBorder, Campaign.camera.position.x);

        // The pointer is moved before the wheel event is queued, because its place decides whether
        // the map or the interface gets the turn. The frame then handles both.
        void Turn(Vector2 place)
        {
            Finger.Move(place);
            InputQueue.Add(new InputEvent(InputKind.Wheel, new Vector2(0, -1)));
            Engine.Frame(0.02f);
        }
        var before = Campaign.camera.position.y;
        Turn(button);
        Assert.Equal(before, Campaign.camera.position.y);
        Turn(Campaign.PlaceOf("Things/5"));
        // One notch counts as 100 pixels of dragging: 1.5 * 6928 * 100 / 1920 is about 541, this
        // time downwards.
        Assert.Equal(before - 1.5f * height * 100 / 1920, Campaign.camera.position.y, 1f);
        // The drag began on mission 5 and the wheel turned above it, yet neither may count as a
        // tap that opens its box.
        Assert.False(Finger.Sees("MessageBoxBattleInfo"));
    }

    /// <summary>
    /// The rows enclose both limits: 12 pixels still make a tap and 13 do not, and 0.4 seconds are
    /// short enough while 0.6 are too long even without any movement.
    /// </summary>
    [Theory]
    [InlineData(0.4f, 12, true)]
    [InlineData(0.4f, 13, false)]
    [InlineData(0.6f, 0, false)]
    public void ATapIsShortAndStaysInPlace(float seconds, float pixels, bool isTap)
    {
        Campaign.Open("Chapter1", "3");
        var place = Campaign.PlaceOf("Things/2");
        // Whole pixels keep the distance between press and release at exactly 12 or 13; a fraction
        // could blur that border.
        place = new Vector2(MathF.Round(place.x), MathF.Round(place.y));
        Finger.Down(place);
        Finger.Run(seconds);
        Finger.Up(place + new Vector2(pixels, 0));
        Assert.Equal(isTap, Finger.Sees("MessageBoxBattleInfo"));
    }

    [Fact]
    public void AMoveThatIsCutShortLeavesTheCameraFreeAndItsViewAsItWas()
    {
        Campaign.Open("Chapter1", "3");
        camera.ChapterFirstFocus(1, false, default);
        Finger.Run(0.5f);
        // Half a second into the first focus the camera is still under way, so a jump is refused.
        // ResetPosition then has to release the lock and bring back the field of view of 60
        // degrees.
        Assert.False(camera.ChapterPosJump(new Vector3(0, 9000)));
        camera.ResetPosition(1);
        Assert.Equal((60, false), (Camera.main!.fieldOfView, camera.lockMove));
    }

    [Fact]
    public void AfterTheStoryTheWayToBattleLeadsToTheHardMissions()
    {
        Lobby.Open(prepare: Campaign.After(new string('3', 75)));
        Assert.Equal("Hard mission 1-1", Finger.Read("Campaign/Mission"));
        Finger.Click("Campaign/Battle");
        Campaign.Arrive("Chapter1");
        Assert.Equal("Hard 1-1 First contact", Finger.Read("MessageBoxBattleInfo/Frame/Title"));
        Assert.EndsWith($"{QXMissionDefine.missionList.missions[1].hardLevel}", Finger.Read("MessageBoxBattleInfo/Recommend"));
        Lobby.Show("Chapter2");
        Assert.False(Finger.Sees("Difficulty"));
    }

    [Fact]
    public void OtherPiratesWaitBesideTheRouteAfterALookAtTheGalaxy()
    {
        Campaign.Open("Chapter2", new string('3', 73));
        var before = Finger.Find("Things/Pirate").position;
        // Only leaving for the galaxy and entering the chapter again gives the pirate another
        // place, so the whole way there and back is walked.
        Finger.Click("GoBack");
        Campaign.Arrive("World");
        Campaign.Tap("World/Chapter2");
        Campaign.Arrive("Chapter2");
        Assert.NotEqual(before, Finger.Find("Things/Pirate").position);
    }

    [Fact]
    public void OnlyTheStorysBoxesOfferStarsAndFastFights()
    {
        string[] offers = ["Stars/Star1", "Goals/Goal2", "Stages/Stage1", "Buttons/FastFight"];
        Campaign.Open("Chapter2", new string('3', 73));
        Finger.Find("Things/Pirate").GetInChildren<QXMissionIcon>()!.ShowBattleInfo();
        Assert.DoesNotContain(offers, Finger.Sees);
        // The pirate's box has to be gone before mission 74 is tapped, or the offers seen next
        // could not be told apart from its own.
        Finger.Click("Bars/Close");
        Lobby.Settle();
        Campaign.Tap("Things/74");
        Assert.All(offers, offer => Assert.True(Finger.Sees(offer), offer));
    }

    [Fact]
    public void ThePiratesBoxIsFoundAgainBehindTheLineUp()
    {
        Lobby.Open("World", data: "BattlePirateInfo", prepare: Campaign.After("333"));
        Finger.Click("Bars/FleetInUse");
        Lobby.Settle();
        Assert.False(Finger.Sees("MessageBoxBattlePirateInfo"));

        Finger.Click("Bars/GoBack");
        Lobby.Settle();
        Assert.True(Finger.Sees("MessageBoxBattlePirateInfo"));
    }

    [Fact]
    public void AnArrowJumpsToTheNextSectorWhereThePlayerFindsTheMapAgain()
    {
        Campaign.Open("Chapter1", "");
        var arrow = Campaign.camera.parent!.GetInChildren<QXWorldMapChapterSwitch>()!;
        // The arrow stands in the scene, not in the interface, so its area is projected to the
        // screen to find where to press.
        var place = (Vector2)Camera.main!.ToScreen(arrow.sceneObject.Find("Area")!.position);
        Finger.Down(place);
        Finger.Up(place);
        Finger.Run(1.5f);
        var gate = arrow.to!.position.y;
        Assert.Equal(gate, Campaign.camera.position.y, 1f);
        // A visit to another page and back shows that the reached sector is remembered and not
        // just the camera's last position.
        Lobby.Show("Settlement");
        Finger.Click("GoBack");
        Campaign.Arrive("Chapter1");
        Assert.Equal(gate, Campaign.camera.position.y, 1f);
    }

    [Fact]
    public void ALockedChapterStaysShutAndAnEnemyTellsOfItself()
    {
        Campaign.Open("World", "333");
        Campaign.Tap("World/Chapter2");
        // With three missions done the tap on Chapter2 leads nowhere, so the page that settles is
        // still World.
        Assert.Equal("World", Lobby.Settle());
        Lobby.Show("Chapter1", "BattleInfo", new BattleEnterInfo { id = 4, mode = QXGameMode.Mission });
        Finger.Click("Enemies/Enemy1");
        Assert.NotEqual("", Finger.Read("PopupComputerUnitInfoWindow/Story"));
    }

    [Fact]
    [Trait("Category", "GameContent")]
    public void EveryMissionFillsItsBoxAndShowsWhoWaits()
    {
        Campaign.Open("Chapter1", "3");
        var box = QXMsgBoxBattleInfo.ShowSubWindow(new BattleEnterInfo { id = 1, mode = QXGameMode.Mission });
        // One box is filled again for each id, entry 0 and the last mission included, so anything
        // left over from the mission before would show as well. The icon named Unknown marks a
        // picture that was not found.
        for (var id = 0; id <= QXMissionDefine.misssionCount; id++)
        {
            box.Init(new BattleEnterInfo { id = id, mode = QXGameMode.Mission });
            Assert.DoesNotContain(box.sceneObject.GetAllInChildren<Image>(), image => image.sprite == IconCacheManager.CommonIcon("Unknown"));
        }
        Assert.Empty(TestLog.warnings);
    }
}
