/*
 * Checks that fitting, swapping and removing parts in the editor keeps ships, warehouse and server
 * in step. The tests drag parts in the weapon layer and compare the slots that In reads, the
 * values that Outfit collects and the ids that StoredSlots finds in the server's document. Drag
 * performs a whole gesture, while Lift leaves the part in the air until Finger.Up, so that a test
 * can look or interfere in between. AssertEachPartOnce guards against parts that vanish or sit in
 * two places.
 */
using static ClientTests.Shipwright;

namespace ClientTests;

public class PartFittingTests
{
    [Fact]
    public void TheShipThatWasBuiltIsStoredOnLeavingAndFightsTheNextBattle()
    {
        Open("Weapon");
        var (power, damage) = (Finger.Read("Power/Value"), Finger.Read("Brief/Attack/Value"));
        Drag(spareGun, Frame("Gun1"));
        // The spare gun pushes out the left one, which is then installed nowhere and has installOn
        // 0.
        Assert.Equal((spareGun, 0), (In("Gun1"), QXWorldData.parts.Get(leftGun)!.installOn));
        Assert.NotEqual(power, Finger.Read("Power/Value"));
        Assert.NotEqual(damage, Finger.Read("Brief/Attack/Value"));
        // Gun2 is emptied first, so that the left gun goes into a free slot and no swap takes
        // place.
        Drag(rightGun, warehouse);
        Drag(leftGun, Frame("Gun2"));
        AssertEachPartOnce();
        var built = Outfit(ship);

        Finger.Click("GoBack");
        Lobby.Settle();
        Session.Relogin();
        Assert.Equal((spareGun, leftGun), (In("Gun1"), In("Gun2")));
        MissionBattle.Enter(5);
        // The battle builds a unit of its own from the stored design. Equal outfits mean the same
        // parts in the same slots and the same power, damage and hp.
        Assert.Equal(built, Outfit(MissionBattle.main.CreateCustomUnit(0, vanguard, channel: 1, 0, 0)!));
    }

    [Fact]
    public void WhatWasBuiltOutlastsANewLoginAlthoughThePageIsOpen()
    {
        Open(prepare: role => role.Field("parts").items.First().Set("l", 12));
        Quartermaster.Click("Points/2/Button");
        Choose("Weapon");
        Drag(spareGun, Frame("Gun1"));
        // The page is never left here, so the passing time alone has to bring the changes to the
        // server before the login discards the client's state.
        Finger.Run(5);
        Session.Relogin();
        Assert.Equal((spareGun, 1), (In("Gun1"), QXWorldData.customUnits.Get(vanguard)!.spAdds[2]));
    }

    [Fact]
    public void FittedPartsSwapAndMoveBetweenSlotsAndShips()
    {
        Open("Weapon");
        Drag(leftGun, Frame("Gun2"));
        // Both slots were taken, so the drop exchanges the two guns.
        Assert.Equal((rightGun, leftGun), (In("Gun1"), In("Gun2")));
        Drag(leftGun, warehouse);
        Drag(rightGun, Frame("Gun2"));
        // This time Gun2 was free, so nothing comes back and Gun1 is left empty, which reads as 0.
        Assert.Equal((0, rightGun), (In("Gun1"), In("Gun2")));
        AssertEachPartOnce();

        Quartermaster.Click("NextShip");
        // The left gun has been loose since it went to the warehouse, so the second ship can take
        // it.
        Drag(leftGun, Frame("Gun5"));
        Assert.Equal(leftGun, In("Gun5", colossus));
        AssertEachPartOnce();
    }

    [Fact]
    public void OnlySlotsThatTakeAPartInviteItAndOtherDropsChangeNothing()
    {
        Open("Weapon");
        var before = Outfit(ship);
        // The part is held over an open point, because the highlights can only be read while the
        // drag lasts.
        Lift(spareGun, new Vector2(540, 900));
        Assert.Equal(["Gun1", "Gun2"], Inviting());
        Finger.Up(Finger.On(Frame("Cannon1")));
        Lift(leftGun, new Vector2(540, 900));
        // The slot that the gun comes from does not invite it.
        Assert.Equal(["Gun2"], Inviting());
        Finger.Up(Finger.On(Frame("Gun1")));
        // Two more drops without effect: a loose part goes back onto the warehouse, and a fitted
        // one is let go at a point where nothing takes it.
        Drag(spareCannon, warehouse);
        Finger.Drag(Button(fittedCannon), new Vector2(540, 1200));
        Assert.Empty(Inviting());
        Assert.Equal(before, Outfit(ship));
        AssertEachPartOnce();

        static IEnumerable<string> Inviting() =>
            frames.Where(frame => frame.imageDropHighlight!.sceneObject.Get<Image>()!.enabled).Select(frame => frame.slot!.name).Order();
    }

