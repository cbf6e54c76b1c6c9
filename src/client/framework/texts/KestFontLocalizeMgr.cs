/*
 * Holds the one font style that fits the current language, picked from the components of a scene
 * object that outlives scene changes. Init finds or creates that object once, reuses it on later
 * calls, and picks the style anew each time, so it has to run again after a change of language. An
 * engine reset forgets both and turns the flag back on.
 */
namespace Game;

/// <summary>Knows the fonts of the active language.</summary>
public static class KestFontLocalizeMgr
{
    private const string objectName = "KestFontLocalizeStyle";

    private static SceneObject? goStyle;
    private static KestFontLocalizeStyle? style;

    static KestFontLocalizeMgr() => Engine.OnReset(() =>
    {
        goStyle = null;
        style = null;
        enableFontLocalizeFlag = true;
    });

    public static bool enableFontLocalizeFlag { get; set; } = true;

    public static bool enableFontLocalize => enableFontLocalizeFlag && style != null;

    /// <summary>
    /// Null while no style is chosen; enableFontLocalizeFlag has no effect here, only on
    /// enableFontLocalize.
    /// </summary>
    public static List<Font>? fonts => style.Living()?.font;
    public static List<int>? fontSizeAdjusts => style.Living()?.fontSizeAdjust;

    /// <summary>
    /// Takes the last style that fits the language; without the object that holds the styles, all texts keep their fonts.
    /// </summary>
    public static void Init(bool loadFromAB, string path = "Prefab", string name = "GlobalObject/KestFontLocalizeStyle")
    {
        if (goStyle == null && !FindOrMake(loadFromAB, path, name)) return;
        // Cleared first, so that a language without a fitting style turns enableFontLocalize false
        // instead of keeping the previous fonts.
        style = null;
        foreach (var candidate in goStyle!.components.OfType<KestFontLocalizeStyle>().Where(candidate => candidate.FitsLanguage()))
        {
            style = candidate;
            EngineLog.Info($"Font Sytle: {candidate.langName} setup");
        }
    }

    private static bool FindOrMake(bool loadFromAB, string path, string name)
    {
        goStyle = SceneObject.FindActive(objectName);
        if (goStyle == null && LoadTemplate(loadFromAB, path, name) is { } template) goStyle = SceneObject.Instantiate(template);
        if (goStyle == null) return false;
        // The template may have another name; with this one, FindActive can find the object again
        // after a reset has cleared goStyle.
        goStyle.name = objectName;
        goStyle.KeepAcrossScenes();
        return true;
    }

    /// <summary>
    /// The path matters only with loadFromAB, which also needs KestResourceManager.instance to
    /// exist already.
    /// </summary>
    private static SceneObject? LoadTemplate(bool loadFromAB, string path, string name) =>
        loadFromAB ? KestResourceManager.instance!.LoadAsset_SceneObject(path, name) : KestResourceLoad.LoadAsset<SceneObject>(name);
}
