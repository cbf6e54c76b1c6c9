namespace Game;

/// <summary>The content that comes with the game.</summary>
public static class BuiltInResources
{
    public const string fileName = "resources.zip";

    public static string path => Path.Combine(Storage.packagedFolder, fileName);

    /// <summary>Opens the resources in the folder that comes with the game.</summary>
    public static void Open() => Open(new ZipSource(path));

    /// <summary>
    /// Opens resources from anywhere; updated content has its own copy of a path, and looks for the shipped one in the base folder.
    /// </summary>
    public static void Open(IContentSource source) => Assets.Open(Assets.Open(source), KestURConfig.baseResourceDirName);
}
