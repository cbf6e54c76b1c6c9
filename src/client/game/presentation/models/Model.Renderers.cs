namespace Game;

/// <content>What draws a model and the models that follow it.</content>
public partial class Model
{
    /// <summary>Adds the renderers of this model and of those that follow it.</summary>
    public List<Renderer> GetModelRenderer(List<Renderer>? list)
    {
        list ??= [];
        list.AddRange(modelRenderers);
        foreach (var model in childModels) model.GetModelRenderer(list);
        return list;
    }

    public List<SpriteRenderer> GetModelSpriteRenderer(List<SpriteRenderer>? list)
    {
        list ??= [];
        foreach (var renderer in modelRenderers)
            if (renderer is SpriteRenderer sprite) list.Add(sprite);
        foreach (var model in childModels) model.GetModelSpriteRenderer(list);
        return list;
    }

    public Renderer[] GetModelRendererArray() => [.. GetModelRenderer(null)];
    public SpriteRenderer[] GetModelSpriteRendererArray() => [.. GetModelSpriteRenderer(null)];
}
