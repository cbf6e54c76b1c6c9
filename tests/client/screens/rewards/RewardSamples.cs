/*
 * Puts rewards and prices on show, to see that each kind has its picture and its words. Pictures
 * fills a grid with one cell for each entry, and Words joins long descriptions into a message box.
 * Both treat rewards and costs alike through IGoods.
 */
namespace ClientTests;

/// <summary>What players gain and spend.</summary>
internal static class RewardSamples
{
    [Sample]
    private static void Pictures()
    {
        Stage.Begin();
        // Items, collections and part kinds are taken from the configuration or the enum, so new
        // ones appear here by themselves. The bounds _Error and __Count are left out, and a kind's
        // number serves as its quality too: kind 3 is asked for in quality 3.
        IGoods[] goods =
        [
            .. InfoPlayerItem.all.Select(item => new RewardPlayerItem(item.name, item.id)),
            .. ConfigPlayerCollectionRandom._.wildcardKinds.SelectMany(kind => kind.subclasses).SelectMany(group => group.items)
                .Select(thing => new RewardPlayerCollection(thing.name, 1)),
            new RewardAccount(AccountType.Money, 125000), new RewardBlueprint("Human_Fighter", 60), new RewardPlayerRenown("Navy", 5),
            new RewardPlayerPermission("Affix_Level1"), new RewardPlayerBaseExp(60), new RewardPassPoint(20),
            .. Enum.GetValues<PartSub>().Where(sub => sub is > PartSub._Error and < PartSub.__Count)
                .Select(sub => new ConsumePart().Init(new InfoConsume { partSub = sub, quality = (int)sub }, null, null)),
        ];
        var grid = Stage.Show("GUI/Part/ScrollGrid").Find("Content");
        // The cell is filled from the interface alone: colour, picture and amount, whatever the
        // entry is.
        foreach (var entry in goods)
        {
            var cell = SceneObject.Instantiate(Assets.Load<SceneObject>("GUI/Part/ItemCell")!, grid);
            cell.Find("Frame")!.Get<Image>()!.color = entry.qualityIconColor;
            cell.Find("Icon")!.Get<Image>()!.sprite = entry.image;
            cell.Find("Count")!.Get<Text>()!.text = entry.amountStr;
        }
    }

    [Sample]
    private static void Words()
    {
        Stage.Begin();
        IGoods[] goods =
        [
            new RewardPlayerItem(PlayerItemName.PartGoldenChest, 2), new RewardPart().Init_Random(3, "Gun"),
            new ConsumePlayerCollection("Relic.Core", 1),
        ];
        // Prices are shown by their inline icons, side by side on one line below the descriptions.
        var price =
            $"{new ConsumeAccount(AccountType.Money, 500).descInlineIcon}  {new ConsumePlayerItem("MaterialMetal", 999).descInlineIcon}";
        KestModalDialogManager.ShowWindow_MessageBoxOK()!.ShowMsgWithText(
            string.Join("\n\n", [.. goods.Select(entry => entry.longDesc), price]));
    }
}
