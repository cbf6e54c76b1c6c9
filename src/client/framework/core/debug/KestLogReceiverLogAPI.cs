namespace Game;

/// <summary>Sends all entries to the entry server, as far as the game has told how.</summary>
public class KestLogReceiverLogAPI : KestLogReceiver
{
    /// <summary>Takes type, message and stack trace.</summary>
    public static Action<string, string, string>? logSendAPI { get; set; }

    static KestLogReceiverLogAPI() => Engine.OnReset(() => logSendAPI = null);

    private protected override void Receive(LogType type, string msg, string stackTrace) =>
        KestLogReceiverErrorAPI.Send(logSendAPI, type, msg, stackTrace);
}
