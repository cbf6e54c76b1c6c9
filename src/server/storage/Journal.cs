namespace Server;

/// <summary>A file of what games have reported, one line each and without secrets. When full, it replaces the ".old" file.</summary>
public sealed class Journal(string path)
{
    private const int fullBytes = 8 << 20;

    private readonly Lock gate = new();

    /// <returns>The answer to a report, which has no fields.</returns>
    public Json Keep(string name, Json body)
    {
        lock (gate)
        {
            if (new FileInfo(path) is { Exists: true, Length: > fullBytes }) File.Move(path, $"{path}.old", overwrite: true);
            File.AppendAllText(path, $"{DateTime.Now.ToStdString()} {name} {Secrets.Mask(body)}\n");
        }
        return [];
    }
}
