/*
 * Looks up in MC_Show the missions that drop the entry and fills one row for each, as far as there
 * are rows. missionIds keeps the order of the rows, so a click finds its mission by the index of
 * its button. If that mission is open, GoTo closes the dialog and turns the lobby to its page;
 * otherwise the click is refused beside the button.
 */
using KestUI;

namespace Game;

/// <summary>The missions that drop an entry's blueprints; a click leads to one.</summary>
public class QX2GenericInfo_Produce : InfoWidget
{
    /// <summary>Button and texts of each row.</summary>
    [Authored] public KestButton[] buttons = [];
    /// <summary>
    /// Both text arrays run in step with buttons: the same index means the same row, so each needs
    /// at least as many elements as there are buttons.
    /// </summary>
    [Authored] public Text[] textMission = [];
    [Authored] public Text[] textClick = [];

    /// <summary>The dialog that closes when the player leaves for a mission.</summary>
    [Authored] public SceneObject? panel;
    [Authored] public Text textName = null!;

    private List<int> missionIds = [];

    protected override void OnCreate()
    {
        foreach (var button in buttons) button.AddListener(OnClick);
    }

    public void MC_Show(QX2GenericSource source)
    {
        // A mission that also drops it on hard is listed once.
        missionIds = [.. InfoMissionDrop.GetMission(source.name).Distinct()];
        textName.text = KestLocalization.GetUI("BlueprintDrop");
        for (var row = 0; row < buttons.Length; row++)
        {
            var hasMission = row < missionIds.Count;
            // The first row stays visible without a mission, to say that there is none.
            buttons[row].sceneObject.SetActive(hasMission || row == 0);
            textMission[row].text = hasMission ? Describe(missionIds[row]) : KestLocalization.GetUI("None");
            textClick[row].text = hasMission ? KestLocalization.GetUI("ButtonClickMission") : "";
        }
    }

    public void OnClick(KestButton button)
    {
        // ElementAtOrDefault gives 0 for a row without a mission, so only an id above 0 stands for
        // one. The row that says None thus ends in the refusal below, with an empty text.
        var id = missionIds.ElementAtOrDefault(Array.IndexOf(buttons, button));
        if (id > 0 && QXWorldData.missionPass.IsOpen(id, 0))
        {
            GoTo(id);
            return;
        }
        QXUIUtils.Refuse(id > 0 ? KestLocalization.GetScene("Msg", "MissionIsLocked") : "", button.sceneObject.uiRect);
    }

    /// <summary>Where in the lobby a mission is found; it also sets the chapter to that difficulty.</summary>
    public static void Utils_GetBattleGotoPage(
        string mode, int missionId, int diffcult, bool openBattleInfoWindow, bool openBattlePirateInfoWindow,
        out bool isScenePage, out string sceneName, out string page, out string subLabel, out object data)
    {
        QXWorldData.chapterDifficultSelect!.SetDifficult(QXUtils.GetChapterId(missionId), diffcult);
        isScenePage = true;
        sceneName = page = QXUtils.GetChapterName(missionId);
        subLabel = openBattleInfoWindow ? "BattleInfo" : "";
        data = new BattleEnterInfo { id = missionId, diffcult = diffcult, mode = QXGameMode.Mission };
    }

    private void GoTo(int missionId)
    {
        PlayClick();
        panel.Living()?.Get<KestModalDialog>()?.Exit(ModalDialogExitCode.Redirect);
        // Only the page, its label and the data are used here, but the call also sets the chapter
        // to difficulty 0, which happens before the page is shown.
        Utils_GetBattleGotoPage(QXGameMode.Mission, missionId, 0, true, false, out _, out _, out var page, out var subLabel, out var data);
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClickHouse);
        QXLobbyMain.pageManager.Show(page, subLabel, data);
    }

    private static string Describe(int missionId) =>
        $"{QXUtils.GetMissionIdStr(missionId).Replace("-", " - ")} ( {StateOf(missionId)} )";

    /// <summary>
    /// Tells whether a mission is locked or how many of its battles are used up. It asks for
    /// difficulty 0, as OnClick does, so a row that reads as locked is also refused.
    /// </summary>
    private static string StateOf(int missionId)
    {
        if (!QXWorldData.missionPass.IsOpen(missionId, 0)) return Grey(KestLocalization.GetUI("MissionLocked"));
        int limit = ConfigMisc._.MissionBattleCount;
        var count = QXWorldData.missionCounters.Get(QXUtils.GetBigMissionId(QXGameMode.Mission, 0, missionId));
        // The count is capped for display: 7 battles with a limit of 5 read 5/5, and the row is
        // grey because 7 isn't below 5.
        var battles = $"{KestLocalization.GetUI("BattleInfoLimitShort")} {Math.Min(count, limit)}/{limit}";
        return count < limit ? battles : Grey(battles);

        static string Grey(string text) => $"<color=gray>{text}</color>";
    }
}
