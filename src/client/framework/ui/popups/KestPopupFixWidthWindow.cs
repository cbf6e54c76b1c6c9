namespace Game;

/// <summary>A window as large as its text, to the upper right of a point of the screen; it stays until a touch.</summary>
public sealed class KestPopupFixWidthWindow : PopupWindow<KestPopupFixWidthWindow>
{
    public static void ShowMsg(string msg, Vector2 position) => inst.Living()?.Show(msg, position);

    protected override void Place(Vector2 point, Vector2 textSize)
    {
        sceneObject.uiRect!.size = textSize + margin;
        sceneObject.localPosition = point + textSize / 2;
    }
}
