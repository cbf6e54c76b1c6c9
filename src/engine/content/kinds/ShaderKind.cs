/*
 * Creates the shader from UTF-8 text already in Read, on whichever thread that runs, so that Make
 * has only to hand it over as the single asset.
 */
using System.Text;

namespace Orrery;

/// <summary>Shaders, found by their path below the folder "Shader".</summary>
internal sealed class ShaderKind : ContentKind
{
    protected override string[] extensions => [".glsl"];
    internal override Type[] gives => [typeof(Shader)];
    internal override object Read(ContentFile file) => Shader.FromText(file.assetName, Encoding.UTF8.GetString(file.ReadBytes()));
    internal override IReadOnlyList<EngineObject> Make(ContentFile file, object read) => [(Shader)read];
}
