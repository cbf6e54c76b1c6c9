namespace Game;

/// <summary>Gets each log entry that the collector lets through.</summary>
public interface IKestLogReceiver
{
    void ReceiveMsg(LogType type, string msg, string stackTrace);
}

/// <summary>Base of all that do something with log entries; off until it is switched on.</summary>
public abstract class KestLogReceiver : Component, IKestLogReceiver
{
    public bool receiveEnable { get; private set; }

    public virtual void SetReceiveEnable(bool receiveEnable) => this.receiveEnable = receiveEnable;

    public void ReceiveMsg(LogType type, string msg, string stackTrace)
    {
        if (receiveEnable) Receive(type, msg, stackTrace);
    }

    private protected abstract void Receive(LogType type, string msg, string stackTrace);
}
