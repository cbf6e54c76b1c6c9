namespace Game;

/// <summary>Lets a routine wait for several loads, and tells how far they have come.</summary>
public class LoadWait : IAwaitable
{
    public bool isDone;
    public int totalCount;
    public int completeCount;

    public bool keepWaiting => !isDone;
    public float progress => totalCount < 1 ? 0 : (float)completeCount / totalCount;
}
