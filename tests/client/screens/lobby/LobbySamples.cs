/*
 * Pictures the lobby and the pages reached from it, such as the options, codex, hold, shops and
 * mail. A sample opens its page, with a stocked role where there must be something to see, and
 * taps on to the wanted state. Some begin by calling another sample and continue from the screen
 * that it leaves.
 */
namespace ClientTests;

internal static class LobbySamples
{
    [Sample]
    private static void Home() => Lobby.Open();

    [Sample]
    private static void Menu()
    {
        Lobby.Open(prepare: Stocked.Prepare);
        Finger.Click("MenuButton");
        Finger.Run(0.5f);
    }

    [Sample]
    private static void More() => Lobby.OpenMore();

    [Sample]
    private static void Options()
    {
        Lobby.OpenMore("Option");
        Finger.Click("Languages");
    }

    [Sample]
    private static void DisplayOptions()
    {
        Lobby.OpenMore("Option");
        Finger.Click("Display");
    }

    [Sample]
    private static void Codex() => Lobby.Open("Book");

    [Sample]
    private static void CodexOfShips() => Lobby.Open("Book", "BookShips");

    [Sample]
    private static void TappedStation()
    {
        Lobby.Open();
        Finger.Click("Ring/Hull");
    }

    [Sample]
    private static void EmptyHold() => OpenHold();

    [Sample]
    private static void Hold() => OpenHold(Stocked.Prepare);

    /// <summary>
    /// Opening the hold has to log exactly one line, and Assert.Single fails for none as well as
    /// for two. Taking it here also accounts for that line, so it is not left over as an unexpected
    /// one.
    /// </summary>
    private static void OpenHold(Action<Json>? prepare = null)
    {
        Lobby.Open("Item", prepare: prepare);
        Assert.Contains("object = ", Assert.Single(TestLog.TakeAll()));
    }

    [Sample]
    private static void Renown()
    {
        OpenHold(Economy.RenownTests.Earn);
        Finger.Click("List/Navy");
    }

    [Sample]
    private static void OpenedChests()
    {
        Hold();
        Finger.Click("List/PartChest");
        Finger.Click("UseMany");
        Finger.Run(2);
    }

    [Sample]
    private static void PartOfAChest()
    {
        Hold();
        Finger.Click("List/PartChest");
        Finger.Click("Chosen/Use");
        Finger.Click("Cells/Icon");
    }

    [Sample]
    private static void ShopChests() => Lobby.Open("Shop", prepare: Stocked.Prepare);

    [Sample]
    private static void ShopMedals() => Lobby.Open("ShopCruise");

    [Sample]
    private static void ShopOfTheEndless() => Lobby.Open("ShopEndless");

    [Sample]
    private static void ShopVisit() => Lobby.Open("ShopVisit", "Supplies");

    [Sample]
    private static void ShopQuestion()
    {
        Lobby.Open("Shop", "Supplies");
        Finger.Click("Fuel/Buy");
    }

    [Sample]
    private static void Mailbox() => Lobby.Open("Mail", prepare: Stocked.Prepare);

    [Sample]
    private static void Letter()
    {
        Mailbox();
        Finger.Click("Mail1");
    }

    /// <summary>
    /// Puts cells that belong to different pages side by side over the empty hold, with a popup
    /// menu beside them.
    /// </summary>
    [Sample]
    private static void CellsAndMenu()
    {
        OpenHold();
        var rewards = Place("GUI/Part/RewardList", 400).Get<RewardGridListPanel>()!;
        rewards.Show([new RewardAccount(AccountType.Money, 25000), new RewardPart().Init_Random(PartQuality.Epic3, star: 2)]);
        var costs = Place("GUI/Part/CostList", 200).Get<ConsumeGridListPanel>()!;
        costs.Show([new ConsumeAccount(AccountType.Money, 1), new ConsumePlayerItem("PartChest", 3)], null);
        // The cells stand 200 apart by the value of their state: 0 goes to -200, 1 to the middle
        // and 2 to 200. They all show the first reward of the list above, which therefore must not
        // be empty.
        foreach (var state in Enum.GetValues<RewardGridClaimButton.State>())
            Place("GUI/Part/ClaimCell", -200, 200 * ((int)state - 1)).Get<RewardGridClaimButton>()!.Show(rewards.grids[0].reward!, state);
        // One button stays usable and the other is disabled, so that both looks are seen in one
        // menu.
        KestUI.PopupMenu.KestPopupMenu.ShowPopupMenu(new Vector2(1000, 300), list =>
        {
            list.AddButton("Sell", "", null)!.InitNormal("Sell", null);
            list.AddButton("Lock", "", null)!.InitNormal("Lock", null).interactable = false;
        }, closeAllPopup: false);
    }

    /// <summary>
    /// The copy becomes a child of the current page, so a page has to be open, and it goes away
    /// together with that page.
    /// </summary>
    private static SceneObject Place(string template, float y, float x = 0)
    {
        var copy = SceneObject.Instantiate(Assets.Load<SceneObject>(template)!, Lobby.pages.curPage!.sceneObject);
        copy.uiRect!.anchoredPosition = new Vector2(x, y);
        return copy;
    }
}
