namespace KestNetworkSocketIO;

/// <summary>Something that the server tells unasked, or that happened to the connection.</summary>
/// <param name="packetId">With which to acknowledge it; -1 when the server expects nothing.</param>
public sealed record SocketIOEvent(string name, Json? data = null, int packetId = -1)
{
    public const string Connect = "connect";
    public const string Disconnect = "disconnect";
    public const string Error = "error";
    public const string PingTimeout = "pingTimeout";
    public const string BeforeQuitClose = "beforeQuitClose";
}
