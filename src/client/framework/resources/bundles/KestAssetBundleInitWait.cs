/*
 * Holds progress that is written through the internal setters while a caller waits on it. Only
 * isDoneImp ends the wait, so an error has to set it as well as isErrorImp.
 */
namespace Game;

/// <summary>How far the opening of the basic bundles has come.</summary>
public sealed class KestAssetBundleInitWait : KestAsyncResourceWait
{
    public bool isDoneImp { get; internal set; }
    public bool isErrorImp { get; internal set; }
    public int bundleCount { get; internal set; }
    public int curCount { get; internal set; }
    public string messageImp { get; internal set; } = "";

    public override bool keepWaiting => !isDoneImp;
    public override bool isError => isErrorImp;
    public override bool isDone => isDoneImp;
    /// <summary>
    /// Counts the current bundle as done: with 4 bundles, curCount 0 gives 0.25 and 3 gives 1.
    /// </summary>
    public override float progress => (curCount + 1f) / bundleCount;
    public override string textProgress => $"{Numbers.Text(curCount + 1)}/{Numbers.Text(bundleCount)}";
    public override string messsage => messageImp;
}
