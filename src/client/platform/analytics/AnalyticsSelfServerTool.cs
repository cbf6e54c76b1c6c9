namespace Game;

/// <summary>Tells the analytics server again and again that the player is there, while he is logged in.</summary>
public sealed class AnalyticsSelfServerTool : Component
{
    private const float period = 15;

    private AnalyticsSelfServer? analytics;
    private float timer;

    public void Init(AnalyticsSelfServer analytics) => this.analytics = analytics;

    protected override void OnStep()
    {
        if (analytics is not { login: true })
        {
            timer = 0;
            return;
        }
        timer -= Time.unscaledStep;
        if (timer > 0) return;
        timer = period;
        analytics.Online();
    }
}