    /// <summary>
    /// The first part is refused for its level, the second for the power it would draw.
    /// </summary>
    [Theory]
    [InlineData("40|Gun|1|1|13|0|0||", "PartPluginLevelLimit")]
    [InlineData("40|Railgun|3|1|12|30|0||", "NoEnoughPower")]
    public void APartThatCannotBeFittedSaysWhyAndStays(string part, string reason)
    {
        Open("Weapon", prepare: role => Quartermaster.Add(role, part));
        // A heavy weapon has to be tried on the cannon slot and the other on a gun slot. A slot of
        // the wrong kind would ignore the drop, and the reason would not be tested.
        Drag(40, Frame(QXWorldData.parts.Get(40)!.sub == PartSub.WeaponHeavy ? "Cannon1" : "Gun1"));
        Assert.Equal(KestLocalization.GetScene("Msg", reason), Quartermaster.hint);
        Assert.False(QXWorldData.parts.Get(40)!.isInstalled);
    }

    [Fact]
    public void TheReasonOutlastsTheRefusedDragAndGoesWithTheNextClick()
    {
        Open("Weapon", prepare: role => Quartermaster.Add(role, "40|Gun|1|1|13|0|0||"));
        var cell = Finger.On(Button(40));
        var aside = cell + new Vector2(0, 600);
        Finger.Down(cell);
        Finger.Move(aside);
        Finger.Run(1);
        // The part is let go 600 away from where it was taken. Neither the second in the air nor
        // the release may remove the hint.
        Finger.Up(aside);
        Finger.Run(0.2f);
        Assert.NotEqual("", Quartermaster.hint);
        // The next press removes it, even at the same spot.
        Finger.Down(aside);
        Finger.Run(0.2f);
        Assert.Equal("", Quartermaster.hint);
    }

    [Fact]
    public void ASecondUniquePartIsTakenOffWhenItsLayerOpens()
    {
        Open("Weapon", colossus, role =>
        {
            Refit(role, "MF_Titan", "Gun1=Gun", "Gun2=Gun");
            // Has to follow Refit and relies on its two guns being the last entries of the parts
            // list.
            foreach (var part in role.Field("parts").items.TakeLast(2)) part.Set("q", PartQuality.Unique9);
        });
        AssertEachPartOnce();
        // The colossus is the last ship of the document. One slot entry remains there, and the
        // other unique gun has to lie loose in the warehouse.
        Assert.Single(Session.stored.Field("customUnits").items.Last().Field("slots").items);
        Assert.Contains(buttons, button => button.partData is { quality: PartQuality.Unique9, isInstalled: false });
    }

    [Fact]
    public void ADragEndsHarmlesslyWhenThePageOrTheLoginChanges()
    {
        Open("Weapon");
        // The second round goes on from the state that the first one left, so anything that
        // lingers from the first broken drag would show there.
        foreach (var interrupt in new Action[] { () => Lobby.Show("Base"), Session.Relogin })
        {
            // The point is taken before the interruption, because the frame may not be there
            // afterwards.
            var target = Finger.On(Frame("Gun2"));
            Lift(leftGun, new Vector2(540, 900));
            interrupt();
            Lobby.Show(QXUnitEditorPage.pageName);
            QXUnitEditorUIEvent.SlotLayerChange(SlotLayer.Weapon);
            // This release belongs to a drag that was already broken off, so it must not fit the
            // gun although it lands where Gun2 was.
            Finger.Up(target);
            Assert.False(QXUnitEditorUIEvent.inDragging);
            Assert.Equal((leftGun, rightGun), (In("Gun1"), In("Gun2")));
            // A lifted button must be back under its own frame and not stay where the drag had
            // carried it.
            Assert.All(frames, frame => Assert.Equal(frame.sceneObject, frame.partButton!.sceneObject.parent));
            AssertEachPartOnce();
        }
    }

