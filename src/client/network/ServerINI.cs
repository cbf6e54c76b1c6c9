namespace Game;

/// <summary>The built-in settings of how the game reaches its servers.</summary>
public static class ServerINI
{
    private static KestINIFile? loaded;

    static ServerINI() => Engine.OnReset(() => loaded = null);

    public static KestINIFile instance => loaded ??= Load();

    private static KestINIFile Load()
    {
        var settings = new KestINIFile();
        settings.LoadResource("Data/Net/Server");
        return settings;
    }
}
