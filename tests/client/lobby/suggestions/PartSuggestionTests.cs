/*
 * Covers the suggestions for better parts, from the analysis to the box that offers them. Analyze
 * signs in with a prepared role and returns what the fleet analysis found; a
 * CoreFleetSuggestPartChange takes such a finding with Add and carries it out with Commit. The
 * other tests open the lobby and let QXMsgBoxFleetSuggest do both through its buttons.
 */
namespace ClientTests;

public class PartSuggestionTests
{
    /// <summary>
    /// The found parts must be in the role before the sign-in, because the analysis works on the
    /// fleet as it was loaded.
    /// </summary>
    private static IReadOnlyList<CoreCustomUnitPartAnalyticSlotInfo> Analyze(Action<Json> finds)
    {
        Session.SignIn(role => Prepare(role, finds));
        var analysis = new CoreCustomUnitPartAnalyticFleet();
        analysis.AnalyzeFleet();
        return analysis.suggestResult;
    }

    /// <summary>
    /// The findings are added last: Recruit.Prepare sets the quality of the parts already there to
    /// 0, and would do the same to them.
    /// </summary>
    private static void Prepare(Json role, Action<Json> finds, int level = 3)
    {
        Recruit.Prepare(role, level, money: 50_000);
        finds(role);
    }

    [Fact]
    public void NewPartsGoToEmptySlotsFirstAndNeverInPlaceOfStarsOrIntoLockedSlots()
    {
        // Of the guns, 20 is not flagged as new and 21 is locked, so 23 to 25 remain. The empty
        // Gun2 takes 23, Gun1 takes 24, and 25 finds no open slot. Reactor 22 would replace one
        // with a star, so it is left out.
        var findings = Analyze(role =>
        {
            Recruit.Empty(role, "Gun2");
            Recruit.Part(role, Recruit.reactor).Set("s", 1);
            Recruit.Finds(role, 20, "Gun", flags: "");
            Recruit.Finds(role, 21, "Gun", Recruit.isLocked);
            Recruit.Finds(role, 22, "Reactor");
            for (var id = 23; id <= 25; id++) Recruit.Finds(role, id, "Gun");
            Recruit.Finds(role, 26, "Cannon");
        });

        Assert.Equal([("Cannon1", 26), ("Gun1", 24), ("Gun2", 23)], findings.Select(found => (found.slot.name, found.suggest!.id)));
    }

    [Fact]
    public void AFindingThatHasGoneStaleChangesNothing()
    {
        var finding = Assert.Single(Analyze(role => Recruit.Finds(role, 20, "Gun")));
        var change = new CoreFleetSuggestPartChange();
        // The part now counts as installed on another design, which the finding doesn't know. Add
        // has to notice this and leave the slot and the list of changes alone.
        finding.suggest!.installOn = 2;

        change.Add(finding, upgrade: true);

        Assert.Equal(Recruit.firstGun, finding.curPart!.id);
        Assert.Empty(change.dtrlFleetSuggestPartChange.customUnits);
    }

    [Fact]
    public void AShipDoesNotShowLevelsThatTooLittleMoneyWasLeftFor()
    {
        var finding = Assert.Single(Analyze(role => Recruit.Finds(role, 20, "Gun")));
        // Set after the analysis, so that Add has to go by the money that is there now.
        QXWorldData.account.money = finding.suggest!.GetLevelUpMoneyCost(1) + 1;
        var change = new CoreFleetSuggestPartChange();

        change.Add(finding, upgrade: true);
        change.Commit();

        Assert.Equal((1, 1), (finding.suggest.level, Recruit.design.allParts.Single(part => part.id == 20).level));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(-1, false)]
    public void APartIsInstalledAndRaisedOnlyWithThePowerThatIsLeftByThen(int powerToSpare, bool fits)
    {
        Lobby.Open(prepare: role =>
        {
            // The highest level at which the box still appears, with money in plenty, so that
            // power alone sets the limit.
            Recruit.Prepare(role, QXMsgBoxFleetSuggest.maxShowLevel, money: 10_000_000);
            Recruit.Empty(role, "Gun2");
            Recruit.Finds(role, 20, "Gun");
        });
        QXMsgBoxFleetSuggest.CheckAndShow();
        var gun = QXWorldData.parts.Get(20)!;
        // Gun2 is empty, so the new gun frees no power. With 40 in use and a gun that needs 10,
        // the supply is 50 in the first row and 49 in the second.
        var supply = Recruit.design.powerSupply = Recruit.design.curPowerUsed + gun.powerCost + powerToSpare;

        Finger.Click("MessageBoxFleetSuggest/Install");

        Assert.Equal(fits, gun.isInstalled);
        // Raising parts after the installation must not go beyond the supply either.
        Assert.InRange(Recruit.design.curPowerUsed, 0, supply);
        if (!fits) Assert.Equal(KestLocalization.GetScene("Msg", "NoEnoughPower"), Finger.Read("TextWindow/Text"));
    }

