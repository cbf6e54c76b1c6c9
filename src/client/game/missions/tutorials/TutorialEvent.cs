namespace Game;

/// <summary>Base of the events that teach during a battle with a script of lines, guide stages and ships, until it was won once.</summary>
/// <param name="flag">What is recorded in the player's state when he wins; empty for nothing.</param>
public abstract class TutorialEvent(string flag) : MissionEvent
{
    private const string morePowerTips = "TutorialBuildUnitMorePowerTips";
    private const float slowScale = 0.2f;
    private const float slowingTime = 0.5f;

    /// <summary>Real seconds for which a pop-up has to be read before it can be closed.</summary>
    private const float readingTime = 3;

    /// <summary>Nothing is taught in this battle.</summary>
    public bool noToturial;

    public SceneObject tutorialPanel = null!;
    public BattleDialog dialogMain = null!;
    public Routine? coProgress;

    /// <summary>The enemy whose death wins the battle.</summary>
    protected Unit? boss;

    private bool isBossDown;
    private bool isSlowed;

    /// <summary>The pop-up that is shown, and the standstill until the player has read it.</summary>
    private SceneObject? popUp;
    private KestTimeScaleSetting? freeze;

    public string tutorialStateName { get; protected set; } = flag;

    /// <summary>Somebody's lines are on the screen.</summary>
    public bool isSpeaking => !noToturial && dialogMain.sceneObject.activeSelf;

    protected static QX2BattleMain main => QX2BattleMain.instance!;
    protected static QX2PlayerBuilding building => main.player0Building;
    protected static QX2BattlePlayUI playUI => main.uiPlay!;
    protected static Image questLight => Control("TextQuestInfo/Image/Light").Get<Image>()!;

    protected virtual bool isWanted => !QXWorldData.userState.HasTutorial(tutorialStateName, false) && QXBattle.diffcult == 0;

    /// <summary>Whether the last line fades out when the battle stops; else it goes at once.</summary>
    protected virtual bool fadesAtStop => true;

    protected virtual string logModule => GetType().Name;

    /// <summary>The script; it is stopped with the battle.</summary>
    protected abstract IEnumerator<Wait> Progress();

    /// <summary>Readies the battle and its controls, just before the script begins.</summary>
    protected virtual void Prepare() { }

    /// <summary>Takes away what the script may have left on the screen.</summary>
    protected virtual void TidyUp() { }

    public override void OnStart(QXMissionList.Mission mission, string paramStr)
    {
        noToturial = !isWanted;
        if (noToturial) return;
        tutorialPanel = Find("PanelTutorial");
        dialogMain = Overlay("DialogMain").Get<BattleDialog>()!;
        // The first battle can come before the lobby, which else reads the guide's stages.
        KestUIGuide.Init();
        Prepare();
        Tweens.Kill(dialogMain);
        coProgress = Start(Progress());
    }

    public override void OnGamePause(bool pause)
    {
        if (noToturial) return;
        KestUIGuide.Hide(pause);
        var group = tutorialPanel.Get<CanvasGroup>()!;
        group.alpha = pause ? 0 : 1;
        group.blocksPointer = !pause;
    }

    public override void OnGameStop()
    {
        if (noToturial) return;
        KestLog.MDebug(logModule, nameof(OnGameStop));
        coProgress?.Stop();
        coProgress = null;
        Tweens.Kill(this);
        RestoreTime();
        dialogMain.HideAll(fadesAtStop);
        TidyUp();
        KestUIGuide.Close();
        GlobalTutorial.Reset();
        if (QXBattle.winner == 0 && tutorialStateName != "") RecordWin();
    }

    protected virtual void RecordWin()
    {
        if (!QXWorldData.userState.HasTutorial(tutorialStateName, false)) DataAPI.UserState_TutorialAdd(tutorialStateName);
    }

    protected void WinWhenBossIsDead()
    {
        if (isBossDown || boss == null || !boss.isDie || QXBattle.isGameStop) return;
        isBossDown = true;
        Start(WinSoon());
    }

    private static IEnumerator<Wait> WinSoon()
    {
        yield return Wait.Seconds(3);
        main.safeBox.GameWin();
    }

    protected static bool CostsSkillPoints(Unit unit) =>
        QXUnitConfigDefine.Get(unit.unitName) is { } config && config.buildPoint < config.buildSkillPoint;

    /// <summary>Tells the player that help is coming; false when the battle is over and none comes.</summary>
    protected static bool AnnounceHelp()
    {
        if (!QXBattle.isGameStop) KestMsgScrollManager.ShowSceneMsgWithKey("EventMyWave");
        return !QXBattle.isGameStop;
    }

    /// <summary>One script of several chapters, each of which begins when the one before it has ended.</summary>
    protected static IEnumerator<Wait> InTurn(params IEnumerable<Wait>[] chapters) => chapters.SelectMany(steps => steps).GetEnumerator();

    protected static Routine Start(IEnumerator<Wait> steps) => QXBattle.monoInstance!.StartRoutine(steps);

    protected static SceneObject Find(string path) =>
        SceneObject.FindActive(path) ?? throw new InvalidOperationException($"the battle's scene has no {path}");

    protected SceneObject Overlay(string child) => Below(tutorialPanel, child);

    /// <summary>A control of the upper screen, also while it is switched off.</summary>
    protected static SceneObject Control(string path) => Below(Find("BattleUI/PanelSafeRect"), $"PlayUI/{path}");

    private static SceneObject Below(SceneObject parent, string path) =>
        parent.Find(path) ?? throw new InvalidOperationException($"{parent.path} has no {path}");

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

    /// <summary>How a line takes the place of the one before.</summary>
    protected enum Entry { NewPanel, CrossFade, SamePanel }
}
