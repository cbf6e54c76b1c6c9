namespace Game;

/// <summary>The fonts of one language, with a correction of the size for each.</summary>
public class KestFontLocalizeStyle : Component
{
    [Authored] public string langName = "";

    /// <summary>The short code of the language.</summary>
    [Authored] public string langEigen = "";

    [Authored] public List<Font> font = [];
    [Authored] public List<int> fontSizeAdjust = [];

    internal bool FitsLanguage() =>
        langName != "" && langName == KestLocalization.languageName || langEigen != "" && KestLocalization.langEigen.Contains(langEigen);
}
