namespace Game;

/// <summary>Fills a text in the world in the active language.</summary>
public class KestTextMeshLocalize : LocalizedText
{
    private TextMesh mesh = null!;

    /// <summary>By how much the font of the language needs another size.</summary>
    public int adjust { get; private set; }

    private protected override string shownText { get => mesh.text; set => mesh.text = value; }
    private protected override Font font { get => mesh.font; set => mesh.font = value; }
    private protected override int fontSize { get => mesh.fontSize; set => mesh.fontSize = value; }

    protected override void OnCreate()
    {
        mesh = sceneObject.Get<TextMesh>()!;
        base.OnCreate();
    }

    private protected override void Resize(int adjust) => this.adjust = adjust;
}
