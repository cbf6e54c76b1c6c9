/*
 * Plays a scripted dialog line by line beside the battle. OnStart decides whether to speak at all,
 * reads the lines and starts Progress, which shows and voices them in turn. OnGamePause hides the
 * panel meanwhile, and OnGameStop ends the dialog and records a victory, so that it isn't played
 * again.
 */
namespace Game;

/// <summary>Somebody speaks during a battle, until the player has won it once.</summary>
public class MEDialog : MissionEvent
{
    public string tutorialStateName = "";
    public BattleDialog dialogMain = null!;
    public SceneObject tutorialPanel = null!;

    /// <summary>Nothing is said in this battle.</summary>
    public bool noToturial;

    public Routine? coProgress;

    /// <summary>By line: the panel that speaks, its avatar, the key of text and sound, and the seconds that it stays.</summary>
    public int[] avatorPanelId = [];

    public int[] avatorId = [];
    public string[] key = [];
    public float[] delayTime = [];

    public override void OnStart(QXMissionList.Mission mission, string paramStr)
    {
        var fields = paramStr.Split(',');
        tutorialStateName = fields[1];
        // Set before the return because the stop and pause hooks test it: in a silent battle the
        // panel and dialog are never looked up.
        noToturial = QXWorldData.userState.HasTutorial(tutorialStateName) || QXBattle.diffcult != 0;
        if (noToturial) return;
        // The loop in Progress runs over this list, so the keys and seconds need at least as many
        // entries.
        avatorPanelId = [.. fields[2].Split('/').Select(Numbers.ParseInt)];
        avatorId = [.. fields[3].Split('/').Select(Numbers.ParseInt)];
        key = fields[4].Split('/');
        delayTime = [.. fields[5].Split('/').Select(Numbers.ParseFloat)];
        tutorialPanel = SceneObject.FindActive("PanelTutorial") ?? throw new InvalidOperationException("the scene has no PanelTutorial");
        dialogMain = tutorialPanel.Find("DialogMain")!.Get<BattleDialog>()!;
        coProgress = QXBattle.monoInstance!.StartRoutine(Progress());
    }

    private IEnumerator<Wait> Progress()
    {
        Tweens.Kill(dialogMain);
        yield return Wait.Seconds(1);
        for (var i = 0; i < avatorPanelId.Length; i++)
        {
            // True when the speaking panel changes: panels 1/1/2 give true, false, true.
            var isNew = i == 0 || avatorPanelId[i] != avatorPanelId[i - 1];
            dialogMain.PlayDialog(avatorPanelId[i], avatorId[0], key[i], delayTime[i] * 0.5f, true, isNew);
            // The key must also be the name of a QXAudio value, or the parse throws and the dialog
            // ends there.
            QXAudioPlayer.PlayOneShot(Enum.Parse<QXAudio>(key[i]), 1);
            yield return Wait.RealSeconds(delayTime[i]);
        }
        yield return Wait.Until(dialogMain.IsComplete);
        dialogMain.HideAll(true);
    }

    public override void OnGameStop()
    {
        if (noToturial) return;
        KestLog.MDebug(Numbers.Text(QXBattle.missionId), nameof(OnGameStop));
        // Stopped before hiding, or Progress could bring up its next line afterwards.
        coProgress?.Stop();
        dialogMain.HideAll(false);
        KestUIGuide.Close();
        GlobalTutorial.Reset();
        // After a defeat nothing is recorded, so the dialog plays again at the next try.
        if (QXBattle.winner == 0 && !QXWorldData.userState.HasTutorial(tutorialStateName)) DataAPI.UserState_TutorialAdd(tutorialStateName);
    }

    public override void OnGamePause(bool pause)
    {
        if (noToturial) return;
        KestUIGuide.Hide(pause);
        var group = tutorialPanel.Get<CanvasGroup>()!;
        (group.alpha, group.blocksPointer) = (pause ? 0 : 1, !pause);
    }
}
