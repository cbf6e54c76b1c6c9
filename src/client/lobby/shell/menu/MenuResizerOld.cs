namespace Game;

/// <summary>A menu that first widens and then rises.</summary>
public sealed class MenuResizerOld : SlidingMenu
{
    /// <summary>The share of the way in which it widens.</summary>
    private const float widening = 0.4f;

    [Authored] public float moveY = 865;
    [Authored] public float sizeXMax = 600;
    [Authored] public float sizeXMin = 400;

    public MenuResizerOld() => duration = 0.5f;

    private protected override void Place(float openness)
    {
        rect.offsetMax = new Vector2(float.Lerp(sizeXMin, sizeXMax, Math.Min(openness / widening, 1)), rect.offsetMax.y);
        rect.anchoredPosition = new Vector2(rect.anchoredPosition.x, Math.Max(openness - widening, 0) / (1 - widening) * moveY);
    }
}
