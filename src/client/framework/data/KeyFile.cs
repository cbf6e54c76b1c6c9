namespace Game;

/// <summary>A file of keys. It is made when it is missing and never replaced, since what was enciphered or signed depends on it.</summary>
internal sealed class KeyFile
{
    private readonly KestINIFile values = new();
    private readonly string path;

    internal KeyFile(string path, Func<string> make) : this(path, ReadOrMake(path, make))
    {
    }

    /// <param name="path">For the errors.</param>
    internal KeyFile(string path, string text)
    {
        this.path = path;
        values.LoadStr(text);
    }

    /// <summary>A value that may be left out; it is empty then.</summary>
    internal string Optional(string name) => values.Get(name);

    internal string Text(string name) =>
        values.Get(name) is { Length: > 0 } text ? text : throw new InvalidDataException($"{path}: {name} is missing");

    internal string Hex(string name, int bytes)
    {
        var hex = values.Get(name);
        if (hex.Length == bytes * 2 && KestSecurity.IsHexString(hex)) return hex;
        throw new InvalidDataException($"{path}: {name} must have {bytes * 2} hexadecimal digits");
    }

    internal static string ReadOrMake(string path, Func<string> make)
    {
        if (!File.Exists(path)) WriteOnce(Path.GetFullPath(path), make());
        return File.ReadAllText(path);
    }

    /// <summary>Game and server may both find the file missing; the keys of the quicker one stay.</summary>
    private static void WriteOnce(string path, string text)
    {
        var fresh = $"{path}.{Guid.NewGuid():N}";
        Storage.Write(fresh, text);
        try
        {
            File.Move(fresh, path, overwrite: false);
        }
        catch (IOException) when (File.Exists(path))
        {
            File.Delete(fresh);
        }
    }
}
