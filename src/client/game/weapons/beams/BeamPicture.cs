namespace Game;

/// <summary>
/// The layers of a beam, which reach ahead of its object. Their pictures repeat and run along it, every second one backwards; a layer
/// named "Core" is nearly white.
/// </summary>
internal sealed class BeamPicture
{
    private const float standardLength = 100;
    private const float backwards = -1.5f;
    private const float coreWhiteness = 0.8f;

    private readonly List<MeshRenderer> layers;
    private readonly float width, textureLength, textureSpeed;
    private readonly Color color;
    private float way;

    /// <param name="width">With 0 the model's table says it.</param>
    /// <param name="defaultSpeed">How fast the pictures run where the model's table doesn't say.</param>
    internal BeamPicture(Model model, float width, Color color, float defaultSpeed)
    {
        var param = model.infoModel!.param;
        layers = model.sceneObject.GetAllInChildren<MeshRenderer>();
        this.width = width > 0 ? width : param.GetFloat("width");
        this.color = color;
        textureLength = param.GetFloat("textureLength", standardLength);
        textureSpeed = param.GetFloat("textureSpeed", defaultSpeed);
        foreach (var layer in layers)
        {
            layer.mesh = Mesh.Quad(1, 1);
            layer.mesh.colors = new Color[4];
        }
        Hide();
    }

    /// <summary>For what shall be drawn in the beam's layer.</summary>
    internal Renderer? renderer => layers.FirstOrDefault();

    /// <param name="share">Of its width.</param>
    internal void Show(float length, float share, float alpha = 1)
    {
        way = (way + Time.step * textureSpeed) % 2;
        for (var i = 0; i < layers.Count; i++)
        {
            var from = i % 2 == 0 ? way : way * backwards;
            Shape(layers[i], length, share, alpha, new Rect(0, -from, 1, length / textureLength));
        }
    }

    /// <summary>Stretches one part of the pictures over the whole length.</summary>
    internal void ShowFrame(float length, float share, Rect frame)
    {
        foreach (var layer in layers) Shape(layer, length, share, alpha: 1, frame);
    }

    private void Shape(MeshRenderer layer, float length, float share, float alpha, Rect part)
    {
        var mesh = layer.mesh!;
        var half = width / 2 * share;
        // The length is one of the world, however large the ship is drawn.
        var end = length / layer.sceneObject.worldScale.y;
        for (var corner = 0; corner < 4; corner++)
        {
            var isRight = corner % 2 == 1;
            var isEnd = corner > 1;
            mesh.vertices[corner] = new Vector3(isRight ? half : -half, isEnd ? end : 0);
            mesh.uv[corner] = new Vector2(part.x + (isRight ? part.width : 0), part.y + (isEnd ? part.height : 0));
        }
        var tint = layer.sceneObject.name == "Core" ? Color.Lerp(color, Color.white, coreWhiteness) : color;
        Array.Fill(mesh.colors, tint.WithAlpha(alpha));
        layer.enabled = true;
    }

    internal void Hide()
    {
        foreach (var layer in layers) layer.enabled = false;
    }
}
