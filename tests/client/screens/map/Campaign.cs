namespace ClientTests;

/// <summary>A player somewhere in the story, and his finger on the maps.</summary>
internal static class Campaign
{
    private const int segmentLength = 121;

    internal static SceneObject camera => QXWorldMapCamera.current!.sceneObject;

    /// <summary>Prepares a rich player who has been through all guides.</summary>
    /// <param name="stars">A digit for each mission that he has passed.</param>
    internal static Action<Json> After(string stars) => role =>
    {
        Stocked.Prepare(role);
        role["missionPass"]!.Set("normal1", $"#{stars}0".PadRight(segmentLength, '#'));
        role["userState"]!.Set("tutorial", Json.Array("T1", "T2", "M1T", "PMT", "FB", "FUUP", "SUUP"));
        if (stars.Length >= 60) role["playerPermissions"]!.items[^1].Set("a", 1);
    };

    /// <summary>Opens the lobby on a map, and waits until its camera is free.</summary>
    internal static void Open(string page, string stars)
    {
        Lobby.Open(page, prepare: After(stars));
        Arrive(page);
    }

    internal static void Arrive(string page)
    {
        Finger.WaitUntil(() =>
            QXLobbyUI.instance!.isActiveAndEnabled && Lobby.pages.curPageName == page && Lobby.pages.curPage!.isActiveAndEnabled);
        Lobby.Settle();
        Finger.WaitUntil(() => !QXWorldMapCamera.current!.lockMove);
    }

    /// <summary>Where on the screen a thing of the map is seen.</summary>
    internal static Vector2 PlaceOf(string path) => Camera.main!.ToScreen(Finger.Find(path).position);

    internal static void Tap(string path)
    {
        var place = PlaceOf(path);
        Finger.Down(place);
        Finger.Up(place);
        Finger.Run(0.5f);
    }

    /// <summary>Presses the battle button of the open box, and reads the brief.</summary>
    internal static QX2BattleMain Fight()
    {
        Finger.Click("Buttons/Battle");
        Finger.WaitUntil(() => QX2BattleMain.instance != null && QXBattle.initBattleOK && !QXBattle.isGameStop);
        Finger.Click("MessageBoxQXQuest/Start/Start");
        Finger.Run(0.5f);
        return QX2BattleMain.instance!;
    }
}
