/*
 * Appends LuaStack() to the text and calls the form of the same name without the Lua ending, which
 * leads to Write. The traceback becomes part of the text under [LuaTrace], so
 * HandleMessageAndTrace and ConsoleLog can find it again by that tag. Without a callback, or with
 * a blank traceback, nothing is added and the line is written as it came.
 */
namespace Game;

/// <content>The forms that scripts call: they add the traceback of the running script.</content>
public static partial class KestLog
{
    /// <summary>
    /// The traceback is fetched before Write compares levels, so its cost arises even for a line
    /// that is then dropped.
    /// </summary>
    public static void Debug2Lua(string s, EngineObject? context = null) => Debug2(s + LuaStack(), context);
    public static void DebugLua(string s, EngineObject? context = null) => Debug(s + LuaStack(), context);
    public static void Info2Lua(string s, EngineObject? context = null) => Info2(s + LuaStack(), context);
    public static void InfoLua(string s, EngineObject? context = null) => Info(s + LuaStack(), context);
    public static void Warning2Lua(string s, EngineObject? context = null) => Warning2(s + LuaStack(), context);
    public static void WarningLua(string s, EngineObject? context = null) => Warning(s + LuaStack(), context);
    public static void ErrorLua(string s, EngineObject? context = null) => Error(s + LuaStack(), context);

    public static void MDebug2Lua(string m, string s, EngineObject? context = null) => MDebug2(m, s + LuaStack(), context);
    public static void MDebugLua(string m, string s, EngineObject? context = null) => MDebug(m, s + LuaStack(), context);
    public static void MInfo2Lua(string m, string s, EngineObject? context = null) => MInfo2(m, s + LuaStack(), context);
    public static void MInfoLua(string m, string s, EngineObject? context = null) => MInfo(m, s + LuaStack(), context);
    public static void MWarning2Lua(string m, string s, EngineObject? context = null) => MWarning2(m, s + LuaStack(), context);
    public static void MWarningLua(string m, string s, EngineObject? context = null) => MWarning(m, s + LuaStack(), context);
    public static void MErrorLua(string m, string s, EngineObject? context = null) => MError(m, s + LuaStack(), context);

    /// <summary>
    /// The given stack travels separately and Write sets it behind the text, so [LuaTrace] comes
    /// before [StackTrace]. HandleMessageAndTrace counts on that order, as it cuts the sections off
    /// from the end.
    /// </summary>
    public static void Warning2Lua(string s, string? stack, EngineObject? context = null) => Warning2(s + LuaStack(), stack, context);
    public static void ErrorLua(string s, string? stack, EngineObject? context = null) => Error(s + LuaStack(), stack, context);

    public static void MWarning2Lua(string m, string s, string? stack, EngineObject? context = null) =>
        MWarning2(m, s + LuaStack(), stack, context);

    public static void MWarningLua(string m, string s, string? stack, EngineObject? context = null) =>
        MWarning(m, s + LuaStack(), stack, context);

    public static void MErrorLua(string m, string s, string? stack, EngineObject? context = null) =>
        MError(m, s + LuaStack(), stack, context);
}
