/*
 * Drives a button, lists and nested popup menus with simulated touches, and checks what their
 * callbacks report and what stays on the screen. Widgets come from a text description or a create
 * call, Finger acts on them, and callbacks write their answers into told. Take returns those
 * answers as one string and empties the list, so a check sees just what came since the last one.
 */
namespace ClientTests;

public class ListTests
{
    private readonly SceneObject canvas = Bare.Begin();
    /// <summary>
    /// xUnit builds a new instance for every case, so no answers carry over between tests.
    /// </summary>
    private readonly List<string> told = [];

    [Fact]
    public void AFlatButtonClicksWhereverItIsReleased()
    {
        var button = Bare.Show<StdButton>("Flat use=GUI/Part/StdButton");
        button.onClick.Add(() => told.Add("click"));
        button.onPress.Add(isDown => told.Add($"{isDown}"));
        Finger.Drag("Flat", new Vector2(10, 10));
        Assert.Equal("True, click, False", told.Take());
        // Once disabled, the button reports neither the press nor the click, but the release still
        // arrives as "False".
        button.interactable = false;
        Finger.Click("Flat");
        Assert.Equal("False", told.Take());
    }

    [Theory]
    [InlineData("VerticalLayout spacing=10 padding=6", 3 * 80 + 2 * 10 + 6)]
    [InlineData("GridLayout cellSize=200,50 spacing=10,10", 2 * 50 + 10)]
    [InlineData("GridLayout cellSize=900,50", 3 * 50)]
    public void AListIsAsHighAsItsItemsAndPooledOnesCallBackOnce(string layout, float height)
    {
        KestGameObjectPool.Init(null);
        var list = Bare.Show<ListView>($"List size=400,100 | {layout} | ListView itemButtonType=GUI/Prefab/ItemTextButton");
        // The second round reuses items that the first gave back to the pool. Had one kept its
        // earlier callback, the click below would tell "1, 1".
        for (var round = 0; round < 2; round++)
        {
            list.ClearWithPool();
            for (var i = 0; i < 4; i++) list.CreateItemWithPool().Get<ListViewItem>()!.Init("", i, true, (_, data) => told.Add($"{data}"));
        }
        // Three of the four items remain, with data 1 in front. The column is then 3 * 80 + 2 * 10
        // + 6 = 266 high; cells of 200 fill two rows, and a cell wider than the 400 wide list
        // still gets a row of its own.
        list.Remove(list.items[0]);
        Finger.Click(list.items[0].sceneObject);
        Assert.Equal((height, "1"), (list.sceneObject.uiRect!.height, told.Take()));
    }

    [Fact]
    public void AMenuOpensUnderThePointerAndAChoiceHidesTheWholeTree()
    {
        var menu = PopupMenu.Create("Top", 300, canvas, null, null);
        var opener = menu.sceneObject.Get<ListView>()!.CreateTextButton("More");
        var more = opener.InitPopup("More", 300, canvas, menu, clickOrEnter: false);
        var choice = more.sceneObject.Get<ListView>()!.CreateTextButton("Sell");
        choice.Init("", "sold", true, (_, data) => told.Add($"{data}"));
        for (var round = 0; round < 2; round++)
        {
            menu.Show(100, 1000);
            Finger.Move(Finger.On(opener.sceneObject));
            // Leaving the opener without entering the submenu must leave it closed, so the pointer
            // has to come back before the choice can be clicked.
            Finger.Move(Vector2.zero);
            Assert.False(more.shown);
            Finger.Move(Finger.On(opener.sceneObject));
            Finger.Click(choice.sceneObject);
            Assert.Equal(("sold", false, false), (told.Take(), menu.shown, more.shown));
        }
    }

    [Fact]
    public void AScriptFillsALongListThatTheWheelMovesOnFewCells()
    {
        var list = Bare.Show<RecyclingList>("List use=GUI/Part/LongList");
        var lua = new LuaState();
        lua.OpenClasses();
        lua.Start();
        lua.Load("""
            local list = Orrery.SceneObject.FindActive("List"):Get(Orrery.RecyclingList)
            list:Show(1000, function(cell) cell.sceneObject:GetInChildren(Orrery.Text).text = "Row " .. cell.index end)
            """u8.ToArray(), "=test").Run();
        // Single throws if no cell or more than one lies at that height, so this also proves that
        // cells don't overlap there. Heights count from the bottom: row 0 is at 1900.
        string At(float y) => list.sceneObject.GetAllInChildren<RecyclingListItem>()
            .Single(cell => cell.sceneObject.uiRect!.ContainsScreenPoint(new Vector2(500, y))).sceneObject.GetInChildren<Text>()!.text;
        var cells = list.cellCount;
        // The wheel event holds only an amount, so the pointer must rest on the list first.
        Finger.Move(Screen.size / 2);
        InputQueue.Add(new InputEvent(InputKind.Wheel, new Vector2(0, -16)));
        Finger.Run(0.05f);
        Assert.Equal("Row 10", At(1900));
        list.ScrollTo(999);
        Assert.Equal("Row 999", At(20));
        list.SetCount(2);
        // Shrinking to two rows scrolls back to the top and keeps the cells; index 2 is now past
        // the end.
        Assert.Equal(("Row 0", cells, null), (At(1900), list.cellCount, list.Find(2)));
        Assert.InRange(cells, 12, 14);
    }
}
