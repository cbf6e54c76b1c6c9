namespace Game;

/// <content>The choice of the language.</content>
public static partial class KestLocalization
{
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

    /// <summary>The system's language; for all kinds of Chinese there is one translation.</summary>
    public static Language GetSystemLanguage() =>
        Device.language == Language.ChineseTraditional ? Language.ChineseSimplified : Device.language;

    /// <summary>Reads the list of languages and takes the chosen one, or the system's.</summary>
    public static void InitEnv(string languageChoice = defaultName, string[]? userDefineLangFileNames = null,
        string langRootDir = "Data/Lang",
        string langListFile = "List", string badWordFileName = "BadWord")
    {
        ReadList($"{langRootDir}/{langListFile}");
        var system = GetSystemLanguage();
        var byChoice = languageSupports.Find(entry => entry.languageChoice == languageChoice);
        var followed = languageSupports.Find(entry => entry.language == system) ?? languageSupports[0];
        languageSupports.Insert(0, new()
        {
            languageChoice = defaultName,
            language = followed.language,
            eigen = followed.eigen,
            file = followed.file,
            resPath = followed.resPath,
            desc = followed.defaultDesc,
        });
        current = byChoice ?? languageSupports[0];
        KestLog.Info2(
            $"KestLocalization.InitEnv : languageChoice={languageChoice},found={byChoice?.language},"
            + $"system={system},default={followed.language}");
        KestLocalization.langRootDir = langRootDir;
        KestLocalization.badWordFileName = badWordFileName;
        m_LangFiles.Clear();
        m_LangFiles.AddRange([nameof(Common), nameof(UI), nameof(Core), nameof(Scene), .. userDefineLangFileNames ?? []]);
        m_LangDicts.Clear();
        m_LangDicts.AddRange(m_LangFiles.Select(_ => new Dictionary<string, Dictionary<string, string>>()));
    }

    private static void ReadList(string path)
    {
        languageSupports.Clear();
        foreach (var part in (KestResourceLoad.LoadText(path) ?? "").Split('\n'))
        {
            var line = part.Trim();
            if (line == "" || line.StartsWith('#')) continue;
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
        if (languageSupports.Count > 0) return;
        KestLog.Error($"{path}: no language found");
        languageSupports.Add(new() { languageChoice = nameof(Language.English) });
    }
}
