using System.Net.Http.Headers;
using System.Net.Security;
using System.Security.Cryptography.X509Certificates;

namespace Orrery;

/// <summary>One request to a web server. It runs on a thread; the game asks once a frame whether it is done.</summary>
public sealed class WebRequest(string url) : IAwaitable, IDisposable
{
    private const int partSize = 64 * 1024;

    private static readonly HttpRequestOptionsKey<ICertificateCheck> checkKey = new(nameof(certificateCheck));

    private static readonly HttpClient client =
        new(new HttpClientHandler { ServerCertificateCustomValidationCallback = IsTrusted, Proxy = Proxy.instance })
        {
            Timeout = Timeout.InfiniteTimeSpan,
        };

    private readonly CancellationTokenSource stop = new();
    private readonly MemoryDownload memory = new();
    private readonly List<(string name, string value)> headers = [];
    private long received;
    private volatile bool isOver;

    public string url { get; } = url;

    /// <summary>What is sent along; with it the request is a POST, without it a GET.</summary>
    public byte[]? body { get; init; }

    /// <summary>Where the answer goes; without one it is kept in memory. Answers that tell an error are always kept in memory.</summary>
    public WebDownload? download { get; init; }

    public ICertificateCheck? certificateCheck { get; init; }

    /// <summary>Seconds after which the request gives up; with 0 it goes on for as long as something arrives now and then.</summary>
    public int timeout { get; init; }

    /// <summary>Seconds without a byte after which a request without a timeout gives up, as its connection has died unnoticed.</summary>
    internal double longestSilence { get; init; } = 20;

    public bool isDone => isOver;
    public bool keepWaiting => !isOver;

    /// <summary>No whole answer came: no connection, no trust, no time left, or aborted.</summary>
    public bool isNetworkError { get; private set; }

    /// <summary>The server answered with a status of 400 or more.</summary>
    public bool isHttpError => status >= 400;

    public bool isError => isNetworkError || isHttpError;

    /// <summary>The status of the answer; 0 before there is one.</summary>
    public int status { get; private set; }

    public string error { get; private set; } = "";
    public long downloadedBytes => Interlocked.Read(ref received);
    public byte[] data => isOver ? memory.bytes : [];
    public string text => TextAsset.Decode(data);

    public void SetHeader(string name, string value) => headers.Add((name, value));

    /// <summary>Sends the request and returns at once.</summary>
    public WebRequest Send()
    {
        if (timeout > 0) stop.CancelAfter(TimeSpan.FromSeconds(timeout));
        Task.Run(Run);
        return this;
    }

    /// <summary>Ends the request where it stands.</summary>
    public void Abort() => stop.Cancel();

    public void Dispose() => Abort();

    private async Task Run()
    {
        try
        {
            using var message = Message();
            using var answer = await Arrival(client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, stop.Token));
            status = (int)answer.StatusCode;
            if (isHttpError)
            {
                error = $"HTTP {status} {answer.ReasonPhrase}";
                download?.Abort();
            }
            await Receive(answer, isHttpError ? memory : download ?? memory);
        }
        catch (Exception wrong)
        {
            isNetworkError = true;
            error = wrong is OperationCanceledException
                ? "The request was ended or took too long"
                : (wrong.InnerException ?? wrong).Message;
            AbortDownload();
        }
        isOver = true;
    }

    /// <summary>What made a download fail, such as a broken disk, can also keep it from clearing up.</summary>
    private void AbortDownload()
    {
        try
        {
            download?.Abort();
        }
        catch (Exception wrong) when (wrong is IOException or UnauthorizedAccessException)
        {
            error += $"; {wrong.Message}";
        }
    }

    private static bool IsTrusted(HttpRequestMessage message, X509Certificate2? certificate, X509Chain? chain, SslPolicyErrors errors) =>
        certificate is not null && (!message.Options.TryGetValue(checkKey, out var check) || check.ValidateCertificate(certificate, errors))
        && errors == SslPolicyErrors.None;

    private HttpRequestMessage Message()
    {
        var message = new HttpRequestMessage(body is null ? HttpMethod.Get : HttpMethod.Post, url);
        if (body is not null) message.Content = new ByteArrayContent(body);
        if (certificateCheck is not null) message.Options.Set(checkKey, certificateCheck);
        foreach (var (name, value) in headers)
            if (name.Equals("Content-Type", StringComparison.OrdinalIgnoreCase) && message.Content is { } content)
                content.Headers.ContentType = MediaTypeHeaderValue.Parse(value);
            else
                message.Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    private async Task Receive(HttpResponseMessage answer, WebDownload target)
    {
        var part = new byte[partSize];
        target.Begin(answer.Content.Headers.ContentLength);
        await using var stream = await answer.Content.ReadAsStreamAsync(stop.Token);
        while (await Arrival(stream.ReadAsync(part, stop.Token).AsTask()) is > 0 and var count)
        {
            if (!target.Take(part.AsSpan(0, count))) throw new OperationCanceledException();
            Interlocked.Add(ref received, count);
        }
        target.End();
    }

    /// <summary>Waits for what comes next from the server. Only this time counts as silence, not what the target takes to store a piece.</summary>
    private async Task<T> Arrival<T>(Task<T> next)
    {
        if (timeout > 0) return await next;
        stop.CancelAfter(TimeSpan.FromSeconds(longestSilence));
        var arrived = await next;
        stop.CancelAfter(Timeout.InfiniteTimeSpan);
        return arrived;
    }
}