    [Fact]
    public void TheBoxInstallsAndRaisesThenClosesItself()
    {
        Lobby.Open(prepare: role => Prepare(role, role => Recruit.Finds(role, 20, "Gun")));
        LobbyPageGuideLabelBar.instance!.ShowDirect([QXUIUtils.fleetUpgradeInfo], hideMainLabel: false, 0, 0);
        // The component is kept, because its text is compared again after the upgrade.
        var upgradeAll = Finger.Find("GuideBar/FleetUpgrade/Text").Get<Text>()!;
        Assert.Equal("Upgrade all", upgradeAll.text);
        QXMsgBoxFleetSuggest.CheckAndShow();

        Finger.Click("MessageBoxFleetSuggest/Install");
        Assert.Equal("The suggested parts are installed", Finger.Read("Parts/Heading"));
        Assert.Contains(Recruit.design.allParts, part => part.id == 20 && part.level == 3);
        // Read between the two clicks, so that the difference is the price of the upgrade without
        // that of the installation. The offer is also read now, as the box closes itself
        // afterwards.
        var money = QXWorldData.account.money;
        var offer = Finger.Read("Levels/Desc");
        Finger.Click("MessageBoxFleetSuggest/Upgrade");
        Assert.Contains($"{ConfigInlineIcon.Get("Money")}{money - QXWorldData.account.money} ", offer);
        Finger.WaitUntil(() => !KestModalDialogManager.inModel);
        Assert.Equal("<color=grey>Upgrade all</color>", upgradeAll.text);

        // Lets the requests finish before the new login, which then shows what was stored.
        Session.Settle();
        Session.Relogin();
        Assert.True(QXWorldData.parts.Get(20) is { installOn: 1, level: 3, isNew: false });
        // The gun that was replaced is off the ship and was not raised, unlike the second gun,
        // which stayed.
        Assert.True(QXWorldData.parts.Get(Recruit.firstGun) is { installOn: 0, level: 1 });
        Assert.Equal(3, QXWorldData.parts.Get(Recruit.secondGun)!.level);
    }

    [Fact]
    public void ADragOfTheListOpensNoPart()
    {
        Lobby.Open(prepare: role => Prepare(role, role => Recruit.Finds(role, 20, "Gun")));
        QXMsgBoxFleetSuggest.CheckAndShow();
        Finger.Run(1);
        var cell = Finger.Find("PartChange/New");
        Finger.Drag(cell, Finger.On(cell) + new Vector2(0, 60));
        Assert.False(Finger.Sees("PopupPartInfoWindow"));
        // The click afterwards shows that the cell does open its part, so it was the drag that
        // kept it shut.
        Finger.Run(1);
        Finger.Click(cell);
        Assert.True(Finger.Sees("PopupPartInfoWindow"));
    }

    [Theory]
    [InlineData(14, true, false)]
    [InlineData(15, true, true)]
    [InlineData(16, false, false)]
    public void TheBoxIsForBeginnersAndSaysWhenItComesForTheLastTime(int level, bool isShown, bool isLast)
    {
        // Nothing was found here; the chance to upgrade is enough for the box to appear.
        Lobby.Open(prepare: role => Prepare(role, _ => { }, level));

        QXMsgBoxFleetSuggest.CheckAndShow();
        Finger.Run(0.5f);

        Assert.Equal((isShown, isLast), (Finger.Sees("MessageBoxFleetSuggest/Upgrade"), Finger.Sees("MessageBoxFleetSuggest/LastTime")));
    }
}
