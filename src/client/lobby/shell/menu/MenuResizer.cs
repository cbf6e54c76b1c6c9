namespace Game;

/// <summary>A menu that slides in from the left edge.</summary>
public sealed class MenuResizer : SlidingMenu
{
    /// <summary>The menu's place when it is open.</summary>
    [Authored] public float maxX;

    private protected override bool heedsTouches => value > fullyOpen;

    private protected override void Place(float openness) =>
        rect.anchoredPosition = new Vector2(float.Lerp(-rect.width, maxX, openness), rect.anchoredPosition.y);

    private protected override bool Spares(SceneObject touched) => touched.tag.Contains("InputBlock") || base.Spares(touched);
}
