namespace Game;

/// <summary>The short texts with which the start-up's panels and the account's dialogs answer at the place of a click.</summary>
internal static class Hint
{
    private const float seconds = 3;

    internal static void Above(Component element, string text) => Show(element.sceneObject, Vector2.up, text);
    internal static void Over(SceneObject element, string text) => Show(element, Vector2.zero, text);

    /// <summary>Says what is wrong with the player's input, by a key of "UserErrorMsg".</summary>
    internal static void Error(Component element, string key) => Above(element, KestLocalization.GetUI("UserErrorMsg", key));

    internal static void Refusal(Component element, IKestRequest request) => Above(element, RspCodeBasic.GetMsg(request.rspCode));

    private static void Show(SceneObject element, Vector2 side, string text) =>
        KestPopupTextWindow.ShowMsg(text, KestPopupWindowHelper.GetPopupScreenPoint(element.uiRect!, side, 0), seconds);
}
