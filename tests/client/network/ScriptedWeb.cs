/*
 * Plays a web server whose answers a test writes in advance, and records the path and JSON body of
 * each request in asked. The constructor opens the listener and starts Serve in the background,
 * which handles one request at a time until Dispose closes the listener.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Text;

namespace ClientTests;

/// <summary>A web server that gives the answers of a test in their order, the last one again and again, for what ours never says.</summary>
internal sealed class ScriptedWeb : IDisposable
{
    private readonly HttpListener listener = new();
    private readonly (int status, string text)[] answers;

    internal ScriptedWeb(string text) : this((200, text))
    {
    }

    /// <summary>
    /// At least one answer is needed, because Serve repeats the last one.
    /// </summary>
    internal ScriptedWeb(params (int status, string text)[] answers)
    {
        this.answers = answers;
        listener.Prefixes.Add(url);
        listener.Start();
        _ = Task.Run(Serve);
    }

    internal string url { get; } = Loopback.FreeUrl();
    internal ConcurrentQueue<(string path, Json body)> asked { get; } = [];

    public void Dispose() => listener.Close();

    private async Task Serve()
    {
        while (await listener.GetContextAsync() is { } context)
        {
            // The count of earlier requests picks the answer: with two answers the indexes are 0,
            // 1, 1 and so on. It must be read before the new request is added.
            var (status, text) = answers[Math.Min(asked.Count, answers.Length - 1)];
            // Recorded before the response is sent, so a test that has its answer finds the
            // request here.
            asked.Enqueue((context.Request.Url!.AbsolutePath, Json.Parse(new StreamReader(context.Request.InputStream).ReadToEnd())));
            context.Response.StatusCode = status;
            context.Response.Close(Encoding.UTF8.GetBytes(text), willBlock: false);
        }
    }
}
