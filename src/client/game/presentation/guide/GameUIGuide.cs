namespace Game;

/// <summary>The game's guide, which tells the analytics of each stage that is asked for.</summary>
public sealed class GameUIGuide : KestUIGuide
{
    public override void Show_(string stageName, Action? onComplete)
    {
        base.Show_(stageName, onComplete);
        KestAppTool.AnalyticsEvent($"tutorial_guide_stage_{stageName}", "tutorial", "1");
    }
}
