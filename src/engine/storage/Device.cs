using SDL;

namespace Orrery;

/// <summary>What the game knows about the machine that it runs on.</summary>
public static class Device
{
    /// <summary>Servers know a guest by his device, so one damaged file must not change the id.</summary>
    private const string idFile = "device-id";

    private static readonly (string code, Language language)[] languages =
    [
        ("ar", Language.Arabic), ("bg", Language.Bulgarian), ("cs", Language.Czech), ("da", Language.Danish), ("de", Language.German),
        ("el", Language.Greek), ("en", Language.English), ("es", Language.Spanish), ("fi", Language.Finnish), ("fr", Language.French),
        ("he", Language.Hebrew), ("hi", Language.Hindi), ("hu", Language.Hungarian), ("id", Language.Indonesian), ("it", Language.Italian),
        ("ja", Language.Japanese), ("ko", Language.Korean), ("nb", Language.Norwegian), ("nl", Language.Dutch), ("nn", Language.Norwegian),
        ("no", Language.Norwegian), ("pl", Language.Polish), ("pt", Language.Portuguese), ("ro", Language.Romanian),
        ("ru", Language.Russian), ("sv", Language.Swedish), ("th", Language.Thai), ("tr", Language.Turkish), ("uk", Language.Ukrainian),
        ("vi", Language.Vietnamese),
        ("zh_tw", Language.ChineseTraditional), ("zh_hk", Language.ChineseTraditional), ("zh_mo", Language.ChineseTraditional),
        ("zh", Language.ChineseSimplified),
    ];

    /// <summary>A random text that stays the same on this machine, kept in the data folder.</summary>
    public static string id
    {
        get
        {
            if (TwinFile.Read(idFile)?.Trim() is { Length: 32 } known && known.All(char.IsAsciiHexDigitLower)) return known;
            TwinFile.SetAside(idFile);
            var made = Guid.NewGuid().ToString("N");
            TwinFile.Write(idFile, made);
            return made;
        }
    }

    /// <summary>The file of an earlier id, which was damaged and has been replaced; null if that never happened.</summary>
    public static string? damagedId =>
        Path.Combine(Storage.dataFolder, TwinFile.Damaged(idFile)) is var file && File.Exists(file) ? file : null;

    public static string model { get; } = ReadModel();
    public static string name => Environment.MachineName;

    /// <summary>The language that the system is set to; English where it names none that is known.</summary>
    public static Language language { get; } = LanguageOf(FirstSet("LC_ALL", "LC_MESSAGES", "LANG"));

    /// <summary>The text in the system's clipboard, or in one of the game's own while it has no window.</summary>
    public static string clipboard
    {
        get => GameWindow.clipboard;
        set => GameWindow.clipboard = value;
    }

    /// <summary>Opens a web address in the system's browser; anything else is refused.</summary>
    public static void OpenUrl(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
            EngineLog.Warning($"Not a web address: {url}");
        else if (GameWindow.isOpen && !SDL3.SDL_OpenURL(address.AbsoluteUri))
            EngineLog.Warning($"No browser opens {url}: {SDL3.SDL_GetError()}");
    }

    /// <summary>The language of a locale such as "de_AT.UTF-8".</summary>
    internal static Language LanguageOf(string locale)
    {
        var wanted = locale.ToLowerInvariant().Replace('-', '_');
        foreach (var (code, language) in languages)
            if (wanted == code || wanted.StartsWith(code) && !char.IsAsciiLetter(wanted[code.Length])) return language;
        return Language.English;
    }

    private static string FirstSet(params ReadOnlySpan<string> variables)
    {
        foreach (var variable in variables)
            if (Environment.GetEnvironmentVariable(variable) is { Length: > 0 } value) return value;
        return "";
    }

    private static string ReadModel()
    {
        const string path = "/sys/devices/virtual/dmi/id/product_name";
        try
        {
            if (File.Exists(path) && File.ReadAllText(path).Trim() is { Length: > 0 } product) return product;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Some systems keep it for the administrator; the kind of system says enough then.
        }
        return Environment.OSVersion.Platform.ToString();
    }
}
