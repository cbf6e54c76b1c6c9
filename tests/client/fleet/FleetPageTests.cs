/*
 * Plays the fleet pages through simulated touches and checks what they show, what
 * QXWorldData.fleetInUse holds and what Session.stored has received. Each test first opens the
 * lobby with a prepared role, through Open or directly through Lobby.Open. Gestures then go
 * through Finger, and Finger.Run or Lobby.Settle must let time pass before results are read. The
 * local fleet and the stored one are separate: dragging changes the first at once, and leaving the
 * page brings the second into line.
 */
namespace ClientTests;

public class FleetPageTests
{
    private static DataFleetInUse fleet => QXWorldData.fleetInUse;

    /// <summary>
    /// The ship slots in order, without the "Human_" prefix and with "-" for an empty slot, so that
    /// a gap and its position show in comparisons.
    /// </summary>
    private static string ships => string.Join(' ', fleet.units.Select(name => name == "" ? "-" : name["Human_".Length..]));

    /// <summary>
    /// Goes by way of FleetView, as a player would, so that GoBack has a page to return to. The
    /// page has to settle before its tab can be clicked.
    /// </summary>
    private static void Open(string tab = "ShipsTab")
    {
        Lobby.Open("FleetView", prepare: Admiral.Prepare);
        Finger.Click("GuideBar/FleetInUse");
        Lobby.Settle();
        Finger.Click(tab);
        Finger.Run(0.5f);
    }

    /// <summary>
    /// The card is looked up by name at the time of the call, so it is found wherever earlier drags
    /// have put it.
    /// </summary>
    private static void Drag(string name, string to)
    {
        Finger.Drag(Admiral.Card(name), Finger.On(Finger.Find(to)));
        Finger.Run(0.5f);
    }

    /// <summary>
    /// The drags build on one another, starting from Fighter Cruiser SmallTank Bomber. A card from
    /// the list replaces the ship in the slot, and a card from a slot changes places with the
    /// target, even an empty one: Bomber dropped on Ship2 leaves "-" in the fourth place. Dropping
    /// a ship on the list empties its slot. A ship on a design slot, Human_Flamer on a ship slot
    /// and a ship on its own slot change nothing.
    /// </summary>
    [Fact]
    public void TheFleetIsArrangedByDraggingAndReachesTheServerWhenThePageIsLeft()
    {
        Open();
        (string card, string target, string ships)[] drags =
        [
            ("Human_Medic", "Ship1", "Medic Cruiser SmallTank Bomber"),
            ("Human_Medic", "Ship3", "SmallTank Cruiser Medic Bomber"),
            ("Human_Cruiser", "Ships/Window", "SmallTank - Medic Bomber"),
            ("Human_Bomber", "Ship2", "SmallTank Bomber Medic -"),
            ("Human_Fighter", "Design2", "SmallTank Bomber Medic -"),
            ("Human_Flamer", "Ship4", "SmallTank Bomber Medic -"),
            ("Human_Medic", "Ship3", "SmallTank Bomber Medic -"),
            ("Human_Fighter", "Ship4", "SmallTank Bomber Medic Fighter"),
        ];
        foreach (var (card, target, expected) in drags)
        {
            Drag(card, target);
            Assert.Equal(expected, ships);
        }
        Finger.Click("Design2");
        Finger.Run(0.5f);
        Drag("Colossus", "Design2");
        // The local fleet now begins with SmallTank, so the old first ship here shows that nothing
        // has been sent while the page is open.
        Assert.Equal("Human_Fighter", Session.stored.Field("fleetInUse").Texts("units").First());

        Finger.Click("GoBack");
        Assert.Equal("FleetView", Lobby.Settle());
        var stored = Session.stored.Field("fleetInUse");
        Assert.Equal(fleet.units, stored.Texts("units"));
        // Colossus has id 2 and went to the second slot; 0 is a slot without a design.
        Assert.Equal([1, 2, 0], stored.Ints("customUnits"));
    }

    /// <summary>
    /// Uses a row of wide letters at the configured limit, and compares the laid-out glyphs rather
    /// than the text, as only they show how far the name reaches.
    /// </summary>
    [Fact]
    public void TheLongestNameStaysWithinItsCard()
    {
        Lobby.Open("FleetInUse", prepare: role =>
            role.Field("customUnits")[0].Set("nickName", new string('W', ConfigMisc._.NameMaxLengthAlnum)));
        var name = Finger.Find("Design1/DragCard/Name").Get<Text>()!;
        var (left, right) = (name.uiRect.rect.xMin, name.uiRect.rect.xMax);
        Assert.All(name.layout.glyphs.ToArray(), letter => Assert.True(letter.box.xMin >= left && letter.box.xMax <= right));
    }

