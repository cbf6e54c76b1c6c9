/*
 * Fills the text tables of KestLocalization from XML language files, either from the game's own
 * resources or from an asset bundle. Both loaders hand LoadFiles two delegates that fetch by file
 * name; LoadFiles walks m_LangFiles, LoadDocManaul walks the types of one document, and Load turns
 * an entry into its final string. InitEnv has to run first, because it picks the folder and
 * creates the tables. Nothing is cleared here, so a second load overwrites equal keys and keeps
 * the others.
 */
using System.Xml;

namespace Game;

/// <content>Fills the tables from the language files.</content>
public static partial class KestLocalization
{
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
        // Set before the load, so that on the first bundle load initialize is false until
        // initFromAssetBundle is set too.
        _useAssetBundle = true;
        error = false;
        KestLog.Info2($"KestLocalization.LoadFromURAssetBundle :{languageText}");
        var resources = KestResourceManager.instance;
        if (resources == null || resources.LoadAssetBundleManual(langDir) is not { } bundle)
        {
            KestLog.Error($"KestLocalization.LoadFromURAssetBundle: no lang assetBundle found:{langDir}\n{languageText}");
            // A missing bundle still counts as a finished attempt: initialize can become true,
            // while error keeps initializeAndNoError false.
            error = initFromAssetBundle = true;
            return null;
        }
        var loader = resources.abLoader!;
        LoadFiles(file => loader.LoadText(bundle, file), file => loader.LoadXmlDoc(bundle, file));
        initFromAssetBundle = true;
        KestFontLocalizeMgr.Init(true);
        return bundle;
    }

    private static void LoadFiles(Func<string, string?> textOf, Func<string, XmlDocument?> documentOf)
    {
        badWordMask.Init(textOf(badWordFileName));
        // The index of a name is also the index of its table in m_LangDicts. A file without a
        // document is skipped and keeps the texts it has.
        for (var i = 0; i < m_LangFiles.Count; i++)
            if (documentOf(m_LangFiles[i]) is { } doc) LoadDocManaul(doc, i);
    }

    /// <summary>Adds the texts of a document to a file's; later ones replace earlier ones.</summary>
    public static void LoadDocManaul(XmlDocument doc, int file)
    {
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

    private static IEnumerable<XmlElement> Elements(XmlNode parent) => parent.ChildNodes.OfType<XmlElement>();

    private static Dictionary<string, string> TextsOf(int file, string type)
    {
        var types = m_LangDicts[file];
        if (!types.TryGetValue(type, out var texts)) types.Add(type, texts = []);
        return texts;
    }

    private static void Load(XmlElement type, XmlElement entry, Dictionary<string, string> texts)
    {
        // A mark on the type holds for all its entries; an entry can add a mark but not cancel
        // one.
        bool Has(string mark) => KestXmlUtils.ReadAttrBool(type, mark, false) || KestXmlUtils.ReadAttrBool(entry, mark, false);
        try
        {
            if (KestXmlUtils.ReadAttrBool(entry, "off", false)) return;
            var text = Has("lineTrim") ? LineTrim(entry.InnerText) : entry.InnerText;
            if (Has("hyper")) text = RichTextTransHyper(text);
            else if (Has("rich")) text = RichTextTrans(text);
            else text = text.Trim();
            // References are replaced by text here and not at lookup, so they see only what is
            // stored by now.
            if (text.Contains('@')) text = SelfRefTrans(text);
            if (text.Contains('$')) text = InlineIconTrans(text);
            texts[entry.Name] = text;
        }
        catch (Exception failure)
        {
            EngineLog.Error($"KestLocalization: field[{type.Name}:{entry.Name}] failed:{failure.Message}");
        }
    }
}
