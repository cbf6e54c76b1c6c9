/*
 * Slides one section button between its resting height and a place 220 units lower, and marks
 * selection by a frame sprite, tints and particles. InitState puts it hidden and dim, Show raises
 * it and LightUp brightens it at the end of the rise if it is selected. A press passes the
 * tutorial and WhyLocked before Select switches the other buttons off through the bar and opens
 * the section. Select doesn't touch the look, which follows at the next Show.
 */
namespace Game;

/// <summary>The button of one section of the lobby; the tutorial knows it by the name of its object.</summary>
public sealed class LobbyMainLabelButton : Component
{
    private const float hiddenDepth = 220;
    private const float offAlpha = 0.3f;
    private const float tintDelay = 0.1f;
    private const float lightUpTime = 0.3f;
    private const float dimTime = 0.1f;

    [Authored] public LobbyMainLabel mainLabel;
    [Authored] public Text textLabel = null!;
    [Authored] public Image imageLight = null!;
    [Authored] public Image imageIcon = null!;
    [Authored] public Image imageFrame = null!;
    [Authored] public Sprite spriteOn = null!;
    [Authored] public Sprite spriteOff = null!;

    /// <summary>Plays while the button is selected.</summary>
    [Authored] public ParticleSystem psEffect = null!;

    /// <summary>What shows whether the button is selected, with its alpha in both states.</summary>
    private (Graphic graphic, float on, float off)[] tints = [];

    private float orign;
    private bool shown;

    public bool stateOn { get; internal set; }

    private UIRect rect => sceneObject.uiRect!;

    protected override void OnCreate()
    {
        // The alphas are read before Dim changes them: a text of alpha 0.8 gets 0.8 when on and
        // 0.24 when off, the light 0 when off.
        tints = [TintOf(textLabel, offAlpha), TintOf(imageIcon, offAlpha), TintOf(imageLight, 0)];
        sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);
        imageFrame.sprite = spriteOff;
        // Must come before Sink, which places the button relative to this height.
        orign = rect.anchoredPosition.y;
        Sink();
    }

    private static (Graphic, float, float) TintOf(Graphic graphic, float offShare) =>
        (graphic, graphic.color.a, graphic.color.a * offShare);

    protected override void OnStart() =>
        sceneObject.GetInChildren<ToDoTipsPoint>()?.Show(() => LobbyMainLabelInfo.todoFunc?.Invoke((int)mainLabel) ?? ToDoTipsType.None);

    internal void InitState()
    {
        // A slide still under way would move the button again after Sink has placed it.
        Tweens.Kill(this);
        stateOn = mainLabel == LobbyMainLabelInfo.curMainLabel;
        imageFrame.sprite = stateOn ? spriteOn : spriteOff;
        Sink();
        Dim();
        shown = false;
    }

    internal void TurnOff()
    {
        if (!stateOn) return;
        stateOn = false;
        psEffect.Stop();
        foreach (var tint in tints) Fade(tint.graphic, tint.off, dimTime);
    }

    public void Show(float time, float delay)
    {
        if (shown) return;
        shown = true;
        imageFrame.sprite = stateOn ? spriteOn : spriteOff;
        // A selected button keeps its present tints; if InitState dimmed them, LightUp restores
        // them after the rise.
        if (!stateOn) Dim();
        MoveTo(orign, time, delay).OnDone(LightUp);
    }

    public void Hide(float time, float delay)
    {
        if (!shown) return;
        shown = false;
        MoveTo(orign - hiddenDepth, time, delay);
    }

    private Tween MoveTo(float y, float time, float delay)
    {
        Tweens.Kill(this);
        return Tweens.MoveAnchoredY(rect, y, time).Delay(delay).Unscaled().Id(this);
    }

    private void Sink() => rect.anchoredPosition = new Vector2(rect.anchoredPosition.x, orign - hiddenDepth);

    private void Dim()
    {
        psEffect.Stop();
        foreach (var (graphic, _, off) in tints)
        {
            // A fade still waiting or running would overwrite the colour set here.
            Tweens.Kill(graphic);
            graphic.color = graphic.color.WithAlpha(off);
        }
    }

    private void LightUp()
    {
        // The selection can change during the rise, so it is tested again at its end.
        if (!stateOn) return;
        psEffect.Play();
        foreach (var tint in tints) Fade(tint.graphic, tint.on, lightUpTime);
    }

    private static void Fade(Graphic graphic, float alpha, float time)
    {
        Tweens.Kill(graphic);
        Tweens.Fade(graphic, alpha, time).Delay(tintDelay).Unscaled();
    }

    private void OnClick()
    {
        if (GlobalTutorial.TestWindowDisable(name, rect)) return;
        if (WhyLocked() is { } reason) QXUIUtils.Refuse(reason, rect);
        else if (!stateOn) Select();
    }

    /// <summary>
    /// Gives the message to show, or null for an open section. The guild needs either a positive
    /// permission or the level, so a permission of 1 opens it at any level.
    /// </summary>
    private string? WhyLocked() => LobbyMainLabelInfo.PageOf(mainLabel) switch
    {
        "Base" when !KestLuaClient.Invoke<int, bool>("ColonyList.IsUnlock", 1) =>
            KestLocalization.FormatSceneType("Msg", "EarthPermissionFailed", ConfigMisc._.BaseModeOpenLevelCondition.value),
        "Guild" when QXWorldData.permissions["Guild"] <= 0 && QXWorldData.playerBase.level < ConfigMisc._.GuildModeOpenLevelCondition =>
            KestLocalization.FormatSceneType("Msg", "LevelRequire", ConfigMisc._.GuildModeOpenLevelCondition.value),
        _ => null,
    };

    private void Select()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClickHouse);
        // Set before the page manager is called, so that PageChangeCheck finds this button already
        // on and does nothing.
        stateOn = true;
        LobbyMainLabelBar.instance!.OnStateOff(this);
        QXLobbyMain.pageManager.ShowMainLabel(mainLabel);
    }
}
