/*
 * Adds a search to the list of roles, which hides the rows that don't fit and leaves the list
 * itself as it was built.
 */
namespace Game;

/// <summary>Lists the many roles of an account that keeps the server's robots, with a search for their names.</summary>
public sealed class QXFirstLoadingUserSelectRobotMsgBox : QXFirstLoadingUserSelectMsgBox
{
    [Authored] public InputField inputfield = null!;
    [Authored] public Button? buttonSearch;

    public static new UserSelectResult ShowWindow(ServerEntryInfo serverEntryInfo) =>
        Open("MessageBoxFirstLoadingUserSelectRobot", serverEntryInfo);

    public void OnClickSearch()
    {
        // Blank input becomes "", which any name contains, so searching for nothing brings all
        // rows back.
        var wanted = string.IsNullOrWhiteSpace(inputfield.text) ? "" : inputfield.text;
        bool Fits(string name) => name.Contains(wanted, StringComparison.OrdinalIgnoreCase);
        // The first role belongs to the first child and so on; another object among the children
        // would shift the pairs and hide the wrong rows.
        foreach (var (role, row) in roles.Zip(contentList.children)) row.SetActive(Fits(role.robotName) || Fits(role.nickName));
    }

    protected override void OnCreate()
    {
        if (buttonSearch == null) return;
        buttonSearch.clicked.Add(OnClickSearch);
        buttonSearch.sceneObject.Find("Text")!.Get<Text>()!.text = KestLocalization.GetUI("Button", "OK");
    }
}
