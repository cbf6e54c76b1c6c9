using System.Text;

namespace Orrery;

/// <summary>Named colours and styles, written like the lines of a template.</summary>
internal sealed class ThemeKind : ContentKind
{
    protected override string[] extensions => [".styles"];
    internal override Type[] gives => [typeof(Theme)];
    internal override object Read(ContentFile file) => TreeReader.Read(file.path, Encoding.UTF8.GetString(file.ReadBytes()));
    internal override IReadOnlyList<EngineObject> Make(ContentFile file, object read) => [new Theme((TreeText)read)];
}
