namespace Game;

/// <summary>A small part of a card or an info panel that fills itself when it is told what they show.</summary>
public abstract class InfoWidget : Component
{
    private const string message = "MC_Show";

    /// <summary>Has all active widgets at and below an object show an entry of the catalogue.</summary>
    public static void Show(SceneObject root, QX2GenericSource source) => root.Broadcast(message, source);

    public static void Show(SceneObject root, AssembleUnit unit) => root.Broadcast(message, unit);

    /// <summary>Has a click on the widget's own button, if it has one, answered.</summary>
    protected void OnClick(Action handler) => sceneObject.Get<Button>()?.clicked.Add(handler);

    protected static void PlayClick() => QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);

    protected static string Describe(SkillInfo skill, bool showName) => skill.ToInfoText(
        showAttrDetail: false, out _, showName, showRemarkMode: 0, showQualityColor: false, showHighlight: false, showCate: false,
        showLevel: 1);

    /// <summary>Answers a click with a text beside the widget.</summary>
    /// <param name="height">In half heights of the widget, from its middle.</param>
    protected void Explain(string text, float height = 1, float distance = 0)
    {
        PlayClick();
        KestPopupFixWidthWindow.ShowMsg(text,
            KestPopupWindowHelper.GetPopupScreenPoint(sceneObject.uiRect!, new Vector2(0, height), distance));
    }

    protected void ExplainAbove(string text) => Explain(text, distance: 50);

    protected void ExplainBelow(string text) => Explain(text, height: -1);
}
