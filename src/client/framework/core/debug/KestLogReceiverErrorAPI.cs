namespace Game;

/// <summary>Sends errors and warnings to the game server, as far as the game has told how.</summary>
public class KestLogReceiverErrorAPI : KestLogReceiver
{
    /// <summary>Takes type, message and stack trace.</summary>
    public static Action<string, string, string>? logSendAPI { get; set; }

    static KestLogReceiverErrorAPI() => Engine.OnReset(() => logSendAPI = null);

    private protected override void Receive(LogType type, string msg, string stackTrace)
    {
        if (type != LogType.Log) Send(logSendAPI, type, msg, stackTrace);
    }

    internal static void Send(Action<string, string, string>? send, LogType type, string message, string? stackTrace)
    {
        KestLog.HandleMessageAndTrace(ref message, ref stackTrace);
        KestLog.HandleColorForPureText(ref message, ref stackTrace);
        send?.Invoke(type.ToString(), message, stackTrace);
    }
}
