/*
 * Drives the pop-up of a part through simulated clicks and compares the outcome with the client's
 * data, the hint on screen and the role stored on the server. A typical test calls Open, whose
 * extra role data is applied after the stock that Quartermaster prepares, then Tap to open the
 * pop-up and Click for its buttons. AssertInStep comes last in many tests, because it logs in
 * again and compares the belongings before and after. The tests about recasting use ClickInVain
 * and Store to rewrite the server's role between a click and the next login.
 */
using static ClientTests.Quartermaster;

namespace ClientTests;

/// <summary>What the buttons of a part's pop-up do, in the game and on the server.</summary>
public class PartOperationTests
{
    /// <summary>
    /// Serves as the second step in click strings that the tests split at spaces, so it must not
    /// contain a space itself. It has to be a constant to be usable in attribute arguments.
    /// </summary>
    private const string sell = "PopupMenuPartOperTipsButton";

    private static string Msg(string key) => KestLocalization.GetScene("Msg", key);

    /// <summary>
    /// Asks the client's list only; whether the server agrees is left to AssertInStep.
    /// </summary>
    private static bool Owns(int part) => QXWorldData.parts.all.ContainsKey(part);

    [Fact]
    public void TenLevelsStopWhereTheMoneyEnds()
    {
        // A delegate, so that the part is built only when prepare runs inside Open.
        var sample = () => new DataPart($"{plain}|Cannon|0|1|1|0|0||");
        // The money is the sum of the costs for 1, 2 and 3, which pays exactly for the way from
        // level 1 to level 4 and leaves 0.
        Open(prepare: role => role["account"]!.Set("moneyStr", $"{Enumerable.Range(1, 3).Sum(sample().GetLevelUpMoneyCost)}"));
        Tap(plain);
        Click("Operations/LevelUp10");
        // The level is still 1 here because the button has only raised a question; nothing is
        // spent before Yes.
        Assert.Equal(1, QXWorldData.parts.Get(plain)!.level);
        Click("MessageBoxYesNo/Yes");

        Assert.Equal((4, 0), (QXWorldData.parts.Get(plain)!.level, (int)QXWorldData.account.money));
        Assert.Equal("4", Finger.Read("Head/Level/Number"));
        // With no money left even a single level is refused, this time by a hint and without a
        // question.
        Click("Operations/LevelUp");
        Assert.Equal(Msg("NoEnoughMoney"), hint);
        AssertInStep();
    }

    /// <summary>
    /// The immortal part is prepared with level 24 and star 20, where both raises are refused, each
    /// for its own reason. The locked part is refused both ways of disposal for the same reason.
    /// </summary>
    [Theory]
    [InlineData(immortal, "Operations/LevelUp", "BaseLevelLimit")]
    [InlineData(immortal, "Operations/StarUp", "MaxLevelLimit")]
    [InlineData(locked, "Operations/Resolve", "PartOperForbiddenBecauseOfLock")]
    [InlineData(locked, $"Operations/More {sell}", "PartOperForbiddenBecauseOfLock")]
    public void ARefusalTellsItsReason(int part, string clicks, string reason)
    {
        Open();
        var before = QXWorldData.parts.Get(part)!.ToSimpleString(true);
        Tap(part);
        Click(clicks.Split(' '));

        Assert.Equal(Msg(reason), hint);
        Assert.Equal(before, QXWorldData.parts.Get(part)!.ToSimpleString(true));
    }

