namespace Game;

/// <summary>Hands the log's entries to its receivers, without known harmless ones and without repeats.</summary>
public class KestLogCollector : Component
{
    private const string sceneAdvice = "Your current multi-scene";

    /// <summary>How many entries it remembers to tell a repeat.</summary>
    [Authored] public int preventDuplicateBufferCount = 10;

    private readonly Queue<string> _lastMsg = [];
    private readonly List<KestLogReceiver> receivers = [];

    protected override void OnEnable() => EngineLog.received += HandleLog;
    protected override void OnDisable() => EngineLog.received -= HandleLog;

    public void AddRecevier(KestLogReceiver receiver) => receivers.Add(receiver);

    public void HandleLog(string message, string stackTrace, LogType type)
    {
        if (message.StartsWith(sceneAdvice)) return;
        if (type == LogType.Error && KestLogErrorMask.IsMaskError(message)) return;
        if (type == LogType.Warning && KestLogErrorMask.IsMaskWarning(message)) return;
        if (CheckMsg(type, message, stackTrace)) DispatchMsg(type, message, stackTrace);
    }

    /// <summary>False for a repeat of one of the last entries.</summary>
    public bool CheckMsg(LogType type, string message, string stackTrace)
    {
        var key = $"{type}: {message}\n{stackTrace}";
        if (_lastMsg.Contains(key)) return false;
        _lastMsg.Enqueue(key);
        if (_lastMsg.Count > preventDuplicateBufferCount) _lastMsg.Dequeue();
        return true;
    }

    public void DispatchMsg(LogType type, string msg, string stackTrace)
    {
        foreach (var receiver in receivers)
        {
            try
            {
                receiver.ReceiveMsg(type, msg, stackTrace);
            }
            catch (Exception error)
            {
                // An entry in the log would come back here.
                Console.Error.WriteLine($"{receiver.GetType().Name} lost a log entry: {error.Message}");
            }
        }
    }
}
