namespace Game;

/// <summary>Ends a step when "button" is gone, when "targetActive" has come, or after "timeOut" seconds.</summary>
public sealed class UIGuideFunction_ButtonClickOrTimeOut : KestUIGuideFunction
{
    private float shownAt;

    public override void Show(KestUIGuideFocus[] focus)
    {
        base.Show(focus);
        shownAt = Time.unscaledNow;
    }

    public override bool LeaveCondition() =>
        !IsThere("button") || IsThere("targetActive") || Time.unscaledNow - shownAt > infoFunction.GetFloat("timeOut", 5);

    private bool IsThere(string parameter)
    {
        var path = infoFunction.GetStr(parameter, "");
        return path != "" && SceneObject.FindActive(path) != null;
    }
}
