using System.Net.WebSockets;
using KestNetworkSocketIO;

namespace Server;

/// <summary>
/// The server's end of one game's socket. It handles the events one after the other, in the order in which they were sent.
/// </summary>
public sealed class Connection(WebSocket webSocket, GameEvents events)
{
    public static readonly TimeSpan pingInterval = TimeSpan.FromSeconds(25);
    public static readonly TimeSpan pingTimeout = TimeSpan.FromSeconds(20);

    private readonly PacketSocket socket = new(webSocket, Answers.longestBody) { longestQueue = 8, sendTimeout = pingTimeout };
    private readonly string id = Guid.NewGuid().ToString("N");

    /// <summary>Tells the game something unasked; it is lost when the game has gone.</summary>
    public void Push(string name, Json body) => socket.Send(SocketPacket.Event(name, body));

    public async Task Run(CancellationToken closing)
    {
        socket.Send(new SocketPacket(PacketKind.Open, Handshake()));
        await using var pings = new Timer(_ => socket.Send(new SocketPacket(PacketKind.Ping)), null, pingInterval, pingInterval);
        try
        {
            await socket.Run(Receive, closing);
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException)
        {
            // A game that vanishes is nothing to report; all that it has sent is stored.
        }
    }

    private Json Handshake() => new()
    {
        { "sid", id },
        { "upgrades", Json.Array() },
        { nameof(pingInterval), (int)pingInterval.TotalMilliseconds },
        { nameof(pingTimeout), (int)pingTimeout.TotalMilliseconds },
        { "maxPayload", Answers.longestBody },
    };

    private void Receive(SocketPacket packet)
    {
        switch (packet.kind)
        {
            case PacketKind.Connect: socket.Send(new SocketPacket(PacketKind.Connect, new Json { { "sid", id } })); break;
            case PacketKind.Disconnect or PacketKind.Close: socket.Close(); break;
            case PacketKind.Event: Answer(packet); break;
        }
    }

    private void Answer(SocketPacket request)
    {
        var answer = events.Handle(request.eventName, request.body, this);
        // An error would end the game, and with it a battle. After a lost connection it waits, and tries until the disk takes something.
        if (answer.Int("rspCode") == RspCode.ServiceNotWork) socket.Close();
        else if (request.id is { } asked) socket.Send(SocketPacket.Ack(asked, answer));
    }
}
