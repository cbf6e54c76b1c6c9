namespace Game;

/// <summary>The section in which the lobby is, and the page with which each one begins.</summary>
public static class LobbyMainLabelInfo
{
    static LobbyMainLabelInfo()
    {
        Forget();
        Engine.OnReset(Forget);
    }

    public static LobbyMainLabel curMainLabel { get; set; }
    public static List<string> mainPages { get; set; } = [];

    /// <summary>The page on which the lobby opens when none is asked for.</summary>
    public static string firstPage { get; set; } = "";

    public static Func<int, ToDoTipsType>? todoFunc { get; set; }

    public static string PageOf(LobbyMainLabel label) => mainPages[(int)label];

    private static void Forget()
    {
        curMainLabel = LobbyMainLabel.Guild;
        mainPages = ["Guild", "Base", "World", "FleetView", "Shop"];
        firstPage = "Base";
        todoFunc = null;
    }
}
