/*
 * Tests how a PacketSocket behaves towards a peer that floods it or never reads, without a
 * network. HearFrom joins two in-memory pipes into a web socket connection, puts the messages into
 * one of them in advance and returns the server's end. The pipe for the answers is small and
 * nobody empties it, so sending soon comes to a halt. Each test then calls Run with a handler that
 * counts what it hears.
 */
using System.IO.Pipelines;
using System.Net.WebSockets;
using KestNetworkSocketIO;

namespace ClientTests;

public class PacketSocketTests
{
    [Fact]
    public async Task APeerThatAsksAndNeverReadsIsHeardNoMoreAndThenDropped()
    {
        var socket = await HearFrom(messages: 100);
        var heard = 0;

        // Run has to end by itself with an exception when an answer can't be sent within the 0.5
        // seconds of sendTimeout.
        await Assert.ThrowsAnyAsync<Exception>(() => socket.Run(_ => Answer(), default).WaitAsync(TimeSpan.FromSeconds(30)));
        // The pipe holds back the writer at 1000 bytes, about two answers of 500, and the queue
        // takes 3 more. Hearing therefore stops after about five messages, far from the 100 that
        // wait.
        Assert.InRange(heard, 1, 10);

        void Answer()
        {
            heard++;
            socket.Send(new SocketPacket(PacketKind.Pong, new string('x', 500)));
        }
    }

    [Fact]
    public async Task APeerWhoseNextMessageIsAlwaysThereKeepsNoThreadForItself()
    {
        var socket = await HearFrom(messages: 3);
        using var isFree = new ManualResetEventSlim();
        using var stop = new CancellationTokenSource();
        var heard = 0;
        var hearing = socket.Run(_ => Hear(), stop.Token);
        // Reached only if Run returns while its handler still waits. If Run handled the messages
        // on the caller's thread, Hear would wait for this line in vain and fail after 10 seconds.
        isFree.Set();
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => hearing);
        Assert.Equal(3, heard);

        void Hear()
        {
            Assert.True(isFree.Wait(TimeSpan.FromSeconds(10)));
            // The cancellation comes from inside the handler, at the last message, and ends Run
            // with the exception expected above.
            if (++heard == 3) stop.Cancel();
        }
    }

    /// <summary>A socket at which some messages have already arrived, from a peer that reads no answers.</summary>
    private static async Task<PacketSocket> HearFrom(int messages)
    {
        var (questions, answers) = (new Pipe(), new Pipe(new PipeOptions(pauseWriterThreshold: 1000, resumeWriterThreshold: 500)));
        var peer = WebSocket.CreateFromStream(new Line(answers.Reader, questions.Writer), new());
        var own = WebSocket.CreateFromStream(new Line(questions.Reader, answers.Writer), new() { IsServer = true });
        // The messages are tiny and the pipe for questions has its default size, so all sends
        // complete although nobody reads yet.
        for (var i = 0; i < messages; i++) await peer.SendAsync("2"u8.ToArray(), WebSocketMessageType.Text, true, default);
        return new PacketSocket(own, longestMessage: 100) { longestQueue = 3, sendTimeout = TimeSpan.FromSeconds(0.5) };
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
        /// <summary>
        /// Without these overrides the base class would fall back on the blocking Read and Write,
        /// which would occupy a thread for each wait.
        /// </summary>
        public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken stop) => source.ReadAsync(buffer, stop);
        public override ValueTask WriteAsync(ReadOnlyMemory<byte> buffer, CancellationToken stop) => target.WriteAsync(buffer, stop);
        public override Task FlushAsync(CancellationToken stop) => target.FlushAsync(stop);
    }
}
