using System.Net;
using Microsoft.Extensions.Configuration;

namespace Server;

/// <summary>What the command line tells the server.</summary>
/// <param name="dataFolder">Where it keeps accounts, roles and reports.</param>
/// <param name="packagedFolder">The packed content of the games that it serves, with the keys that it shares with them.</param>
public sealed record ServerOptions(string dataFolder, string packagedFolder)
{
    public const string usage = "Server --data FOLDER --packaged FOLDER [--listen ADDRESS:PORT] [--child true] [--test-login ID:TOKEN]";

    /// <summary>With port 0 the system chooses a free one.</summary>
    public IPEndPoint listen { get; init; } = new(IPAddress.Loopback, 0);

    /// <summary>A game has started it for itself, and it ends with that game.</summary>
    public bool isChild { get; init; }

    /// <summary>The one login through a login agent that it believes, as "id:token"; null for none.</summary>
    public string? testLogin { get; init; }

    /// <returns>Null when an option is missing; one that can't be right is an <see cref="InvalidDataException"/>.</returns>
    public static ServerOptions? Parse(string[] args)
    {
        var given = new ConfigurationBuilder().AddCommandLine(args).Build();
        if (given["data"] is not { } data || given["packaged"] is not { } packaged) return null;
        if (!IPEndPoint.TryParse(given["listen"] ?? "127.0.0.1:0", out var listen))
            throw new InvalidDataException($"--listen needs an address such as 127.0.0.1:19089, not {given["listen"]}");
        var isChild = given["child"] == "true";
        // New keys would shut out all games.
        if (!isChild && !File.Exists(Path.Combine(packaged, DeploymentKeys.fileName)))
            throw new InvalidDataException($"--packaged needs the folder \"data\" beside the game; {packaged} has no {DeploymentKeys.fileName}");
        return new ServerOptions(Path.GetFullPath(data), Path.GetFullPath(packaged))
        {
            listen = listen,
            isChild = isChild,
            testLogin = given["test-login"],
        };
    }
}
