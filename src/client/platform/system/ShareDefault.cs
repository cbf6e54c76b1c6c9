/*
 * Sends title and joined text to a device class that Init may take from the channel's share
 * parameters; a failed call is only logged.
 */
namespace Game;

/// <summary>Shares through the device's own dialog, which tells no result.</summary>
public sealed class ShareDefault : KestShareBase
{
    public const string textMethod = "openSystemShareDialog";
    public const string pictureMethod = "openSystemShareDialogWithImagePath";

    private string javaClassname = Phone.utilities;

    public override void Init(KestChlCfg cfg, KestShareInitParams p) =>
        javaClassname = cfg.shareParams.GetValueOrDefault("javaClassname", javaClassname);

    public override void Open(string title, string content, string url, string? imagePath)
    {
        EngineLog.Info("ShareAndroidDefault - Open");
        var text = $"{content}\n{url}";
        // An empty path chooses the text dialog. Text stays second in both calls because
        // DesktopSide copies that argument to the clipboard.
        var error = string.IsNullOrEmpty(imagePath)
            ? Phone.ErrorOf(javaClassname, textMethod, title, text)
            : Phone.ErrorOf(javaClassname, pictureMethod, title, text, imagePath);
        if (error is not null) EngineLog.Info($"ShareAndroidDefault - Open fail: {error}");
    }
}
