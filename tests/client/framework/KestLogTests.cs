/*
 * Checks the path of a log entry: the level filter, the text that KestLog builds with its stack
 * and script traces, and the forms made from it for sending and for the console. The constructor
 * restarts the engine and then listens to its log, so the entries hold what passed the filter, in
 * order. Tests that need script traces call KestLog.Init first.
 */
namespace ClientTests;

public class KestLogTests
{
    private readonly List<(LogType type, string message)> entries = [];

    public KestLogTests()
    {
        Engine.Restart();
        EngineLog.received += (message, _, type) => entries.Add((type, message));
    }

    [Theory]
    [InlineData(KestLogLevel.Debug2, "Debug2 Debug Info2 Info Warn Warn Error Exception")]
    [InlineData(KestLogLevel.Info, "Info Warn Warn Error Exception")]
    [InlineData(KestLogLevel.NoLog, "Warn Warn Error Exception")]
    public void TheThresholdDropsChatterOnly(KestLogLevel level, string written)
    {
        KestLog.level = level;
        foreach (var at in Enum.GetValues<KestLogLevel>()) KestLog.Log(at, "");
        // Takes the tag between the first pair of square brackets, so an entry tagged [Error]
        // counts as "Error" whatever colour surrounds it.
        Assert.Equal(written, string.Join(" ", entries.Select(e => e.message.Split('[')[1].Split(']')[0])));
        // Two levels share the tag Warn. The first reaches the engine as a plain log and the
        // second as a warning, in all three rows.
        Assert.Equal(LogType.Log, entries[^4].type);
        Assert.Equal(LogType.Warning, entries[^3].type);
        TestLog.TakeErrors();
    }

    [Fact]
    public void AnErrorCarriesModuleStackAndScriptTrace()
    {
        KestLog.Init();
        KestLog.getLuaStackCallback = () => "stack traceback:\n\tmain.lua:3: in f {x}\n\n";
        KestLog.MError("Net", "down", "here");
        // The braces must come out as written, because the message is text and not a format.
        KestLog.MErrorLua("Net", "down {0}");
        KestLog.Info("fine");
        const string head = "<color=#FF0000FF>[Error]</color><color=##D1F4FFFF>[Net]</color>down";
        const string lua = "\n[LuaTrace]\nmain.lua:3: in f {x}\n";
        Assert.Equal([head + "\n[StackTrace]\nhere" + lua, head + " {0}" + lua, "<color=#60FF60FF>[Info]</color>fine"],
            entries.Select(e => e.message));
        // An error that bypasses KestLog and goes straight to the engine's handler gets the script
        // trace too.
        EngineLog.handler.LogFormat(LogType.Error, null, "{0}", 5);
        Assert.Equal("5" + lua, entries[^1].message);
        TestLog.TakeErrors();
    }

    private sealed class LuaException(string message) : Exception(message);

    [Fact]
    public void AScriptErrorIsReadable()
    {
        KestLog.Init();
        EngineLog.Exception(new LuaException("x is nil\nstack traceback:\n\ta.lua:1\n\tb.lua:2"));
        Assert.Contains("LuaException:x is nil\n[LuaTrace]\na.lua:1\nb.lua:2\n", entries[0].message);
        TestLog.Expect("x is nil");
    }

    [Fact]
    public void AnEntryBecomesOneLineToSend()
    {
        // The message keeps what stands before its first section; the sections move behind the
        // trace, KestLog's own frame is dropped, and line breaks become [N].
        var (message, trace) = ("x\n[StackTrace]\ny\n[LuaTrace]\nz", (string?)"at Game.KestLog.Error\n at Game.Fleet.Sail");
        KestLog.HandleMessageAndTrace(ref message, ref trace);
        Assert.Equal("x", message);
        Assert.Equal("[OrreryStack] [N] at Game.Fleet.Sail [N] [StackTrace] [N] y [N] [LuaTrace] [N] z [N] ", trace);
        // Both kinds of quote become a star, the backslash a slash, the line break [N] and the tab
        // a space; null becomes an empty text.
        var (json, none) = ((string?)"a\"b'c\\d\r\n\te", (string?)null);
        KestLog.HandleCharForJSON(ref json);
        KestLog.HandleCharForJSON(ref none);
        Assert.Equal(("a*b*c/d [N]  e", ""), (json, none));
    }

    [Fact]
    public void TheConsoleShowsOneLineWithItsPlace()
    {
        var line = ConsoleLog.LineOf("<color=#FF0000FF>[Error]</color><color=##D1F4FFFF>[Net]</color>down",
            "   at Game.KestLog.Error()\n   at Game.Fleet.Sail(Int32 x) in /a/Fleet.cs:line 12\n   at Game.Main()", LogType.Error, false);
        // The first 13 characters are left out of the comparison. Of the frames, the first one
        // outside KestLog is shown, with its path cut to the file name.
        Assert.Equal("Error  [Net] down\n    at Game.Fleet.Sail (Fleet.cs:12)", line[13..]);
        line = ConsoleLog.LineOf(
            "Exception: LuaException:x is nil\n[LuaTrace]\nMain:6: in f\n\n"
            + "[StackTrace]\n   at KestLua.LuaCall.Run()\n   at Game.Fleet.Sail()\n", "", LogType.Exception, false);
        Assert.Equal("Exception LuaException:x is nil\n    at Main:6: in f\n    at Game.Fleet.Sail", line[13..]);
    }
}
