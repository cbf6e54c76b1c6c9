namespace Orrery;

/// <summary>A sprite in a rectangle, or a plain colour without one.</summary>
public sealed class Image : Graphic
{
    [Authored] public Sprite? sprite { get; set => SetContent(ref field, value); }
    [Authored] public ImageKind kind { get; set => SetContent(ref field, value); }

    /// <summary>How much of a filled image is seen, from 0 to 1.</summary>
    [Authored] public float fillAmount { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    [Authored] public FillKind fill { get; set; }

    /// <summary>Fills from the right, from the top or counter-clockwise.</summary>
    [Authored] public bool fillsBackwards { get; set; }

    /// <summary>Keeps the sprite's proportions inside the rectangle.</summary>
    [Authored] public bool keepsAspect { get; set; }

    /// <summary>A sprite in place of the own one, as long as a control shows its state by it.</summary>
    internal Sprite? stateSprite { get; set; }

    private Sprite? shownSprite => stateSprite.Living() ?? sprite;

    /// <summary>Makes the rectangle as large as the sprite.</summary>
    public void UseSpriteSize()
    {
        if (sprite != null) uiRect.size = sprite.size;
    }

    internal override float PreferredLength(int axis)
    {
        if (sprite == null) return 0;
        if (kind is ImageKind.Simple or ImageKind.Filled) return sprite.size.Along(axis);
        return axis == 0 ? sprite.border.left + sprite.border.right : sprite.border.bottom + sprite.border.top;
    }

    internal override void Draw(QuadBatch batch, Rect place, Color shown)
    {
        var picture = shownSprite;
        if (picture != null && keepsAspect) place = Fitted(place, picture.size);
        batch.Use(picture == null ? null : picture.texture, material);
        var part = picture == null ? new Rect(0, 0, 1, 1) : picture.rect;
        if (kind == ImageKind.Filled) ImageFill.Draw(batch, this, place, part, picture == null ? Texture.white : picture.texture, shown);
        else if (kind == ImageKind.Sliced && picture != null) batch.AddSliced(picture, place, shown);
        else if (kind == ImageKind.Tiled && picture != null) Tile(batch, picture, place, shown);
        else batch.Add(place, part, shown);
    }

    private static Rect Fitted(Rect place, Vector2 size)
    {
        var factor = Math.Min(place.width / size.x, place.height / size.y);
        var fitted = size * factor;
        return new Rect(place.center.x - fitted.x / 2, place.center.y - fitted.y / 2, fitted.x, fitted.y);
    }

    private static void Tile(QuadBatch batch, Sprite picture, Rect place, Color shown)
    {
        var tile = picture.size;
        for (var y = place.yMin; y < place.yMax; y += tile.y)
            for (var x = place.xMin; x < place.xMax; x += tile.x)
            {
                var (width, height) = (Math.Min(tile.x, place.xMax - x), Math.Min(tile.y, place.yMax - y));
                var part = new Rect(picture.rect.x, picture.rect.y, picture.rect.width * width / tile.x,
                    picture.rect.height * height / tile.y);
                batch.Add(new Rect(x, y, width, height), part, shown);
            }
    }
}
