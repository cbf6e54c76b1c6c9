namespace Orrery;

/// <summary>One kind of content file: what threads read out of it, and which assets the main thread makes of that.</summary>
internal abstract class ContentKind
{
    private static readonly ContentKind text = new TextKind();
    private static readonly ContentKind[] others =
        [new PictureKind(), new SoundKind(), new TemplateKind(), new SceneKind(), new ShaderKind(), new MaterialKind(), new ThemeKind()];

    private static readonly Dictionary<string, ContentKind> byExtension =
        others.SelectMany(kind => kind.extensions, (kind, extension) => (extension, kind)).ToDictionary(StringComparer.OrdinalIgnoreCase);

    internal static ContentKind Of(string path) => byExtension.GetValueOrDefault(Path.GetExtension(path), text);

    protected abstract string[] extensions { get; }

    /// <summary>The classes of the assets that such a file gives.</summary>
    internal abstract Type[] gives { get; }

    /// <summary>The slow part, on any thread.</summary>
    internal abstract object Read(ContentFile file);

    /// <summary>Makes all assets of the file, the file's own first, then its parts.</summary>
    internal abstract IReadOnlyList<EngineObject> Make(ContentFile file, object read);

    internal bool Gives(Type wanted) => gives.Any(wanted.IsAssignableFrom);
}