    /// <summary>
    /// The box depends on the part: the raised one has level 2 and is asked about even when sold,
    /// the starred one has 2 stars and the artifact 1, so both get the star box, while the epic one
    /// has no star and gets the common question.
    /// </summary>
    [Theory]
    [InlineData(plain, $"Operations/More {sell}", "")]
    [InlineData(raised, $"Operations/More {sell}", "MessageBoxYesNo")]
    [InlineData(plain, "Operations/Resolve", "MessageBoxPartResolveConfirmNormal")]
    [InlineData(epic, "Operations/Resolve", "MessageBoxYesNo")]
    [InlineData(starred, "Operations/Resolve", "MessageBoxPartResolveConfirmStarUp")]
    [InlineData(artifact, "Operations/Resolve", "MessageBoxPartResolveConfirmStarUp")]
    public void APartGoesOnlyAfterItsQuestion(int part, string clicks, string question)
    {
        Open();
        Tap(part);
        Click(clicks.Split(' '));
        // Where a question is expected the part must still be there until it is answered; where
        // none is expected the click alone must have removed it.
        Assert.Equal(question != "", Owns(part));
        if (question != "") Click($"{question}/Yes");

        Assert.False(Owns(part));
        Assert.False(KestModalDialogManager.inModel);
        // Catches a cell that still shows a part which has left the list.
        Assert.All(Cells(), cell => Assert.True(cell.partData!.isInList));
        AssertInStep();
    }

    [Fact]
    public void WhoHasHadEnoughIsNotAskedAgain()
    {
        Open(prepare: role => Add(role, "40|Cannon|1|1|1|0|0||"));
        Tap(plain);
        Click("Operations/Resolve", "NeverAgain", "Buttons/Yes");
        Tap(40);
        // No answer is clicked this time, so the part can only be gone if NeverAgain has silenced
        // the question. Part 40 has quality 1 and the first one quality 0, so the silence covers
        // more than a single quality.
        Click("Operations/Resolve");

        Assert.False(Owns(40));
    }

    [Fact]
    public void ATapEndsBeingNewAndALockComesAndGoes()
    {
        Open();
        var part = QXWorldData.parts.Get(plain)!;
        Assert.True(part.isNew);
        Tap(plain);
        Assert.False(part.isNew);

        Click("Operations/Lock");
        // The label names what the next click will do, so a locked part reads Unlock.
        Assert.Equal((true, "Unlock"), (part.isLock, Finger.Read("Operations/Lock/Text")));
        Click("Operations/Lock");
        Assert.False(part.isLock);
        AssertInStep();
    }

    [Fact]
    public void AGroupTakesALockOverAndOnlyItsOwnIsOpened()
    {
        Open();
        var part = QXWorldData.parts.Get(locked)!;
        var panel = PartInfoPopupWindow.Show(part, 100, 1800, true);
        panel.Show(part, null, null, PartInfoShowFlag.None, "");
        PopupPartOperButtonListWindow.ShowWindow(new Vector2(100, 300), false)!.Init(panel, [new PartInfoOperButtonInfoLockEntry(null)]);

        // The same second entry of the menu is chosen twice. First it moves the lock to group 2;
        // then group 2 is the part's own, so choosing it again opens the lock and leaves group 0.
        foreach (var group in new[] { 2, 0 })
        {
            Click("Buttons/LockEntry");
            Finger.Click(Finger.Find("PopupMenuItemList").children[1]);
            Assert.Equal(group, part.lockGroup);
            KestPopupFixWidthWindow.HideMsg();
        }
    }

    [Fact]
    public void AStarIsPaidWithAnotherPartAndShownAtOnce()
    {
        Open(prepare: role =>
        {
            Add(role, "40|Sunspear|7|1|1|0|0||");
            Add(role, "41|Railgun|3|1|1|0|0||");
            Add(role, "42|Railgun|3|1|1|0|0||");
        });
        Tap(40);
        Click("Operations/StarUp");
        // Single also checks the price: it throws unless exactly one of the cost cells asks for a
        // part.
        var cost = Finger.Find("Choosing/Costs").Get<ConsumeGridListPanel>()!.grids.Single(cell => cell.consume is ConsumePart);
        Finger.Click(cost.sceneObject);
        Finger.Run(0.5f);
        // The second long press happens without closing anything by hand, and the topmost dialog
        // must then show part 41 rather than still part 42.
        foreach (var id in new[] { 42, 41 })
        {
            Hold(id);
            Assert.Equal(id, KestModalDialogManager.instance!.callStack.Last!.Value.sceneObject.GetInChildren<PartInfoPanel>()!.partData!.id);
        }
        Finger.Run(0.5f);
        // A tap in the corner puts the info away, so that the next tap reaches the cell in the
        // choice of parts.
        Finger.Tap(new Vector2(5, 5));
        Tap(41);
        Click("Window/Buttons/StarUp");
        Finger.Run(1.5f);
        Click("Buttons/Cancel");

        Assert.False(Owns(41));
        Assert.EndsWith(" +1", Finger.Read("Names/Name"));
        AssertInStep();
    }

