/*
 * Draws a text at its scene object through one TextLayout, which holds most of the properties
 * itself, while the font size is worked out here and must be handed over before each measuring or
 * drawing.
 */
namespace Orrery;

/// <summary>Shows a text in the world.</summary>
public sealed class TextMesh : Renderer, IColored
{
    private readonly TextLayout layout = new() { wrap = false, anchor = Anchor.MiddleCenter };

    [Authored] public string text { get => layout.text; set => layout.text = value ?? ""; }
    [Authored] public Font font { get => layout.font; set => layout.font = value; }
    [Authored] public bool bold { get => layout.bold; set => layout.bold = value; }
    [Authored] public int fontSize { get; set; } = 42;

    /// <summary>World units for ten pixels of the font size.</summary>
    [Authored] public float characterSize { get; set; } = 10;

    [Authored] public Color color { get; set; } = Color.white;

    /// <summary>The point of the text that lies on its object.</summary>
    [Authored] public Anchor anchor { get => layout.anchor; set => layout.anchor = value; }

    public override Bounds bounds
    {
        get
        {
            SetSize();
            // The anchor counts row by row in threes: column 0 puts the middle half a width to the
            // right of the object, row 0 moves it by minus half a height, and 1 leaves it centred.
            var (column, row) = ((int)anchor % 3, (int)anchor / 3);
            var size = new Vector2(layout.preferredWidth, layout.preferredHeight);
            return BoundsOf(new Vector2(size.x * (1 - column) / 2, size.y * (row - 1) / 2), size / 2);
        }
    }

    internal override void Draw(QuadBatch batch)
    {
        SetSize();
        batch.Place(sceneObject);
        layout.Draw(batch, color, material);
    }

    private void SetSize() => layout.fontSize = fontSize * characterSize / 10;
}
