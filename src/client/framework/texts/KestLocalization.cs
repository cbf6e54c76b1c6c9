namespace Game;

/// <summary>All texts that the player sees, in the active language, by file, type and key.</summary>
public static partial class KestLocalization
{
    public const int Common = 0;
    public const int UI = 1;
    public const int Core = 2;
    public const int Scene = 3;

    /// <summary>The first of the files that the game adds to those that every language has.</summary>
    public const int UseDefineStart = 4;

    private const string defaultName = "Default";

    private static readonly List<Dictionary<string, Dictionary<string, string>>> m_LangDicts = [];
    private static readonly List<string> m_LangFiles = [];

    private static LanguageSupport current = new();
    private static bool _useAssetBundle;

    static KestLocalization() => Engine.OnReset(Reset);

    public static KestBadWordMask badWordMask { get; private set; } = new();

    /// <summary>The languages to choose from; the first follows the system.</summary>
    public static List<LanguageSupport> languageSupports { get; } = [];

    public static Language language => current.language;
    public static string languageName => current.language.ToString();
    public static string langFileName => current.file;

    /// <summary>The folder of the voices.</summary>
    public static string langResPathName => current.resPath;

    /// <summary>The short code, such as "En".</summary>
    public static string langEigen => current.eigen;

    public static string langRootDir { get; private set; } = "Data/Lang";
    public static string badWordFileName { get; private set; } = "";
    public static IReadOnlyList<string> langFileNames => m_LangFiles;
    public static bool initFromResources { get; private set; }
    public static bool initFromAssetBundle { get; private set; }

    /// <summary>The downloaded texts are missing.</summary>
    public static bool error { get; private set; }

    public static bool initialize => initFromResources && (!_useAssetBundle || initFromAssetBundle);
    public static bool initializeAndNoError => initialize && !error;

    /// <summary>The type of the texts that the current scene asks for by key alone.</summary>
    public static string? sceneName { get; set; }

    public static IKestConfigInlineIcon? confingInlineIcon { get; set; }

    /// <summary>The table of icons is loaded after the texts, so those that are there get their icons now.</summary>
    public static void SetInlineIconConfig(IKestConfigInlineIcon? config)
    {
        confingInlineIcon = config;
        foreach (var texts in m_LangDicts.SelectMany(types => types.Values))
            foreach (var (key, text) in texts.Where(entry => entry.Value.Contains('$')).ToArray())
                texts[key] = InlineIconTrans(text);
    }

    private static void Reset()
    {
        m_LangDicts.Clear();
        m_LangFiles.Clear();
        languageSupports.Clear();
        current = new();
        badWordMask = new();
        initFromResources = initFromAssetBundle = _useAssetBundle = error = false;
        sceneName = null;
        confingInlineIcon = null;
    }

    /// <summary>
    /// Looks in the type, then among the file's and the game's default texts; a missing text shows its place between "%".
    /// </summary>
    public static string Get(int langFileId, string? type, string name)
    {
        if (FindOrDefault(langFileId, type, name) is { } text) return text;
        EngineLog.Warning(NotFound(langFileId, type, name));
        return Placeholder(langFileId, type, name);
    }

    /// <summary>Whether <see cref="Get(int, string, string)"/> finds a text.</summary>
    public static bool Has(int langFileId, string? type, string name) => FindOrDefault(langFileId, type, name) is not null;

    public static string Get(string type, string name) => Get(Common, type, name);
    public static string Get(string name) => Get(Common, defaultName, name);
    public static string GetUI(string type, string name) => Get(UI, type, name);
    public static string GetUI(string name) => Get(UI, sceneName, name);
    public static string GetCore(string type, string name) => Get(Core, type, name);
    public static string GetScene(string type, string name) => Get(Scene, type, name);
    public static string GetScene(string name) => Get(Scene, sceneName, name);

    /// <summary>Looks in this one type only.</summary>
    public static string? GetNullIfNull(int langFileId, string? type, string name) => Find(langFileId, type, name);

    public static string GetEmptyIfNull(int langFileId, string? type, string name) => Find(langFileId, type, name) ?? "";

    /// <summary>Takes a key as "Key", "Type.Key" or "File.Type.Key".</summary>
    public static string GetWithFullKey(string fullKey) => fullKey.Split('.') switch
    {
        [var name] => Get(name),
        [var type, var name] => Get(type, name),
        [var file, var type, var name] => Get(m_LangFiles.IndexOf(file), type, name),
        _ => "",
    };

    private static string? FindOrDefault(int langFileId, string? type, string name) =>
        Find(langFileId, type, name) ?? Find(langFileId, defaultName, name) ?? Find(Common, defaultName, name);

    private static string? Find(int langFileId, string? type, string? name)
    {
        if (langFileId < 0 || langFileId >= m_LangDicts.Count || type is null || name is null) return null;
        return m_LangDicts[langFileId].GetValueOrDefault(type)?.GetValueOrDefault(name);
    }

    private static string NotFound(int langFileId, string? type, string name) =>
        $"<{m_LangFiles[langFileId]}><{type}><{name}> lang dict no found";

    private static string Placeholder(int langFileId, string? type, string name) => $"%{langFileId}-{type}-{name}%";
}
