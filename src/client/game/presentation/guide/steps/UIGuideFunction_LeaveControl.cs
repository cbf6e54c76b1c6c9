namespace Game;

/// <summary>Ends a step when the game tells that what "key" names has happened.</summary>
public sealed class UIGuideFunction_LeaveControl : KestUIGuideFunction
{
    static UIGuideFunction_LeaveControl() => Engine.OnReset(conditionSet.Clear);

    /// <summary>The keys of what has happened since the step was shown.</summary>
    public static HashSet<string> conditionSet { get; } = [];

    public override void Show(KestUIGuideFocus[] focus)
    {
        base.Show(focus);
        conditionSet.Clear();
    }

    public override bool LeaveCondition() => conditionSet.Contains(infoFunction.GetStr("key", ""));
}