    /// <summary>
    /// The rows go from the only ship, through a ship that has a companion and a second ship used
    /// in a fleet, to a second ship that no fleet uses. Only the last may be dismantled.
    /// </summary>
    [Theory]
    [InlineData(false, 1, "CustomUnitResolveForbbid1")]
    [InlineData(true, 1, "CustomUnitResolveForbbid2")]
    [InlineData(true, 2, "CustomUnitResolveForbbid2", "cruiseFleets")]
    [InlineData(true, 2, "CustomUnitResolveForbbid2", "p5v5Fleets")]
    [InlineData(true, 2, "")]
    public void OnlyASpareShipIsDismantledAndItsPartsStay(bool hasSecond, int ship, string reason, string? fleets = null)
    {
        Open(prepare: role =>
        {
            if (!hasSecond) return;
            Admiral.AddDesign(role, 2, "Frame", "Spare");
            // Fits the plain cannon into the second ship, so that the end of the test can see
            // whether dismantling sets it free.
            role["customUnits"]![1]!.Set("slots", Json.Parse($$"""[{"n": "Cannon1", "id": {{plain}}}]"""));
            if (fleets is null) return;
            // The same entry serves both kinds of fleet, except for its last value, which is an
            // empty array for cruiseFleets and false for p5v5Fleets.
            role.Set(fleets, Json.Parse($$"""
                [{"id": 1, "l": 1, "t": "{{DateTime.Now.ToTimestamp()}}", "a": "", "b": 3, "p": 0, "w": 0, "y": 0, "c": [2],
                  "u": {{(fleets == "cruiseFleets" ? "[]" : "false")}}}]
                """));
        });
        var (hull, count) = (QXWorldData.parts.Get(QXWorldData.customUnits.Get(ship)!.rootId)!, QXWorldData.parts.all.Count);
        PartInfoPopupWindow.Show(hull, 100, 1500, true)
            .Show(hull, null, [new PartInfoOperButtonInfoResolve(null)], PartInfoShowFlag.MainframeInfo, "");
        Click("Operations/Resolve");
        if (reason == "") Click("MessageBoxYesNo/Yes");
        else Assert.Equal(Msg(reason), hint);

        Assert.Equal(reason == "" ? count - 1 : count, QXWorldData.parts.all.Count);
        // The cannon is installed only where the second ship exists and survives. With the first
        // reason there is no second ship, and with no reason the ship is gone and its cannon lies
        // loose in the warehouse, which is why the count falls by just one.
        Assert.Equal(reason.EndsWith('2'), QXWorldData.parts.Get(plain)!.isInstalled);
        AssertInStep();
    }

    [Fact]
    public void AHullOfTheFleetViewIsRaisedWithItsShip()
    {
        Lobby.Open("FleetView", prepare: Prepare);
        var ship = Admiral.catalogue.GetCustomUnit(1)!;
        // Read before the raise, because the ship is a live object whose supply changes with its
        // hull.
        var power = ship.powerSupply;
        OpenHull();
        Click("Operations/LevelUp10");

        // Ten levels on top of level 1. The money suffices, so no question has to be answered as
        // in the test where it runs out.
        Assert.Equal(11, QXWorldData.parts.Get(1)!.level);
        Assert.True(ship.powerSupply > power);
        AssertInStep();
    }

