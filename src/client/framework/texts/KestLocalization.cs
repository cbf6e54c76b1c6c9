/*
 * Keeps the game's texts in memory and answers lookups by file, type and key. InitEnv must come
 * first: it reads the language list, sets the current language and makes one empty table for each
 * file. LoadFromResources then fills the tables, and LoadFromURAssetBundle can lay newer texts
 * over them. Markup, references to other texts and icons are worked into the strings while
 * loading, so a lookup is only a search through dictionaries with fallbacks. All state is static
 * and shared, and Reset empties the tables and clears the loading flags.
 */
using System.Xml;

namespace Game;

/// <summary>All texts that the player sees, in the active language, by file, type and key.</summary>
public static partial class KestLocalization
{
    /// <summary>
    /// These numbers are indexes into m_LangFiles and m_LangDicts, so they must match the order in
    /// which InitEnv adds the names.
    /// </summary>
    public const int Common = 0;
    public const int UI = 1;
    public const int Core = 2;
    public const int Scene = 3;

    /// <summary>The first of the files that the game adds to those that every language has.</summary>
    public const int UseDefineStart = 4;

    /// <summary>
    /// Serves twice: as the choice that follows the system, and as the type that is searched when
    /// the asked type lacks a key.
    /// </summary>
    private const string defaultName = "Default";

    /// <summary>
    /// Index of the file, then type, then key. m_LangFiles holds the file's name at the same index,
    /// so the two lists must change together.
    /// </summary>
    private static readonly List<Dictionary<string, Dictionary<string, string>>> m_LangDicts = [];
    private static readonly List<string> m_LangFiles = [];

    private static LanguageSupport current = new();
    /// <summary>
    /// Tells initialize whether it has to wait for the bundle as well as for the resources.
    /// </summary>
    private static bool _useAssetBundle;

    /// <summary>
    /// Runs once, before the class is first used, so Reset is registered by the time there is any
    /// state to clear.
    /// </summary>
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

    /// <summary>
    /// Resources alone are enough until a bundle load begins; from then on both flags are needed. A
    /// failed bundle load sets its flag too, so this can be true while error is true.
    /// </summary>
    public static bool initialize => initFromResources && (!_useAssetBundle || initFromAssetBundle);
    public static bool initializeAndNoError => initialize && !error;

    /// <summary>The type of the texts that the current scene asks for by key alone.</summary>
    public static string? sceneName { get; set; }

    public static IKestConfigInlineIcon? confingInlineIcon { get; set; }

    /// <summary>The table of icons is loaded after the texts, so those that are there get their icons now.</summary>
    public static void SetInlineIconConfig(IKestConfigInlineIcon? config)
    {
        // Must be set before the loop, because InlineIconTrans reads it and returns the text
        // unchanged while it is null.
        confingInlineIcon = config;
        // The matches are copied to an array first, so that no dictionary is written to while it
        // is being enumerated. Markup that was already replaced is gone, so a later table reaches
        // only names still left as written.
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
        // Only null counts as missing; a text that is stored but empty is returned as it is.
        if (FindOrDefault(langFileId, type, name) is { } text) return text;
        EngineLog.Warning(NotFound(langFileId, type, name));
        return Placeholder(langFileId, type, name);
    }

    /// <summary>Whether <see cref="Get(int, string, string)"/> finds a text.</summary>
    public static bool Has(int langFileId, string? type, string name) => FindOrDefault(langFileId, type, name) is not null;

    public static string Get(string type, string name) => Get(Common, type, name);
    public static string Get(string name) => Get(Common, defaultName, name);
    public static string GetUI(string type, string name) => Get(UI, type, name);
    /// <summary>
    /// While sceneName is null the search in the type finds nothing, and the default texts answer.
    /// </summary>
    public static string GetUI(string name) => Get(UI, sceneName, name);
    public static string GetCore(string type, string name) => Get(Core, type, name);
    public static string GetScene(string type, string name) => Get(Scene, type, name);
    public static string GetScene(string name) => Get(Scene, sceneName, name);

