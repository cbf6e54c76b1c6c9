namespace Game;

/// <summary>One file of the update index.</summary>
public sealed record IndexEntry(
    string name, string versionTime, bool enableUpdate, bool disableTextEnc, string hash, string sign, long size, string[]? dependencies)
{
    private const string timeMark = "!!";

    /// <summary>Whether the file is packed on its way.</summary>
    public bool isGZ => KestAssetBundleExt.IsAssetBundleExtension(extension) ? KestURConfig.assetBundleFileGZip
        : KestAssetBundleExt.IsSceneExtension(extension) && KestURConfig.sceneFileGZip;

    /// <summary>The kind of the bundle, as ".abb".</summary>
    public string extension => Path.GetExtension(name);

    /// <summary>The file's name before it is unpacked.</summary>
    public string packedName => isGZ ? name + KestURConfig.gzFilePostfix : name;

    /// <summary>The file's name on the server and in the packaged data.</summary>
    public string remoteName => $"{packedName}.{versionTime}";

    /// <summary>The version time that the first line of an index tells; "0" when it tells none.</summary>
    public static string TimeOf(string firstLine) =>
        firstLine.StartsWith(timeMark, StringComparison.Ordinal) ? firstLine[timeMark.Length..].Trim() : "0";

    /// <summary>The version time of an index file; "0" also for an empty one.</summary>
    public static string TimeIn(string path) => TimeOf(File.ReadLines(path).FirstOrDefault(""));

    /// <summary>The first line of an index.</summary>
    public static string TimeLine(string time) => timeMark + time;

    /// <summary>The entries of an index; throws <see cref="FormatException"/> for a line that is none.</summary>
    public static IEnumerable<IndexEntry> ReadAll(IEnumerable<string> lines) =>
        lines.Select(line => line.Trim()).Where(line => line.Length > 0 && !line.StartsWith(timeMark, StringComparison.Ordinal))
            .Select(Read);

    public static IndexEntry Read(string line)
    {
        var fields = line.Split('|');
        if (fields.Length <= IndexFileField.FileSize) throw new FormatException($"\"{line}\" is no line of an update index");
        string Field(int at) => fields[at].Trim();
        var dependencies = fields.Length > IndexFileField.Dependencies ? Field(IndexFileField.Dependencies) : "";
        return new IndexEntry(
            Field(IndexFileField.Name), Field(IndexFileField.VersionTime),
            fields[IndexFileField.EnableUpdate] == "1", fields[IndexFileField.DisableTextEnc] == "1",
            Field(IndexFileField.ABHash), Field(IndexFileField.FileSign), long.Parse(Field(IndexFileField.FileSize), Numbers.culture),
            dependencies.Length > 0 ? dependencies.Split(';') : null);
    }

    public override string ToString() => string.Join('|',
        name, versionTime, enableUpdate ? "1" : "0", disableTextEnc ? "1" : "0", hash, sign, Numbers.Text(size),
        string.Join(';', dependencies ?? []));
}
