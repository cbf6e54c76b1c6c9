namespace Orrery;

/// <summary>
/// Draws the pictures and materials of templates for a moment, too faintly to be seen. The device then has their pixels and programs,
/// and no later frame has to wait for them.
/// </summary>
public sealed class Rehearsal : Component
{
    private const int frames = 2;
    private static readonly Color faint = Color.white.WithAlpha(0.004f);

    private readonly HashSet<(Sprite?, Material?)> shown = [];
    private int left = frames;

    /// <summary>Null without a window, where there is nothing to get ready.</summary>
    public static Rehearsal? Begin() => Drawing.hasDevice ? new SceneObject(nameof(Rehearsal)).Add<Rehearsal>() : null;

    public void Show(SceneObject template)
    {
        foreach (var renderer in template.GetAllInChildren<Renderer>(inactive: true))
        {
            if (renderer is SpriteRenderer { sprite: not null } picture) Show(picture.sprite, picture.material, picture.bounds.extents * 2);
            else if (renderer is ParticleSystem { sprite: not null } particles)
                Show(particles.sprite, particles.material, particles.sprite.size);
        }
    }

    public void Show(Material material)
    {
        var renderer = NewPlace().Add<MeshRenderer>();
        (renderer.mesh, renderer.material) = (Mesh.Quad(100, 100), material);
        renderer.mesh.colors = [faint, faint, faint, faint];
    }

    /// <summary>Opens the fonts that a text needs.</summary>
    public void Show(string text)
    {
        var letters = NewPlace().Add<TextMesh>();
        (letters.text, letters.color) = (text, faint);
        letters.bold = true;
    }

    private void Show(Sprite sprite, Material? material, Vector2 size)
    {
        if (!shown.Add((sprite, material))) return;
        var renderer = NewPlace().Add<SpriteRenderer>();
        (renderer.sprite, renderer.material) = (sprite, material);
        (renderer.size, renderer.color) = (size, faint);
    }

    private SceneObject NewPlace() => new("Place", sceneObject);

    protected override void OnStep()
    {
        if (left-- == 0) Destroy(sceneObject);
    }
}
