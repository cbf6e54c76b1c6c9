namespace Game;

/// <summary>Base of the windows that are as large as their text and stand to the upper right of a point of the screen.</summary>
public abstract class FixWidthWindow<T> : PopupWindow<T> where T : FixWidthWindow<T>
{
    public static void ShowMsg(string msg, Vector2 position) => inst.Living()?.Show(msg, position);

    protected override void Place(Vector2 point, Vector2 textSize)
    {
        sceneObject.uiRect!.size = textSize + margin;
        sceneObject.localPosition = point + textSize / 2;
    }
}
