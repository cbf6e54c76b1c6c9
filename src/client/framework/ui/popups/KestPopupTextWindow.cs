namespace Game;

/// <summary>A window as large as its text, above a point of the screen.</summary>
public sealed class KestPopupTextWindow : PopupWindow<KestPopupTextWindow>
{
    private const float usualTime = 3;

    public static void ShowMsg(string msg, Vector2 position, float showTime = 0) => inst.Living()?.Show(msg, position, showTime);

    public static void ShowMsgWithKey(string msgKey, Vector2 position, float showTime = 0) =>
        ShowMsg(KestLocalization.GetScene("Msg", msgKey), position, showTime);

    /// <summary>Above the element that was pressed last.</summary>
    public static void ShowMsgWithKey(string msgKey) => ShowMsgWithKey(msgKey, AboveSelected(), usualTime);

    private static Vector2 AboveSelected()
    {
        var element = PointerEvents.selected;
        if (element == null) return new Vector2(Screen.width / 2, Screen.height * 0.25f);
        return element.uiRect != null ? element.uiRect.ToScreen(new Vector2(0, element.uiRect.height / 2)) : element.position;
    }

    /// <summary>Shows a text at the last touch when this frame is over.</summary>
    public IEnumerator<Wait> _ShowMsg(string msg)
    {
        yield return Wait.endOfFrame;
        Show(msg, KestPopupWindowHelper.GetLastScreenPoint(), usualTime);
    }

    protected override void Place(Vector2 point, Vector2 textSize)
    {
        sceneObject.uiRect!.size = textSize + margin;
        sceneObject.localPosition = point + new Vector2(0, (textSize.y + margin.y) / 2);
    }
}
