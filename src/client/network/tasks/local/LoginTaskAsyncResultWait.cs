namespace Game;

/// <summary>Where a job that runs in its own time writes how it stands.</summary>
public class LoginTaskAsyncResultWait
{
    public bool isComplete;
    public bool isOK;
    public int totalCount;
    public int completeCount;

    public float progress => totalCount < 1 ? 0 : (float)completeCount / totalCount;

    public override string ToString() => $"isComplete={isComplete}, isOK={isOK}, totalCount={totalCount}, completeCount={completeCount}";
}
