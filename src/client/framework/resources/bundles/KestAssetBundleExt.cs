/*
 * Translates between file extensions and bundle types through one table, and sorts extensions into
 * groups by comparing them exactly, case included.
 */
namespace Game;

/// <summary>Tells the kind of a bundle by the extension of its file.</summary>
public static class KestAssetBundleExt
{
    public const string basic = ".abb";
    public const string dynamic = ".abd";
    public const string extend = ".abe";
    public const string manual = ".abm";
    public const string sceneBasic = ".sb";
    public const string sceneManual = ".sm";
    public const string commonResRef = ".abr";

    /// <summary>
    /// The position of an extension is the number of its type, so the order must match the enum:
    /// ".abm" stands at 4, and Manual is 4.
    /// </summary>
    private static readonly string[] byType = ["", basic, dynamic, extend, manual, sceneBasic, sceneManual, commonResRef];

    public static bool IsAssetBundleExtension(string ext) => ext is basic or extend or manual or dynamic;
    public static bool IsSceneExtension(string ext) => ext is sceneBasic or sceneManual;
    public static bool IsAssetBundleDynamic(string ext) => ext == dynamic;
    public static bool IsBuildVirtualPath(string ext) => ext is extend or basic or dynamic;

    public static string GetExt(KestAssetBundleInfo.Type type) => type == KestAssetBundleInfo.Type._None ? basic : byType[(int)type];

    /// <summary>
    /// IndexOf gives -1 for null or an unknown extension, and Max lifts that to 0, which is _None.
    /// </summary>
    public static KestAssetBundleInfo.Type GetAssetBundleType(string? ext) =>
        (KestAssetBundleInfo.Type)Math.Max(0, Array.IndexOf(byType, ext));
}
