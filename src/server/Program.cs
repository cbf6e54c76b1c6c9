namespace Server;

/// <summary>Starts the server and tells its address in the first line that it prints.</summary>
public static class Program
{
    public static async Task<int> Main(string[] args)
    {
        try
        {
            if (ServerOptions.Parse(args) is not { } options)
            {
                Complaint.Tell(ServerOptions.usage);
                return 2;
            }
            await using var server = await GameServer.Start(options);
            Console.WriteLine(server.address);
            if (options.isChild) await Task.WhenAny(server.interrupted, InputClosed());
            else await server.interrupted;
            return 0;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Complaint.Tell($"The server can't start: {error.Message}");
            return 1;
        }
    }

    /// <summary>The system closes the pipe when the game ends, however it ends.</summary>
    private static Task InputClosed() => Task.Factory.StartNew(Console.In.ReadToEnd, TaskCreationOptions.LongRunning);
}
