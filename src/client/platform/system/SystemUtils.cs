namespace Game;

/// <summary>Shows messages, ends the game and asks for other programs through the device's utility class.</summary>
public class SystemUtils : KestSystemUtilsBase
{
    public const string defaultMessageMethod = "showInfomation";
    public const string isInstalledMethod = "isAppInstalled";

    private string javaClassname = Phone.utilities;
    private string showMessageMethod = defaultMessageMethod;

    public override void Init(KestChlCfg cfg)
    {
        javaClassname = cfg.systemUtilsParams.GetValueOrDefault("javaClassname", javaClassname);
        showMessageMethod = cfg.systemUtilsParams.GetValueOrDefault("showMessageMethod", showMessageMethod);
    }

    public override void ShowMessage(string msg)
    {
        EngineLog.Info($"AndroidSystemUtils - ShowMessage: {msg}");
        if (Phone.ErrorOf(javaClassname, showMessageMethod, msg) is { } error)
            EngineLog.Info($"AndroidSystemUtils - ShowMessage fail: {error}");
    }

    public override void CallExitUI() => Engine.Quit();

    /// <summary>Some utility classes answer with a text instead of a switch.</summary>
    public override bool IsAppInstalled(string id)
    {
        EngineLog.Info("AndroidSystemUtils - IsAppInstalled ");
        return AskInstalled<bool>(id, answer => answer) ?? AskInstalled<string>(id, answer => answer == "1") ?? false;
    }

    private bool? AskInstalled<T>(string id, Func<T, bool> meansYes)
    {
        try
        {
            return meansYes(Phone.Ask<T>(javaClassname, isInstalledMethod, id));
        }
        catch (Exception error)
        {
            EngineLog.Info($"AndroidSystemUtils - IsAppInstalled fail: {error.Message}");
            return null;
        }
    }
}

/// <summary>The name under which channels with the outside analytics service ask for the same utilities.</summary>
public sealed class SystemUtilsUmeng : SystemUtils;
