namespace Orrery;

/// <summary>A component that answers named messages by other means than methods of its own, as scripts do.</summary>
public interface IMessageReceiver
{
    /// <summary>Whether it has an answer to a message.</summary>
    bool KnowsMessage(string message);

    void ReceiveMessage(string message, bool hasArgument, object? argument);
}
