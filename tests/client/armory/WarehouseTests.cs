/*
 * Works through the warehouse, the part shop and the forge of the armory with many parts at once,
 * and ends with the rules by which a ship accepts a part. Open takes the tab and, where a test
 * needs variety, AddAllKinds as additional stock. Expected losses and gains are worked out from
 * the client's data before the clicks, since the parts are gone afterwards. AssertInStep then
 * confirms that the server has arrived at the same belongings.
 */
using static ClientTests.Quartermaster;

namespace ClientTests;

/// <summary>Finding, choosing, dragging and disposing of many parts.</summary>
public class WarehouseTests
{
    /// <summary>
    /// Lists the active cells in scene order, so comparisons with it also check the sorting. Each
    /// cell must hold a part.
    /// </summary>
    private static int[] ShownIds() => [.. Cells().Select(cell => cell.partData!.id)];

    [Fact]
    public void FiltersNarrowTheGridAndATypeKeepsOnlyTheQuality()
    {
        Open(prepare: role => Add(role, "40|PlateBack|3|1|1|0|0||"));
        Assert.Equal(locked, ShownIds()[0]);

        Click("Qualities/Handle", "Choices/Special", "Kinds/Kind4");
        // Intersect leaves out the parts of the basic stock, so only these three candidates are
        // judged.
        Assert.Equal([artifact], ShownIds().Intersect([artifact, plain, setPart]));
        // Choosing a type drops the kind picked before but keeps the quality; otherwise Kind4
        // would still narrow the armor.
        Click("Qualities/Handle", "Choices/Epic", "Types/Armor");
        Assert.Equal([40], ShownIds());
        Click("Subs/Sub1");
        Assert.Empty(ShownIds());
        // A second click on the chosen type releases it together with its sub type, and the epic
        // cannon comes back beside the armor.
        Click("Types/Armor");
        Assert.Equal([epic, 40], ShownIds());
    }

    [Fact]
    public void ABatchTakesTheWorstPartsUpToItsLimit()
    {
        Open("PartShop", AddAllKinds);
        var (spare, money) = (PartWarehouseSelectMsgBox.Spare().Get(), QXWorldData.account.money);
        // The list runs from best to worst, so the batch is its tail, as long as the configured
        // limit plus the privilege allows.
        var worst = spare[^(ConfigMisc._.PartShopBatchSellCount + ConfigPrivilege.partShopBatchCountAdd)..];
        var price = worst.Sum(part => part.GetSellMoney());
        Click("Sell/Batch");
        Tap(spare[0].id);
        // None first clears the best part tapped above; if it stayed chosen, All would not end
        // with just the worst ones.
        Click("Footer/None", "Footer/All", "Footer/Yes");
        Finger.Run(0.5f);

        Assert.Equal(worst, spare.FindAll(part => !part.isInList));
        Assert.Equal(money + price, QXWorldData.account.money);
        AssertInStep();
    }

    [Fact]
    public void ALongPressShowsAPartAndDoesNotChooseIt()
    {
        Open("PartShop");
        Click("Sell/Batch");
        var cell = Cells()[0];
        Hold(cell.partData!.id);

        Assert.Equal(cell.partData!.nameText, Finger.Read("Names/Name"));
        // The press must not count as a choice, and the info it opens offers no operations during
        // the selection.
        Assert.Equal((0, false), (cell.selectList!.CurCount(), Finger.Sees("PopupPartInfoWindow/Operations")));
    }

    [Theory]
    [InlineData("No", true)]
    [InlineData("Yes", false)]
    public void ABatchWithAFinePartAsksFirst(string answer, bool isKept)
    {
        Open("PartShop");
        Click("Resolve/Batch");
        Tap(epic);
        Tap(plain);
        // One answer holds for the whole batch: No keeps the plain part too, though only the epic
        // one is worth a question.
        Click("Footer/Yes", $"MessageBoxYesNo/{answer}");

        Assert.Equal([isKept, isKept], new[] { epic, plain }.Select(QXWorldData.parts.all.ContainsKey));
        AssertInStep();
    }

