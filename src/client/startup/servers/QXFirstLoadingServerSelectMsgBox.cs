/*
 * Fills four list panels with server entries and ends with the one that is clicked. ShowWindow
 * opens the dialog and calls Init; all four panels report to Choose, which stores the entry before
 * it exits with Ok, so the caller's exit callback can read it. The tabs refill allList alone.
 * OnCreate must have collected the toggles before Init, since ShowTabs starts with toggles[0].
 */
using KestUI;

namespace Game;

/// <summary>The list of all servers by category, with the last used, the recommended and those where the account has a role.</summary>
public sealed class QXFirstLoadingServerSelectMsgBox : KestModalDialog
{
    private static readonly Color labelOn = KestColor.HexStrToColor("D1F4FFFF");
    private static readonly Color labelOff = KestColor.HexStrToColor("33BAECFF");

    [Authored] public QXFirstLoadingServerSelectListPanel allList = null!;
    [Authored] public QXFirstLoadingServerSelectListPanel frequentList = null!;
    [Authored] public QXFirstLoadingServerSelectListPanel hasUserList = null!;
    [Authored] public QXFirstLoadingServerSelectListPanel recommandList = null!;

    /// <summary>The toggles stand in the order of their categories, and are named by their numbers.</summary>
    [Authored] public KestToggleGroup toggleGroup = null!;

    private List<KestToggle> toggles = [];

    /// <summary>The choice, once the box has exited with Ok.</summary>
    public ServerEntryInfo? resultServerInfo { get; private set; }

    public static QXFirstLoadingServerSelectMsgBox ShowWindow(EntryInfo entryInfo, string lastServerEntryId)
    {
        var box = (QXFirstLoadingServerSelectMsgBox)KestModalDialogManager.ShowWindow("MessageBoxFirstLoadingServerSelect")!;
        box.Init(entryInfo, lastServerEntryId);
        return box;
    }

    public void Init(EntryInfo entryInfo, string lastServerEntryId)
    {
        ShowTabs(entryInfo.catogoryNames ?? []);
        // Category 0 belongs to the toggle that ShowTabs has just turned on; OnTab fills the list
        // only after a click, so the first filling happens here.
        allList.Init(EntriesOf(0), Choose);
        frequentList.Init([MainServerList.FindServerEntry(lastServerEntryId)!], Choose);
        recommandList.Init(MainServerList.GetRecommandServerEntry(), Choose);
        hasUserList.Init_HasUser(Choose);
    }

    protected override void OnCreate()
    {
        // Inactive toggles count too: a toggle's index is its category, and leaving one out would
        // shift those behind it.
        toggles = toggleGroup.sceneObject.GetAllInChildren<KestToggle>(inactive: true);
        foreach (var toggle in toggles) toggle.onValueChanged = OnTab;
    }

    private static List<ServerEntryInfo> EntriesOf(int category) => MainServerList.entryList.FindAll(entry => entry.catogory == category);

    private void ShowTabs(string[] names)
    {
        toggleGroup.InitWithSpecialOn(toggles[0]);
        foreach (var (category, tab) in toggles.Index())
        {
            // The first tab stays even without entries. With entries in categories 0 and 2 only,
            // tabs 0 and 2 show and tab 1 is hidden.
            tab.sceneObject.SetActive(category == 0 || EntriesOf(category).Count > 0);
            tab.textLabel!.text = names.ElementAtOrDefault(category) ?? "";
            Tint(tab);
        }
        // A single tab offers no choice, so the group goes away. activeSelf is the tab's own flag
        // and doesn't depend on whether the group was hidden before.
        toggleGroup.sceneObject.SetActive(toggles.Count(tab => tab.sceneObject.activeSelf) > 1);
    }

    private static void Tint(KestToggle tab) => tab.textLabel!.color = tab.isOn ? labelOn : labelOff;

    private void OnTab(KestToggle tab, bool isOn, int triggerType)
    {
        Tint(tab);
        // The tab that goes off is only tinted, and a change without a click doesn't refill the
        // list. The object's name must be a whole number: "2" lists the entries of category 2.
        if (isOn && triggerType == KestToggle.TriggerType.UIClick) allList.Init(EntriesOf(int.Parse(tab.name, Numbers.culture)), Choose);
    }

    private void Choose(QXFirstLoadingServerSelectGridPanel grid)
    {
        resultServerInfo = grid.serverEntryInfo;
        Exit(ModalDialogExitCode.Ok);
    }
}
