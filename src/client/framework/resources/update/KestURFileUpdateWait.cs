namespace Game;

/// <summary>How far an update has come, and how it ended.</summary>
public sealed class KestURFileUpdateWait : KestAsyncResourceWait
{
    /// <summary>The steps of an update, in their order.</summary>
    public enum State { Extract, Compare, Download, Collate }

    public const int ErrorType_Download = 1;
    public const int ErrorType_File = 2;

    private const float kilobyte = 1024;
    private const float megabyte = 1024 * 1024;

    private State now;
    private string _messageImp = "";

    /// <summary>Hears each new step.</summary>
    public Action<State>? stateChangeNotify { get; set; }

    public State state
    {
        get => now;
        internal set
        {
            now = value;
            total = current = 0;
            totalSize = currentSize = 0;
            stateChangeNotify?.Invoke(value);
        }
    }

    public bool isDoneImp { get; internal set; }
    public bool isErrorImp { get; internal set; }
    public int errorType { get; internal set; }
    public string errorFile { get; internal set; } = "";
    public string errorReason { get; internal set; } = "";

    /// <summary>What the system says of a file or folder that stands in the way; null when nothing does.</summary>
    public string? diskError { get; internal set; }

    public int total { get; internal set; }
    public int current { get; internal set; }
    public long totalSize { get; internal set; }
    public long currentSize { get; internal set; }

    /// <summary>The step at hand; it goes to the log as well.</summary>
    public string messageImp
    {
        internal set
        {
            _messageImp = $"[{state}] {value}";
            KestLog.Debug2(_messageImp);
        }
        get => _messageImp;
    }

    public override bool keepWaiting => !isDoneImp || isErrorImp;
    public override bool isError => isErrorImp;
    public override bool isDone => isDoneImp;
    public override string messsage => _messageImp;

    public override float progress => state == State.Download ? (float)currentSize / totalSize : shareOfFiles;

    private float shareOfFiles => total < 1 ? 0 : (float)current / total;

    public override string textProgress
    {
        get
        {
            if (state != State.Download) return total < 1 ? "" : $"{current}/{total}";
            var (unit, name) = totalSize > megabyte ? (megabyte, "mb") : (kilobyte, "kb");
            return $"{currentSize / unit:0.0}{name}/{totalSize / unit:0.0}{name}";
        }
    }
}
