using Server;

namespace ClientTests;

/// <summary>Our server in this process, with the keys of its deployment, and games on devices of their own that talk to it.</summary>
internal sealed class Installation : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("installation-").FullName;
    private GameServer server;

    internal Installation(Func<ServerOptions, ServerOptions>? change = null)
    {
        options = new ServerOptions($"{root}/server", $"{root}/packaged");
        options = change?.Invoke(options) ?? options;
        server = Task.Run(() => GameServer.Start(options)).Result;
    }

    internal ServerOptions options { get; }
    internal string address => server.address;

    /// <summary>Starts a game on a device; the same name gives the same data folder.</summary>
    internal DataUser StartGame(string device = "desk")
    {
        Engine.Restart();
        Content.OpenGame();
        Storage.dataFolder = $"{root}/{device}";
        DeploymentKeys.Use(options.packagedFolder);
        Connect();
        return DataUser.instance = DataUser.Load();
    }

    /// <summary>Lets the game that is running use this server's account service.</summary>
    internal void Connect()
    {
        DeploymentKeys.Use(options.packagedFolder);
        SecurityCfg.Init();
        UserGlobalServer.Create($"{address}/user");
    }

    internal void RestartServer()
    {
        var again = options with { listen = System.Net.IPEndPoint.Parse(new Uri(address).Authority) };
        Stop();
        server = Task.Run(() => GameServer.Start(again)).Result;
    }

    /// <summary>All that the server has on its disk, as one text.</summary>
    internal string Stored() => string.Concat(Directory.GetFiles(options.dataFolder).Select(path =>
    {
        using var file = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return file.ReadToEnd();
    }));

    public void Dispose()
    {
        Engine.Restart();
        Stop();
        Directory.Delete(root, recursive: true);
    }

    private void Stop() => Task.Run(async () => await server.DisposeAsync()).Wait();
}
