/*
 * Holds name, body and type, of which only the name is fixed after construction. Describe also
 * serves KestJSONMessage, so both print alike: a message A without body and type gives
 * "Notification Name: A", "Body:null" and "Type:null" on three lines.
 */
namespace KestFramework;

/// <summary>A message with any object as its body.</summary>
public class KestMessage(string name, object? body = null, string? type = null) : IKestMessage
{
    protected readonly string m_name = name;
    protected string? m_type = type;
    protected object? m_body = body;

    public virtual string name => m_name;
    public virtual object? body { get => m_body; set => m_body = value; }
    public virtual string? type { get => m_type; set => m_type = value; }

    public override string ToString() => Describe(this);

    internal static string Describe(IKestMessage message) =>
        $"Notification Name: {message.name}\nBody:{message.body ?? "null"}\nType:{message.type ?? "null"}";
}
