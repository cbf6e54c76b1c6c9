using System.Net;

namespace ClientTests;

/// <summary>A resource server on this machine that serves a folder, and misbehaves where a test wants it.</summary>
internal sealed class ResourceServer : IDisposable
{
    private readonly HttpListener listener = new();
    private readonly string folder;

    /// <summary>How many answers about data files still break off in the middle.</summary>
    internal int breaks;

    internal ResourceServer(string folder)
    {
        this.folder = folder;
        listener.Prefixes.Add(url);
        listener.Start();
        _ = Task.Run(Serve);
    }

    internal string url { get; } = Loopback.FreeUrl();

    /// <summary>The paths that were asked for.</summary>
    internal List<string> asked { get; } = [];

    public void Dispose() => listener.Close();

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            try
            {
                Answer(await listener.GetContextAsync());
            }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException or InvalidOperationException)
            {
                // The client went away, or the test is over.
            }
        }
    }

    private void Answer(HttpListenerContext context)
    {
        var path = context.Request.Url!.AbsolutePath;
        lock (asked) asked.Add(path);
        var file = Path.Combine(folder, path[1..]);
        if (!File.Exists(file))
        {
            context.Response.StatusCode = 404;
            context.Response.Close();
            return;
        }
        var bytes = File.ReadAllBytes(file);
        context.Response.ContentLength64 = bytes.Length;
        if (!path.EndsWith("index.list") && breaks-- > 0)
        {
            context.Response.OutputStream.Write(bytes, 0, bytes.Length / 2);
            context.Response.Abort();
            return;
        }
        context.Response.Close(bytes, willBlock: true);
    }
}
