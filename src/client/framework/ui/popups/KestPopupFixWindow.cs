namespace Game;

/// <summary>A window of one size, at a point of the screen.</summary>
public sealed class KestPopupFixWindow : PopupWindow<KestPopupFixWindow>
{
    public static void ShowMsg(string msg, Vector2 position, float showTime = 0) => inst.Living()?.Show(msg, position, showTime);

    protected override void Place(Vector2 point, Vector2 textSize) => sceneObject.localPosition = point;
}