    /// <summary>
    /// Dropping the skill on the list only brings up a message. Another skill dropped on the slot
    /// takes its place, and the old one must turn up in the list again.
    /// </summary>
    [Fact]
    public void TheSkillCanBeReplacedButNotTakenOut()
    {
        Open("SkillsTab");
        Drag("BaseBigBomb", "Others/Window");
        Assert.Equal(KestLocalization.GetScene("Msg", "BaseSkillRemoveForbid"), KestPopupTextWindow.inst!.textMsg!.text);
        Assert.Equal("BaseBigBomb", fleet.skill);
        Drag("BaseDefence", "SkillSlot");
        Assert.Equal("BaseDefence", fleet.skill);
        Assert.NotNull(QX2FleetPage.instance!.itemSelectView.Find("BaseBigBomb"));
    }

    /// <summary>
    /// The drag is interrupted either by a new login or by a change of page, and the finger is
    /// lifted only afterwards, when the drag must already be over.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADragThatIsCutOffLeavesAllAsItWas(bool byLogin)
    {
        Open();
        var card = Admiral.Card("Human_Cruiser");
        Finger.Down(Finger.On(card));
        Finger.Move(new Vector2(500, 600));
        // Without a drag under way, the checks below would pass without testing anything.
        Assert.True(QX2FleetUIEvent.inDragging);
        if (byLogin) Session.Relogin();
        else Lobby.Show("FleetView");
        Finger.Run(0.1f);
        Finger.Up(new Vector2(500, 600));
        Lobby.Show("FleetInUse");

        Assert.Equal(("Fighter Cruiser SmallTank Bomber", false, "Ship2"), (ships, QX2FleetUIEvent.inDragging, card.parent!.name));
        // The same object is required, not an equal one: after a new login the card must show the
        // entry of the current catalogue.
        Assert.Same(Admiral.catalogue.GetUnitSource("Human_Cruiser"), card.Get<CatalogueCard>()!.source);
        // A last drag shows that the interrupted one doesn't block later ones.
        Drag("Human_Cruiser", "Ship1");
        Assert.Equal("Cruiser Fighter SmallTank Bomber", ships);
    }

    /// <summary>
    /// A second click on the filter lifts it, so the full count must return. The switch is then
    /// tried after a visit to the designs tab, where its effect shows in the level on a ship's
    /// card.
    /// </summary>
    [Fact]
    public void FiltersNarrowTheListAndTheSwitchComesBackAfterTheDesigns()
    {
        Open();
        var list = QX2FleetPage.instance!.itemSelectView;
        var all = list.totalCount;
        Finger.Click("Flagships");
        Assert.Equal((5, true), (list.totalCount, list.Find("Human_Boss1") != null));
        Finger.Click("Flagships");
        Assert.Equal(all, list.totalCount);

        Finger.Click("DesignsTab");
        Finger.Click("ShipsTab");
        Finger.Click("Main/Switch");
        Finger.Run(0.1f);
        Assert.Contains("40", list.Find("Human_Flamer")!.Find("Level")!.Get<Text>()!.text);
    }

    /// <summary>
    /// The level is raised directly in the data while the page is open, so the card can show it
    /// only if it is refreshed when the page is shown again.
    /// </summary>
    [Fact]
    public void TheBaseIsShownWithTheLevelThatItHasReachedSince()
    {
        Open();
        QXWorldData.playerBase.level++;
        Lobby.Show("FleetView");
        Lobby.Show("FleetInUse");
        Assert.Equal($"{QXWorldData.playerBase.level}", Admiral.Card("Human_Base").Find("Level")!.Get<Text>()!.text);
    }

    /// <summary>
    /// The marker on the guide bar leads to the page, and the one on the tab leads to the list.
    /// Unlocking the ship must put out both; the second before each check gives them time to
    /// change.
    /// </summary>
    [Fact]
    public void MarkersLeadToAShipUntilItIsUnlocked()
    {
        Lobby.Open("FleetView", prepare: Admiral.Prepare);
        Finger.Run(1);
        Assert.True(Finger.Sees("GuideBar/FleetInUse/ToDo/Point"));
        Finger.Click("GuideBar/FleetInUse");
        Lobby.Settle();
        Assert.True(Finger.Sees("ShipsTab/ToDo/Glow"));

        Finger.Click("ShipsTab");
        Admiral.Inspect(Admiral.ready);
        Finger.Click("Operations/Unlock");
        Finger.Run(1);
        Assert.False(Finger.Sees("ShipsTab/ToDo/Glow"));
        Finger.Click("GoBack");
        Lobby.Settle();
        Finger.Run(1);
        Assert.False(Finger.Sees("GuideBar/FleetInUse/ToDo/Point"));
    }

