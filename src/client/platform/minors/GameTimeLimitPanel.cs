namespace Game;

/// <summary>Tells that the time for playing is over, counts down and ends the game; it can't be closed.</summary>
public sealed class GameTimeLimitPanel : Component
{
    private const int countdownSeconds = 15;

    [Authored] public Text textMsg = null!;
    [Authored] public Text textTimer = null!;

    private float timer;

    /// <summary>A countdown that runs goes on, or frequent heartbeats would keep the game open.</summary>
    public void Show(string errMsgText)
    {
        sceneObject.SetActive(true);
        textMsg.text = errMsgText;
        if (timer <= 0) timer = countdownSeconds;
    }

    protected override void OnCreate() => textMsg.text = textTimer.text = "";

    protected override void OnStep()
    {
        if (timer <= 0) return;
        timer -= Time.unscaledStep;
        if (timer <= 0) Engine.Quit();
        else textTimer.text = $"程序将在{(int)MathF.Ceiling(timer)}秒后退出";
    }
}
