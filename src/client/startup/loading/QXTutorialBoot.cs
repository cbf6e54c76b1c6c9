namespace Game;

/// <summary>Tells the opening story, and begins the first battle when the player has read it.</summary>
public sealed class QXTutorialBoot : Component
{
    /// <summary>Sets the tutorial as the next battle, with a display that doesn't overwhelm a beginner.</summary>
    internal static void ChooseTutorial()
    {
        QXSetting.gameMode = QXGameMode.Tutorial;
        QXSetting.missionId = 1;
        QXSetting.diffcult = 0;
        QXOption.battleShowHpBar.value = true;
        QXOption.battleShowPopMode.value = 0;
    }

    protected override void OnStart() => StartRoutine(Run());

    private static IEnumerator<Wait> Run()
    {
        ChooseTutorial();
        var battle = KestResourceManager.instance!.LoadSceneAsync("QXBattle", SceneMode.Single)!;
        battle.allowActivation = false;
        QXAudioPlayer.StopBGM();
        yield return Wait.Until(() => battle.progress >= SceneLoad.readyProgress);
        var story = KestModalDialogManager.ShowWindow("MessageBoxStory")!;
        story.sceneObject.Get<QXMsgBoxStory>()!.Init("S0");
        story.SetExitCallback(_ => battle.allowActivation = true);
    }
}
