/*
 * Drives the ship editor and the pages around it through simulated clicks, keys and drags, and
 * checks what the player sees against what client and server hold. A prepare step can change the
 * role document before the page opens. The chosen ship and layer sit in the statics of
 * QXUnitEditorUIEvent, which the tests read directly. Session.stored gives the server's copy, and
 * Session.Relogin shows whether a result outlives the client's own state.
 */
using static ClientTests.Quartermaster;
using static ClientTests.Shipwright;

namespace ClientTests;

public class EditorPageTests
{
    /// <summary>
    /// At 23 letters this name is refused: the stored name stays, a hint appears and the input
    /// remains open.
    /// </summary>
    private const string tooLong = "Abcdefghijklmnopqrstuvw";

    /// <summary>
    /// Reads the server's document anew at each use. The tests rely on the Vanguard being its first
    /// design.
    /// </summary>
    private static Json storedShip => Session.stored.Field("customUnits").items.First();

    [Fact]
    public void TheSelectorStepsByScoreAndKeepsTheLayer()
    {
        // Asked for unit 77, the page shows the vanguard instead, which has no ship before it.
        Shipwright.Open("Armor", unitId: 77);
        Assert.Equal(vanguard, QXUnitEditorUIEvent.curUnitId);
        Assert.False(Finger.Find("PrevShip").Get<Button>()!.interactable);
        Click("NextShip");
        // The tab named Armor stands for SlotLayer.Defence, and the step to the next ship must not
        // reset it.
        Assert.Equal((colossus, SlotLayer.Defence), (QXUnitEditorUIEvent.curUnitId, QXUnitEditorUIEvent.curSlotLayer));
        Assert.Equal([colossus], Admiral.catalogue.customUnits.Where(entry => entry.isShown).Select(entry => entry.id));
        Assert.False(Finger.Find("NextShip").Get<Button>()!.interactable);
    }

    [Fact]
    public void TheWayBackAndANewLoginLeadToTheShipThatWasInTheDock()
    {
        Shipwright.Open();
        Click("NextShip", "AllParts");
        Session.Relogin();
        Lobby.Settle();
        Click("GuideBar/Close");
        Lobby.Show("ShopVisit");
        // The way back from the shop has to lead to the editor with the colossus, which was chosen
        // before the login, and not with the first ship.
        Lobby.pages.GoBack();
        Assert.Equal((QXUnitEditorPage.pageName, colossus), (Lobby.Settle(), QXUnitEditorUIEvent.curUnitId));
        Assert.False(Finger.Sees("MessageBoxPartWarehouse"));
    }

    [Fact]
    public void AClickOnAnEmptySlotNarrowsTheWarehouseUntilTheLayerChanges()
    {
        Shipwright.Open("Weapon", colossus);
        Finger.Click(Frame("Gun1"));
        Assert.Equal([spareGun], Listed());
        Choose("Module");
        Assert.Contains("5", Frame("Module4").GetInChildren<Text>()!.text);
        Assert.Empty(Listed());
        // Both spare weapons are listed again: the narrowing to Gun1 ended with the change of
        // layer and does not return with the old one.
        Choose("Weapon");
        Assert.Equal([spareCannon, spareGun], Listed().Order());

        static IEnumerable<int> Listed() => warehouse.GetAllInChildren<PartGridDragButton>().Select(button => button.partData!.id);
    }

    [Fact]
    public void ArcsShowForAMomentAndThenAsThePlayerSwitchesThem()
    {
        Shipwright.Open("Weapon");
        Assert.True(AreShown());
        Finger.Run(3);
        Assert.False(AreShown());
        Choose("Armor");
        Choose("Weapon");
        // Two clicks end with the arcs switched on, so they outlast a wait longer than the 3
        // seconds after which they were gone above.
        Click("Ranges", "Ranges");
        Finger.Run(4);
        Assert.True(AreShown());

        static bool AreShown() => frames.All(frame => frame.lineRenderer!.enabled && frame.slot!._rangeShow!._startShow);
    }

    [Fact]
    public void StatPointsAreSpentAndBoughtBack()
    {
        // A hull of level 12 brings 11 points, as the free count after the reset confirms.
        Shipwright.Open(prepare: role => role.Field("parts").items.First().Set("l", 12));
        // Nothing is spent yet, so there is nothing to buy back and the button only answers with a
        // hint.
        Click("ResetPoints");
        Assert.Equal(KestLocalization.GetUI("UnitEditorStatPointResetError"), hint);
        QXUIUtils.ClosePopup();
        // One point goes to index 2. ByTens then makes a single click worth ten, which go to index
        // 0, so all 11 are spent.
        Click("Points/2/Button", "ByTens", "Points/0/Button");
        Assert.Equal([10, 0, 1, 0, 0], ship.dataCustomUnit!.spAdds);
        var bills = QXWorldData.account.bill;

        Click("ResetPoints", "MessageBoxYesNo/Yes");
        Assert.Equal((bills - 30, "11"), (QXWorldData.account.bill, Finger.Read("Free/Value")));
        Assert.Equal([0, 0, 0, 0, 0], storedShip.Ints("spAdds"));
    }

