/*
 * Holds at most one SocketLink at a time and turns what it brings into calls of the handlers
 * registered by name. Connect dials; from then on OnStep empties the link's inbox through Handle,
 * looks for its end, expires acknowledgements and dials again once reconnectDelay has passed. The
 * link works on other threads, but its packets and its end are only picked up in OnStep. Close
 * stops the redialling, while Leave drops the link and starts the clock for the next try.
 */
using System.Diagnostics;

namespace KestNetworkSocketIO;

/// <summary>
/// A Socket.IO client: keeps a connection up, and calls all handlers in its step. Its times are real ones, however frames run.
/// </summary>
internal sealed class SocketIOComponent : Component
{
    private readonly Dictionary<string, Action<SocketIOEvent>?> handlers = [];
    /// <summary>
    /// Runs only between Leave and the next Dial or Close, so its running means that a redial is
    /// due.
    /// </summary>
    private readonly Stopwatch sinceLost = new();
    private readonly Stopwatch inBackground = new();
    private KestSocketIOCfg cfg = new();
    private SocketLink? link;

    public PendingAcks acks { get; } = new();
    public bool isConnected { get; private set; }

    /// <summary>An acknowledgement is still on its way; tests hold their frames back for it.</summary>
    public bool isAnswerDue => acks.count > 0 && link is { ending: null } && link.arrivedAcks < acks.count;

    private bool isAwayTooLong => cfg.inBackgroundDisconnectTime > 0 && inBackground.Elapsed.TotalSeconds > cfg.inBackgroundDisconnectTime;

    public void Connect(KestSocketIOCfg settings)
    {
        Close();
        cfg = settings;
        Dial();
    }

    /// <summary>Ends the connection for good.</summary>
    public void Close()
    {
        sinceLost.Reset();
        Drop();
    }

    public void On(string name, Action<SocketIOEvent> handler) => handlers[name] = handlers.GetValueOrDefault(name) + handler;
    public void Off(string name, Action<SocketIOEvent> handler) => handlers[name] = handlers.GetValueOrDefault(name) - handler;

    public bool Has(string name, Action<SocketIOEvent> handler) =>
        handlers.GetValueOrDefault(name)?.GetInvocationList().Contains(handler) == true;

    /// <summary>
    /// Without a link the packet is dropped; Emit has registered its handler by then, which Expire
    /// can still end with null.
    /// </summary>
    public void Send(SocketPacket packet) => link?.Send(packet);

    /// <param name="timeout">Seconds; the settings decide when it isn't above 0.</param>
    public void Emit(string name, Json? body, Action<Json?> onAck, float timeout) =>
        Send(SocketPacket.Event(name, body, acks.Add(onAck, timeout > 0 ? timeout : cfg.ackExpirationTime)));

    /// <summary>
    /// Answers are taken before Expire, so one that already lies in the inbox counts even after a
    /// long frame. While the absence is too long nothing is redialled; that waits for the return.
    /// </summary>
    protected override void OnStep()
    {
        while (link is not null && link.TryTake(out var packet, out var arrival)) Handle(packet, arrival);
        if (link?.ending is { } ending) Lose(ending);
        acks.Expire();
        if (isAwayTooLong) Leave();
        else if (sinceLost.IsRunning && sinceLost.Elapsed.TotalSeconds >= cfg.reconnectDelay) Dial();
    }

    protected override void OnApplicationPause(bool paused)
    {
        // Frames may have stood still all the while.
        if (isAwayTooLong) Leave();
        if (paused) inBackground.Start();
        else inBackground.Reset();
    }

    protected override void OnApplicationQuit()
    {
        // Raised before the link closes, so that handlers can still send.
        if (isConnected) Raise(new SocketIOEvent(SocketIOEvent.BeforeQuitClose));
        link?.CloseAndWait();
    }

    protected override void OnDestroy()
    {
        link?.Close();
        link = null;
        isConnected = false;
    }

    private void Dial()
    {
        sinceLost.Reset();
        link = new SocketLink(cfg);
    }

    private void Handle(SocketPacket packet, long arrival)
    {
        if (packet.kind == PacketKind.Ack) acks.Answer(packet, arrival);
        else if (packet is { kind: PacketKind.Event, eventName: { } name }) Raise(new SocketIOEvent(name, packet.body, packet.id ?? -1));
        else if (packet.kind == PacketKind.Connect)
        {
            isConnected = true;
            Raise(new SocketIOEvent(SocketIOEvent.Connect));
        }
    }

    private void Lose(SocketLink.Ending ending)
    {
        // An ending of Closed gives only Disconnect once connected, but Error when it comes before
        // the server's Connect.
        if (ending == SocketLink.Ending.PingTimeout) Raise(new SocketIOEvent(SocketIOEvent.PingTimeout));
        else if (ending == SocketLink.Ending.Broken || !isConnected) Raise(new SocketIOEvent(SocketIOEvent.Error));
        Leave();
    }

    /// <summary>Ends the connection, to dial again later.</summary>
    private void Leave()
    {
        // Without this, each step of a long absence would restart the clock, and a Close called by
        // a handler in Lose would be undone.
        if (link is null) return;
        // Started before Drop, so a Disconnect handler that calls Close can still stop it.
        sinceLost.Restart();
        Drop();
    }

    private void Drop()
    {
        link?.Close();
        link = null;
        if (!isConnected) return;
        isConnected = false;
        Raise(new SocketIOEvent(SocketIOEvent.Disconnect));
    }

    private void Raise(SocketIOEvent happening) => handlers.GetValueOrDefault(happening.name)?.Invoke(happening);
}
