namespace ClientTests;

/// <summary>A player with full pockets and a warehouse of all sorts, and the clicks with which he works in it.</summary>
internal static class Quartermaster
{
    internal const int plain = 20, raised = 21, epic = 22, starred = 23, locked = 24, artifact = 25, immortal = 26, setPart = 27;

    private static readonly string[] heavyWeapons =
    [
        $"{plain}|Cannon|0|1|1|0|0|||1", $"{raised}|Cannon|2|1|2|0|0|AT01|", $"{epic}|Cannon|3|60|1|0|2|RT05KB04CR04|",
        $"{starred}|Cannon|1|1|12|2|0|AT01|", $"{locked}|Cannon|0|1|1|0|0|||01", $"{artifact}|Sunspear|7|1|9|1|0||",
        $"{immortal}|PrismLance|10|80|24|20|0|AT05KB04CR04|", $"{setPart}|VanguardGun|8|1|1|0|0||",
    ];

    internal static void Prepare(Json role)
    {
        Stocked.Prepare(role);
        role["userState"]!["tutorial"]!.Add("_All");
        foreach (var item in role["playerItems"]!.items) item.Set("a", 200);
        foreach (var part in heavyWeapons) Add(role, part);
    }

    /// <param name="part">In the short form of <see cref="DataPart"/>.</param>
    internal static void Add(Json role, string part) => role["parts"]!.Add(new DataPart(part).ToJsonObject());

    /// <summary>Adds one of each part of the tables, with ids from 200 on.</summary>
    internal static void AddAllKinds(Json role)
    {
        var id = 200;
        PartDefine.TraversalEvent(kind =>
        {
            if (kind.partType != PartType.MainFrame) Add(role, $"{id}|{kind.name}|{Math.Max(kind.quality, id++ % 4)}|1|1|0|0||");
        });
    }

    internal static void Open(string tab = "PartWarehouse", Action<Json>? prepare = null) =>
        Lobby.Open("Armory", tab, prepare: Prepare + prepare);

    internal static PartGridButton[] Cells() =>
        [.. ScreenPath.everything.Where(each => each.activeInHierarchy).Select(each => each.Get<PartGridButton>())
            .OfType<PartGridButton>()];

    /// <summary>Clicks the cell of a part.</summary>
    internal static void Tap(int id)
    {
        Finger.Run(0.5f);
        Finger.Click(FrontCell(id));
        Finger.Run(0.5f);
    }

    /// <summary>Presses the cell of a part for long.</summary>
    internal static void Hold(int id)
    {
        var place = Finger.On(FrontCell(id));
        Finger.Down(place);
        Finger.Run(0.4f);
        Finger.Up(place);
    }

    /// <summary>One that can be chosen lies in front of the others.</summary>
    private static SceneObject FrontCell(int id) =>
        Cells().Where(cell => cell.partData?.id == id).MaxBy(cell => cell.clickMode)!.sceneObject;

    /// <summary>On the fleet view, opens the pop-up of the first ship's hull.</summary>
    internal static void OpenHull()
    {
        QXLobbyUI.instance!.sceneObject.GetInChildren<QXFleetViewCustomUnitGridPanel>()!.OnClickCustomUnitview();
        Finger.Run(0.5f);
    }

    /// <summary>Clicks one after the other, with time for what slides in.</summary>
    internal static void Click(params string[] paths)
    {
        foreach (var path in paths)
        {
            Finger.Click(path);
            Finger.Run(0.5f);
        }
    }

    internal static string hint => KestPopupTextWindow.IsShown() ? KestPopupTextWindow.inst!.textMsg!.text : "";

    /// <summary>Fails unless the server has the same parts, ships, money and items as the game.</summary>
    internal static void AssertInStep()
    {
        Session.Settle();
        var before = Belongings();
        Session.Relogin();
        Assert.Equal(before, Belongings());
    }

    private static string[] Belongings() =>
    [
        $"{QXWorldData.account.money} {QXWorldData.account.bill} {QXWorldData.customUnits.count}",
        .. InfoPlayerItem.all.Select(item => $"{item.name} {QXWorldData.items[item.name]}"),
        .. QXWorldData.parts.all.Values.OrderBy(part => part.id).Select(part => $"{part.ToSimpleString(true)} {part.installOn}"),
    ];
}