    [Fact]
    public void TheWindowOfAHullStillWorksWhenItsPageHasGone()
    {
        Lobby.Open("FleetView", prepare: Prepare);
        OpenHull();
        // Changes the page beneath the open pop-up, whose button must work without the page that
        // opened it.
        Lobby.Show("FleetInUse");
        Click("Operations/LevelUp");
        Assert.Equal(2, QXWorldData.parts.Get(1)!.level);
    }

    [Fact]
    public void ARecastChangesThePartOnlyWhenItIsTaken()
    {
        Open(prepare: role => Add(role, "40|LeechBeam|6|1|1|0|0||"));
        var part = QXWorldData.parts.Get(immortal)!;
        var affixes = part.affixStr;
        Tap(immortal);
        Click("Operations/AffixRecast", "MessageBoxYesNo/Yes", "Buttons/Roll", "Buttons/Take");
        // Yes has chosen the raise, which also costs a part. The roll has taken 10 of the 200
        // materials, but the first Take changes nothing, as no part has been picked yet.
        Assert.Equal((affixes, 190), (part.affixStr, QXWorldData.items[PlayerItemName.ImmortalityMaterial]));

        // Picks part 40 for the second cost cell; only then does Take change the quality and use
        // that part up.
        Finger.Click(Finger.Find("Body/Costs").children[1]);
        Tap(40);
        Click("Buttons/Take");

        Assert.Equal((PartQuality.ExImmortal12, 4, false), (part.quality, part.affixIds.Count, Owns(40)));
        AssertInStep();
    }

