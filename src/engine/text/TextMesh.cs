namespace Orrery;

/// <summary>Shows a text in the world.</summary>
public sealed class TextMesh : Renderer
{
    [Authored] public string text { get; set; } = "";
    [Authored] public Font font { get; set; } = Font.normal;
    [Authored] public int fontSize { get; set; } = 42;

    /// <summary>World units for ten pixels of the font size.</summary>
    [Authored] public float characterSize { get; set; } = 10;

    [Authored] public Color color { get; set; } = Color.white;

    /// <summary>The point of the text that lies on its object.</summary>
    [Authored] public Anchor anchor { get; set; } = Anchor.MiddleCenter;

    public override Bounds bounds => new(sceneObject.position, default);

    internal override void Draw(QuadBatch batch) { }
}
