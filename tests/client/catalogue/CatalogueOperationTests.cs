/*
 * Tests what the player can do from a catalogue window: levelling, unlocking, and opening the
 * right window for an entry. Most tests prepare a save, open the lobby and click through it with
 * Finger, then compare three places that must agree: the live entry, the stored session and the
 * text on screen. The nested cases feed the same path with different base levels and money, so
 * each limit is met alone.
 */
namespace ClientTests;

public class CatalogueOperationTests
{
    private const string ship = "Human_Cruiser";

    /// <summary>
    /// Reads the message popup at the time of the call, so it must follow the click it belongs to.
    /// </summary>
    private static string hint => KestPopupTextWindow.inst!.textMsg!.text;

    private static void Inspect(string name, Action<Json> prepare)
    {
        Lobby.Open("FleetInUse", prepare: prepare);
        Finger.Click("ShipsTab");
        Admiral.Inspect(name);
    }

    [Theory]
    [InlineData(30, 50_000, 11)]
    [InlineData(5, 50_000, 5)]
    [InlineData(30, 500, 0, true)]
    public void TenLevelsStopAtTheBaseAndAtTheMoneyAndAskWhenTheyAreDear(int baseLevel, int money, int expected, bool asks = false)
    {
        Inspect(ship, role => Admiral.Prepare(role, baseLevel, money));
        var entry = Admiral.catalogue.GetUnitSource(ship)!;
        var hp = entry.unit!.hp;
        Finger.Click("LevelUp10");
        Assert.Equal(asks, KestModalDialogManager.IsWindowInShown("MessageBoxYesNo"));
        // Nothing is bought until the question is answered, so the checks below need this click.
        if (asks) Finger.Click("MessageBoxYesNo/Yes");

        // The cost for a level is the price of leaving it, so reaching 11 sums levels 1 to 10, and
        // staying at 1 sums nothing.
        var spent = Enumerable.Range(1, entry.level - 1).Sum(entry.GetLevelUpMoneyCost);
        if (expected > 0) Assert.Equal(expected, entry.level);
        else Assert.InRange(money - spent, 0, entry.levelUpMoneyCost - 1);
        Assert.Equal(entry.level, Admiral.Unit(Session.stored, ship).Int("l"));
        Assert.Equal($"{money - spent}", Session.stored.Field("account").Text("moneyStr"));
        Assert.True(entry.unit.hp > hp);
        Assert.Equal($"{entry.level}", Finger.Read("Ship2/Level"));
    }

    [Theory]
    [InlineData(ship, 1, 50_000, "LevelUp", "BaseLevelLimit")]
    [InlineData(ship, 5, 0, "LevelUp", "NoEnoughMoney")]
    [InlineData(ship, 5, 0, "DriverUp", "GrowthQuestDisable")]
    [InlineData("Human_Flamer", 5, 0, "Unlock", "NoEnoughBlueprint")]
    public void ARefusalSaysWhyAndLeavesTheWindowOpen(string name, int baseLevel, int money, string operation, string message)
    {
        Inspect(name, role => Admiral.Prepare(role, baseLevel, money));
        Finger.Click($"Operations/{operation}");
        Assert.Equal(KestLocalization.GetScene("Msg", message), hint);
        Assert.True(InfoPopup.IsAnyOpen(InfoPopup.unit));
    }

    [Fact]
    public void AnUnlockedShipCanJoinTheFleetAtOnce()
    {
        Inspect(Admiral.ready, Admiral.Prepare);
        Finger.Click("Operations/Unlock");
        Finger.Run(0.5f);
        // Dragging right after the unlock shows that the card accepts its new state without the
        // lobby being reopened.
        Finger.Drag(Admiral.Card(Admiral.ready), Finger.On(Finger.Find("Ship1")));
        Assert.Equal(Admiral.ready, QXWorldData.fleetInUse.units[0]);
        var stored = Admiral.Unit(Session.stored, Admiral.ready);
        // The new ship starts at level 1, and 100 of its 120 blueprints are gone.
        Assert.Equal((1, 20), (stored.Int("l"), stored.Int("b")));
    }

    [Fact]
    public void AMissionThatDropsBlueprintsSaysWhenItIsClosed()
    {
        Inspect("Human_Flamer", Admiral.Prepare);
        Finger.Click("AboutTab");
        Assert.StartsWith($"1 - {InfoMissionDrop.GetMission("Human_Flamer")[0]} (", Finger.Read("Drops/1/Mission"));
        Finger.Click("Drops/1");
        Assert.Equal(KestLocalization.GetScene("Msg", "MissionIsLocked"), hint);
    }

