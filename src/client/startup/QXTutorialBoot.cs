namespace Game;

/// <summary>Tells the opening story, and begins the first battle when the player has read it.</summary>
public sealed class QXTutorialBoot : Component
{
    internal const string battleScene = "QXBattle";

    /// <summary>Sets the tutorial as the next battle, with a display that doesn't overwhelm a beginner.</summary>
    private static void ChooseTutorial()
    {
        QXSetting.gameMode = QXGameMode.Tutorial;
        QXSetting.missionId = 1;
        QXSetting.diffcult = 0;
        QXOption.battleShowHpBar.value = true;
        QXOption.battleShowPopMode.value = 0;
    }

    /// <summary>Loads the tutorial, and lets it begin when the story has been read or skipped.</summary>
    internal static IEnumerable<Wait> Load(SceneMode mode)
    {
        ChooseTutorial();
        var battle = KestResourceManager.instance!.LoadSceneAsync(battleScene, mode)!;
        battle.allowActivation = false;
        QXAudioPlayer.StopBGM();
        yield return Wait.Until(() => battle.progress >= SceneLoad.readyProgress);
        var story = KestModalDialogManager.ShowWindow("MessageBoxStory")!;
        story.sceneObject.Get<QXMsgBoxStory>()!.Init("S0");
        // The lobby blocks all clicks until it has something to show, but the story is read with them.
        FullScreenBlockController.instance.Living()?.inputBlock.Hide();
        yield return Wait.Until(() => !story.shown);
        battle.allowActivation = true;
        yield return Wait.For(battle);
    }

    protected override void OnStart() => StartRoutine(Load(SceneMode.Single).GetEnumerator());
}
