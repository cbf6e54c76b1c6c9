/*
 * Checks the downloaders and the web requests under them against servers on the local machine. The
 * constructor puts three small files into a ResourceServer and prepares the folder for the
 * results, and Dispose stops the server before it deletes both. The downloaders advance with
 * engine frames, so their test passes frames until they are done. The tests of single requests
 * only wait, since those finish without a frame, and some talk to a bare listener to control
 * exactly what is sent and when.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using WebRequest = Orrery.WebRequest;

namespace ClientTests;

public sealed class DownloaderTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("download").FullName;
    private readonly ResourceServer server;

    public DownloaderTests()
    {
        Engine.Restart();
        Storage.dataFolder = $"{root}/data";
        Directory.CreateDirectory(KestURConfig.updatableResourcePath);
        Directory.CreateDirectory($"{root}/server");
        // The files carry the ending .1 on the server, and are saved without it.
        foreach (var name in new[] { "a", "b", "c" }) File.WriteAllText($"{root}/server/{name}.sb.1", $"file {name}");
        server = new ResourceServer($"{root}/server");
    }

    public void Dispose()
    {
        server.Dispose();
        Directory.Delete(root, recursive: true);
    }

    /// <summary>
    /// The second value is how often the missing file is asked for: the first downloader tries
    /// again many times, the others give up after one answer.
    /// </summary>
    [Theory]
    [InlineData(typeof(KestEngineDownloader), 62)]
    [InlineData(typeof(KestThreadDownloader), 1)]
    [InlineData(typeof(KestEngineChunkedDownloader), 1)]
    public void FilesArriveAndWhatIsMissingIsTold(Type type, int triesOfMissing)
    {
        // A component has to be added to a scene object, while the other kind is created directly.
        var downloader = (IKestHttpDownloader)(type.IsSubclassOf(typeof(Component))
            ? new SceneObject("Downloader").Add(type)
            : Activator.CreateInstance(type)!);
        // The missing file comes second, so the two after it show that a failure does not stop the
        // rest.
        List<KestURUpdateFileTask> tasks = [TaskFor("a"), TaskFor("gone"), TaskFor("b"), TaskFor("c")];
        downloader.Init(2);
        tasks.ForEach(downloader.AddTask);
        Session.Until(downloader.IsDone, step: 0.02f);
        Engine.Frame(0.02f);

        Assert.Equal([1, -1, 1, 1], tasks.Select(task => task.state));
        Assert.Equal("file c", File.ReadAllText($"{KestURConfig.updatableResourcePath}/c.sb"));
        // The body of the 404 answer must not be left behind as the file.
        Assert.False(File.Exists(tasks[1].savePath));
        Assert.True(downloader.IsError());
        Assert.Contains("404", downloader.GetErrorMsg());
        Assert.Equal(triesOfMissing, server.asked.Count(path => path == "/gone.sb.1"));
        downloader.Free();
        Assert.All(TestLog.TakeErrors(), error => Assert.Contains("HTTP 404 Not Found", error));
    }

    /// <summary>
    /// The 6 matches the length of "file a", as of the other files.
    /// </summary>
    private KestURUpdateFileTask TaskFor(string name) => new(IndexEntry.Read($"{name}.sb|1|1|1|h|s|6|"), server.url);

    [Fact]
    public void ADownloadOntoAFullDiskFails()
    {
        var path = $"{root}/full";
        // On Linux each write to /dev/full fails as if no space were left, so the link stands for
        // a full disk.
        File.CreateSymbolicLink(path, "/dev/full");
        using var request = new WebRequest(TaskFor("a").url) { download = new FileDownload(path) }.Send();
        Assert.True(SpinWait.SpinUntil(() => request.isDone, TimeSpan.FromSeconds(30)));
        Assert.True(request.isError);
        Assert.Contains("No space left", request.error);
    }

    [Fact]
    public void WithoutATimeoutADownloadMayBeSlowButNotFallSilent()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        // The connections are kept here until the requests have ended; a closed one would end a
        // request for another reason than silence.
        var lines = new List<TcpClient>();
        // The three are made one after another, so each accepted connection belongs to the request
        // just sent.
        WebRequest[] requests = [.. new[] { "", "half a", "slow and whole" }.Select(body =>
        {
            var request = new WebRequest($"http://{listener.LocalEndpoint}/") { longestSilence = 2 }.Send();
            var line = listener.AcceptTcpClient();
            lines.Add(line);
            _ = Task.Run(() => Trickle(line.GetStream(), body));
            return request;
        })];
        Assert.True(SpinWait.SpinUntil(() => requests.All(request => request.isDone), TimeSpan.FromSeconds(30)));
        // The first gets nothing at all and the second stops after 6 of 14 letters, so both fail
        // after 2 s of silence. The third takes about 2.8 s in total but is never silent for
        // longer than about 0.2 s, and succeeds.
        Assert.Equal([(true, 0), (true, 6), (false, 14)], requests.Select(request => (request.isError, (int)request.downloadedBytes)));
        lines.ForEach(line => line.Dispose());
    }

    /// <summary>Sends a body of 14 letters one by one as far as there are any, and leaves the connection open.</summary>
    private static void Trickle(NetworkStream line, string body)
    {
        // Without a body even the header is held back.
        if (body != "") line.Write("HTTP/1.1 200 OK\r\nContent-Length: 14\r\n\r\n"u8);
        foreach (var letter in body)
        {
            line.WriteByte((byte)letter);
            Thread.Sleep(200);
        }
    }

    [Fact]
    public void TheEventsOfAChunkedDownloadAreRaisedByItsDriver()
    {
        var handler = new KestEngineChunkedDownloadHandler($"{root}/a", continueOnTempFile: false);
        var told = new List<string>();
        handler.AddReceiveTotalLengthCallback(length => told.Add($"{length} bytes"));
        handler.AddCompleteCallback(told.Add);
        using var request = new WebRequest(TaskFor("a").url) { download = handler }.Send();
        Assert.True(SpinWait.SpinUntil(() => request.isDone, TimeSpan.FromSeconds(30)));
        // The download is complete, yet no callback has run. They wait for RaiseEvents, which lets
        // the driver choose when and on which thread they are called.
        Assert.Empty(told);
        handler.RaiseEvents();
        Assert.Equal(["6 bytes", $"{root}/a"], told);
    }

    [Fact]
    public void AServerThatVouchesForItselfIsRefused()
    {
        using var key = ECDsa.Create();
        var now = DateTimeOffset.Now;
        using var certificate = new CertificateRequest("CN=127.0.0.1", key, HashAlgorithmName.SHA256)
            .CreateSelfSigned(now.AddDays(-1), now.AddDays(1));
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        // The handshake may throw here when the client refuses. The task is discarded, so that
        // does not reach the test.
        _ = Task.Run(() =>
        {
            using var secured = new SslStream(listener.AcceptTcpClient().GetStream());
            secured.AuthenticateAsServer(certificate);
            _ = secured.Read(new byte[4096]);
            // A client that accepted the certificate would get this proper answer, and the check
            // for a network error would fail.
            secured.Write("HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n"u8);
        });
        using var request = new WebRequest($"https://{listener.LocalEndpoint}/index.list")
        {
            certificateCheck = URCertificateHandler.instance
        }.Send();
        Assert.True(SpinWait.SpinUntil(() => request.isDone, TimeSpan.FromSeconds(30)));
        Assert.True(request.isNetworkError);
        Assert.Contains("certificate", request.error);
    }
}
