using static ClientTests.Shipwright;

namespace ClientTests;

/// <summary>Lets a pointer loose on the pages of ships and parts, and counts what the player and the server have afterwards.</summary>
public class LoosePointerTests
{
    private const int moves = 400;

    /// <summary>How often it is moved on to the next page; the editor gets most of the time.</summary>
    private const int movesPerVisit = 50;

    private static readonly string[] tour = ["UnitEditor", "UnitEditor", "FleetInUse", "UnitEditor", "Armory"];

    private Random dice = null!;

    /// <summary>Between the currencies and the lobby's bars, which lead to other parts of the game.</summary>
    private Vector2 anywhere => new(dice.Next(1080), dice.Next(190, 1750));

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void NoPartShipOrCoinIsLostOrDoubled(int seed)
    {
        dice = new Random(seed);
        Open("Weapon", prepare: role =>
        {
            Admiral.AddDesign(role, 3, "MF_Tender", "Mule");
            Quartermaster.AddAllKinds(role);
        });
        var fittings = 0;
        QXUnitEditorUIEvent.onUnitRecalc += _ => fittings++;
        for (var move = 0; move < moves; move++)
        {
            if (move % movesPerVisit == 0) Visit(tour[move / movesPerVisit % tour.Length]);
            Move();
            Finger.Run(0.3f, step: 0.1f);
            Session.Settle();
            Assert.True(GameClient.isLoginOK, GameClient.stateDebugMsg);
            AssertEachPartOnce();
        }
        Assert.True(fittings > 20, $"Only {fittings} changes were made to ships.");

        Visit("Base");
        Assert.Equal(QXWorldData.parts.all.Keys.Order(), Session.stored.Field("parts").items.Select(part => part.Int("id")).Order());
        var designs = Designs();
        Quartermaster.AssertInStep();
        Assert.Equal(designs, Designs());
    }

    private static string[] Designs() =>
        [.. QXWorldData.customUnits.unitIdList.Select(id => QXWorldData.customUnits.Get(id)!)
            .Select(ship => $"{ship.id} {ship.nickName} {string.Join(',', ship.slots.Select(slot => (slot.name, slot.id)))}")];

    private static void Visit(string page)
    {
        KestModalDialogManager.ExitAllWindow();
        Lobby.Show(page, page == "Armory" ? "PartWarehouse" : "");
    }

    private void Move()
    {
        var (roll, canDrag) = (dice.Next(100), buttons.Length > 0);
        if (KestModalDialogManager.instance!.sceneObject.GetAllInChildren<Button>().ToArray() is [_, ..] choices && roll < 80)
            Finger.Click(Any(choices).sceneObject);
        else if (canDrag && roll < 55) DragAPart(() => { });
        else if (canDrag && roll < 58) DragAPart(Interrupt);
        else if (canDrag && roll < 68) Finger.Click(Any(buttons).sceneObject);
        else if (roll < 85 && Lobby.pages.curPage!.sceneObject.GetAllInChildren<Button>().ToArray() is [_, ..] controls)
            Finger.Click(Any(controls).sceneObject);
        else
        {
            var from = anywhere;
            Finger.Down(from);
            Finger.Up(roll % 2 == 0 ? from : anywhere);
        }
    }

    private void DragAPart(Action meanwhile)
    {
        var button = Any(buttons);
        var fitting = frames.Where(frame => frame.slot!.slotEnable == button.partData!.sub).ToArray();
        var target = fitting.Length > 0 && dice.Next(4) > 0 ? Finger.On(Any(fitting).sceneObject) : anywhere;
        Finger.Down(Finger.On(button.sceneObject));
        Finger.Move(anywhere);
        meanwhile();
        Finger.Up(target);
    }

    /// <summary>The player leaves the page and comes back, or the connection breaks.</summary>
    private void Interrupt()
    {
        if (dice.Next(2) == 0) Visit("Base");
        else Session.Relogin();
        Visit(QXUnitEditorPage.pageName);
        QXUnitEditorUIEvent.SlotLayerChange(SlotLayer.Weapon);
    }

    private T Any<T>(T[] all) => all[dice.Next(all.Length)];
}
