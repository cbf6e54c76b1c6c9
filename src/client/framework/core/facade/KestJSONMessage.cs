namespace KestFramework;

/// <summary>A message whose body is a JSON object, with readers for its fields.</summary>
public class KestJSONMessage(string name, Json? body = null, string? type = null) : KestJSONObject(body), IKestMessage
{
    protected readonly string m_name = name;
    protected string? m_type = type;

    public virtual string name => m_name;
    public virtual string? type { get => m_type; set => m_type = value; }

    /// <summary>Only a JSON object can take the place of the old body.</summary>
    public virtual object? body
    {
        get => json;
        set => json = value is Json { kind: JsonKind.Object } other ? other : json;
    }

    public override string ToString() => KestMessage.Describe(this);
}