    /// <summary>
    /// The first hull level brings no point and the second brings one, so only level 2 leaves
    /// something to spend.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void PointsThatAreLeftMarkTheShipyard(int hullLevel, bool isMarked)
    {
        Lobby.Open(prepare: role => role.Field("parts").items.First().Set("l", hullLevel));
        Finger.Run(0.5f);
        Assert.Equal(isMarked, Finger.Find("Ways/UnitEditor/ToDo").Get<ToDoTipsPoint>()!.curType > ToDoTipsType.None);
    }

    [Fact]
    public void UpgradingAllShowsTheNewLevelsAtOnceAndThenSaysWhyItCannotGoOn()
    {
        Shipwright.Open("Weapon");
        var label = Finger.Find("UpgradeLayer/Text").Get<Text>()!;
        Assert.NotEqual(Color.grey, label.color);
        Click("UpgradeLayer", "MessageBoxYesNo/Yes");
        Assert.Equal(Color.grey, label.color);
        var level = QXWorldData.parts.Get(fittedCannon)!.level;
        Assert.True(level > 1);
        Assert.Equal($"{level}", Button(fittedCannon).Get<PartGridDragButton>()!.textLevel.text);
        Choose("None");
        // The weapons have just gone as far as they can, so the button for the whole ship has to
        // give a reason instead of staying silent.
        Click("Sheet/UpgradeAll");
        Assert.NotEqual("", hint);
        AssertInStep();
    }