    /// <summary>
    /// Zero stands for nothing to dispose of, which is also what SingleOrDefault gives for no
    /// missing id. Quality 1 has the starred cannon and quality 2 the raised one, so those buttons
    /// find nothing, and of quality 0 the locked one stays.
    /// </summary>
    [Theory]
    [InlineData("Sell/Auto0", plain)]
    [InlineData("Resolve/Auto0", plain)]
    [InlineData("Sell/Auto1", 0)]
    [InlineData("Resolve/Auto2", 0)]
    public void AutomaticDisposalSparesWhatIsLockedRaisedStarredOrBuiltIn(string button, int gone)
    {
        Open("PartShop");
        var before = QXWorldData.parts.all.Keys.ToArray();
        Click(button);
        if (gone > 0)
        {
            Assert.Contains(": 1.", Finger.Read("MessageBoxYesNo/Message"));
            Assert.Equal(before, QXWorldData.parts.all.Keys);
            Click("MessageBoxYesNo/Yes");
        }

        Assert.Equal(gone, before.Except(QXWorldData.parts.all.Keys).SingleOrDefault());
        Assert.Equal(gone == 0, hint == KestLocalization.GetScene("Msg", "NoSpecifiedPart"));
        AssertInStep();
    }

    [Fact]
    public void ARefusedBatchShowsNoGain()
    {
        Open("PartShop");
        var (shop, bar) = (Finger.Find("Armory/Shop").Get<PartShopMainPanel>()!, Finger.Find("Sell/Batch").Get<ProgressButton>()!);
        // A clone has the data of an owned part but is not the object in the list, so the shop has
        // to refuse it.
        var stranger = QXWorldData.parts.Get(plain)!.Clone();

        Assert.Empty(shop._Resolve(bar, [stranger]));
        shop._Sell(bar, [stranger]);
        Finger.Run(1);

        Assert.Equal("", hint);
        Assert.NotEmpty(TestLog.TakeErrors());
    }

    [Fact]
    public void TheWarehouseOfTheShopClosesBackToIt()
    {
        Lobby.Open("PartShop", "PartWarehouse");
        Click("GuideBar/Close");
        Assert.Equal("", Lobby.pages.curPage!.subWindow);

        Click("PartShop/Forge");
        Assert.Equal("Armory", Lobby.Settle());
        Click("GuideBar/PartWarehouse");
        Assert.Equal((true, false), (Finger.Sees("Armory/Warehouse"), Finger.Sees("Armory/Forge")));
    }

    [Fact]
    public void TenAreForgedAtOnce()
    {
        Open("Forge");
        Click("Glass/MakeMany");

        AssertInStep();
        // Read after the new login of AssertInStep. Ten pieces cost 80 metal, 8 for each.
        Assert.Equal((200 + 10, 200 - 80), (QXWorldData.items["MaterialGlass"], QXWorldData.items["MaterialMetal"]));
    }

    [Fact]
    public void ARollIsGivenUpOnlyAfterAQuestion()
    {
        Open();
        Tap(immortal);
        // The two questions share one box: the first No chooses the recast without a raise, the
        // last one declines to give the roll up.
        Click("Operations/AffixRecast", "MessageBoxYesNo/No", "Buttons/Roll", "MessageBoxImmortalityRecast/Close", "MessageBoxYesNo/No");
        Assert.True(Finger.Sees("MessageBoxImmortalityRecast/Take"));

        Click("MessageBoxImmortalityRecast/Close", "MessageBoxYesNo/Yes");
        Assert.False(KestModalDialogManager.inModel);
    }

