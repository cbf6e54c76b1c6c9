/*
 * Shows the shared widgets in states that are hard to reach in play. Show opens a page from the
 * templates beside these samples, and Copy takes a single part from the game's own assets. The
 * samples then set the widgets by code, or move the finger where the state depends on it. Lights
 * and Outlines need a battle scene and start a quiet one; others open a game window on a bare
 * stage.
 */
using KestUI;

namespace ClientTests;

/// <summary>The widgets that screens share.</summary>
internal static class WidgetSamples
{
    /// <summary>
    /// One sentence with icons, coloured spans and a link, in English or Chinese by the current
    /// language, so the same samples test how both are broken into lines.
    /// </summary>
    private static string offer => KestLocalization.langEigen == "En"
        ? "Repair costs [#Money]1200 and [#Crystal]30, and adds [1#Shield]15% against [1#Energy]energy. Ask in the [H#Shop#shop]."
        : "修理需要[#Money]1200和[#Crystal]30，对[1#Energy]能量伤害的[1#Shield]护盾提高15%。请先到[H#商店#shop]询问。";

    [Sample]
    private static void Choosing()
    {
        var page = Show("Choosing");
        // 27 items at ten a page make three pages, the last with seven.
        NumberGrid.On(page.FindDeep("Grid")!).ShowView(27);
        page.FindDeep("Locked")!.Get<KestToggle>()!.disable = true;
        page.FindDeep("Music")!.Get<KestSingleToggle>()!.disable = true;
        page.GetInChildren<ToDoTipsPoint>()!.Show(() => ToDoTipsType.Normal);
        Finger.Click("Order");
        page.FindDeep("Name")!.GetInChildren<InputField>()!.Focus();
        page.GetInChildren<ProgressButton>()!.Show(4, null);
    }

    [Sample]
    private static void LongList()
    {
        var list = Show("Choosing").GetInChildren<RecyclingList>()!;
        // The page runs for a moment before the tab is clicked, and again before the list is
        // filled, so that the list is visible and laid out when it has to work out its rows.
        Finger.Run(0.1f);
        Finger.Click("Tabs/Rows");
        Finger.Run(0.3f);
        // The callback writes the text from the cell's index each time, because a recycled cell
        // still carries the text of the row it showed before.
        list.Show(1000, cell => cell.sceneObject.GetInChildren<Text>()!.text = $"Row {cell.index}");
        list.ScrollTo(500);
        var menu = PopupMenu.Create("Fleet", 340, list.sceneObject.root, null, null);
        var items = menu.sceneObject.Get<ListView>()!;
        items.CreateTextButton("Rename");
        // The submenu hangs on the entry and opens when the pointer enters, not on a click.
        var more = items.CreateTextButton("Sort").InitPopup("Sort", 300, list.sceneObject.root, menu, clickOrEnter: false);
        items.CreateTextButton("Sell").sceneObject.Get<StdButton>()!.interactable = false;
        foreach (var order in new[] { "Level", "Quality" }) more.sceneObject.Get<ListView>()!.CreateItemButton(order);
        menu.Show(380, 1200);
        // Index 1 is Sort, after Rename, so resting the finger there opens the submenu.
        Finger.Move(Finger.On(items.items[1].sceneObject));
    }

    [Sample]
    private static void Decoration()
    {
        var page = Show("Decoration");
        foreach (var text in page.GetAllInChildren<InlineText>()) text.text = offer;
        page.FindDeep("All")!.Get<Text>()!.text = string.Join(' ', ConfigInlineIcon._.Values);
        // The loop runs over the enum's numbers from Normal to Message inclusive, so a type added
        // between them gets its dot as well.
        for (var type = ToDoTipsType.Normal; type <= ToDoTipsType.Message; type++) AddDot(page.FindDeep("Dots")!, type);
        // Ten qualities from 0 to 9, with stars rising by three: quality 4 has 12, and the last
        // has 27.
        for (var quality = 0; quality < 10; quality++)
        {
            var cell = Copy("ItemCell", page.FindDeep("Glows")!);
            cell.Find("Frame")!.Get<Image>()!.color = PartQuality.GetColor(quality);
            QualityEffectManager.Get(cell.uiRect!, quality, star: quality * 3);
        }
        Finger.Click("Filter/Handle");
    }

    [Sample]
    private static void Ornaments()
    {
        Show("Ornaments").FindDeep("Dim")!.Get<Button>()!.interactable = false;
        Finger.Run(0.8f);
    }

    [Sample]
    private static void Motions()
    {
        var page = Show("Motions");
        Finger.Run(0.1f);
        // Both movements begin together, and the run that follows decides at which moment of them
        // the picture is taken.
        page.FindDeep("Sliding")!.Get<WindowShow>()!.Show(1);
        page.FindDeep("Rising")!.Get<PanelMover>()!.Show(0);
        Finger.Run(1.8f);
    }

