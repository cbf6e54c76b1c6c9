using System.Text;

namespace Orrery;

/// <summary>A file of the content as it is: its text and its bytes.</summary>
public sealed class TextAsset(string name, byte[] bytes) : EngineObject
{
    private string? decoded;

    public override string name { get; set; } = name;
    public byte[] bytes { get; } = bytes;

    public string text => decoded ??= Decode(bytes);

    /// <summary>Reads bytes as UTF-8, without a mark at their beginning.</summary>
    public static string Decode(ReadOnlySpan<byte> bytes) =>
        Encoding.UTF8.GetString(bytes.StartsWith(Encoding.UTF8.Preamble) ? bytes[Encoding.UTF8.Preamble.Length..] : bytes);
}
