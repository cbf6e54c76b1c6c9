/*
 * Plays through the shop, the hold and the mailbox by clicking, starting from a role document that
 * the prepare callback changes before the lobby opens. The results are read from QXWorldData or
 * from the texts on the page. Where a test has to prove that the server kept a result, it calls
 * Session.Relogin first, so values needed for comparison are put in locals before that.
 */
namespace ClientTests;

/// <summary>Shop, hold and mailbox; each test logs in again, so that it sees what the server has kept.</summary>
public class TradeTests
{
    [Fact]
    public void AChestIsBoughtAndOpened()
    {
        // Enough for one chest but not for two: the purchase leaves 500, so the second attempt is
        // refused.
        Lobby.Open("Shop", prepare: role => role["account"]!.Set("moneyStr", "4500"));
        // Taken before the purchase, because the check at the end expects exactly one part more.
        var parts = QXWorldData.parts.count;

        Finger.Click("PartChest/Buy");
        Finger.Click("MessageBoxYesNo/Yes");
        Finger.Click("PartChest/Open");
        Finger.Click("MessageBoxRewards/OK");
        Finger.Click("PartChest/Buy");
        Assert.Equal("Not enough: Credits", Finger.Read("TextWindow/Text"));

        Session.Relogin();
        Assert.Equal((500, 0), (QXWorldData.account[AccountType.Money], QXWorldData.items["PartChest"]));
        Assert.Equal((parts + 1, 1), (QXWorldData.parts.count, QXWorldData.states.GetInt("GoodLuckN_Chest_Part")));
    }

    /// <summary>
    /// The second row has one 3 more than the first, and that alone brings both blueprint chests on
    /// sale. The part chest is there in both.
    /// </summary>
    [Theory]
    [InlineData("#330", false)]
    [InlineData("#3330", true)]
    public void BlueprintChestsAreSoldOnceTheyHoldBlueprints(string stars, bool isSold)
    {
        // Fills the text up to 121 characters, so "#330" gets 117 more signs.
        Lobby.Open("Shop", prepare: role => role["missionPass"]!.Set("normal1", stars.PadRight(121, '#')));
        Assert.Equal((true, isSold, isSold),
            (Finger.Sees("PartChest/Buy"), Finger.Sees("BlueprintChest/Buy"), Finger.Sees("BlueprintGoldenChest/Buy")));
    }

    [Fact]
    public void AVictoryPutsItsGoodsOnSaleAlsoForWhoHasSeenTheShopBefore()
    {
        Lobby.Open("Shop", prepare: Campaign.After("33"));
        // This visit matters: it makes the later one a return to a shop that has already been
        // shown without the chest.
        Assert.False(Finger.Sees("BlueprintChest/Buy"));
        Lobby.Show("Chapter1");
        Campaign.Arrive("Chapter1");
        Campaign.Tap("Things/3");
        Campaign.Fight().safeBox.GameWinAtOnce();
        Finger.Click("Ways/Back");
        Campaign.Arrive("Chapter1");
        Lobby.Show("Shop");
        Assert.True(Finger.Sees("BlueprintChest/Buy"));
    }

    [Fact]
    public void AfterANewLoginTheShopStillTellsWhatThePlayerHas()
    {
        Lobby.Open("Shop", prepare: Stocked.Prepare);
        var held = Finger.Read("PartChest/Held");

        Session.Relogin();
        // The page has to settle after the login before its texts can be read again.
        Lobby.Settle();

        Assert.Equal(held, Finger.Read("PartChest/Held"));
        Assert.True(Finger.Sees("PartChest/Open"));
    }

    [Fact]
    public void ThePlusBesideTheFuelLeadsToTheShopAndThenFillsTheTank()
    {
        Lobby.Open(prepare: role =>
        {
            role["account"]!.Set("billStr", "100");
            role["playerInfo"]!.Set("fuel", 100);
            // The time stamp is the present, so that no refill for time gone by blurs the result.
            role["playerInfo"]!.Set("fuelRefreshTS", DateTime.Now.ToTimestamp());
        });

        Finger.Click("Currencies/Fuel/More");
        Finger.Click("Fuel/Buy");
        Finger.Click("MessageBoxYesNo/Yes");
        Lobby.Settle();
        // The same button now acts differently. Without canisters it led to the shop; after the
        // purchase it fills the tank and the player stays on Base.
        Finger.Click("Currencies/Fuel/More");
        Finger.Click("GoBack");

        Assert.Equal(("Base", QXWorldData.playerInfo.maxFuel), (Lobby.Settle(), QXWorldData.playerInfo.fuel));
    }

    [Theory]
    [InlineData("Item", "", "FuelBox/Count")]
    [InlineData("Shop", "Supplies", "Fuel/Held")]
    public void PagesShowHowManyCanistersThePlusHasLeft(string page, string column, string count)
    {
        Lobby.Open(page, column, prepare: role =>
        {
            Stocked.Prepare(role);
            role["playerInfo"]!.Set("fuel", 115);
            role["playerInfo"]!.Set("fuelRefreshTS", DateTime.Now.ToTimestamp());
        });

        Finger.Click("Currencies/Fuel/More");

        // The expected number is read after the click, so the text must have followed the
        // canisters used. Just the end is compared, which leaves room for words before the number.
        Assert.EndsWith($"{QXWorldData.items["FuelBox"]}", Finger.Read(count));
    }

