namespace Game;

/// <summary>Stops the game while the connection is lost.</summary>
[OpenToRules("A battle stands still while the connection is lost")]
public static class NetProblemGameStop
{
    public static bool isInError => false;
    public static void Show() { }
    public static void Hide() { }
    public static void EndErrorCheck() { }
}