    /// <summary>Looks in this one type only.</summary>
    public static string? GetNullIfNull(int langFileId, string? type, string name) => Find(langFileId, type, name);

    /// <summary>
    /// Like GetNullIfNull, this tries no default texts and logs nothing, so it suits texts that may
    /// be absent.
    /// </summary>
    public static string GetEmptyIfNull(int langFileId, string? type, string name) => Find(langFileId, type, name) ?? "";

    /// <summary>Takes a key as "Key", "Type.Key" or "File.Type.Key".</summary>
    public static string GetWithFullKey(string fullKey) => fullKey.Split('.') switch
    {
        [var name] => Get(name),
        [var type, var name] => Get(type, name),
        [var file, var type, var name] => Get(m_LangFiles.IndexOf(file), type, name),
        _ => "",
    };

    /// <summary>
    /// For UI, "Shop" and "Ok" it tries UI/Shop/Ok, then UI/Default/Ok, then Common/Default/Ok, and
    /// stops at the first that exists.
    /// </summary>
    private static string? FindOrDefault(int langFileId, string? type, string name) =>
        Find(langFileId, type, name) ?? Find(langFileId, defaultName, name) ?? Find(Common, defaultName, name);

    private static string? Find(int langFileId, string? type, string? name)
    {
        // An index outside the tables, such as the -1 that IndexOf gives for an unknown file name,
        // counts as not found. The same holds for any lookup before InitEnv, when there are no
        // tables.
        if (langFileId < 0 || langFileId >= m_LangDicts.Count || type is null || name is null) return null;
        return m_LangDicts[langFileId].GetValueOrDefault(type)?.GetValueOrDefault(name);
    }

    private static string NotFound(int langFileId, string? type, string name) =>
        $"<{m_LangFiles[langFileId]}><{type}><{name}> lang dict no found";

    /// <summary>
    /// Shows the file by its number: UI, "Shop" and "Title" give "%1-Shop-Title%".
    /// </summary>
    private static string Placeholder(int langFileId, string? type, string name) => $"%{langFileId}-{type}-{name}%";

    /// <summary>The system's language; for all kinds of Chinese there is one translation.</summary>
    public static Language GetSystemLanguage() =>
        Device.language == Language.ChineseTraditional ? Language.ChineseSimplified : Device.language;

    /// <summary>Reads the list of languages and takes the chosen one, or the system's.</summary>
    public static void InitEnv(string languageChoice = defaultName, string[]? userDefineLangFileNames = null,
        string langRootDir = "Data/Lang",
        string langListFile = "List", string badWordFileName = "BadWord")
    {
        // Has to come first: it leaves at least one entry in the list, on which the fallback to
        // languageSupports[0] below relies.
        ReadList($"{langRootDir}/{langListFile}");
        var system = GetSystemLanguage();
        // Both searches run before the "Default" entry is inserted, so they see only entries from
        // the list.
        var byChoice = languageSupports.Find(entry => entry.languageChoice == languageChoice);
        var followed = languageSupports.Find(entry => entry.language == system) ?? languageSupports[0];
        // The entry copies the language that the system leads to, but shows that language's
        // defaultDesc in the menu.
        languageSupports.Insert(0, new()
        {
            languageChoice = defaultName,
            language = followed.language,
            eigen = followed.eigen,
            file = followed.file,
            resPath = followed.resPath,
            desc = followed.defaultDesc,
        });
        // With "Default" or an unknown choice byChoice is null, and the entry just inserted at
        // index 0 is taken.
        current = byChoice ?? languageSupports[0];
        KestLog.Info2(
            $"KestLocalization.InitEnv : languageChoice={languageChoice},found={byChoice?.language},"
            + $"system={system},default={followed.language}");
        // The parameters hide the properties of the same name, hence the class name in front.
        KestLocalization.langRootDir = langRootDir;
        KestLocalization.badWordFileName = badWordFileName;
        m_LangFiles.Clear();
        m_LangFiles.AddRange([nameof(Common), nameof(UI), nameof(Core), nameof(Scene), .. userDefineLangFileNames ?? []]);
        m_LangDicts.Clear();
        // The lambda runs once for each file, so each gets a table of its own. Texts of a language
        // loaded before are dropped here.
        m_LangDicts.AddRange(m_LangFiles.Select(_ => new Dictionary<string, Dictionary<string, string>>()));
    }

