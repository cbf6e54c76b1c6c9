namespace Game;

/// <summary>The short way to write an information line.</summary>
public static class KestDebug
{
    public static void Log(string s) => KestLog.Info(s);
}
