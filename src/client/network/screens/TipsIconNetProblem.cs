namespace Game;

/// <summary>A small sign: white while answers are slow, red while the connection or the login is lost.</summary>
public sealed class TipsIconNetProblem : Component
{
    [Authored] public SceneObject icon = null!;

    private Image imageIcon = null!;

    /// <summary>The sign shows above 1; the worse the trouble, the faster it grows.</summary>
    private float timer;

    private static bool isHidden => !GameClient.exists || (Common.isInBattle && QXBattle.gameMode == QXGameMode.Tutorial);

    /// <summary>How fast the timer grows while the player is logged in.</summary>
    private static float waitingRate =>
        GameClient.ANRequestManager.inRspWaiting
            ? 0.2f
            : GameClient.ANRequestManager.inRspWaiitingAndManyTask || GameClient.isInWaiting ? 1 : 0;

    protected override void OnCreate() => imageIcon = icon.Get<Image>()!;

    protected override void OnStep()
    {
        if (isHidden)
        {
            icon.SetActive(false);
            return;
        }
        var isOnline = GameClient.isConnectionOK && GameClient.isLoginOK;
        var rate = isOnline ? waitingRate : 3;
        timer = rate == 0 ? 0 : timer + rate * Time.unscaledStep;
        imageIcon.color = isOnline ? Color.white : Color.red;
        icon.SetActive(timer > 1);
    }
}
