namespace KestNetworkSocketIO;

/// <summary>The game's end of the socket: sends events, and answers them itself, with nothing, while there is no connection.</summary>
public sealed class KestSocketIOClient : Component
{
    private const string module = nameof(KestSocketIOClient);

    public Action? onConnected, onDisconnected, onPingTimeout, onError, onBeforQuitClose;

    private SocketIOComponent? socket;

    /// <summary>A place for scripts to keep an answer.</summary>
    public sealed class RspHelper
    {
        public bool isOK;
        public Json? data;
    }

    static KestSocketIOClient() => Engine.OnReset(() => main = null);

    /// <summary>The first one that was made; requests without one of their own use it.</summary>
    public static KestSocketIOClient? main { get; private set; }

    internal static bool isMainConnected => main != null && main.isConnetOK;

    public bool isConnetOK => socket != null && socket.isConnected;

    /// <summary>Milliseconds that a message needs one way; -1 without a socket.</summary>
    public int ping => socket == null ? -1 : roundTrip / 2;

    public bool isPingSlow => socket != null && roundTrip > 1;

    internal bool isAnswerDue => socket != null && socket.isAnswerDue;

    private int roundTrip => (int)socket!.acks.roundTrip.TotalMilliseconds;

    public static KestSocketIOClient Create(string name, SceneObject? parent = null)
    {
        var client = new SceneObject(name, parent).Add<KestSocketIOClient>();
        if (parent == null) client.sceneObject.KeepAcrossScenes();
        if (main == null) main = client;
        return client;
    }

    /// <summary>Makes the socket, if there is none; it doesn't connect yet.</summary>
    public void Init()
    {
        if (socket != null) return;
        socket = sceneObject.Add<SocketIOComponent>();
        socket.On(SocketIOEvent.Connect, _ => Relay(onConnected, KestLogLevel.Debug, "OnConnect"));
        socket.On(SocketIOEvent.Disconnect, _ => Relay(onDisconnected, KestLogLevel.Debug, "OnDisconnect"));
        socket.On(SocketIOEvent.Error, _ => Relay(onError, KestLogLevel.Info, "OnError"));
        socket.On(SocketIOEvent.PingTimeout, _ => Relay(onPingTimeout, KestLogLevel.Info, "OnPingTimeout"));
        socket.On(SocketIOEvent.BeforeQuitClose, _ => Relay(onBeforQuitClose, KestLogLevel.Info, "OnBeforeQuitClose"));
    }

    /// <param name="url">Counts instead of that of the settings.</param>
    public void Connect(KestSocketIOCfg cfg, string? url = null) =>
        Initialized(nameof(Connect))?.Connect(cfg with { url = string.IsNullOrEmpty(url) ? cfg.url : url });

    public void Close()
    {
        if (socket == null) return;
        KestLog.MInfo(module, "Close");
        socket.Close();
    }

    /// <summary>Does away with the socket, its handlers and what it waits for.</summary>
    public void Free()
    {
        if (socket == null) return;
        KestLog.MInfo(module, "Free - Destroy");
        DestroyNow(socket);
        socket = null;
    }

    public void RegisterEvent(string ev, Action<SocketIOEvent> onMessage)
    {
        if (Initialized(nameof(RegisterEvent)) is { } ready && !ready.Has(ev, onMessage)) ready.On(ev, onMessage);
    }

    public bool HasRegisterEvent(string ev, Action<SocketIOEvent> onMessage) =>
        Initialized(nameof(RegisterEvent))?.Has(ev, onMessage) == true;
    public void UnregisterEvent(string ev, Action<SocketIOEvent> onMessage) => socket.Living()?.Off(ev, onMessage);

    /// <summary>Sends an event that expects an answer.</summary>
    /// <param name="onRsp">Gets the arguments of the acknowledgement, or null when none comes.</param>
    /// <param name="timeout">Seconds; 0 leaves it to the settings.</param>
    /// <returns>Whether there is a connection.</returns>
    public bool Require(string ev, Json? dataReq, Action<Json?> onRsp, float timeout = 0)
    {
        if (isConnetOK) socket!.Emit(ev, dataReq, onRsp, timeout);
        else StartRoutine(NextFrame(() => onRsp(null)));
        return isConnetOK;
    }

    public bool RequireNextFrame(string ev, Json? dataReq, Action<Json?> onRsp, float timeout = 0)
    {
        if (!isConnetOK) return Require(ev, dataReq, onRsp, timeout);
        StartRoutine(NextFrame(() => Require(ev, dataReq, onRsp, timeout)));
        return true;
    }

    /// <summary>Sends an event that expects no answer; without a connection it is lost.</summary>
    public void Notice(string ev, Json? dataReq)
    {
        if (!isConnetOK) return;
        KestLog.MDebug2(module, $"Notice: {ev}:{Secrets.Mask(dataReq)}");
        socket!.Send(SocketPacket.Event(ev, dataReq));
    }

    /// <summary>Answers an event of the server.</summary>
    public void RspAck(int packetId, Json dataRsp)
    {
        if (!isConnetOK) return;
        KestLog.MDebug2(module, $"RspAck: {packetId}");
        socket!.Send(SocketPacket.Ack(packetId, dataRsp));
    }

    /// <summary>Stops waiting for all answers.</summary>
    /// <param name="callback">Whether their handlers are told.</param>
    public void ClearAck(bool callback) => socket.Living()?.acks.Clear(callback);

    private SocketIOComponent? Initialized(string operation)
    {
        if (socket == null) KestLog.MError(module, $"{operation}: no Init");
        return socket.Living();
    }

    private static void Relay(Action? callback, KestLogLevel level, string name)
    {
        callback?.Invoke();
        KestLog.Log(level, $"[{module}] {name} ");
    }

    private static IEnumerator<Wait> NextFrame(Action action)
    {
        yield return Wait.frame;
        action();
    }
}
