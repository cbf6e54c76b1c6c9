namespace Game;

/// <summary>Spreads a rectangle over the whole canvas, as backgrounds need it.</summary>
public sealed class KestUIScreenAdjustForceFull : Component
{
    [Authored] public float offsetX;
    [Authored] public float offsetY;

    protected override void OnStart()
    {
        var rect = sceneObject.uiRect!;
        rect.anchorMin = rect.anchorMax = new Vector2(0.5f, 0.5f);
        rect.size = KestUICanvasRoot.SizeDelta() + new Vector2(offsetX, offsetY);
        rect.anchoredPosition = Vector2.zero;
    }
}
