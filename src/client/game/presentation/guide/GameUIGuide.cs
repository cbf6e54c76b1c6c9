namespace Game;

/// <summary>The game's guide, which tells the analytics of each stage that is asked for, and shows none again that the player has skipped.</summary>
public sealed class GameUIGuide : KestUIGuide
{
    private const string skipped = "Skip:";

    /// <summary>The stage that was asked for last; the skip button belongs to it.</summary>
    private string newest = "";

    /// <summary>Stages that lead to the same mission, or begin with the same words, are skipped together.</summary>
    public static bool IsSkipped(string stageName) => QXWorldData.userState.tutorial.Contains(FlagOf(stageName));

    protected override void OnCreate()
    {
        buttonSkip.clicked.Add(() => DataAPI.UserState_TutorialAdd(FlagOf(newest)));
        base.OnCreate();
    }

    public override void Show_(string stageName, Action? onComplete)
    {
        if (IsSkipped(stageName)) return;
        newest = stageName;
        base.Show_(stageName, onComplete);
        KestAppTool.AnalyticsEvent($"tutorial_guide_stage_{stageName}", "tutorial", "1");
    }

    private static string FlagOf(string stageName)
    {
        var stage = KestUIGuideInfo.GetStage(stageName);
        if (stage?.showCondition is { questMainId: >= 0 } way) return skipped + TutorialStateName.QuestMain + Numbers.Text(way.questMainId);
        return skipped + (stage?.items.FirstOrDefault()?.mask?.textKey is { Length: > 0 } words ? words : stageName);
    }
}
