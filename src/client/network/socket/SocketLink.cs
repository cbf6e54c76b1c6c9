using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.WebSockets;

namespace KestNetworkSocketIO;

/// <summary>One connection to a server, from dialling to its end. It lives on other threads and leaves what arrives in an inbox.</summary>
internal sealed class SocketLink
{
    private const int longestMessage = 64 << 20;

    /// <summary>How long a server gets to answer our goodbye.</summary>
    private static readonly TimeSpan farewell = TimeSpan.FromSeconds(0.5);

    private readonly ConcurrentQueue<(SocketPacket packet, long arrival)> inbox = [];
    private readonly CancellationTokenSource abort = new();
    private readonly Task<Ending> life;
    private volatile PacketSocket? socket;

    public SocketLink(KestSocketIOCfg cfg) => life = Task.Run(() => Live(cfg));

    public enum Ending { Closed, Broken, PingTimeout }

    /// <summary>Null while it lives, and while something is left in the inbox.</summary>
    public Ending? ending => life.IsCompleted && inbox.IsEmpty ? life.Result : null;

    public int arrivedAcks => inbox.Count(entry => entry.packet.kind == PacketKind.Ack);

    /// <param name="arrival">A timestamp of <see cref="Stopwatch"/>.</param>
    public bool TryTake(out SocketPacket packet, out long arrival)
    {
        var found = inbox.TryDequeue(out var next);
        (packet, arrival) = next;
        return found;
    }

    public void Send(SocketPacket packet) => socket?.Send(packet);

    /// <summary>
    /// What was sent still leaves. No disconnect packet follows it: a server would drop the events that it hasn't handled yet.
    /// </summary>
    public void Close()
    {
        socket?.Close();
        abort.CancelAfter(socket is null ? TimeSpan.Zero : farewell);
    }

    public void CloseAndWait()
    {
        Close();
        life.Wait(farewell);
    }

    private async Task<Ending> Live(KestSocketIOCfg cfg)
    {
        using var webSocket = new ClientWebSocket();
        try
        {
            await Dial(webSocket, cfg);
            socket = new PacketSocket(webSocket, longestMessage);
            await socket.Run(Receive, abort.Token);
            return Ending.Closed;
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException or UriFormatException or ArgumentException)
        {
            var isSilent = socket is not null
                && error.GetBaseException() is WebSocketException { WebSocketErrorCode: WebSocketError.Faulted };
            return isSilent ? Ending.PingTimeout : Ending.Broken;
        }
    }

    private async Task Dial(ClientWebSocket webSocket, KestSocketIOCfg cfg)
    {
        var address = new Uri(cfg.url);
        if (address.IsLoopback) webSocket.Options.Proxy = null;
        // In this protocol only servers may send ping packets, so the client watches the line with the WebSocket's own pings.
        webSocket.Options.KeepAliveInterval = TimeSpan.FromSeconds(cfg.pingInterval);
        webSocket.Options.KeepAliveTimeout = TimeSpan.FromSeconds(cfg.pingTimeout);
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(abort.Token);
        if (cfg.pingTimeout > 0) patience.CancelAfter(TimeSpan.FromSeconds(cfg.pingTimeout));
        await webSocket.ConnectAsync(address, patience.Token);
    }

    private void Receive(SocketPacket packet)
    {
        switch (packet.kind)
        {
            case PacketKind.Open: Send(new SocketPacket(PacketKind.Connect)); break;
            case PacketKind.Ping: Send(new SocketPacket(PacketKind.Pong)); break;
            case PacketKind.Close or PacketKind.Disconnect or PacketKind.ConnectError: Close(); break;
            default: inbox.Enqueue((packet, Stopwatch.GetTimestamp())); break;
        }
    }
}
