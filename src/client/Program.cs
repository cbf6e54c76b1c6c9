namespace Game;

/// <summary>Starts the game.</summary>
public static class Program
{
    public static int Main()
    {
        Engine.Restart(Environment.TickCount);
        ConsoleLog.Start();
        KestLog.Init();
        return 0;
    }
}
