/*
 * Reads an SVG's notes together with its texture on any thread, then makes the sprites that the
 * notes describe.
 */
namespace Orrery;

/// <summary>Pictures: each gives a texture and its sprites.</summary>
internal sealed class PictureKind : ContentKind
{
    protected override string[] extensions => [".svg", ".png"];
    internal override Type[] gives => [typeof(Texture), typeof(Sprite)];

    internal override object Read(ContentFile file)
    {
        var bytes = file.ReadBytes();
        // The notes come first because decoding needs their repeats and sharpness. A PNG gets the
        // defaults, which lead to one sprite over the whole texture.
        var notes = file.path.EndsWith(".svg", StringComparison.OrdinalIgnoreCase) ? SpriteNotes.Read(bytes) : new SpriteNotes();
        return (Texture.FromFile(file.assetName, bytes, notes.repeats, notes.sharpness), notes);
    }

    internal override IReadOnlyList<EngineObject> Make(ContentFile file, object read)
    {
        var (texture, notes) = ((Texture, SpriteNotes))read;
        // The spread runs the lazy sequence of MakeSprites just once.
        return [texture, .. notes.MakeSprites(texture)];
    }
}
