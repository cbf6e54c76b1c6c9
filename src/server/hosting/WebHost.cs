/*
 * Runs a Kestrel server on one endpoint and sends each request one of two ways: the exact socket
 * path becomes a Connection, and other paths go to WebVerbs. The constructor sets up the pipeline,
 * Start opens the port and DisposeAsync ends it all. The sockets share one closing token, so
 * cancelling it ends their runs together.
 */
using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>Listens on one port, for the game's socket and for all HTTP services.</summary>
public sealed class WebHost : IAsyncDisposable
{
    public const string socketPath = "/main/";

    /// <summary>How long games get to say their last words when the server ends.</summary>
    private static readonly TimeSpan grace = TimeSpan.FromSeconds(1);

    private readonly IPEndPoint listen;
    private readonly WebApplication app;
    private readonly WebVerbs web;
    private readonly GameEvents events;
    private readonly CancellationTokenSource closing = new();
    /// <summary>
    /// Whoever awaits this may go on to dispose the host, so the continuation must not run inside
    /// the ApplicationStopping callback, where it would hold up the very shutdown it waits for.
    /// </summary>
    private readonly TaskCompletionSource interruption = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public WebHost(IPEndPoint listen, WebVerbs web, GameEvents events)
    {
        this.listen = listen;
        this.web = web;
        this.events = events;
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(listen));
        app = builder.Build();
        app.UseWebSockets(new WebSocketOptions { KeepAliveInterval = Connection.pingInterval, KeepAliveTimeout = Connection.pingTimeout });
        app.Run(Serve);
        app.Lifetime.ApplicationStopping.Register(interruption.SetResult);
    }

    /// <summary>
    /// Ask only after Start: Kestrel fills the list when it binds, and only then is the real port
    /// known if port 0 was asked for.
    /// </summary>
    public string address => app.Urls.First();
    public Task interrupted => interruption.Task;

    public async Task Start()
    {
        try
        {
            await app.StartAsync();
        }
        catch (SocketException error)
        {
            throw new IOException($"it can't listen on {listen}: {error.Message}", error);
        }
    }

    public async ValueTask DisposeAsync()
    {
        // Must come before StopAsync, which waits for running requests, and an open socket is one
        // of them.
        closing.CancelAfter(grace);
        await app.StopAsync();
        await app.DisposeAsync();
    }

    private Task Serve(HttpContext context)
    {
        // Comes before the choice of path so that it covers the socket too, as browsers let a page
        // open WebSockets to other origins.
        if (IsFromWebPage(context.Request)) return Refuse(context, StatusCodes.Status403Forbidden);
        return context.Request.Path == socketPath ? ServeSocket(context) : web.Serve(context);
    }

    /// <summary>Whatever page a player has open in his browser, it has no business with this server. Games send no origin.</summary>
    private static bool IsFromWebPage(HttpRequest request) =>
        request.Headers.Origin.Count > 0 && !request.Path.StartsWithSegments($"/{TestCheckout.path}");

    private static Task Refuse(HttpContext context, int status)
    {
        context.Response.StatusCode = status;
        return Task.CompletedTask;
    }

    private async Task ServeSocket(HttpContext context)
    {
        if (!context.WebSockets.IsWebSocketRequest)
        {
            await Refuse(context, StatusCodes.Status400BadRequest);
            return;
        }
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        await new Connection(socket, events).Run(closing.Token);
    }
}
