using System.Net;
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

    private readonly WebApplication app;
    private readonly WebVerbs web;
    private readonly GameEvents events;
    private readonly CancellationTokenSource closing = new();
    private readonly TaskCompletionSource interruption = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public WebHost(IPEndPoint listen, WebVerbs web, GameEvents events)
    {
        this.web = web;
        this.events = events;
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(listen));
        app = builder.Build();
        app.UseWebSockets(new WebSocketOptions { KeepAliveInterval = Connection.pingInterval, KeepAliveTimeout = Connection.pingTimeout });
        app.Run(Serve);
        app.Lifetime.ApplicationStopping.Register(interruption.SetResult);
    }

    public string address => app.Urls.First();
    public Task interrupted => interruption.Task;

    public Task Start() => app.StartAsync();

    public async ValueTask DisposeAsync()
    {
        closing.CancelAfter(grace);
        await app.StopAsync();
        await app.DisposeAsync();
    }

    private Task Serve(HttpContext context) => context.Request.Path == socketPath ? ServeSocket(context) : web.Serve(context);

    private async Task ServeSocket(HttpContext context)
    {
        if (!context.WebSockets.IsWebSocketRequest)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        await new Connection(socket, events).Run(closing.Token);
    }
}
