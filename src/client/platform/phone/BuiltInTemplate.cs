namespace Game;

/// <summary>Makes objects of the templates that come with the game, which are there before any update.</summary>
internal static class BuiltInTemplate
{
    internal static SceneObject Copy(string path, string name, SceneObject? parent = null)
    {
        var template = KestResourceLoad.LoadAsset<SceneObject>(path) ?? throw new FileNotFoundException($"There is no template {path}");
        var copy = SceneObject.Instantiate(template, parent);
        copy.name = name;
        return copy;
    }
}
