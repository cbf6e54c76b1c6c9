/*
 * Decodes the picture in Read, which may run on any thread, and in Make gives that same texture
 * first and then one sprite built on it.
 */
namespace Orrery;

/// <summary>Pictures: each gives a texture and its sprites.</summary>
internal sealed class PictureKind : ContentKind
{
    protected override string[] extensions => [".svg", ".png"];
    internal override Type[] gives => [typeof(Texture), typeof(Sprite)];
    internal override object Read(ContentFile file) => Texture.FromFile(file.assetName, file.ReadBytes());
    internal override IReadOnlyList<EngineObject> Make(ContentFile file, object read) => [(Texture)read, new Sprite((Texture)read)];
}
