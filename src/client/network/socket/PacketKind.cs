namespace KestNetworkSocketIO;

/// <summary>What a packet says; the first four belong to the transport, the others to the conversation on it.</summary>
public enum PacketKind
{
    Open, Close, Ping, Pong, Connect, Disconnect, Event, Ack, ConnectError,
}
