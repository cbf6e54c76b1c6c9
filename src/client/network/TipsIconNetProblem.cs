namespace Game;

/// <summary>A small sign: white while answers are slow, red while the connection or the login is lost.</summary>
public sealed class TipsIconNetProblem : Component
{
    // How fast the timer grows: while an action is unanswered, while anything else is, and without a login.
    private const float actionRate = 0.2f;
    private const float waitingRate = 1;
    private const float offlineRate = 3;

    [Authored] public SceneObject icon = null!;

    private Image imageIcon = null!;

    /// <summary>The sign shows above 1; the worse the trouble, the faster it grows.</summary>
    private float timer;

    private static bool isHidden => !GameClient.exists || (Common.isInBattle && QXBattle.gameMode == QXGameMode.Tutorial);

    protected override void OnCreate() => imageIcon = icon.Get<Image>()!;

    protected override void OnStep()
    {
        if (isHidden)
        {
            icon.SetActive(false);
            return;
        }
        var isOnline = GameClient.isConnectionOK && GameClient.isLoginOK;
        var rate = isOnline ? OnlineRate() : offlineRate;
        timer = rate == 0 ? 0 : timer + rate * Time.unscaledStep;
        imageIcon.color = isOnline ? Color.white : Color.red;
        icon.SetActive(timer > 1);
    }

    private static float OnlineRate()
    {
        var actions = GameClient.ANRequestManager;
        if (actions.inRspWaiting) return actionRate;
        return actions.inRspWaiitingAndManyTask || GameClient.isInWaiting ? waitingRate : 0;
    }
}
