namespace Game;

/// <summary>Logs why a change of the player's data doesn't happen; each method gives the false that the change returns.</summary>
internal static class Refused
{
    /// <summary>The change doesn't fit what the player has.</summary>
    public static bool Misfit(string operation, string details = "") => Because($"{operation}: Exception to data control{details}");

    public static bool Because(string reason)
    {
        KestLog.Error(reason);
        return false;
    }
}