    [Fact]
    public void ACardOpensTheWindowOfItsKindAndOwner()
    {
        Lobby.Open(prepare: Admiral.Prepare);
        var (rival, computer) = (new PlayerData(), new PlayerData());
        // The rival is loaded from the player's own save, so only ownership can explain why its
        // windows differ and offer viewing instead of upgrades.
        rival.LoadPlayer(Session.stored);
        rival.LoadSourceList();
        computer.LoadDefaultComputer(1, 2);
        computer.prefabUnits!.GetOrCreate(computer, "Patrol", 3, 0);
        (QX2GenericSource entry, string window, string operations)[] cases =
        [
            (Admiral.catalogue.GetUnitSource(ship)!, "PopupUnitInfoWindow", "DriverUp LevelUp LevelUp10"),
            (Admiral.catalogue.GetSkillSource("BaseLaser")!, "PopupSkillInfoWindow", "Unlock"),
            (Admiral.catalogue.customUnits[0], "PopupCustomUnitInfoWindow", "CustomUnitAllLevelUp CustomUnitEdit"),
            (rival.sourceList!.customUnits[0], "PopupPVPCustomUnitInfoWindow", "CustomUnitView"),
            (new(null, computer, GenericType.Unit, "Alien_Cruiser"), "PopupComputerCruiseUnitInfoWindow", ""),
            (new(null, computer, "Patrol"), "PopupComputerCruisePrefabUnitInfoWindow", ""),
            (rival.sourceList.GetUnitSource("Human_Medic")!, "PopupPVPUnitInfoWindow", "DriverView"),
        ];
        var card = SceneObject.Instantiate(Assets.Load<SceneObject>("GUI/Catalogue/GridButton")!, QXLobbyMain.ui.sceneObject);
        foreach (var (entry, window, operations) in cases)
        {
            // The window of the last case must be gone before the next click, or Find and the
            // button list could meet the old one.
            KestModalDialogManager.ExitAllWindow();
            Finger.Run(0.5f);
            // One card is shown with each entry in turn, so the choice of window can't depend on
            // leftovers of a new card.
            card.Get<GenericUnitGridButton>()!.Show(entry, isCruiseMode: true, null, null);
            Finger.Click(card);
            var buttons = Finger.Find(window).GetAllInChildren<QX2GenericOperButton>();
            Assert.Equal(operations, string.Join(' ', buttons.Select(button => button.name)));
        }
        Finger.Run(0.5f);
        // Relies on the rival's Medic being the last case, since its window is still open and has
        // this button. Its first seat holds the level 2 driver from Prepare.
        Finger.Click("DriverView");
        Assert.EndsWith("Level2", Finger.Read("Seat1/Name"));
        Assert.Equal("[Seat <b></b>2] Empty", Finger.Read("Seat2/Name"));
    }

    [Fact]
    public void MoreOpensTheOtherOperationsWhichRefreshTheWindowThatTheyCameFrom()
    {
        Lobby.Open();
        var template = new SceneObject(nameof(PlainButton));
        template.Add<Image>().sceneObject.Add<PlainButton>();
        var row = new SceneObject("Row", QXLobbyMain.ui.sceneObject).Add<OperButtonList>();
        row.prefabButton = template;
        object? sold = null;
        // Allowed only until something is sold, so its button shows whether the row was checked
        // again.
        var keep = new OperButtonInfo { onCheck = _ => sold is null };
        var sell = new OperButtonInfo { onClick = button => sold = ((OperButton)button).data2 };
        row.ShowAddMore(row.sceneObject, null, [keep], [sell], null, "part", null);

        var buttons = row.sceneObject.GetAllInChildren<OperButton>();
        // The first button is the one for more; it opens the window that holds sell, while keep
        // stays in the row as the second.
        buttons[0].OnClick();
        Finger.Find(nameof(PopupOperButtonListWindow)).GetInChildren<OperButton>()!.OnClick();
        // The button was fetched before the sale, so the row must update it in place. The value
        // sold is the data given to ShowAddMore, which proves that it reaches the popup's buttons.
        Assert.Equal(("part", false), (sold, buttons[1].interactable));
    }

    private sealed class PlainButton : OperButton;
}