    private static void ReadList(string path)
    {
        languageSupports.Clear();
        foreach (var part in (KestResourceLoad.LoadText(path) ?? "").Split('\n'))
        {
            var line = part.Trim();
            if (line == "" || line.StartsWith('#')) continue;
            // A line needs at least six fields, and the first must parse as a Language; further
            // fields are ignored. Any other line is logged and skipped, and the reading goes on.
            if (line.Split(',') is [var choice, var desc, var file, var resPath, var eigen, var defaultDesc, ..]
                && Enum.TryParse<Language>(choice, out var language))
                languageSupports.Add(new()
                {
                    languageChoice = choice,
                    language = language,
                    desc = desc,
                    file = file,
                    resPath = resPath,
                    eigen = eigen,
                    defaultDesc = defaultDesc,
                });
            else KestLog.Error($"{path}: not a language: {line}");
        }
        // From here on the list was missing or had no usable line, so one English entry is added
        // to keep the list from being empty.
        if (languageSupports.Count > 0) return;
        KestLog.Error($"{path}: no language found");
        languageSupports.Add(new() { languageChoice = nameof(Language.English) });
    }

    /// <summary>
    /// Computed on each use, so it follows current: root "Data/Lang" and file "En" give
    /// "Data/Lang/En".
    /// </summary>
    private static string langDir => $"{langRootDir}/{langFileName}";

    private static string languageText => $"language={languageName},eigen={langEigen},langFile={langFileName}";

    /// <summary>Loads the texts that come with the game.</summary>
    public static void LoadFromResources()
    {
        KestLog.Info2($"KestLocalization.LoadFromResources : {languageText}");
        LoadFiles(file => KestResourceLoad.LoadText($"{langDir}/{file}"), file => KestResourceLoad.LoadXmlDoc($"{langDir}/{file}"));
        _useAssetBundle = false;
        error = false;
        initFromResources = true;
        KestFontLocalizeMgr.Init(false);
    }

    /// <summary>Lays the updated texts over those that came with the game; the caller closes the bundle.</summary>
    public static KestAssetBundleInfo? LoadFromURAssetBundle()
    {
        _useAssetBundle = true;
        error = false;
        KestLog.Info2($"KestLocalization.LoadFromURAssetBundle :{languageText}");
        var resources = KestResourceManager.instance;
        if (resources == null || resources.LoadAssetBundleManual(langDir) is not { } bundle)
        {
            KestLog.Error($"KestLocalization.LoadFromURAssetBundle: no lang assetBundle found:{langDir}\n{languageText}");
            // The texts loaded earlier stay in the tables, so lookups go on working with them.
            error = initFromAssetBundle = true;
            return null;
        }
        var loader = resources.abLoader!;
        // The bundle was opened for langDir, so its files are asked for by name alone, without the
        // folder.
        LoadFiles(file => loader.LoadText(bundle, file), file => loader.LoadXmlDoc(bundle, file));
        initFromAssetBundle = true;
        KestFontLocalizeMgr.Init(true);
        return bundle;
    }

