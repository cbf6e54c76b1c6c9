namespace Game;

/// <content>What the scripts of tutorials say and show.</content>
public abstract partial class TutorialEvent
{
    private const string morePowerTips = "TutorialBuildUnitMorePowerTips";
    private const float slowScale = 0.2f;
    private const float slowingTime = 0.5f;

    /// <summary>Real seconds for which a pop-up has to be read before it can be closed.</summary>
    private const float readingTime = 3;

    private KestTimeScaleSetting? freeze;
    private SceneObject? popUp;
    private bool isSlowed;

    /// <summary>How a line takes the place of the one before.</summary>
    protected enum Entry { NewPanel, CrossFade, SamePanel }

    protected static Image questLight => Control("TextQuestInfo/Image/Light").Get<Image>()!;

    /// <summary>Says a line with the sound of its name.</summary>
    protected void Say(QXAudio line, float showTime, Entry entry = Entry.NewPanel)
    {
        Write(line.ToString(), showTime, entry);
        Voice(line);
    }

    protected void Write(string key, float showTime, Entry entry = Entry.NewPanel) =>
        dialogMain.PlayDialog(0, 0, key, showTime, isfadeHideBefore: entry == Entry.CrossFade, isChangePanel: entry != Entry.SamePanel);

    protected static void Voice(QXAudio sound) => QXAudioPlayer.PlayOneShot(sound, 1);

    protected void HideDialogIfComplete()
    {
        if (dialogMain.IsComplete()) dialogMain.HideAll(true);
    }

    /// <summary>Ends the step of the guide that waits for this stage's task.</summary>
    protected static void LeaveGuide(string stage) => UIGuideFunction_LeaveControl.conditionSet.Add(stage);

    /// <summary>Reminds the player to build whenever he has so many points, for the rest of the battle.</summary>
    protected static Wait RemindToBuild(int threshold) => Wait.Until(() =>
    {
        if (building.point < threshold || QXBattle.isGameStop) LeaveGuide(morePowerTips);
        else if (!KestUIGuide.isShown) KestUIGuide.Show(morePowerTips);
        return QXBattle.isGameStop;
    });

    protected void SlowDown() => EaseTimeTo(slowScale);
    protected void SpeedUpAgain() => EaseTimeTo(1);

    /// <summary>Waits in real time, whatever the play speed; a paused battle goes on with its lesson only when the player does.</summary>
    protected static Wait RealSeconds(float seconds)
    {
        var left = seconds;
        return Wait.Until(() =>
        {
            if (!QXBattle.isGamePause) left -= Time.unscaledStep;
            return left <= 0;
        });
    }

    /// <summary>Shows a pop-up of the overlay and freezes the battle, until the player has read and tapped it.</summary>
    protected Wait ShowPopUp(string child)
    {
        var shown = popUp = Overlay(child);
        shown.SetActive(true);
        KestMsgScrollManager.SetEnable(false);
        freeze = KestTimeScaleManager.Pause();
        Tweens.Call(readingTime, () => shown.Get<Button>()!.clicked.Add(ClosePopUp)).Unscaled().Id(this);
        return Wait.Until(() => !shown.activeSelf);
    }

    protected static void PulseQuestLight() =>
        Tweens.Sequence(Tweens.Fade(questLight, 0.75f, 0.15f).Loops(8, Loop.ThereAndBack), Tweens.Interval(2))
            .Loops(-1).Unscaled().Id(questLight);

    protected static Tween Pulse(Image light, float seconds) =>
        Tweens.Fade(light, 1, seconds).Loops(-1, Loop.ThereAndBack).Unscaled().Id(light);

    protected static void SwitchOff(Image light)
    {
        Tweens.Kill(light);
        Tweens.Fade(light, 0, 0.1f).Unscaled();
    }

    protected static CanvasGroup GroupOf(Component button) => button.sceneObject.GetOrAdd<CanvasGroup>();

    private void ClosePopUp()
    {
        if (freeze is null) return;
        KestMsgScrollManager.SetEnable(true);
        popUp!.SetActive(false);
        KestTimeScaleManager.Resume(freeze);
        freeze = null;
    }

    private void EaseTimeTo(float scale)
    {
        isSlowed = true;
        Tweens.Value(KestTimeScaleManager.gameTimeScale, scale, slowingTime, now => KestTimeScaleManager.gameTimeScale = now)
            .Unscaled().Id(this);
    }

    /// <summary>A battle can stop while its script has slowed or frozen it.</summary>
    private void RestoreTime()
    {
        ClosePopUp();
        if (isSlowed) KestTimeScaleManager.gameTimeScale = 1;
    }
}
