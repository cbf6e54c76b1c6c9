namespace Game;

/// <summary>The game's guide, which tells the analytics of each stage that is asked for, and shows none again that the player has skipped.</summary>
public sealed class GameUIGuide : KestUIGuide
{
    private const string skipped = "Skip:";

    /// <summary>The stage that was asked for last; the skip button belongs to it.</summary>
    private string newest = "";

    /// <summary>The stages that lead to the same mission are skipped together.</summary>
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
        var mission = KestUIGuideInfo.GetStage(stageName)?.showCondition?.questMainId ?? -1;
        return skipped + (mission < 0 ? stageName : TutorialStateName.QuestMain + Numbers.Text(mission));
    }
}
