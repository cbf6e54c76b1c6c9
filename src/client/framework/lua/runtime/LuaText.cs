using System.Buffers;
using System.Text;

namespace KestLua;

/// <summary>Carries texts between host and scripts, whose texts are bytes in UTF-8.</summary>
internal static unsafe class LuaText
{
    private const int small = 512;
    private const int longestKept = 32;

    // Scripts give the same few names again and again; they needn't become new texts each time.
    private static readonly string?[] kept = new string?[1024];

    internal static void Push(nint L, string text)
    {
        var most = Encoding.UTF8.GetMaxByteCount(text.Length);
        var large = most > small ? ArrayPool<byte>.Shared.Rent(most) : null;
        var bytes = large ?? stackalloc byte[small];
        Push(L, bytes[..Encoding.UTF8.GetBytes(text, bytes)]);
        if (large is not null) ArrayPool<byte>.Shared.Return(large);
    }

    internal static void Push(nint L, ReadOnlySpan<byte> bytes)
    {
        fixed (byte* start = bytes) Lua.PushBytes(L, start, (nuint)bytes.Length);
    }

    /// <summary>The text or number at a place as text; null when it is something else.</summary>
    internal static string? Read(nint L, int index)
    {
        var bytes = Bytes(L, index);
        if (bytes.IsEmpty) return Lua.Type(L, index) == Lua.String ? "" : null;
        return bytes.Length <= longestKept ? Keep(bytes) : Encoding.UTF8.GetString(bytes);
    }

    private static string Keep(ReadOnlySpan<byte> bytes)
    {
        var hash = 0;
        foreach (var part in bytes) hash = hash * 31 + part;
        ref var known = ref kept[hash & (kept.Length - 1)];
        return known is not null && Ascii.Equals(bytes, known) ? known : known = Encoding.UTF8.GetString(bytes);
    }

    /// <summary>The bytes themselves, valid while the text stays on the stack.</summary>
    internal static ReadOnlySpan<byte> Bytes(nint L, int index)
    {
        var start = Lua.ToBytes(L, index, out var length);
        return new ReadOnlySpan<byte>(start, (int)length);
    }
}