    [Fact]
    public void EveryThingInTheHoldThatHasAUseIsUsedUp()
    {
        Lobby.Open("Item", prepare: Stocked.Prepare);
        // The chests are picked from the item list by their chest configuration, so a new kind
        // joins the test by itself and must then be in the prepared stock.
        string[] chests = [.. InfoPlayerItem.all.Select(item => item.name).Where(name => ConfigChestList.Get(name) is not null)];

        foreach (var thing in chests.Append("MoneyToken"))
        {
            Finger.Click($"List/{thing}");
            Finger.Click("Chosen/Use");
            Finger.Click("MessageBoxRewards/OK");
        }
        // Canisters come last and apart from the loop, as they show no reward box and are used up
        // all at once, one unit of fuel for each.
        Finger.Click("List/FuelBox");
        // The sum is taken before the click, which changes both numbers.
        var fuel = QXWorldData.playerInfo.fuel + QXWorldData.items["FuelBox"];
        Finger.Click("Chosen/Use");

        Session.Relogin();
        Assert.All(chests.Append("MoneyToken"), thing => Assert.Equal(Stocked.ofEach - 1, QXWorldData.items[thing]));
        Assert.Equal((fuel, 0), (QXWorldData.playerInfo.fuel, QXWorldData.items["FuelBox"]));
    }

    [Fact]
    public void AfterTheLastChestOfAKindTheNextKindStaysShut()
    {
        Lobby.Open("Item", prepare: Stocked.Prepare);
        Finger.Click("List/PartChest");

        for (var left = Stocked.ofEach; left > 0; left--)
        {
            Finger.Click("Chosen/Use");
            Finger.Click("MessageBoxRewards/OK");
        }

        // Other kinds are still in stock, but none may be chosen in place of the used one, or a
        // further click would open it unasked.
        Assert.Equal((0, false), (QXWorldData.items["PartChest"], Finger.Sees("Chosen/Use")));
    }

    [Fact]
    public void AChestStaysShutWhileThereIsNoRoomForItsParts()
    {
        Lobby.Open("Item", prepare: Stocked.Prepare);
        // Leaves room for five parts. With a capacity of 100 and 20 parts, 75 is taken off, which
        // gives 25.
        QXWorldData.playerInfo.partCapacity -= QXWorldData.parts.capacity - QXWorldData.parts.count - 5;

        Finger.Click("List/PartChest");
        Finger.Click("UseMany");

        Assert.Contains("no room", Finger.Read("TextWindow/Text"));
        // The attempt is refused as a whole: not even the chests that would still fit are opened.
        Assert.Equal(Stocked.ofEach, QXWorldData.items["PartChest"]);
    }

    [Fact]
    public void MailIsReadClaimedAndDeletedAndItsMarkersGo()
    {
        Lobby.Open(prepare: Stocked.Prepare);
        Finger.Click("MailButton");
        Finger.Click("Mail0");
        Finger.Click("MessageBoxMail/Delete");
        Finger.Click("MailClaimAll");
        Finger.Click("MessageBoxRewards/OK");
        Finger.Click("MailDeleteAll");
        Finger.Click("MessageBoxYesNo/Yes");
        Finger.Click("GoBack");
        Lobby.Settle();
        Assert.False(Finger.Sees("MailButton"));

        Session.Relogin();
        // Claiming added two chests to the stock. The mails are counted in the stored document, so
        // the deletion is proved on the server's side.
        Assert.Equal((Stocked.ofEach + 2, 0), (QXWorldData.items["PartChest"], Session.stored["mails"]!.count));
    }

    [Theory]
    [InlineData(3, 0, 0)]
    // Ten fast fights shortly before level 18 lead to level 21.
    [InlineData(17, 163 + 10 * 60, 5)]
    public void AYoungBaseGetsEachGiftByMail(int level, int experience, int giftsBefore)
    {
        Lobby.Open(prepare: role =>
        {
            role.Set("playerBase", new Json { { "level", level }, { "exp", experience } });
            // The player state and giftsSent get the same number, so that client and server agree
            // on how many gifts came before.
            role.Field("playerStates").items.Single(state => state.Int("id") == 3).Set("i", giftsBefore);
            role.Set("giftsSent", giftsBefore);
        });

        Finger.Click("MailButton");
        Finger.Click("Mail0");
        Finger.Click("MessageBoxMail/Claim");

        Finger.Find("MessageBoxRewards");
        // One gift further, so 0 becomes 1 and 5 becomes 6.
        Assert.Equal(giftsBefore + 1, DtrlPlayerStateNewMailGift.curLevel);
    }

    [Fact]
    public void ThePlusOfAnAmountLeadsToItsColumnAlsoInTheShopOfAMode()
    {
        Lobby.Open("ShopCruise", prepare: Stocked.Prepare);
        Finger.Click("GuideBar/Chests");
        // Starts from the Chests column, so that the title can name Supplies only if the click
        // changed the column, and it is read inside ShopCruise to show that the player did not
        // land in the ordinary shop.
        Finger.Click("Currencies/Item0/More");
        Assert.Equal(KestLocalization.Get(Common.Shop, "ShopColumn", "Supplies"), Finger.Read("ShopCruise/Title/Text"));
    }
}
