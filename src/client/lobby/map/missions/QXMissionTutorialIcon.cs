namespace Game;

/// <summary>The way to a training battle, until the player has been through it.</summary>
public sealed class QXMissionTutorialIcon : Component, IPointerDown, IPointerUp
{
    /// <summary>One of the movie missions.</summary>
    [Authored] public int missionId;

    private bool clickStart;

    protected override void OnStart() =>
        StartRoutine(MapMarker.AfterLogin(() => sceneObject.SetActive(!QXWorldData.userState.HasTutorial(TutorialStateName.Tutorial2))));

    public void OnPointerDown(PointerEvent e) => clickStart = true;

    public void OnPointerUp(PointerEvent e)
    {
        if (!clickStart) return;
        clickStart = false;
        ShowMsgBox();
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonEnter);
    }

    public void ShowMsgBox() => QXMsgBoxBattleTutorialInfo.ShowSubWindow(new BattleEnterInfo { mode = QXGameMode.Movie, id = missionId });
}
