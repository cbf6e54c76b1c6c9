namespace Server;

/// <summary>The data files that the project file builds into the server.</summary>
public static class BuiltIn
{
    public static string Text(string name)
    {
        using var file = new StreamReader(typeof(BuiltIn).Assembly.GetManifestResourceStream(name)!);
        return file.ReadToEnd();
    }
}
