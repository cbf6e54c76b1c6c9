namespace Orrery;

/// <summary>An archive that a thread opens as a bundle.</summary>
public sealed class BundleOpening : IAwaitable
{
    private readonly Task<Bundle?> opening;

    internal BundleOpening(string path) => opening = Task.Run(() => Bundle.OpenFile(path));

    public bool isDone => opening.IsCompleted;
    public bool keepWaiting => !isDone;

    /// <summary>The bundle; null when the file can't be opened.</summary>
    public Bundle? bundle => opening.Result;
}
