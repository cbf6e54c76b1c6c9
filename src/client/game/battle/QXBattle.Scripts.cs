using KestLua;

namespace Game;

public partial class QXBattle
{
    /// <summary>Calls a global function of the scripts, if they have it; an error in it doesn't stop the battle.</summary>
    private static void CallScript(string function)
    {
        try
        {
            KestLuaClient.Call(function);
        }
        catch (LuaException error)
        {
            KestLog.Error($"{function}: {error.Message}", error.StackTrace);
        }
    }
}
