namespace Orrery;

/// <summary>Sounds, short ones as WAV and music as OGG.</summary>
internal sealed class SoundKind : ContentKind
{
    protected override string[] extensions => [".wav", ".ogg"];
    internal override Type[] gives => [typeof(AudioClip)];
    internal override object Read(ContentFile file) => AudioClip.Read(file.ReadBytes(), file.assetName);
    internal override IReadOnlyList<EngineObject> Make(ContentFile file, object read) => [(AudioClip)read];
}