    [Fact]
    public void TheLessonOnUnlockingIsRecordedAndOpensTheDesigns()
    {
        Lobby.Open(prepare: role =>
        {
            Admiral.Prepare(role);
            role.Field("userState").Set("tutorial", new[] { "T1", "M1T" }.ToJson());
        });
        // Another type is chosen first, so that the designs found below can't be a leftover of an
        // earlier choice.
        QX2FleetUIEvent.ChangeItemType(GenericType.Turret);
        Lobby.Show("FleetInUse");
        Assert.Equal(GenericType.CustomUnit, QX2FleetUIEvent.curItemType);
        Assert.Contains("FUU", Session.stored.Field("userState").Texts("tutorial"));
    }

    [Fact]
    public void TheViewListsDesignsByScoreAndDrawsThemInTurns()
    {
        Lobby.Open("FleetView", prepare: role =>
        {
            Admiral.Prepare(role);
            // Adds ids 3 to 8, enough designs that they can't all be drawn within the six frames
            // below.
            foreach (var id in Enumerable.Range(3, 6)) Admiral.AddDesign(role, id, "MF_Mini", "Swift");
        });
        var cameras = QXFleetViewPage.instance!.customUnitShowCameraDict;
        var scores = Finger.Find("Main/Designs").GetAllInChildren<QXFleetViewCustomUnitGridPanel>().Select(cell => cell.source!.score);
        Assert.Equal(Admiral.catalogue.customUnits.Select(entry => entry.score).OrderDescending(), scores);

        // Notes which cameras render in each of six frames. No id may occur twice, so no design
        // gets a second turn in that time, and three or four turns in all show that drawing is
        // spread out.
        var drawn = new List<int>();
        for (var frame = 0; frame < 6; frame++)
        {
            Engine.Frame(TestGame.frame);
            drawn.AddRange(cameras.Keys.Where(id => cameras[id].inRendering));
        }
        Assert.Equal(drawn.Distinct(), drawn);
        Assert.InRange(drawn.Count, 3, 4);

        // Leaving the page must stop the cameras and remove the models from their points.
        Lobby.Show("Base");
        Assert.All(cameras.Values, camera => Assert.Equal((false, 0), (camera.inRendering, camera.point.children.Count)));
    }

    /// <summary>
    /// Ships already in the fleet are left out of the comparison. The click on research must bring
    /// up a message and leave the list of ships in view.
    /// </summary>
    [Fact]
    public void AYoungPlayerSeesOnlyWhatHeHasBlueprintsOfAndCannotResearch()
    {
        Lobby.Open("FleetView", "SimpleUnit", prepare: role => Admiral.Prepare(role, level: 2, money: 0));
        var cells = Finger.Find("Main/Ships").GetAllInChildren<CatalogueCard>();
        Assert.Equal([Admiral.ready, "Human_Flamer"], cells.Where(cell => !cell.source!.isInFleet).Select(cell => cell.source!.name));
        Finger.Click("GuideBar/TalentTech");
        Assert.Contains("10", KestPopupTextWindow.inst!.textMsg!.text);
        Assert.True(QXFleetViewPage.instance!.simpleUnitListPanel.shown);
    }

    /// <summary>
    /// Colours are compared by ship name, so the order of the cells doesn't matter, only that a
    /// ship keeps its glow after another list was shown.
    /// </summary>
    [Fact]
    public void ShipsKeepTheirColoursWhenTheListIsShownAgain()
    {
        Lobby.Open("FleetView", "SimpleUnit", prepare: Admiral.Prepare);
        var first = Colours();
        Finger.Click("GuideBar/CustomUnit");
        Lobby.Settle();
        Finger.Click("GuideBar/SimpleUnit");
        Lobby.Settle();
        Assert.Equal(first, Colours());

        static Dictionary<string, Color> Colours() => Finger.Find("Main/Ships").GetAllInChildren<QXFleetViewSimpleUnitGridPanel>()
            .Where(cell => cell.source!.isInFleet).ToDictionary(cell => cell.source!.name, cell => cell.iconGlow.color);
    }

    [Fact]
    public void TheCameraStopsAtItsLimitAndLeavesTheListsTheirDrags()
    {
        Lobby.Open("FleetInUse", prepare: Admiral.Prepare);
        var camera = QXFleetCamera.current!;
        // This drag begins on the list, so the camera must stay at 0. The next begins at the edge
        // of the screen and is long enough to reach the upper limit.
        Finger.Drag("Others/Window", new Vector2(540, 100));
        Assert.Equal(0, camera.sceneObject.position.y);
        Finger.Down(new Vector2(10, 1500));
        Finger.Move(new Vector2(10, 500));
        Finger.Up(new Vector2(10, 500));
        Assert.Equal(camera.worldYEnd, camera.sceneObject.position.y);
        camera.ButtonCtrlMove(-1);
        Finger.Run(0.5f);
        Assert.Equal(camera.worldYStart, camera.sceneObject.position.y);
    }
}