    /// <summary>
    /// Each row leaves out one half of the price: first the kit is missing while the part is good
    /// enough, then the kit is there but the part has quality 5 instead of 6.
    /// </summary>
    [Theory]
    [InlineData(0, 6, "Immortal part kit")]
    [InlineData(1, 5, "Legendary Part")]
    public void ARaiseThatCannotBePaidIsNotRolled(int kits, int quality, string missing)
    {
        const int kitId = 21;
        Open(prepare: role =>
        {
            Add(role, $"40|LeechBeam|{quality}|1|1|0|0||");
            // Overrides the 200 that Prepare has given of each item.
            role["playerItems"]!.items.Single(item => item["id"]!.whole == kitId).Set("a", kits);
        });
        Tap(immortal);
        Click("Operations/AffixRecast", "MessageBoxYesNo/Yes", "Buttons/Roll");

        Assert.Contains(missing, hint);
        Assert.False(Finger.Sees("Buttons/Take"));
        Assert.Equal(200, QXWorldData.items[PlayerItemName.ImmortalityMaterial]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARollOutlastsANewLoginUntilItIsTakenOrRefused(bool isTaken)
    {
        Open();
        Tap(immortal);
        Click("Operations/AffixRecast", "MessageBoxYesNo/No", "Buttons/Roll");
        Session.Relogin();
        Finger.Run(1);
        // Looked up again after the login instead of being kept from before, since the login loads
        // the player's data anew.
        var affixes = QXWorldData.parts.Get(immortal)!.affixStr;
        Click(isTaken ? ["Buttons/Take"] : ["MessageBoxImmortalityRecast/Close", "MessageBoxYesNo/Yes"]);
        // This logs in once more, so the next line also proves that a roll which was taken or
        // refused does not come back.
        AssertInStep();
        Assert.False(KestModalDialogManager.inModel);
        // Both answers end at 190: refusing gives no material back, and the login has not charged
        // the roll a second time.
        Assert.Equal((isTaken, 190),
            (QXWorldData.parts.Get(immortal)!.affixStr != affixes, QXWorldData.items[PlayerItemName.ImmortalityMaterial]));
    }

    [Theory]
    [InlineData("price")]
    [InlineData("part")]
    [InlineData("player")]
    public void ARollGoesWithItsPriceItsPartOrItsPlayer(string lost)
    {
        Open();
        Tap(immortal);
        Click("Operations/AffixRecast", "MessageBoxYesNo/No");
        if (lost == "price") ClickInVain("Buttons/Roll");
        else Finger.Click("Buttons/Roll");
        var user = DataUser.instance!;
        // The new role is a copy with the same parts under another id, so a roll may not be
        // recognised by its part alone.
        if (lost == "player") user.id = Session.server.roles.Create(user.gid, Session.stored.Clone()).id;
        // Removes the part on the server only; the client learns of it at the next login.
        if (lost == "part") Store("parts", Json.Array(Session.stored["parts"]!.items.Where(part => part.Int("id") != immortal)));
        Session.Relogin();
        Finger.Run(1);
        Assert.False(KestModalDialogManager.inModel);
    }

    [Fact]
    public void ARollWhosePriceIsLostGivesWayToTheOneBefore()
    {
        Open();
        Tap(immortal);
        Click("Operations/AffixRecast", "MessageBoxYesNo/No", "Buttons/Roll");
        var paid = RolledAffixes();
        ClickInVain("Buttons/Roll");
        // Makes sure that the second roll was really shown, as otherwise the comparison after the
        // login would prove nothing.
        Assert.NotEqual(paid, RolledAffixes());
        Session.Relogin();
        Finger.Run(1);
        Assert.Equal(paid, RolledAffixes());
    }

    [Fact]
    public void ATakenRollOfWhichTheServerNeverHeardOutlastsTheRefusalOfTheNext()
    {
        string[] refusal = ["MessageBoxImmortalityRecast/Close", "MessageBoxYesNo/Yes"];
        Open();
        Tap(immortal);
        Click("Operations/AffixRecast", "MessageBoxYesNo/No", "Buttons/Roll");
        var paid = RolledAffixes();
        ClickInVain("Buttons/Take");
        ClickInVain("Buttons/Roll");
        Click(refusal);
        Session.Relogin();
        Finger.Run(1);
        // The server has neither the take nor the second roll, so the first roll is still paid and
        // open there. Refusing the second must not throw away the first.
        Assert.Equal(paid, RolledAffixes());

        // This refuses the first roll itself, after which no login may bring one back.
        Click(refusal);
        Session.Relogin();
        Finger.Run(1);
        Assert.False(KestModalDialogManager.inModel);
    }

    /// <summary>Afterwards all is as if the line had broken before the server heard of the click.</summary>
    private static void ClickInVain(string path)
    {
        // Cloned before the click, because the click changes the stored role. Only items and parts
        // are kept, so this suits clicks that touch nothing else on the server.
        var (items, parts) = (Session.stored["playerItems"]!.Clone(), Session.stored["parts"]!.Clone());
        Finger.Click(path);
        Store("playerItems", items);
        Store("parts", parts);
    }

    private static void Store(string field, Json value)
    {
        // Lets requests under way reach the server first; otherwise they could arrive after the
        // field is replaced and undo it.
        Session.Settle();
        var role = Session.server.roles.Find(DataUser.instance!.id)!;
        role.data.Set(field, value);
        Session.server.roles.Save(role);
    }

    /// <summary>
    /// Reads the new affixes off the screen, one text per line, so it needs the recast box to be
    /// open.
    /// </summary>
    private static string RolledAffixes() =>
        string.Join('\n', Finger.Find("Content/New").GetAllInChildren<Text>().Select(text => text.text));

    [Fact]
    public void EveryStarHasItsPriceAndNoPartPaysForItself()
    {
        Session.SignIn(Prepare);
        var part = QXWorldData.parts.Get(plain)!;
        // The loops count with the fields of the part itself, so that Costs sees each quality and
        // star in turn. A quality whose highest star is 0 is passed over. Afterwards the part no
        // longer matches the server, so AssertInStep has no place here.
        for (part.quality = 0; part.quality < PartQuality.QualityMaxCount; part.quality++)
            for (part.star = 0; part.star < ConfigCommon._.PartMaxStar[part.quality]; part.star++)
            {
                var costs = PartStars.Costs(part, new ConsumeLock());
                Assert.NotEmpty(costs);
                Assert.DoesNotContain(part, costs.OfType<ConsumePart>().SelectMany(cost => cost.partFilter!.Get()));
            }
    }

    [Fact]
    public void ALinkUnfoldsTheValuesOfASkillAndFoldsThemAgain()
    {
        Open(prepare: role => Add(role, "40|StormRay|8|1|1|0|0||"));
        Click("Types/ModuleSkill");
        Tap(40);
        Click("Skills/PartSkillRow");
        var text = (InlineText)KestPopupHyperFixWidthLongWindow.inst!.textMsg!;

        foreach (var isUnfolded in new[] { true, false })
        {
            // The boxes of a link come from the layout, and unfolding changes the text, so a frame
            // is built before each look at them.
            Drawing.BuildFrame();
            var link = text.uiRect.ToScreen(text.links[0].Boxes[0].center);
            Finger.Down(link);
            Finger.Up(link);
            Assert.Equal(isUnfolded, text.text.Contains("Cooldown"));
        }
    }

    [Fact]
    public void AnUnknownPartGivesOnlyAHintAndAnUnknownAffixIsLeftOut()
    {
        Open();
        // The unknown part comes first and the valid one last, because the prefixes read at the
        // end are those of the window that stays open.
        foreach (var part in new DataPart[] { new(0, "Lost|0|1|1|0|0||"), new(0, "Gun|2|1|1|0|0|ZZ99AT01|") })
        {
            Cells()[0].Show(part, PartGridButtonClickMode.None, null, null, null, true);
            PartInfoPopupWindow.Show(part, 100, 1500, true).Show(part, null, null, PartInfoShowFlag.None, "");
            Assert.Equal(part.isValid, Finger.Sees("PopupPartInfoWindow"));
        }
        Assert.Equal("Sharp", Finger.Read("Names/Prefixes"));
    }

    [Theory]
    [InlineData(plain, false)]
    [InlineData(starred, true)]
    public void TheOlderDismantlingAsksOnlyAboutPreciousParts(int id, bool asks)
    {
        Open();
        var part = QXWorldData.parts.Get(id)!;
        PartInfoPopupWindow.Show(part, 100, 1500, true).Show(part, null, [new PartInfoOperButtonInfoResolveOld(null)], default, "");
        Click("Operations/Resolve");

        // One value stands for both: a precious part is asked about and therefore still owned, a
        // plain one is gone at once and without a question.
        Assert.Equal((asks, asks), (Owns(id), Finger.Sees("MessageBoxYesNo")));
    }

    [Fact]
    public void ASharedPartIsPlainText()
    {
        Open();
        KestAppTool.InitChlCfg();
        Tap(epic);
        Click("Operations/More", "PopupMenuPartOperButton");

        Assert.StartsWith(QXWorldData.parts.Get(epic)!.nameText, Device.clipboard);
        // Neither an opening angle bracket nor a bracket followed by a hash may remain, so no
        // markup reaches the clipboard.
        Assert.DoesNotMatch(@"<|\[#", Device.clipboard);
    }

    [Fact]
    [Trait("Category", "GameContent")]
    public void EveryPartFitsThePopUpAndLeavesNothingBehind()
    {
        Open(prepare: AddAllKinds);
        QXOption.partViewInfoShowMode.value = PartViewInfoShowMode.All;
        foreach (var data in QXWorldData.parts.all.Values)
        {
            var panel = PartInfoPopupWindow.Show(data, 0, 0, false);
            panel.Show(data, null, [new PartInfoOperButtonInfoLock(null)], PartInfoShowFlag.MainframeInfo, "");
            var shown = panel.part!;
            Assert.True(PartStars.GainText(shown) != "", $"A star brings {data.name} nothing");
            Assert.InRange(panel.sceneObject.uiRect!.height, 400, 1880);
            PartInfoPopupWindow.Hide();
            // A destroyed object compares equal to null. What the window built for display must be
            // gone after Hide, while an installed part has to outlive it.
            Assert.Equal(data.isInstalled, shown != null);
        }
        Assert.Empty(TestLog.warnings);
    }
}
