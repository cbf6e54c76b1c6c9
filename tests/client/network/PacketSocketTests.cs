using System.IO.Pipelines;
using System.Net.WebSockets;
using KestNetworkSocketIO;

namespace ClientTests;

public class PacketSocketTests
{
    [Fact]
    public async Task APeerThatAsksAndNeverReadsIsHeardNoMoreAndThenDropped()
    {
        var (questions, answers) = (new Pipe(), new Pipe(new PipeOptions(pauseWriterThreshold: 1000, resumeWriterThreshold: 500)));
        using var peer = WebSocket.CreateFromStream(new Line(answers.Reader, questions.Writer), new());
        using var own = WebSocket.CreateFromStream(new Line(questions.Reader, answers.Writer), new() { IsServer = true });
        var socket = new PacketSocket(own, longestMessage: 100) { longestQueue = 3, sendTimeout = TimeSpan.FromSeconds(0.5) };
        var heard = 0;
        for (var i = 0; i < 100; i++) await peer.SendAsync("2"u8.ToArray(), WebSocketMessageType.Text, true, default);

        await Assert.ThrowsAnyAsync<Exception>(() => socket.Run(_ => Answer(), default).WaitAsync(TimeSpan.FromSeconds(30)));
        Assert.InRange(heard, 1, 10);

        void Answer()
        {
            heard++;
            socket.Send(new SocketPacket(PacketKind.Pong, new string('x', 500)));
        }
    }

    /// <summary>One end of a connection.</summary>
    private sealed class Line(PipeReader input, PipeWriter output) : Stream
    {
        private readonly Stream source = input.AsStream(), target = output.AsStream();

        public override bool CanRead => true;
        public override bool CanWrite => true;
        public override bool CanSeek => false;
        public override long Length => throw new NotSupportedException();
        public override long Position { get => throw new NotSupportedException(); set => throw new NotSupportedException(); }
        public override void Flush() => target.Flush();
        public override int Read(byte[] buffer, int offset, int count) => source.Read(buffer, offset, count);
        public override void Write(byte[] buffer, int offset, int count) => target.Write(buffer, offset, count);
        public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();
        public override void SetLength(long value) => throw new NotSupportedException();
        public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken stop) => source.ReadAsync(buffer, stop);
        public override ValueTask WriteAsync(ReadOnlyMemory<byte> buffer, CancellationToken stop) => target.WriteAsync(buffer, stop);
        public override Task FlushAsync(CancellationToken stop) => target.FlushAsync(stop);
    }
}
