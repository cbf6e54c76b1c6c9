namespace Game;

public partial class QXBattle
{
    /// <summary>Calls a global function of the scripts; nothing where they don't have it.</summary>
    public static Action<string>? callScript;

    private static void CallScript(string function)
    {
        try
        {
            callScript?.Invoke(function);
        }
        catch (Exception error)
        {
            KestLog.Error($"{function}: {error.Message}", error.StackTrace);
        }
    }
}
