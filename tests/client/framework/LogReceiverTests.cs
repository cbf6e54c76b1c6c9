/*
 * Checks what happens to log entries after the engine has raised them: sending, writing to files,
 * showing on screen, and the event, report and command panels of the debug tools. One scene object
 * hosts the receivers and panels, and Add hangs the receivers on a single collector there, which
 * passes entries on to them. Each test writes to its own temporary folder, set as the data folder
 * in the constructor and deleted by Dispose. Callbacks collect what was sent in a list that is
 * then compared.
 */
namespace ClientTests;

public class LogReceiverTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("log").FullName;
    private readonly List<string> got = [];
    private readonly SceneObject host;

    public LogReceiverTests()
    {
        Engine.Restart();
        Storage.dataFolder = folder;
        host = new SceneObject("debug");
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// Creates the collector with the first receiver and uses it again for the next, so that
    /// several receivers really share one stream of entries.
    /// </summary>
    private T Add<T>() where T : KestLogReceiver
    {
        var receiver = host.Add<T>();
        receiver.SetReceiveEnable(true);
        (host.Get<KestLogCollector>() ?? host.Add<KestLogCollector>()).AddRecevier(receiver);
        return receiver;
    }

    [Fact]
    public void ErrorsReachTheSenderOnceAndWithoutKnownOnes()
    {
        Content.Open(("Data/Info/ErrorMask.txt", "# known\nE: old\nW*:late|net|disk\nbare\n"));
        KestResourceManager.Create_Resources(null);
        // The mask list is read here, so the content must be open and the resource manager created
        // before.
        KestLogErrorMask.Init("Data/Info");
        Add<KestLogReceiverErrorAPI>();
        KestLogReceiverErrorAPI.logSendAPI = (type, message, _) => got.Add($"{type}:{message}");
        // The mask "E: old" stops the first error and "bare" the second. "late net" passes because
        // its mask is for warnings, and the second "new" is dropped as a repeat.
        foreach (var text in new[] { "old x", "bare x", "late net", "new", "new" }) EngineLog.handler.LogFormat(LogType.Error, null, text);
        // The W* line needs more than one of its words: "late net" is stopped without containing
        // disk, while "late" alone is sent. The mask for old covers errors, so the warning passes.
        foreach (var text in new[] { "old x", "late net", "late" }) EngineLog.handler.LogFormat(LogType.Warning, null, text);
        // Reaches the engine as a plain log and not as a warning, so it is not sent.
        KestLog.Warning2("only coloured");
        Assert.Equal(["Error:late net", "Error:new", "Warning:old x", "Warning:late"], got);
        // Ten other entries push the earlier "late" out of the repeat check, so the same warning
        // is sent a fifth time in all.
        for (var i = 0; i < 10; i++) EngineLog.Info($"{i}");
        EngineLog.handler.LogFormat(LogType.Warning, null, "late");
        Assert.Equal(5, got.Count);
        TestLog.TakeErrors();
    }

    [Fact]
    public void EntriesAreWrittenToFilesThatStaySmall()
    {
        // One byte over 10 MB makes the writer start a new debug.log, which then holds just the
        // new line; the folder ends up with three files.
        File.WriteAllBytes(Path.Combine(folder, "debug.log"), new byte[10 * 1024 * 1024 + 1]);
        Add<KestLogReceiverFileWriter>();
        KestLog.Info("one");
        KestLog.Error("two");
        // Colour tags are stripped in the files, and the error goes to error.log without also
        // appearing here.
        Assert.Equal("[Log]:[Info]one\n", File.ReadAllText(Path.Combine(folder, "debug.log")));
        Assert.Equal("[Error]:[Error]two\n", File.ReadAllText(Path.Combine(folder, "error.log")));
        Assert.Equal(3, Directory.GetFiles(folder).Length);
        TestLog.Expect("two");
    }

    [Fact]
    public void AFailingReceiverTakesNothingFromTheNext()
    {
        // No folder can be made below /dev/null on Unix, so the file writer fails, and the
        // receiver added after it must still get the entry.
        Storage.dataFolder = "/dev/null/no";
        Add<KestLogReceiverFileWriter>();
        Add<KestLogReceiverLogAPI>();
        KestLogReceiverLogAPI.logSendAPI = (_, message, _) => got.Add(message);
        KestLog.Info("still here");
        Assert.Equal(["[Info]still here"], got);
    }

    [Fact]
    public void TheOverlayShowsTheLatestLinesForAWhile()
    {
        host.Add<Text>();
        var overlay = Add<KestLogReceiverTextListPanel>();
        for (var i = 0; i < 12; i++) EngineLog.Info($"line{i}");
        // Ten lines fit, so of line0 to line11 the first two have gone.
        Assert.StartsWith("line2\n", host.Get<Text>()!.text);
        overlay.Add("red", Color.red);
        Assert.EndsWith("<color=#FF0000FF>red</color>\n", host.Get<Text>()!.text);
        // 31 frames of 0.1 seconds pass the three-second mark, after which the overlay is empty.
        for (var i = 0; i < 31; i++) Engine.Frame(0.1f);
        Assert.Equal("", host.Get<Text>()!.text);
    }

    [Fact]
    public void AnErrorIsShownForTenSeconds()
    {
        var text = new SceneObject("tip", host).Add<Text>();
        // Inactive while its fields are filled, so that the panel does not wake without its text.
        host.SetActive(false);
        var tip = host.Add<KestLogReceiverErrorTextPanel>();
        (tip.errorTips, tip.textErrorMsg) = (text.sceneObject, text);
        host.SetActive(true);
        tip.SetReceiveEnable(true);
        tip.ReceiveMsg(LogType.Warning, new string('x', 300), "");
        // The limit of 150 characters includes the heading, whose first 19 are compared here.
        Assert.Equal(("Bug found: Warning,", 150), (text.text[..19], text.text.Length));
        // After 9.5 seconds the text is fading; the next six frames bring it past ten seconds,
        // when it is emptied and hidden.
        for (var i = 0; i < 95; i++) Engine.Frame(0.1f);
        Assert.InRange(text.color.a, 0.1f, 0.9f);
        for (var i = 0; i < 6; i++) Engine.Frame(0.1f);
        Assert.Equal(("", false), (text.text, text.sceneObject.activeSelf));
    }

    /// <summary>
    /// Builds the panel by hand with an inactive entry as prototype. The prototype is the first
    /// child of the content, and Shown relies on that when it skips one child.
    /// </summary>
    private T NewList<T>() where T : LogNoteListPanel
    {
        var panel = host.Add<T>();
        panel.tfViewContent = new SceneObject("content", host);
        panel.prototype = new SceneObject("entry", panel.tfViewContent).Add<LogNoteButton>();
        panel.prototype.textTitle = new SceneObject("title", panel.prototype.sceneObject).Add<Text>();
        panel.prototype.textBrief = new SceneObject("brief", panel.prototype.sceneObject).Add<Text>();
        panel.prototype.button = panel.prototype.sceneObject.Add<Button>();
        panel.prototype.sceneObject.SetActive(false);
        return panel;
    }

    private static string Shown(LogNoteListPanel panel) => string.Join(" ",
        panel.tfViewContent!.children.Skip(1).Select(entry => entry.Get<LogNoteButton>()!)
            .Select(entry => $"{entry.textTitle!.text}:{entry.textBrief!.text}"));

    [Fact]
    public void ListsKeepTheLatestEventsAndOneReportOfEachName()
    {
        var events = NewList<KestLogEventListMainPanel>();
        events.maxGridCount = 2;
        // No panel is set yet, so this event must not turn up in the list later.
        KestLogEvent.Event("unseen", "", "");
        KestLogEvent.Init(events);
        foreach (var title in "abcd") KestLogEvent.Event("Sign", $"{title}", "");
        Assert.Equal("Sign:b Sign:c Sign:d", Shown(events));
        var reports = NewList<KestLogReportListMainPanel>();
        KestLogReport.Init(reports);
        KestLogReport.writeFile = true;
        // A second report of a name replaces its detail in the list, and an empty detail removes
        // the entry, as for b, or adds none, as for c. The file of a name keeps its former
        // details, one per line.
        foreach (var (name, detail) in new[] { ("a", "1"), ("b", "2"), ("a", "3"), ("b", ""), ("c", "") })
            KestLogReport.Report(name, detail);
        Assert.Equal("a:3", Shown(reports));
        Assert.Equal("1\n3\n", File.ReadAllText(Path.Combine(folder, "report_a.log")));
    }

    [Fact]
    public void ATesterRunsCommands()
    {
        static string Echo(string? p1, string? p2, string? p3, string? p4) => $"{p1}{p2}{p3}{p4}";
        KestLogCommand.SetDebug(true);
        // Debug alone does not allow registering; it works once developer mode is on. A name that
        // is already registered is refused as well.
        Assert.False(KestLogCommand.Register("echo", Echo, 2, false, KestLogCommand.CommandLevel_Any));
        KestLogCommand.SetDevMode(true);
        Assert.True(KestLogCommand.Register("now", (_, _, _, _) => "12", 0, true, KestLogCommand.CommandLevel_DevMode));
        Assert.True(KestLogCommand.Register("echo", Echo, 2, Color.red, true, KestLogCommand.CommandLevel_Any));
        Assert.False(KestLogCommand.Register("echo", Echo, 0, false, KestLogCommand.CommandLevel_Any));
        // Both commands were registered with the flag set, but only the one without parameters is
        // listed.
        Assert.Equal(["now"], KestLogCommand.GetQuickPathCommands());
        host.SetActive(false);
        var console = host.Add<KestLogCommandMainPanel>();
        console.buttomCommit = new SceneObject("commit", host).Add<Button>();
        console.inputCommand = new SceneObject("input", host).Add<InputField>();
        console.textHistory = new SceneObject("history", host).Add<Text>();
        console.scrollRectHistory = new SceneObject("scroll", host).Add<ScrollView>();
        host.SetActive(true);
        // Spaces are collapsed before the line is shown. Echo gets at most four values, so e
        // appears in the history but not in the result, and a blank line leaves no history.
        foreach (var typed in new[] { " echo a  b c d e ", "echo a", "what", " " })
        {
            console.inputCommand!.text = typed;
            console.OnCommit();
        }
        console.ClickCmdButton("now");
        Engine.Frame(0.02f);
        // The first 11 characters of each history line are cut off before comparing.
        Assert.Equal(
            "<color=#FF0000FF>echo a b c d e</color> : abcd\n"
            + "<color=#FF0000FF>echo a</color> : <color=red>error, param2 is need</color>\n"
            + "what : <color=red>error, unknown command</color>\nnow : 12\n",
            string.Concat(console.textHistory!.text.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line[11..] + "\n")));
    }
}
