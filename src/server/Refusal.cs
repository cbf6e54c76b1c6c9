using System.Diagnostics.CodeAnalysis;

namespace Server;

/// <summary>Ends a request with an error code; nothing that the request has changed so far is kept.</summary>
public sealed class Refusal(int code) : Exception($"refused with code {code}")
{
    public int code { get; } = code;

    public static void Unless([DoesNotReturnIf(false)] bool condition, int code = RspCode.ClientError)
    {
        if (!condition) throw new Refusal(code);
    }
}
