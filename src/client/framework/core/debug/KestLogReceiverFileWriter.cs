namespace Game;

/// <summary>Writes plain entries to "debug.log" and all others to "error.log".</summary>
public class KestLogReceiverFileWriter : KestLogReceiver
{
    private protected override void Receive(LogType type, string msg, string stackTrace)
    {
        var line = $"[{type}]:{KestLog.PureText(msg)}";
        if (type != LogType.Log) LogFile.Append("error.log", line);
        else if (stackTrace == "") LogFile.Append("debug.log", line);
        else LogFile.Append("debug.log", line, "Stack Trace: ", stackTrace, "--");
    }
}
