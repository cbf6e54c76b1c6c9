namespace Orrery;

/// <summary>All files that the engine doesn't know otherwise: tables, scripts, texts.</summary>
internal sealed class TextKind : ContentKind
{
    protected override string[] extensions => [];
    internal override Type[] gives => [typeof(TextAsset)];
    internal override object Read(ContentFile file) => file.ReadBytes();
    internal override IReadOnlyList<EngineObject> Make(ContentFile file, object read) => [new TextAsset(file.assetName, (byte[])read)];
}