    [Theory]
    [InlineData("Glass", 0, -1)]
    [InlineData("EpicPart", 3, PartQuality.Epic3)]
    [InlineData("ImmortalLance", 1, PartQuality.Immortal10)]
    public void TheForgeTradesWhatWasPickedEvenWithAFullWarehouse(string formula, int picks, int madeQuality)
    {
        Open("Forge", role =>
        {
            AddAllKinds(role);
            // Adds 200 cannons to pass the limit of the warehouse; the assertion below fails if
            // the limit ever grows beyond them.
            for (var id = 1000; id < 1200; id++) Add(role, $"{id}|Cannon|0|1|1|0|0||");
        });
        Assert.True(QXWorldData.parts.isFull);
        var (before, money) = (QXWorldData.parts.all.Keys.ToArray(), QXWorldData.account.money);
        Finger.Click($"{formula}/Name");
        foreach (var cell in Finger.Find($"{formula}/Costs").Get<ConsumeGridListPanel>()!.grids.Take(picks))
        {
            Finger.Click(cell.sceneObject);
            // Takes the first part that the cell's own filter allows at this moment. The picks
            // must differ from each other, as the test counts one lost part for each.
            Tap(((ConsumePart)cell.consume!).partFilter!.Get()[0].id);
        }
        Click($"{formula}/Make");

        Assert.Equal(picks, before.Except(QXWorldData.parts.all.Keys).Count());
        // No new part gives -1, and more than one makes SingleOrDefault throw.
        Assert.Equal(madeQuality, QXWorldData.parts.all.Values.SingleOrDefault(part => !before.Contains(part.id))?.quality ?? -1);
        Assert.True(QXWorldData.account.money < money);
        AssertInStep();
    }

    [Fact]
    public void TheForgeShowsNoPartThatOnlyChanceCouldBring()
    {
        Open("Forge");
        Click("EpicPart/Product");
        Assert.False(KestModalDialogManager.inModel);
        Assert.Contains("Epic", hint);
    }

    [Fact]
    public void OnlyUniquePartsAreOfferedOnTheirTab()
    {
        Open("PartQ9Resolve", AddAllKinds);
        var count = QXWorldData.parts.count;
        var uniques = QXWorldData.parts.all.Values.Count(part => part.quality == PartQuality.Unique9);
        Click("Uniques/Choose", "Qualities/Handle", "Choices/Special", "Footer/All", "Footer/Yes", "MessageBoxYesNo/Yes");

        // The loss must equal the number of unique parts alone, though All was clicked with a
        // warehouse of all kinds.
        Assert.Equal(count - uniques, QXWorldData.parts.count);
        Assert.EndsWith(" 0", Finger.Read("Uniques/Held"));
        AssertInStep();
    }

    /// <summary>
    /// Level 24 still fits and 25 does not. A second unique Cannon is refused while a unique Gun is
    /// accepted, so that limit does not bar unique parts as such.
    /// </summary>
    [Theory]
    [InlineData("Gun|0|1|24|0|0||", 0, null)]
    [InlineData("Gun|0|1|25|0|0||", 0, "PartPluginLevelLimit")]
    [InlineData("Gun|0|1|1|0|0||", 999, "NoEnoughPower")]
    [InlineData("Cannon|9|1|1|0|0||", 0, "UniquePartInstallOnlyOne")]
    [InlineData("Gun|7|1|1|0|0||", 0, "ArtifactPartInstallOnlyOne")]
    [InlineData("Gun|9|1|1|0|0||", 0, null)]
    public void AShipTellsWhyItTakesNoPart(string part, int powerUsed, string? reason)
    {
        Session.SignIn(role =>
        {
            Prepare(role);
            // Turns two parts of the basic stock into a unique and an artifact, so that the ship
            // already carries one of each.
            role["parts"]![1]!.Set("q", PartQuality.Unique9);
            role["parts"]![2]!.Set("q", PartQuality.Artifact7);
        });
        var ship = QXWorldData.player.sourceList!.GetCustomUnit(1)!;
        // Sets the used power directly, which spares the test from fitting parts until it runs
        // out.
        ship._curPowerUsed = powerUsed;

        Assert.Equal(reason, PartFit.WhyNot(new DataPart(0, part), ship));
    }
}
