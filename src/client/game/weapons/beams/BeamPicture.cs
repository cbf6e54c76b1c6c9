namespace Game;

/// <summary>
/// The layers of a beam, which reach ahead of its object; their pictures repeat and run along it, every second one backwards.
/// </summary>
internal sealed class BeamPicture
{
    private const float standardLength = 100;
    private const float backwards = -1.5f;

    private readonly List<MeshRenderer> layers;
    private readonly float width, textureLength, textureSpeed;
    private readonly Color color;
    private float way;

    /// <param name="defaultSpeed">How fast the pictures run where the model's table doesn't say.</param>
    internal BeamPicture(Model model, float width, Color color, float defaultSpeed)
    {
        layers = model.sceneObject.GetAllInChildren<MeshRenderer>();
        this.width = width;
        this.color = color;
        var param = model.infoModel!.param;
        (textureLength, textureSpeed) = (param.GetFloat("textureLength", standardLength), param.GetFloat("textureSpeed", defaultSpeed));
        foreach (var layer in layers) (layer.mesh = Mesh.Quad(1, 1)).colors = new Color[4];
        Hide();
    }

    /// <summary>For what shall be drawn in the beam's layer.</summary>
    internal Renderer? renderer => layers.FirstOrDefault();

    /// <param name="share">Of its width and its strength, while it comes and goes.</param>
    internal void Show(float length, float share = 1)
    {
        way = (way + Time.step * textureSpeed) % 2;
        for (var i = 0; i < layers.Count; i++)
        {
            layers[i].enabled = true;
            Shape(layers[i].mesh!, length, width / 2 * share, i % 2 == 0 ? way : way * backwards);
            Array.Fill(layers[i].mesh!.colors, color.WithAlpha(share));
        }
    }

    private void Shape(Mesh mesh, float length, float half, float from)
    {
        for (var corner = 0; corner < 4; corner++)
        {
            var (isRight, isEnd) = (corner % 2 == 1, corner > 1);
            mesh.vertices[corner] = new Vector3(isRight ? half : -half, isEnd ? length : 0);
            mesh.uv[corner] = new Vector2(isRight ? 1 : 0, (isEnd ? length / textureLength : 0) - from);
        }
    }

    internal void Hide()
    {
        foreach (var layer in layers) layer.enabled = false;
    }
}
