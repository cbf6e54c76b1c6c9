using System.Diagnostics;

namespace KestLua;

/// <summary>Opens the classes of the list to the scripts, each when it is first used.</summary>
public sealed class LuaBinder : KestLuaWrapBind
{
    public LuaBinder() => instance = this;

    public override void Bind(LuaState state)
    {
        var start = Stopwatch.GetTimestamp();
        state.OpenClasses();
        KestLog.Debug("Register lua type cost time: " + Numbers.Text((float)Stopwatch.GetElapsedTime(start).TotalSeconds));
    }
}
