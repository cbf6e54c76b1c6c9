using System.Security.Cryptography;
using System.Text;

namespace Orrery;

/// <summary>A small text that nothing could replace. It is kept twice, and the last line of each copy tells whether it is sound.</summary>
public static class TwinFile
{
    private const string checkMark = "\n# check ";

    /// <summary>The text of the first sound copy, or else the first file as it is; null when there is neither.</summary>
    /// <remarks>Without a sound copy a file that can't be read is an error, as it may hold the text all the same.</remarks>
    public static string? Read(string path)
    {
        try
        {
            var first = ReadFile(path);
            return Verified(first) ?? ReadSpare(path) ?? first;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (ReadSpare(path) is { } sound) return sound;
            throw;
        }
    }

    /// <summary>A path that isn't absolute begins in the data folder.</summary>
    public static void Write(string path, string text)
    {
        Storage.Write(Spare(path), WithCheck(text));
        Storage.Write(path, WithCheck(text));
    }

    /// <summary>Renames copies that are of no use, so that they can still be mended when new ones have taken their place.</summary>
    public static void SetAside(string path)
    {
        foreach (var copy in (string[])[path, Spare(path)])
            if (Path.Combine(Storage.dataFolder, copy) is var file && File.Exists(file)) File.Move(file, Damaged(file), overwrite: true);
    }

    /// <summary>The name that <see cref="SetAside"/> gives a file.</summary>
    public static string Damaged(string path) => $"{path}.damaged";

    private static string Spare(string path) => $"{path}.spare";

    private static string? ReadSpare(string path) => Verified(ReadFile(Spare(path)));

    private static string? ReadFile(string path) =>
        Path.Combine(Storage.dataFolder, path) is var file && File.Exists(file) ? File.ReadAllText(file) : null;

    private static string WithCheck(string text) =>
        $"{text}{checkMark}{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)), 0, 8)}\n";

    private static string? Verified(string? content) =>
        content?.Split(checkMark)[0] is { } text && WithCheck(text) == content ? text : null;
}
