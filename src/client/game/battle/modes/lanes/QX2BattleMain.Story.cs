namespace Game;

/// <content>What is said before the battle, and when the first boss comes.</content>
public partial class QX2BattleMain
{
    private const string storyDialog = "MessageBoxQXDialog";

    private void TellStory()
    {
        questDiglogClose = false;
        if (Play(QXDialogCondition.Battle, missionId) is { } story) story.SetExitCallback(_ => ShowBrief());
        else ShowBrief();
    }

    private void ShowBrief()
    {
        if (KestModalDialogManager.ShowWindow("MessageBoxQXQuest") is { } brief) brief.SetExitCallback(_ => questDiglogClose = true);
        else questDiglogClose = true;
    }

    private void _BossIn(int bossCreateCount)
    {
        if (bossCreateCount == 1) Play(QXDialogCondition.BattleBossIn, QXSetting.missionSelect);
    }

    /// <summary>
    /// The conversation that belongs to a moment of a mission, if the player doesn't know it. Other modes count their levels like missions,
    /// and have none.
    /// </summary>
    private KestModalDialog? Play(QXDialogCondition moment, int ofMission)
    {
        if (gameMode != QXGameMode.Mission || QXDialog.Find(moment, ofMission) is not { } stage) return null;
        if (KestModalDialogManager.ShowWindow(storyDialog) is not { } dialog) return null;
        dialog.sceneObject.Get<QXMsgBoxDialog>()!.Init(stage, uiTutorial);
        return dialog;
    }
}