    /// <summary>
    /// The delegates hide where the data comes from, which gives both sources the same order and
    /// the same processing.
    /// </summary>
    private static void LoadFiles(Func<string, string?> textOf, Func<string, XmlDocument?> documentOf)
    {
        badWordMask.Init(textOf(badWordFileName));
        for (var i = 0; i < m_LangFiles.Count; i++)
            if (documentOf(m_LangFiles[i]) is { } doc) LoadDocManaul(doc, i);
    }

    /// <summary>Adds the texts of a document to a file's; later ones replace earlier ones.</summary>
    public static void LoadDocManaul(XmlDocument doc, int file)
    {
        // Stands outside the try, so an index without a file throws to the caller. Inside, place
        // follows the progress, from "UI--" to "UI-Shop-", and the log shows where the reading
        // stopped.
        var place = $"{m_LangFiles[file]}--";
        try
        {
            foreach (var type in Elements(doc.SelectSingleNode("/Lang") ?? throw new XmlException("it has no <Lang>")))
            {
                place = $"{m_LangFiles[file]}-{type.Name}-";
                var texts = TextsOf(file, type.Name);
                foreach (var entry in Elements(type)) Load(type, entry, texts);
            }
        }
        catch (Exception failure)
        {
            KestLog.Error($"KestLocalization: Load Lang file fail: {failure.Message}\n{place}");
        }
    }

    /// <summary>
    /// Comments and white space between the elements are nodes too; OfType leaves them out.
    /// </summary>
    private static IEnumerable<XmlElement> Elements(XmlNode parent) => parent.ChildNodes.OfType<XmlElement>();

    private static Dictionary<string, string> TextsOf(int file, string type)
    {
        var types = m_LangDicts[file];
        // An existing table is reused, which is what lets a later load replace single keys and
        // keep the rest.
        if (!types.TryGetValue(type, out var texts)) types.Add(type, texts = []);
        return texts;
    }

    private static void Load(XmlElement type, XmlElement entry, Dictionary<string, string> texts)
    {
        bool Has(string mark) => KestXmlUtils.ReadAttrBool(type, mark, false) || KestXmlUtils.ReadAttrBool(entry, mark, false);
        try
        {
            // Returns before anything is stored, so a text that an earlier load gave this key
            // remains.
            if (KestXmlUtils.ReadAttrBool(entry, "off", false)) return;
            // Lines are trimmed before the markup is replaced; afterwards the blanks that "[p]"
            // puts at the start of a line would be lost.
            var text = Has("lineTrim") ? LineTrim(entry.InnerText) : entry.InnerText;
            // "hyper" wins over "rich", since its table contains the basic markup as well.
            if (Has("hyper")) text = RichTextTransHyper(text);
            else if (Has("rich")) text = RichTextTrans(text);
            else text = text.Trim();
            // A reference finds only texts already stored: those of earlier files, of earlier
            // entries or of a previous load. Otherwise the placeholder becomes part of this text.
            if (text.Contains('@')) text = SelfRefTrans(text);
            // Comes after the references, so icon names in the inserted texts are replaced too.
            // Without an icon table they stay until SetInlineIconConfig.
            if (text.Contains('$')) text = InlineIconTrans(text);
            texts[entry.Name] = text;
        }
        catch (Exception failure)
        {
            // Caught for each entry, so one bad text costs only itself and its neighbours still
            // load.
            EngineLog.Error($"KestLocalization: field[{type.Name}:{entry.Name}] failed:{failure.Message}");
        }
    }

    /// <summary>One language that the game speaks.</summary>
    public sealed class LanguageSupport
    {
        /// <summary>What is stored when the player chooses it.</summary>
        public string languageChoice = "";

        public Language language = Language.English;

        /// <summary>The language's name in the menu.</summary>
        public string desc = "";

        /// <summary>The folder of its texts.</summary>
        public string file = "";

        /// <summary>The folder of its voices.</summary>
        public string resPath = "";

        /// <summary>The language's short code.</summary>
        public string eigen = "";

        /// <summary>The menu's word for "as the system has it".</summary>
        public string defaultDesc = "";
    }
}
