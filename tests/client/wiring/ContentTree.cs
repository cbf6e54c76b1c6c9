namespace ClientTests;

/// <summary>The objects of one template or scene file, as they are before the game begins with them.</summary>
internal sealed record ContentTree(string file, SceneObject[] objects, bool isScene)
{
    internal IEnumerable<Component> components => objects.SelectMany(each => each.components);

    /// <summary>All but the templates that others build on: what those leave open is seen where they are used.</summary>
    internal static ContentTree[] LoadFinished()
    {
        var templates = Assets.LoadAll<SceneObject>("").ToDictionary(root => ContentFile.OriginOf(root)!);
        var scenes = Assets.scenes.Distinct().ToArray();
        var used = templates.Keys.Concat(scenes).SelectMany(file => UsedBy(TextOf(file).roots)).ToHashSet(StringComparer.OrdinalIgnoreCase);
        return
        [
            .. templates.Where(each => !used.Contains(Path.ChangeExtension(each.Key.path, null)))
            .Select(each => Of(each.Key, [each.Value])),
            .. scenes.Select(file => Of(file, new TreeBuilder(TextOf(file)).Build())),
        ];
    }

    internal string PlaceOf(Component component) => $"{file}: {component.sceneObject.path}";

    private static ContentTree Of(ContentFile file, List<SceneObject> roots) =>
        new(file.path, [.. roots.SelectMany(ScreenPath.TreeOf)], file.kind is SceneKind);

    private static TreeText TextOf(ContentFile file) => (TreeText)file.Peek()!;

    private static IEnumerable<string> UsedBy(List<ObjectText> lines) =>
        lines.SelectMany(line => line.fields).Where(field => field.name == "use").Select(field => field.value).OfType<WordText>()
            .Select(word => word.text).Concat(lines.SelectMany(line => UsedBy(line.children)));
}