    [Sample]
    private static void MoreOperations()
    {
        Stage.Begin();
        var button = Assets.Load<SceneObject>("GUI/Pilots/Operation")!;
        PopupOperButtonListWindow.ShowWindow()!
            .Init(button, null, null, [new() { name = "LevelUp" }, new() { name = "Uninstall" }], null, null, null);
    }

    [Sample]
    private static void SlidingPage()
    {
        Stage.Begin();
        Stage.Show("GUI/Part/SlidingPage").Get<KestModalDialog>()!.Show(0.25f);
    }

    [Sample]
    private static void Lights()
    {
        MissionBattle.BeginQuiet();
        // The objects are described in text, where indentation makes the lamp and the breathing
        // icon children of Lights; the root is then taken out of its parent, so that it stands in
        // the world.
        Bare.Show("""
            Lights
                Lamp at=-400,300 | Light color=gold range=500 intensity=2
                Breath at=400,300 scale=6 | SpriteRenderer sprite=GUI/Icon/Info | SpriteMotion isBreath duration_Breath=3
            """).SetParent(null, keepWorld: false);
    }

    [Sample]
    private static void Hints()
    {
        Stage.Begin();
        KestPopupHyperFixWidthWindow.ShowMsg(offer, new Vector2(200, 1300));
        KestPopupHyperFixWidthLongWindow.ShowMsg(offer, new Vector2(900, 700));
    }

    [Sample]
    private static void Outlines()
    {
        MissionBattle.BeginQuiet();
        string[] names = ["Human_Fighter", "Human_Cruiser", "Alien_BattleShip"];
        // Each name takes two turns, one for each effect: i / 2 picks the ship and the row, i % 2
        // the effect and the column. For i = 3 that is Human_Cruiser with effect 1 at (500, 200).
        for (var i = 0; i < 2 * names.Length; i++)
        {
            var unit = UnitManager.CreateSimpleUnitNoReg(WorldData.player, names[i / 2], 1, 0, UnitHideFlag.Normal);
            unit.sceneObject.position = new Vector3(i % 2 * 1000 - 500, i / 2 * 800 - 600);
            Shots.Drawn(() => RTEffectRenderer.FindOrCreate(unit, (RTEffectType)(i % 2)).color = Theme.ColorOf("gold"));
        }
    }

    [Sample]
    private static void Story()
    {
        Stage.Begin();
        Stage.Dialog("MessageBoxStory").sceneObject.Get<QXMsgBoxStory>()!.Init("S0");
        Finger.Run(6);
    }

    [Sample]
    private static void Conversation()
    {
        Stage.Begin();
        var box = Stage.Dialog("MessageBoxDialog").sceneObject.Get<MessageBoxDialog>()!;
        // The three lines are queued before Init, and the box is then moved on by code as a player
        // would by tapping.
        foreach (var (type, color) in new[] { ("Left", "Blue"), ("Right", "Red"), ("Center", "") })
            box.m_List.Add(new MessageBoxDialog.DialogItem { type = type, color = color, name = type, msg = "Here! 来了！" });
        box.Init("");
        box.OnContinue();
        box.OnContinue();
    }

    [Sample]
    private static void Tutorial()
    {
        Stage.Begin();
        var box = Stage.Dialog("MessageBoxTutorial").sceneObject.Get<MessageBoxTutorial>()!;
        // The second page is left blank, so that the first is shown with another to follow.
        box.m_List = [new() { title = "Lanes", text = "Ships keep to their lane. 战舰沿航道前进。", align = "Center" }, new()];
        box.Init("");
    }

    internal static SceneObject Show(string template)
    {
        Stage.Begin();
        // The folder is opened as a source of assets before Stage.Show, which looks the template
        // up by name. The path starts from the content folder, so moving these templates means
        // changing it here.
        Assets.Open(new FolderSource(Path.Combine(Content.folder, "../tests/client/screens/widgets")));
        return Stage.Show(template);
    }

    internal static SceneObject Copy(string part, SceneObject parent) =>
        SceneObject.Instantiate(Assets.Load<SceneObject>($"GUI/Part/{part}")!, parent);

    /// <summary>
    /// The type comes in as a parameter, so each dot's callback keeps its own. Written inside the
    /// for loop, the callbacks would share the loop variable and see its last value.
    /// </summary>
    private static void AddDot(SceneObject row, ToDoTipsType type)
    {
        var button = Copy("IconButton", row);
        button.Find("Icon")!.Get<Image>()!.sprite = Assets.Load<Sprite>("GUI/Icon/Info");
        Copy("ToDoTipsPoint", button).Get<ToDoTipsPoint>()!.Show(() => type);
    }
}
