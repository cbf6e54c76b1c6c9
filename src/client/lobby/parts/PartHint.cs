namespace Game;

/// <summary>The small window in which a row or an icon of a part explains itself.</summary>
internal static class PartHint
{
    private const float distance = 25;

    internal static Vector2 PointAbove(SceneObject element) =>
        KestPopupWindowHelper.GetPopupScreenPoint(element.uiRect!, new Vector2(0, 1), distance);

    internal static void ShowAbove(SceneObject element, string text) => Show(text, PointAbove(element));

    /// <summary>Without a text there is neither window nor sound.</summary>
    internal static void Show(string text, Vector2 point)
    {
        if (text == "") return;
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        KestPopupFixWidthWindow.ShowMsg(text, point);
    }

    /// <summary>The explanation of an attribute; empty when it has none.</summary>
    internal static string Describe(string attribute, params object[] values) =>
        Numbers.Format(KestLocalization.GetEmptyIfNull(KestLocalization.Core, "AttributeDesc", attribute), values);
}
