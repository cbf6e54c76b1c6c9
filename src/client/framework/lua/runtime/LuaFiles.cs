namespace KestLua;

/// <summary>Finds the scripts' files; the one that is installed serves all that the scripts load.</summary>
public class LuaFiles
{
    private const string defaultFolder = "content/cfg/dbx";

    static LuaFiles() => Engine.OnReset(() => (instance, scriptFolder) = (null, defaultFolder));

    public static LuaFiles? instance { get; set; }

    /// <summary>The folder of loose script files, in development.</summary>
    public static string scriptFolder { get; set; } = defaultFolder;

    /// <summary>Whether scripts come out of packed content.</summary>
    public bool beZip { get; protected set; }

    /// <summary>Where loose files are looked for; "?" stands for the script's name.</summary>
    public List<string> searchPaths { get; } = [];

    /// <summary>The path of a loose file; null when there is none.</summary>
    public virtual string? FindFile(string fileName) =>
        searchPaths.Select(pattern => pattern.Replace("?", fileName)).FirstOrDefault(File.Exists);

    /// <summary>The script's bytes; null when there is none.</summary>
    public virtual byte[]? ReadFile(string fileName) => FindFile(fileName) is { } path ? File.ReadAllBytes(path) : null;
}
