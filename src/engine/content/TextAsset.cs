using System.Text;

namespace Orrery;

/// <summary>A file of the content as it is: its text and its bytes.</summary>
public sealed class TextAsset(string name, byte[] bytes) : EngineObject
{
    private string? decoded;

    public override string name { get; set; } = name;
    public byte[] bytes { get; } = bytes;

    /// <summary>The bytes read as UTF-8, without a mark at their beginning.</summary>
    public string text => decoded ??= bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? Encoding.UTF8.GetString(bytes, 3, bytes.Length - 3) : Encoding.UTF8.GetString(bytes);
}
