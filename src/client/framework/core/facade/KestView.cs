namespace KestFramework;

/// <summary>A view that stands in a scene; it has to withdraw its names before it is destroyed.</summary>
public class KestView : Component, IKestView
{
    public virtual void OnMessage(IKestMessage message) { }

    public void RegisterMessage(params IReadOnlyList<string>? messages)
    {
        if (messages is { Count: > 0 }) KestController.instance.RegisterViewCommand(this, messages);
    }

    public void RemoveMessage(params IReadOnlyList<string>? messages)
    {
        if (messages is { Count: > 0 }) KestController.instance.RemoveViewCommand(this, messages);
    }
}
