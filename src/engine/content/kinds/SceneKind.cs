using System.Text;

namespace Orrery;

/// <summary>Scenes; they give no assets, the scene loader takes what was read.</summary>
internal sealed class SceneKind : ContentKind
{
    protected override string[] extensions => [".scene"];
    internal override Type[] gives => [];
    internal override object Read(ContentFile file) => TreeReader.Read(file.path, Encoding.UTF8.GetString(file.ReadBytes()));
    internal override IReadOnlyList<EngineObject> Make(ContentFile file, object read) => [];
}
