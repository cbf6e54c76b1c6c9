using System.Buffers;
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace KestNetworkSocketIO;

/// <summary>Packets over an open WebSocket, for both ends; any thread may send, and what is sent leaves in its order.</summary>
/// <param name="longestMessage">
/// Bytes; of a longer message only so many are kept, which leaves its kind and id but no readable data.
/// </param>
public sealed class PacketSocket(WebSocket socket, int longestMessage)
{
    private const int chunk = 4096;

    private static readonly TimeSpan pause = TimeSpan.FromMilliseconds(10);

    private readonly Channel<string> outbox = Channel.CreateUnbounded<string>();

    /// <summary>While more packets than this wait to leave, nothing is read: who asks and never reads would fill the memory.</summary>
    public int longestQueue { get; init; } = int.MaxValue;

    /// <summary>A peer that takes longer to accept one packet is dropped.</summary>
    public TimeSpan sendTimeout { get; init; } = Timeout.InfiniteTimeSpan;

    public void Send(SocketPacket packet) => outbox.Writer.TryWrite(packet.ToString());

    /// <summary>Says goodbye after all that was sent so far.</summary>
    public void Close() => outbox.Writer.TryComplete();

    /// <summary>Hands on what arrives until the connection has been closed; a broken one is an exception.</summary>
    public async Task Run(Action<SocketPacket> receive, CancellationToken abort)
    {
        var sending = SendAll(abort);
        try
        {
            while (await ReadMessage(abort).ConfigureAwait(false) is { } text)
            {
                // A peer that sends without pause would keep this thread, and a few of them all that the server has.
                await Task.Yield();
                if (SocketPacket.Parse(text) is { } packet) receive(packet);
                while (outbox.Reader.Count > longestQueue && !sending.IsCompleted) await Task.Delay(pause, abort).ConfigureAwait(false);
            }
        }
        finally
        {
            Close();
            await sending.ConfigureAwait(false);
        }
    }

    private async Task SendAll(CancellationToken abort)
    {
        try
        {
            await foreach (var text in outbox.Reader.ReadAllAsync(abort).ConfigureAwait(false))
            {
                using var patience = CancellationTokenSource.CreateLinkedTokenSource(abort);
                patience.CancelAfter(sendTimeout);
                await socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, patience.Token).ConfigureAwait(false);
            }
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, abort).ConfigureAwait(false);
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException)
        {
            // The reading side meets the same break and tells of it.
            Close();
        }
    }

    private async Task<string?> ReadMessage(CancellationToken abort)
    {
        var message = new ArrayBufferWriter<byte>(chunk);
        ValueWebSocketReceiveResult part;
        do
        {
            part = await socket.ReceiveAsync(message.GetMemory(chunk), abort).ConfigureAwait(false);
            if (part.MessageType == WebSocketMessageType.Close) return null;
            message.Advance(Math.Min(part.Count, longestMessage - message.WrittenCount));
        }
        while (!part.EndOfMessage);
        return Encoding.UTF8.GetString(message.WrittenSpan);
    }
}
