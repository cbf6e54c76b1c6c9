namespace Game;

/// <summary>The game's guide, which tells the analytics of each stage that is asked for, and shows none again that has been dismissed.</summary>
public sealed class GameUIGuide : KestUIGuide
{
    private const string dismissed = "Skip:";

    /// <summary>The stage that was asked for last; the skip button belongs to it.</summary>
    private string newest = "";

    public static bool IsDismissed(string stageName) => QXWorldData.userState.tutorial.Contains(FlagOf(stageName));

    /// <summary>Ends a stage for good, and with it those that lead to the same mission or begin with the same words.</summary>
    public static void Dismiss(string stageName) => DataAPI.UserState_TutorialAdd(FlagOf(stageName));

    protected override void OnCreate()
    {
        buttonSkip.clicked.Add(() => Dismiss(newest));
        base.OnCreate();
    }

    public override void Show_(string stageName, Action? onComplete)
    {
        if (IsDismissed(stageName)) return;
        newest = stageName;
        base.Show_(stageName, onComplete);
        KestAppTool.AnalyticsEvent($"tutorial_guide_stage_{stageName}", "tutorial", "1");
    }

    private static string FlagOf(string stageName)
    {
        var stage = KestUIGuideInfo.GetStage(stageName);
        if (stage?.showCondition is { questMainId: >= 0 } way) return dismissed + TutorialStateName.QuestMain + Numbers.Text(way.questMainId);
        return dismissed + (stage?.items.FirstOrDefault()?.mask?.textKey is { Length: > 0 } words ? words : stageName);
    }
}
