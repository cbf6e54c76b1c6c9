namespace Orrery;

/// <summary>Takes in the body of a web request, part by part, on the request's thread.</summary>
public abstract class WebDownload
{
    /// <summary>The length of the body, where the server tells it.</summary>
    protected internal virtual void Begin(long? length) { }

    /// <summary>Takes the next part; false ends the request.</summary>
    protected internal abstract bool Take(ReadOnlySpan<byte> part);

    protected internal virtual void End() { }

    /// <summary>The body didn't come to its end.</summary>
    protected internal virtual void Abort() { }
}
