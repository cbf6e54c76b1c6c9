/*
 * Shows the notice about a new version and leads the player to it by a click. Address and texts
 * are read once, in OnStart, so settings that arrive later don't change a notice already shown.
 */
namespace Game;

/// <summary>Tells a player whose game is too old where to get the new one; the channel or the entry server may say how.</summary>
public sealed class QXFirstLoadingDownloadNewVersion : Component
{
    [Authored] public Button buttonGoTo = null!;
    [Authored] public Text textTitle = null!;
    [Authored] public Text textDesc = null!;

    public string downloadUrl { get; private set; } = "";

    public void OnClick()
    {
        // Without an address the click opens the app's rating page instead.
        if (downloadUrl == "")
        {
            KestAppTool.OpenAppRatePage();
            return;
        }
        KestLog.Info($"Open downloadUrl: {downloadUrl}");
        Device.OpenUrl(downloadUrl);
    }

    protected override void OnCreate() => buttonGoTo.clicked.Add(OnClick);

    protected override void OnStart()
    {
        downloadUrl = KestAppTool.GetAppConfig("NewVersionDownload_URL", KestAppTool.GetAppConfig("downloadUrl"));
        textTitle.text = Configured("NewVersionDownload_Title") ?? KestLocalization.GetUI("InitUI", "DownloadNewVerisonTitle");
        textDesc.text = Configured("NewVersionDownload_Desc") ?? KestLocalization.GetUI("InitUI", "DownloadNewVerisonText");
    }

    /// <summary>
    /// Turns an empty setting into null as well, so that ?? falls back to the localized text; a
    /// plain "" would leave the title or description blank.
    /// </summary>
    private static string? Configured(string name) => KestAppTool.GetAppConfig(name) is { Length: > 0 } text ? text : null;
}
