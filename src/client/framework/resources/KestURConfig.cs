using static Game.KestFile;

namespace Game;

/// <summary>What all readers and writers of the updated resources agree on. Start-up may change some of it before the first use.</summary>
public static class KestURConfig
{
    public const string updatableResourceDirName = "URData";
    public const string updatableResourceIndexFileName = "index.list";
    public const string assetBundleAssetsListFilePostfix = ".assets";
    public const string assetBundleMD5FilePostfix = ".md5";
    public const string assetBundleAssetSignFilePostfix = ".sign";
    public const string gzFilePostfix = ".za";
    public const string luaBitCode32FilePostfix = ".32";
    public const string luaBitCode64FilePostfix = ".64";
    public const string luaAssetBundleName = "cfg/dbx";
    public const string baseResourceDirName = "_URBase";
    public const string bundleSourcePath = "Assets/Bundle";
    public const string sceneSourcePath = "Assets/Scene";
    public const string localFileMd5Key = "";
    public const bool sceneFormatLZ4 = true;

    public static readonly IReadOnlyList<string> textFileExt = [".txt", ".xml", ".csv"];

    static KestURConfig()
    {
        SetDefaults();
        Engine.OnReset(SetDefaults);
    }

    /// <summary>Resources come from the game's own folder only, and no update runs.</summary>
    public static bool devMode { get; set; }

    /// <summary>Switched off, the updater is content with what is there.</summary>
    public static bool updateMode { get; set; }

    public static bool hideURDataProcessInfo { get; set; }

    public static bool assetBundleFormatLZ4 { get; set; }
    public static bool assetBundleRecompressWhenUnpack { get; set; }

    /// <summary>Whether asset bundles travel compressed.</summary>
    public static bool assetBundleFileGZip { get; set; }

    public static bool sceneFileGZip { get; set; }

    public static bool luaEnableBitCode { get; set; }

    /// <summary>The form of the scripts: 0 text, 1 bytecode of 32 bits, 2 of 64 bits.</summary>
    public static int luaBitCodeMode { get; set; }

    public static EncryptionMode luaFileEncMode { get; set; }
    public static EncryptionMode luaFileEncModeBaseResource { get; set; }
    public static EncryptionMode textFileEncMode { get; set; }
    public static EncryptionMode textFileEncModeBaseResource { get; set; }

    /// <summary>The name of the platform's folder in the packaged data and, in lower case, on the server.</summary>
    public static string runtimePlatform { get; private set; } = "";

    /// <summary>Checks the signatures of update files.</summary>
    public static string rsaPublicKey => DeploymentKeys.current.rsaPublicKey;

    public static string updatableResourcePath => $"{Storage.dataFolder}/{updatableResourceDirName}";
    public static string updatableResourceIndexPath => $"{updatableResourcePath}/{updatableResourceIndexFileName}";
    public static string urPackagedDataRuntimePath => $"{Storage.packagedFolder}/{runtimePlatform}/{updatableResourceDirName}";

    /// <summary>Chooses the platform folder; the desktop has none of its own and uses the given one.</summary>
    public static void SetTargetPlatfrom(string targetPlatform) => runtimePlatform = targetPlatform;

    private static void SetDefaults()
    {
        devMode = hideURDataProcessInfo = assetBundleFormatLZ4 = assetBundleRecompressWhenUnpack = sceneFileGZip = false;
        updateMode = assetBundleFileGZip = luaEnableBitCode = true;
        luaBitCodeMode = 0;
        luaFileEncMode = luaFileEncModeBaseResource = textFileEncMode = textFileEncModeBaseResource = EncryptionMode.None;
        runtimePlatform = "";
    }
}
