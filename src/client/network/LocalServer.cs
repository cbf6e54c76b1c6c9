using System.Collections.Concurrent;
using System.Diagnostics;

namespace Game;

/// <summary>The game's own server as a child process. It ends when its input closes, and so never outlives the game.</summary>
public sealed class LocalServer : IDisposable
{
    private const int anyPort = 0;

    private static readonly TimeSpan restartPause = TimeSpan.FromSeconds(0.5);

    private static readonly ConcurrentBag<LocalServer> started = [];

    private readonly string[] command;
    private readonly TaskCompletionSource<string?> firstAddress = new();
    private readonly Lock gate = new();
    private readonly ConcurrentQueue<string> complaints = [];
    private Process? child;
    private bool isDisposed;

    /// <summary>Starts it, and starts it again on the same port whenever it dies.</summary>
    /// <param name="program">The path of Server.dll.</param>
    public LocalServer(string program, string dataFolder, string packagedFolder)
    {
        command = [program, "--data", dataFolder, "--packaged", packagedFolder, "--child", "true"];
        started.Add(this);
        Task.Run(Supervise).ContinueWith(supervision =>
        {
            Complain(supervision.Exception?.GetBaseException().Message);
            firstAddress.TrySetResult(null);
        });
    }

    /// <summary>Known once it listens; null when it couldn't be started.</summary>
    public string? entryUrl => isStarting || firstAddress.Task.Result is not { } address ? null : $"{address}/entry";

    public bool isStarting => !firstAddress.Task.IsCompleted;

    /// <summary>What it has said of why it couldn't start.</summary>
    public string failure => complaints.IsEmpty ? $"{command[0]} has ended without a word" : string.Join('\n', complaints);

    internal int processId => child!.Id;

    /// <summary>Whether an entry address is that of a server which this game has started.</summary>
    public static bool IsOwn(string entryUrl) => started.Any(server => server.entryUrl == entryUrl.TrimEnd('/'));

    /// <summary>Lets it end, and waits for that.</summary>
    public void Dispose()
    {
        lock (gate) isDisposed = true;
        child?.StandardInput.Close();
        child?.WaitForExit();
    }

    private async Task Supervise()
    {
        var port = anyPort;
        while (Launch(port) is { } running)
        {
            if (await running.StandardOutput.ReadLineAsync() is { } address)
            {
                port = new Uri(address).Port;
                firstAddress.TrySetResult(address);
            }
            await running.WaitForExitAsync();
            // A server that has never listened would fail in the same way again.
            if (isStarting) return;
            await Task.Delay(restartPause);
        }
    }

    private Process? Launch(int port)
    {
        var start = new ProcessStartInfo("dotnet", [.. command, "--listen", $"127.0.0.1:{port}"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        lock (gate)
        {
            if (isDisposed) return null;
            child?.Dispose();
            child = Process.Start(start)!;
            child.ErrorDataReceived += (_, line) => Complain(line.Data);
            child.BeginErrorReadLine();
            return child;
        }
    }

    private void Complain(string? line)
    {
        if (line is null) return;
        Console.Error.WriteLine(line);
        if (isStarting) complaints.Enqueue(line);
    }
}
