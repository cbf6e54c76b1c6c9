namespace Game;

/// <summary>How far a long step of the resources has come; the starter asks it once a frame.</summary>
public abstract class KestAsyncResourceWait : IAwaitable
{
    public abstract bool keepWaiting { get; }
    public abstract bool isError { get; }
    public abstract bool isDone { get; }
    public virtual float progress => 0;
    public virtual string textProgress => "";

    /// <summary>The step at hand, or what went wrong.</summary>
    public virtual string messsage => "";
}
