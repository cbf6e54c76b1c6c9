using System.Text;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>The HTTP services by their paths; most of them take a JSON object and answer with one.</summary>
public sealed class WebVerbs
{
    private readonly List<(PathString path, RequestDelegate serve)> services = [];

    /// <param name="handle">Gives the fields of the answer, or throws a <see cref="Refusal"/>.</param>
    public void Post(string path, Func<Json, Json> handle) => Post(path, (body, _) => handle(body));

    public void Post(string path, Func<Json, HttpRequest, Json> handle) =>
        Post(path, (body, request) => Task.FromResult(handle(body, request)));

    public void Post(string path, Func<Json, HttpRequest, Task<Json>> handle) => Map(path, context => Answer(context, path, handle));

    /// <summary>Leaves a path, and all below it, to a handler of its own.</summary>
    public void Map(string path, RequestDelegate serve) => services.Add(($"/{path}", serve));

    public Task Serve(HttpContext context)
    {
        foreach (var (path, serve) in services)
            if (context.Request.Path.StartsWithSegments(path)) return serve(context);
        return NotFound(context);
    }

    public static Task NotFound(HttpContext context)
    {
        context.Response.StatusCode = StatusCodes.Status404NotFound;
        return Task.CompletedTask;
    }

    private static async Task Answer(HttpContext context, string path, Func<Json, HttpRequest, Task<Json>> handle)
    {
        var body = await ReadBody(context.Request);
        var answer = await Answers.Of(path, () =>
        {
            Refusal.Unless(body.kind == JsonKind.Object);
            return handle(body, context.Request);
        });
        context.Response.ContentType = "application/json";
        await context.Response.WriteAsync(answer.ToString());
    }

    private static async Task<Json> ReadBody(HttpRequest request)
    {
        var read = await request.BodyReader.ReadAtLeastAsync(Answers.longestBody + 1);
        var body = read.Buffer.Length > Answers.longestBody ? Json.none : Json.Parse(Encoding.UTF8.GetString(read.Buffer));
        request.BodyReader.AdvanceTo(read.Buffer.End);
        return body;
    }
}
