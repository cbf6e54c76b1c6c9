/*
 * Holds the choice among three environments of the entry server, which IsPreview and IsRegression
 * report. Load takes up the choice and the permission to change it. A click moves the choice on if
 * that is allowed, then logs out and goes back to the first loading, whether or not the choice has
 * changed.
 */
namespace Game;

/// <summary>A hidden button with which testers go round the entry server's environments; each click begins the start anew.</summary>
public sealed class QXFirstLoadingEntryCtrl : Component
{
    private const int normal = 0, preview = 1, regression = 2;

    private static readonly string[] modeNames = ["Normal", "Preview", "Regression"];
    private static readonly KestPerfInt version = new("EntryCtrl_verison");

    private static bool enableEntrySwitch;

    [Authored] public Text label = null!;

    public static QXFirstLoadingEntryCtrl? instance { get; private set; }

    public static void Load(bool enableEntrySwitch)
    {
        QXFirstLoadingEntryCtrl.enableEntrySwitch = enableEntrySwitch;
        version.Load(normal);
        // Where switching is off, a loaded choice of preview or regression is put back to normal.
        if (!enableEntrySwitch) version.value = normal;
        instance.Living()?.Refresh();
    }

    public static bool IsPreview() => version == preview;
    public static bool IsRegression() => version == regression;

    public void OnClick()
    {
        if (enableEntrySwitch)
        {
            // Goes 0, 1, 2 and round again, as (2 + 1) % 3 = 0; modeNames must therefore keep one
            // name for each constant, in the same order.
            version.value = (version.value + 1) % modeNames.Length;
            KestLog.Info($"EntryCtrl: Change enter to [{modeNames[version.value]}]");
        }
        Refresh();
        UserAgentTool.Logout(() => ScreenLoading.GotoFirstLoading(async: false));
    }

    protected override void OnCreate()
    {
        instance = this;
        sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);
        Refresh();
    }

    private void Refresh() => label.text = version.value switch
    {
        preview => "preview-entry",
        regression => "regression-entry",
        _ => "",
    };
}
