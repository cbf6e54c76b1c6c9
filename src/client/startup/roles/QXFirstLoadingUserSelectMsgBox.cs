/*
 * Makes one row for each role of the entry's server and hands back a result that isn't done yet. A
 * click on a row runs through OnClickGrid to Pick, which writes the id into that result, marks it
 * done and closes the dialog.
 */
namespace Game;

/// <summary>Lists the roles of an account that has several on one server.</summary>
public class QXFirstLoadingUserSelectMsgBox : RoleBox
{
    private const float fadeSeconds = 0.15f;

    [Authored] public SceneObject contentList = null!;
    [Authored] public SceneObject rowTemplate = null!;

    /// <summary>In the order of their rows.</summary>
    protected List<ServerInfo.User> roles { get; private set; } = [];

    public static UserSelectResult ShowWindow(ServerEntryInfo serverEntryInfo) => Open("MessageBoxFirstLoadingUserSelect", serverEntryInfo);

    public override UserSelectResult Init(ServerEntryInfo serverEntryInfo)
    {
        // An entry without a server or without users gives an empty list, not an exception.
        roles = [.. serverEntryInfo.server?.users ?? []];
        contentList.DestroyChildren();
        foreach (var role in roles)
            SceneObject.Instantiate(rowTemplate, contentList).Get<QXFirstLoadingUserSelectGridPanel>()!.Init(role, OnClickGrid);
        StartRoutine(ShowWhenLaidOut(mainPanel.GetOrAdd<CanvasGroup>()));
        return base.Init(serverEntryInfo);
    }

    public void OnClickGrid(string userId) => Pick(userId);

    private static IEnumerator<Wait> ShowWhenLaidOut(CanvasGroup panel)
    {
        // Invisible for two frames while the new rows are laid out, then faded in on unscaled
        // time, so a paused game doesn't hold it up.
        panel.alpha = 0;
        yield return Wait.frame;
        yield return Wait.frame;
        Tweens.Fade(panel, 1, fadeSeconds).Unscaled();
    }
}
