namespace Game;

/// <summary>The names of the sounds that every screen needs; the start of the game may choose others.</summary>
public static class KestUISoundId
{
    static KestUISoundId() => Engine.OnReset(() =>
    {
        None = "None";
        Click = "Click";
        Error = "Error";
        Close = "Close";
        Yes = "Yes";
        No = "No";
    });

    public static string None { get; set; } = "None";
    public static string Click { get; set; } = "Click";
    public static string Error { get; set; } = "Error";
    public static string Close { get; set; } = "Close";
    public static string Yes { get; set; } = "Yes";
    public static string No { get; set; } = "No";
}
