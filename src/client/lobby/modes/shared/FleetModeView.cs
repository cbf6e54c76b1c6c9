namespace Game;

/// <summary>The view of one fleet of a mode; it is closed while the server settles the week.</summary>
public abstract class FleetModeView : KestView
{
    /// <summary>The seconds after which the view looks at its fleet again.</summary>
    protected const float refreshInterval = 0.5f;

    private const string settleMessage = "ServerStateWeekGenericSettleChange";
    private const float buttonsStart = 500;
    private const float buttonsTime = 0.3f;

    [Authored] public CanvasGroup canvasGroup = null!;

    /// <summary>Hears of the fleet by framework messages.</summary>
    [Authored] public SceneObject? panelRank;
    [Authored] public SceneObject goStateSettle = null!;
    [Authored] public Button buttonHelp = null!;

    protected readonly KestRepeatExecutor reUpdate = new(unscaledTime: true, KestRepeatExecutor.CatchUpMode.Simple);

    public bool shown { get; private set; } = true;

    /// <summary>The type of the mode's UI texts, which has a HelpTitle and a HelpMsg.</summary>
    protected abstract string textType { get; }

    public abstract void Init(int fleetId);

    public abstract void _SetState_InSettle();

    protected abstract void OnSettleEnd();

    public void Show(float time)
    {
        if (shown) return;
        shown = true;
        sceneObject.SetActive(true);
        canvasGroup.alpha = time > 0 ? 0 : 1;
        FadeTo(1, time);
    }

    public void Hide(float time)
    {
        if (!shown) return;
        shown = false;
        if (time > 0) FadeTo(0, time).OnDone(() => sceneObject.SetActive(false));
        else sceneObject.SetActive(false);
    }

    public override void OnMessage(IKestMessage message)
    {
        if (message.name != settleMessage) return;
        if (message.body is true) _SetState_InSettle();
        else OnSettleEnd();
    }

    protected override void OnCreate() => buttonHelp.clicked.Add(() => QXUIUtils.ShowHelp(textType));

    protected override void OnEnable() => RegisterMessage(settleMessage);

    protected override void OnDisable() => RemoveMessage(settleMessage);

    /// <summary>A view that is on its way out takes no more clicks.</summary>
    protected Tween FadeTo(float alpha, float time)
    {
        Tweens.Kill(canvasGroup);
        canvasGroup.blocksPointer = alpha > 0;
        return Tweens.Fade(canvasGroup, alpha, time).Unscaled();
    }

    protected void TellRank(string name, object? body = null) => panelRank.Living()?.Broadcast("MC_OnMessage", new KestMessage(name, body));

    /// <summary>Brings a panel of buttons in from the right.</summary>
    protected static void SlideIn(UIRect buttons)
    {
        Tweens.Kill(buttons);
        buttons.anchoredPosition = buttons.anchoredPosition with { x = buttonsStart };
        Tweens.MoveAnchoredX(buttons, 0, buttonsTime).Unscaled();
    }
}
