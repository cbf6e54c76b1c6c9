namespace Game;

/// <summary>A soft light behind a hull.</summary>
public class HaloEffect : Effect
{
    private SpriteRenderer _renderer = null!;

    public bool inPlay => _renderer.enabled;

    protected override void OnCreate() => _renderer = sceneObject.Get<SpriteRenderer>()!;

    /// <summary>Takes the colour with the strength that its template has.</summary>
    public override void Init(Color color, Model? model)
    {
        _renderer.color = color.WithAlpha(_renderer.color.a);
        Play("");
    }

    public override void Play(string playKey) => _renderer.enabled = true;
    public override void Stop() => _renderer.enabled = false;
}
