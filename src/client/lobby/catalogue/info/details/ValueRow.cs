namespace Game;

/// <summary>One value of a unit, in its child Value; a press tells more.</summary>
public abstract class ValueRow : InfoWidget, IPointerDown
{
    private const float readingTime = 60;

    protected string info = "";

    protected Text textValue => TextOf("Value");

    public void OnPointerDown(PointerEvent e)
    {
        PlayClick();
        if (info != "") KestPopupTextWindow.ShowMsg(info, e.position, readingTime);
    }

    protected Text TextOf(string child) => sceneObject.Find(child)!.Get<Text>()!;

    /// <summary>Shows a value with what a press tells of it; null leaves all as it is.</summary>
    protected void ShowValue((int value, string info)? row)
    {
        if (row is { } known) (textValue.text, info) = ($"{known.value}", known.info);
    }

    protected static (int, string) ScoreOf(Unit unit) => (unit.score, $"{KestLocalization.Get("Score")} {unit.score}");
}