    [Fact]
    public void TheServerKnowsThatAPartIsOffBeforeItCanBeSold()
    {
        Open("Weapon");
        Drag(leftGun, warehouse);
        Tap(leftGun);
        // The page has not been left, so the tap on the part has to be enough to bring its removal
        // to the server.
        Assert.DoesNotContain(leftGun, StoredSlots(Session.stored));
    }

    [Fact]
    public void ARefusedRequestCostsNeitherPartsNorMoney()
    {
        Open("Weapon");
        Drag(spareGun, Frame("Gun1"));
        var count = QXWorldData.parts.all.Count;
        Tap(spareGun);
        // The fitting has to reach the server first, so that a late request cannot mix with the
        // change made to the document below.
        Session.Settle();
        // The balance is lowered only on the server. The client still believes that it can pay and
        // sends the request, which the server then refuses.
        var role = Session.server.roles.Find(DataUser.instance!.id)!;
        role.data.Field("account").Set("moneyStr", "1");
        Session.server.roles.Save(role);

        Finger.Click("Operations/LevelUp");
        Session.Until(() => GameClient.isLoginError);
        TestLog.TakeErrors();
        var stored = Session.stored;
        Assert.Equal((count, "1"), (stored.Field("parts").items.Count(), stored.Field("account").Text("moneyStr")));
        // The level has not risen, while the gun that was fitted before the refused request is
        // still on the ship.
        Assert.Equal(1, stored.Field("parts").items.Single(part => part.Int("id") == spareGun).Int("l"));
        Assert.Contains(spareGun, StoredSlots(stored));
    }

    [Fact]
    public void ClosingTheWindowSendsWhatWasBuilt()
    {
        Open("Weapon");
        Drag(spareCannon, Frame("Cannon1"));
        // Both are fetched before the game quits, since the session may not offer them afterwards.
        var (server, role) = (Session.server, DataUser.instance!.id);
        Engine.Quit();
        // The document is polled up to a time limit, because Quit may return before the server has
        // stored the ship.
        Assert.True(SpinWait.SpinUntil(() => StoredSlots(server.roles.Find(role)!.data).Contains(spareCannon), Finger.patience));
    }

    [Fact]
    public void NoFramesOfAnyHullOverlapOrLeaveTheStage()
    {
        Open(prepare: role =>
        {
            // Each kind of main frame gets a ship of its own, with ids counted up from the
            // colossus so that none is used twice.
            var next = colossus + 1;
            PartDefine.TraversalEvent(kind =>
            {
                if (kind.partType == PartType.MainFrame) Admiral.AddDesign(role, next++, kind.name, kind.name);
            });
        });
        var stage = QXUnitEditorPage.instance!.panelUnitModelPosInUI;
        foreach (var id in QXWorldData.customUnits.unitIdList)
            foreach (var layer in new[] { SlotLayer.Weapon, SlotLayer.Defence, SlotLayer.Module, SlotLayer.ModuleSkill })
            {
                QXUnitEditorUIEvent.UnitChange(id, layer);
                Finger.Run(0.05f);
                var places = frames.Select(frame => Finger.On(frame.sceneObject)).ToList();
                var size = frames[0].sceneObject.uiRect!.size;
                var where = $"{ship.rootPart!.name}, {layer}";
                // Two opposite corners of each frame are tested, using the size of the first frame
                // for all of them.
                Assert.True(places.All(at => stage.ContainsScreenPoint(at + size / 2) && stage.ContainsScreenPoint(at - size / 2)), where);
                // Frames overlap when their centres are closer than one width and also closer than
                // one height. Each frame counts itself, so a count of exactly 1 means that it
                // touches no other. At a width of 100, centres 90 apart sideways need a full
                // height between them.
                Assert.True(places.All(a => places.Count(b => MathF.Abs(a.x - b.x) < size.x && MathF.Abs(a.y - b.y) < size.y) == 1), where);
            }
    }

    /// <summary>The parts of the first ship in a document of the server.</summary>
    private static IEnumerable<int> StoredSlots(Json role) =>
        role.Field("customUnits").items.First().Field("slots").items.Select(slot => slot.Int("id"));

    /// <summary>Which part is in which slot, and the values that follow from it.</summary>
    private static string[] Outfit(CustomUnit unit) =>
    [
        $"{unit.curPowerUsed} {unit.summaryAttr[(int)UnitSummaryAttrType.Dps]} {unit.hp}",
        .. unit.allParts.Skip(1).Select(part => $"{part.slotPlug!.name}={part.id}"),
    ];
}