    [Fact]
    public void ARecastPartOnAShipShowsAndCountsAtOnceWhatItHasBecome()
    {
        Shipwright.Open("Weapon", prepare: role =>
        {
            // Plenty of each item, so that the recast cannot fail for want of payment.
            foreach (var item in role.Field("playerItems").items) item.Set("a", 100);
            var cannon = role.Field("parts").items.Single(part => part.Int("id") == fittedCannon);
            cannon.Set("q", PartQuality.Immortal10);
            cannon.Set("a", "AT05");
        });
        Shipwright.Tap(fittedCannon);
        Click("Operations/AffixRecast", "Buttons/Roll", "MessageBoxImmortalityRecast/Take", "MessageBoxImmortalityRecast/Close");
        var shown = Shown();

        // After the login the client works everything out again from the server's data. Equal
        // texts before and after mean that the page had taken in the recast at once.
        Session.Relogin();
        Lobby.Settle();
        Choose("Weapon");
        Assert.Equal(Shown(), shown);

        static string[] Shown()
        {
            // The damage is read before the tap opens the part's window. The window is hidden
            // again at the end, so that the second call starts from the same view.
            var damage = Finger.Read("Brief/Attack/Value");
            Shipwright.Tap(fittedCannon);
            string[] values = [damage, .. Finger.Find("PopupPartInfoWindow").GetAllInChildren<Text>().Select(text => text.text)];
            PartInfoPopupWindow.Hide();
            return values;
        }
    }

    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Home)]
    public void APartThatAStarHasUsedUpLeavesTheWarehouseWhicheverKeyIsPressedMeanwhile(Key key)
    {
        const int usedUp = 40;
        // The cast gives the lambda a delegate type, without which it could not be joined to
        // Quartermaster.Prepare. The two run in this order.
        Shipwright.Open("Weapon", prepare: Quartermaster.Prepare + (Action<Json>)(role => Add(role, $"{usedUp}|Railgun|3|1|1|0|0||")));
        Shipwright.Tap(artifact);
        Click("Operations/StarUp");
        Finger.Click(Finger.Find("MessageBoxPartStarUp/Costs").children[^1]);
        Quartermaster.Tap(usedUp);
        Finger.Click("Window/Buttons/StarUp");
        Assert.DoesNotContain(usedUp, QXWorldData.parts.all.Keys);
        // The data have already lost the part at this point. Whichever key comes now, the grid
        // must still drop its button.
        Finger.Press(key);
        Finger.Run(2);
        Assert.DoesNotContain(buttons, button => button.partData!.name == "Railgun");
    }

    /// <summary>
    /// The first name loses its angle brackets and is stored. A blank one is dropped without a
    /// hint, and the long one is refused with a hint while the input stays open.
    /// </summary>
    [Theory]
    [InlineData("<Hawk>", "Hawk", false)]
    [InlineData("  ", "Vanguard", false)]
    [InlineData(tooLong, "Vanguard", true)]
    public void RenamingSendsOnlyAGoodName(string typed, string name, bool staysOpen)
    {
        Shipwright.Open();
        Click("Rename");
        Finger.Type("NameInput", typed);
        Finger.Press(Key.Return);
        Finger.Run(0.5f);
        Assert.Equal(name, storedShip.Text("nickName"));
        Assert.Equal(staysOpen, Finger.Find("Rename").Get<QXUnitEditorUnitRenameButton>()!.inInput);
        Assert.Equal(staysOpen, hint != "");

        // Showing another ship must replace the title even if the input is still open with the
        // refused text in it.
        QXUnitEditorUIEvent.UnitChange(colossus, SlotLayer.None);
        Assert.Equal("Colossus", Finger.Read("Title/Name"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARefusedNameCanBeCorrectedAtOnceOrGivenUp(bool byClickElsewhere)
    {
        Shipwright.Open();
        Click("Rename");
        Finger.Type("NameInput", tooLong);
        Finger.Press(Key.Return);
        // No click comes before this key, so it works only if the refused input has kept both its
        // focus and its text.
        Finger.Press(Key.Backspace);
        var field = Finger.Find("NameInput").Get<InputField>()!;
        Assert.Equal(tooLong[..^1], field.text);

        if (byClickElsewhere) Click("ByTens");
        else
        {
            Finger.Press(Key.Escape);
            // The key is also the lobby's.
            Click("MessageBoxYesNo/No");
        }
        Finger.Run(0.5f);
        Assert.Equal("Vanguard", field.text);
        // Giving up must leave the field usable: the second attempt starts from Vanguard, cuts the
        // last letter and stores Vanguar.
        Click("Rename");
        Finger.Press(Key.End);
        Finger.Press(Key.Backspace);
        Finger.Press(Key.Return);
        Finger.Run(0.5f);
        Assert.Equal("Vanguar", storedShip.Text("nickName"));
    }

    [Fact]
    public void ADismantledShipGivesItsPartsBackAndTheOneBeforeItIsShown()
    {
        Shipwright.Open(unitId: 3, prepare: role =>
        {
            role.Field("playerBase").Set("level", 40);
            Admiral.AddDesign(role, 3, "MF_Mini", "Wren");
        });
        Choose("Weapon");
        // Fitted first, so that dismantling the ship has a part to give back.
        Drag(spareGun, Frame("Gun1"));
        Choose("None");
        Click("HullLevel", "PopupPartInfoWindow/Resolve", "MessageBoxYesNo/Yes");
        // Unit 3 is gone, so the editor falls back to the colossus, which is now the last ship and
        // has no next one.
        Assert.Equal((colossus, SlotLayer.None), (QXUnitEditorUIEvent.curUnitId, QXUnitEditorUIEvent.curSlotLayer));
        Assert.False(QXWorldData.parts.Get(spareGun)!.isInstalled);
        Assert.False(Finger.Find("NextShip").Get<Button>()!.interactable);
        AssertEachPartOnce();
        AssertInStep();
    }

    [Fact]
    public void TheViewShowsAStrangersShipsAndLeavesTheOwnCatalogueAlone()
    {
        TestGame.Start(prepare: Shipwright.Prepare);
        var own = Admiral.catalogue.GetCustomUnit(vanguard);
        // The stranger borrows the player's own ships and parts, so the same ids are expected in
        // both rounds, although he is a different PlayerData object.
        var stranger = new PlayerData { customUnits = QXWorldData.customUnits, parts = QXWorldData.parts };
        Lobby.Enter();
        foreach (var player in new[] { stranger, QXWorldData.player })
        {
            Lobby.Show("UnitView", data: new object[] { player, 0 });
            Choose("Weapon");
            Finger.Click(Finger.Find("UnitView/TopLeft").children[0]);
            Assert.Equal(fittedCannon, Finger.Find("PopupPartInfoWindow").GetInChildren<PartInfoPanel>()!.partData!.id);
            QXUIUtils.ClosePopup();
            Click("NextShip");
            Assert.Equal(colossus, QXUnitViewUIEvent.curUnitId);
            Lobby.Show("Base");
        }
        // A look at a stranger's ships must leave no source list on him, and the own catalogue
        // must still hold the very same unit object.
        Assert.Null(stranger.sourceList);
        Assert.Same(own, Admiral.catalogue.GetCustomUnit(vanguard));
    }

    [Fact]
    public void TheGuideFindsTheHeavySlotAndExplainsEachLayer()
    {
        Shipwright.Open("Weapon");
        // OnFocusCheck fills the array it is given, and the second entry has to point at the slot
        // where the drag should end.
        KestUIGuideFocus[] focus = [new(), new()];
        new SceneObject("Drag").Add<UIGuideFunction_UnitEditorInstallWeaponDrag>().OnFocusCheck(focus);
        Assert.Equal(Frame("Cannon1"), focus[1].target);

        var look = new SceneObject("Look").Add<UIGuideFunction_UnitEditorFreeLook>();
        look.Show(focus);
        // After 14 seconds the guide has reached the text on weapons, and 2 more seconds end the
        // texts. The step itself is left only when the page changes.
        Finger.Run(14, step: 0.5f);
        Assert.Equal(KestLocalization.GetUI("UIGuide", "UnitEditorFreeLookWeaponBrief"), KestUIGuide.instance!.textMain[0].text);
        Finger.Run(2, step: 0.5f);
        Assert.False(KestUIGuide.instance.mainTextShown || look.LeaveCondition());
        Lobby.Show("Base");
        Assert.True(look.LeaveCondition());
    }
}
