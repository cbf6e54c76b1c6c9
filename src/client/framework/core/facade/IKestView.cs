namespace KestFramework;

/// <summary>Hears the messages that it is registered for.</summary>
public interface IKestView
{
    void OnMessage(IKestMessage message);
}
