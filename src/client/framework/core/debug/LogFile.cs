namespace Game;

/// <summary>Text files in the data folder that only grow, and make room for a new one when they are large.</summary>
internal static class LogFile
{
    private const long largest = 10 * 1024 * 1024;

    internal static void Append(string name, params IEnumerable<string> lines)
    {
        var path = Path.Combine(Storage.dataFolder, name);
        PutAwayLarge(path);
        File.AppendAllLines(path, lines);
    }

    private static void PutAwayLarge(string path)
    {
        try
        {
            if (new FileInfo(path) is { Exists: true, Length: > largest })
                File.Move(path, path + DateTime.Now.ToString("yyyyMMddHHmmss", Numbers.culture));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Then the old one grows on.
        }
    }
}
