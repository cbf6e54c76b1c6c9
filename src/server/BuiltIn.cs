using System.Xml.Linq;

namespace Server;

/// <summary>The data files that the project file builds into the server.</summary>
public static class BuiltIn
{
    public static string Text(string name)
    {
        using var file = new StreamReader(typeof(BuiltIn).Assembly.GetManifestResourceStream(name)!);
        return file.ReadToEnd();
    }

    public static XElement Xml(string name) => XElement.Parse(Text(name));

    /// <summary>The names of the files in a folder, without their endings.</summary>
    public static IEnumerable<string> NamesIn(string folder) => typeof(BuiltIn).Assembly.GetManifestResourceNames()
        .Where(name => name.StartsWith($"{folder}/", StringComparison.Ordinal))
        .Select(name => Path.GetFileNameWithoutExtension(name));
}
