using System.Text;

namespace KestLua;

/// <summary>The files that belong to the bridge itself and lie in its assembly.</summary>
internal static class LuaResources
{
    internal static byte[] Bytes(string name)
    {
        using var stream = typeof(LuaResources).Assembly.GetManifestResourceStream(name)!;
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    internal static string Text(string name) => Encoding.UTF8.GetString(Bytes(name));
}
