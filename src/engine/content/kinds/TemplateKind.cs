/*
 * Parses a template's text into a tree on any thread, then lets a TreeBuilder make the objects
 * from it and log what was wrong.
 */
using System.Text;

namespace Orrery;

/// <summary>Trees of objects that are copied into the game.</summary>
internal sealed class TemplateKind : ContentKind
{
    protected override string[] extensions => [".template"];
    internal override Type[] gives => [typeof(SceneObject)];
    internal override object Read(ContentFile file) => TreeReader.Read(file.path, Encoding.UTF8.GetString(file.ReadBytes()));

    internal override IReadOnlyList<EngineObject> Make(ContentFile file, object read)
    {
        var builder = new TreeBuilder((TreeText)read);
        builder.Build();
        // Neither mistake stops the template: both are only reported, and whatever roots were
        // built are returned. For the asset name "Enemies/Bat" the object has to be called "Bat".
        if (builder.roots is not [var root])
            builder.Report(new Place(1, 1), "a template has exactly one object at the beginning of a line");
        else if (root.name != Path.GetFileName(file.assetName))
            builder.Report(new Place(1, 1), $"the object is named like its file, \"{Path.GetFileName(file.assetName)}\"");
        builder.LogMistakes();
        return builder.roots;
    }
}
