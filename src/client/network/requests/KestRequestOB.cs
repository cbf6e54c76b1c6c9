namespace KestNetworkSocketIO;

/// <summary>A request that counts those who still look at it.</summary>
public class KestRequestOB : KestRequest
{
    public int observerCount { get; private set; }
    public bool hasObserverLock => observerCount > 0;

    public KestRequestOB ObserverLock()
    {
        observerCount++;
        return this;
    }

    public KestRequestOB ObserverRelease()
    {
        observerCount--;
        return this;
    }
}
