namespace KestNetwork;

/// <summary>Lets scripts wait for one of the engine's web requests.</summary>
public class KestWebRequest(WebRequest request) : IAwaitable
{
    public WebRequest request { get; } = request;

    public bool isDone => request.isDone;
    public bool isError => request.isError;
    public bool keepWaiting => !isDone;
}
