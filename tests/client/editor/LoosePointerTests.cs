/*
 * Walks a fixed tour of pages with random clicks and drags. The test calls Roam for each visit,
 * Roam opens the page through Visit and repeats Move, and Move picks among the controls that
 * Reachable finds. After each move the session settles and the parts are checked, and at the end
 * the client's parts are compared with the server's. Choices come from dice, which must be set
 * before any helper draws from it.
 */
using static ClientTests.Shipwright;

namespace ClientTests;

/// <summary>Lets a pointer loose on the pages of ships and parts, and counts what the player and the server have afterwards.</summary>
public class LoosePointerTests
{
    /// <summary>
    /// 28 visits go through the seven stops of the tour four times, with at most 560 moves in all.
    /// </summary>
    private const int visits = 28, movesPerVisit = 20;

    private static readonly string[] tour = ["UnitEditor", "UnitEditor", "FleetInUse", "UnitEditor", "UnitEditor", "Armory", "FleetView"];
    private static readonly SlotLayer[] layers = [SlotLayer.Weapon, SlotLayer.Defence, SlotLayer.Module, SlotLayer.ModuleSkill];

    /// <summary>
    /// Seeded by the test. Adding or removing a single draw changes the whole walk that follows for
    /// that seed.
    /// </summary>
    private Random dice = null!;

    /// <summary>Between the currencies and the lobby's bars, which lead to other parts of the game.</summary>
    private Vector2 anywhere => new(dice.Next(1080), dice.Next(190, 1580));

    private static int[] partIds => [.. QXWorldData.parts.all.Keys.Order()];

    private static string[] designs =>
    [
        .. QXWorldData.customUnits.unitIdList.Select(id => QXWorldData.customUnits.Get(id)!)
            .Select(ship => $"{ship.id} {ship.nickName} {string.Join(',', ship.slots.Select(slot => (slot.name, slot.id)))}"),
    ];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void NoPartShipOrCoinIsLostOrDoubled(int seed)
    {
        dice = new Random(seed);
        Open(prepare: role =>
        {
            role.Field("playerBase").Set("level", 30);
            Admiral.AddDesign(role, 3, "MF_Tender", "Mule");
            Quartermaster.AddAllKinds(role);
        });
        var changes = 0;
        QXUnitEditorUIEvent.onUnitRecalc += _ => changes++;
        for (var visit = 0; visit < visits; visit++) Roam(tour[visit % tour.Length]);
        Assert.True(changes > 10, $"The pointer has changed ships only {changes} times, which proves little.");

        // Leaving the editor makes it store what was built, so this has to come before the
        // comparison with the server.
        Visit("Base");
        Assert.Equal(partIds, Session.stored.Field("parts").items.Select(part => part.Int("id")).Order());
        var built = designs;
        Quartermaster.AssertInStep();
        Assert.Equal(built, designs);
    }

    /// <summary>The controls that nothing covers, but for those that lead to a mission.</summary>
    private static SceneObject[] Reachable(IEnumerable<Component> controls) =>
    [
        .. controls.Select(control => control.sceneObject).Where(control =>
        {
            // A control counts only when the first hit at its own point is the control itself. One
            // that gets no hit at all is dropped too.
            List<PointerHit> hits = [];
            PointerEvents.HitAll(Finger.On(control), hits);
            return hits is [var front, ..] && front.target == control && control.GetInParents<QX2GenericInfo_Produce>() == null;
        }),
    ];

    private void Visit(string page)
    {
        // A window or a narrowed filter left over from the last visit would hide controls and
        // parts from the pointer.
        KestModalDialogManager.ExitAllWindow();
        QXOption.partViewQualityFilter = PartListViewQualityFilterType.All;
        Lobby.Show("Base");
        Lobby.Show(page, page == "Armory" ? "PartWarehouse" : "");
        if (page == QXUnitEditorPage.pageName) QXUnitEditorUIEvent.UnitChange(Any([.. QXWorldData.customUnits.unitIdList]), Any(layers));
        Finger.Run(0.3f);
    }

    private void Roam(string page)
    {
        Visit(page);
        // A move may lead to another page, which ends the visit early instead of failing.
        for (var move = 0; move < movesPerVisit && Lobby.pages.curPageName == page; move++)
        {
            Move();
            Finger.Run(0.4f, step: 0.1f);
            Session.Settle();
            Assert.True(GameClient.isLoginOK, GameClient.stateDebugMsg);
            AssertEachPartOnce();
        }
    }

    private void Move()
    {
        // One roll serves the whole chain. Below 70 it clicks in an open dialog or else drags a
        // part, and 0 to 2 break that drag off; up to 81 it clicks a part and up to 89 another
        // control. An empty group passes the roll on, down to a click anywhere for an even roll or
        // a swipe for an odd one.
        var roll = dice.Next(100);
        var page = Lobby.pages.curPage!.sceneObject;
        var inDialog = Reachable(KestModalDialogManager.instance!.sceneObject.GetAllInChildren<Button>());
        var parts = Reachable([.. page.GetAllInChildren<PartCell>(), .. page.GetAllInChildren<CatalogueCard>()]);
        var controls = Reachable([.. page.GetAllInChildren<Button>(), .. QXLobbyMain.pageMDManager.sceneObject.GetAllInChildren<Button>()]);
        if (inDialog.Length > 0 && roll < 70) Finger.Click(Any(inDialog));
        else if (parts.Length > 0 && roll < 70) DragSomewhere(Any(parts), isInterrupted: roll < 3);
        else if (parts.Length > 0 && roll < 82) Finger.Click(Any(parts));
        else if (controls.Length > 0 && roll < 90) Finger.Click(Any(controls));
        else
        {
            var from = anywhere;
            Finger.Down(from);
            Finger.Up(roll % 2 == 0 ? from : anywhere);
        }
    }

    private void DragSomewhere(SceneObject cell, bool isInterrupted)
    {
        var (before, kind) = (partIds, cell.Get<PartCell>()?.partData?.sub);
        var fitting = frames.Where(frame => frame.slot!.slotEnable == kind).ToArray();
        // Three times in four the drop aims at a frame that takes the part, if there is one, and
        // otherwise at a random point.
        var target = fitting.Length > 0 && dice.Next(4) > 0 ? Finger.On(Any(fitting).sceneObject) : anywhere;
        Finger.Down(Finger.On(cell));
        Finger.Move(anywhere);
        // The target was worked out earlier, so after an interruption the release lands where a
        // frame used to be.
        if (isInterrupted) Interrupt();
        Finger.Up(target);
        Assert.Equal(before, partIds);
    }

    /// <summary>The player leaves the page and comes back, perhaps after a broken connection.</summary>
    private void Interrupt()
    {
        // Read before the login, which could leave another page current.
        var page = Lobby.pages.curPageName;
        if (dice.Next(2) == 0) Session.Relogin();
        Visit(page);
    }

    /// <summary>
    /// Needs at least one entry: Next(0) returns 0, and reading all[0] then throws.
    /// </summary>
    private T Any<T>(T[] all) => all[dice.Next(all.Length)];
}
