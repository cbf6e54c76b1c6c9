/*
 * Switches automatic building on a click and opens or closes the slot panel on a long press. The
 * state lives in QXOption, so each change writes the option first and then calls Apply, which
 * tells the battle and redraws the button. OnPointerDown, OnStep and OnPointerUp time the press
 * together through isDown, downTimer and downCount. The lists of slot buttons, icons and marks
 * share their index with QXOption.autoFleetSlots.
 */
namespace Game;

/// <summary>Lets the computer build for the player. Held for a second, it opens the choice of fleet slots that may be built.</summary>
public sealed class QX2BattleAutoButton : Component, IPointerDown, IPointerUp
{
    private const float holdTime = 1;
    private const float moveTime = 0.5f;
    private const float fadeDelay = 0.3f;
    private const float swordSpeed = 0.5f;

    private static readonly Color on = new(0, 1, 1);

    [Authored] public Text text = null!;

    /// <summary>Swings while the computer builds.</summary>
    [Authored] public Animator sword = null!;

    [Authored] public ParticleSystem? particle;
    [Authored] public CanvasGroup autoSettingPanel = null!;

    /// <summary>Closes the open panel.</summary>
    [Authored] public Button buttonSettingOpen = null!;

    /// <summary>Where that button goes when the panel opens.</summary>
    [Authored] public SceneObject buttonSettingOpenMovePos = null!;

    [Authored] public Button buttonAutoBattle = null!;

    /// <summary>One switch for each slot of the fleet.</summary>
    [Authored] public List<Button> buttonAutoFleetSlots = [];

    /// <summary>Marks on slots that are being built.</summary>
    [Authored] public List<Text> textAutos = [];

    private readonly List<Image> autoFleetSlots = [];
    private List<Image> imageSwords = [];
    private bool isSettingOpen;
    private bool isDown;
    private float downTimer = holdTime;
    private int downCount;

    private static bool isOn => QXOption.missionAutoBattle;

    protected override void OnCreate()
    {
        imageSwords = sword.sceneObject.GetAllInChildren<Image>(inactive: true);
        for (var i = 0; i < buttonAutoFleetSlots.Count; i++)
        {
            // Each handler needs a copy of its own; a captured i would have the value of Count by
            // the time of a click.
            var slot = i;
            buttonAutoFleetSlots[i].clicked.Add(() => OnClickAutoFleetSlot(slot));
            autoFleetSlots.Add(buttonAutoFleetSlots[i].sceneObject.Find("Panel/Icon")!.Get<Image>()!);
        }
        buttonSettingOpen.clicked.Add(OnClickSettingOpen);
        buttonAutoBattle.clicked.Add(OnClickAutoBattle);
        buttonSettingOpen.sceneObject.position = autoSettingPanel.sceneObject.position;
        buttonSettingOpen.sceneObject.SetActive(false);
        autoSettingPanel.alpha = 0;
        // At alpha 0 the panel is unseen but still active, so it must also let presses through.
        autoSettingPanel.blocksPointer = false;
    }

    protected override void OnStart()
    {
        if (QXBattleSceneMain.isIdle) return;
        var isAllowed = QXWorldData.playerBase.level >= ConfigMisc._.BattleAutoBaseLevelRequire;
        sceneObject.SetActive(isAllowed);
        // Below the required level the stored option is cleared too, or the computer would go on
        // building behind a hidden button.
        if (!isAllowed) QXOption.missionAutoBattle.value = false;
        for (var i = 0; i < autoFleetSlots.Count; i++) autoFleetSlots[i].sceneObject.SetActive(QXOption.autoFleetSlots[i]);
        Apply();
    }

    private void Apply()
    {
        // The battle is told even if the button is hidden; only the drawing depends on its being
        // active.
        QX2BattleMain.instance!.OnAutoBuildChange();
        if (buttonAutoBattle.sceneObject.activeInHierarchy) Refresh();
    }

    private void Refresh()
    {
        text.color = isOn ? on : Color.grey;
        foreach (var image in imageSwords) image.color = isOn ? Color.white : Color.grey;
        Swing();
        for (var i = 0; i < textAutos.Count; i++) textAutos[i].sceneObject.SetActive(isOn && QXOption.autoFleetSlots[i]);
        if (particle == null) return;
        // Play is called only when nothing is emitted, so a change of slots doesn't start the
        // effect again.
        if (!isOn) particle.Stop();
        else if (!particle.isEmitting) particle.Play();
    }

    private void Swing()
    {
        sword.Play("SwordAnimation");
        // Speed 0 freezes the sword in its pose while the option is off.
        sword.speed = isOn ? swordSpeed : 0;
    }

    public void OnClickAutoBattle()
    {
        QXOption.missionAutoBattle.value = !isOn;
        Apply();
    }

    public void OnClickAutoFleetSlot(int idx)
    {
        var option = QXOption.autoFleetSlots[idx];
        option.value = !option;
        // The option converts to its current value, so this already shows the new state.
        autoFleetSlots[idx].sceneObject.SetActive(option);
        Apply();
    }

    public void OnClickSettingOpen()
    {
        isSettingOpen = !isSettingOpen;
        autoSettingPanel.blocksPointer = isSettingOpen;
        var button = buttonSettingOpen.sceneObject;
        var panel = autoSettingPanel.sceneObject;
        // Ends the tweens of an earlier click first; a close still under way would otherwise hide
        // the button after the panel has opened again.
        Tweens.Kill(this);
        button.SetActive(true);
        var goal = isSettingOpen ? buttonSettingOpenMovePos : panel;
        var move = Tweens.MoveX(button, goal.position.x, moveTime).Ease(Ease.Linear).Id(this);
        if (!isSettingOpen) move.OnDone(() => button.SetActive(false));
        // On opening, the button moves for 0.5 seconds and the panel fades in from 0.3 to 0.8
        // seconds. On closing, both start at once and end after 0.5 seconds.
        var delay = isSettingOpen ? fadeDelay : 0;
        Tweens.Fade(autoSettingPanel, isSettingOpen ? 1 : 0, moveTime).Delay(delay).Ease(Ease.OutExpo).Id(this);
    }

    public void OnPointerDown(PointerEvent e) => isDown = true;

    public void OnPointerUp(PointerEvent e)
    {
        // The click that would take the switch back doesn't follow.
        if (e.isLost && downCount > 0) OnClickAutoBattle();
        isDown = false;
        downTimer = holdTime;
        downCount = 0;
    }

    /// <summary>
    /// Acts once the press has lasted a second. The panel is toggled, so a long press also closes
    /// an open one.
    /// </summary>
    protected override void OnStep()
    {
        if (!isDown) return;
        downTimer -= Time.step;
        if (downTimer > 0 || downCount > 0) return;
        // Stays at 1 until the release, so one press acts once although downTimer sinks further.
        downCount = 1;
        OnClickSettingOpen();
        // The click that ends the press takes this back.
        OnClickAutoBattle();
    }
}
