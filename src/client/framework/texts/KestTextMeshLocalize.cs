namespace Game;

/// <summary>Fills a text in the world in the active language.</summary>
public class KestTextMeshLocalize : LocalizedText
{
    private TextMesh mesh = null!;

    private protected override string shownText { get => mesh.text; set => mesh.text = value; }
    private protected override Font font { get => mesh.font; set => mesh.font = value; }
    private protected override int fontSize { get => mesh.fontSize; set => mesh.fontSize = value; }

    protected override void OnCreate()
    {
        mesh = sceneObject.Get<TextMesh>()!;
        base.OnCreate();
    }
}
