namespace Game;

/// <summary>Tells the game's makers what players report; without a server it goes into the log.</summary>
public static class HelperAPI
{
    public static void BattleReport(string message) => KestLog.Info(message);
}
