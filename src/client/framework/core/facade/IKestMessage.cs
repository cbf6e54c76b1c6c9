namespace KestFramework;

/// <summary>What commands and views receive: a name, a body and a type.</summary>
public interface IKestMessage
{
    string name { get; }
    object? body { get; set; }
    string? type { get; set; }

    string ToString();
}
