namespace Game;

/// <summary>The content that comes with the game.</summary>
public static class BuiltInResources
{
    public const string fileName = "resources.zip";

    public static string path => Path.Combine(Storage.packagedFolder, fileName);

    /// <summary>Opens the resources in the folder that comes with the game; a damaged screen is an <see cref="InvalidDataException"/>.</summary>
    public static void Open()
    {
        var archive = new ZipSource(path);
        // Later a damaged screen would only stay black. To read them all takes a few milliseconds.
        foreach (var file in archive.files.Where(IsOfScreens)) archive.Read(file);
        Open(archive);
    }

    /// <summary>
    /// Opens resources from anywhere; updated content has its own copy of a path, and looks for the shipped one in the base folder.
    /// </summary>
    public static void Open(IContentSource source) => Assets.Open(Assets.Open(source), KestURConfig.baseResourceDirName);

    private static bool IsOfScreens(string file) => Path.GetExtension(file) is ".scene" or ".template" or ".styles";
}
