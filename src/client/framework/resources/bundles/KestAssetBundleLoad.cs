/*
 * Loads by file name straight from a Bundle that the caller holds open, and hands XML to its
 * readers with EncryptionMode.None, so it suits only content that is not enciphered. Missing files
 * give null or the default of the type, and loaded assets are not let go here.
 */
using System.Xml;
using static Game.KestFile;

namespace Game;

/// <summary>Reads plain content out of a bundle.</summary>
public static class KestAssetBundleLoad
{
    public static EngineObject? LoadAsset(Bundle bundle, string fileName, Type type) => bundle.Load(type, fileName);
    public static T? LoadAsset<T>(Bundle bundle, string fileName) where T : EngineObject => bundle.Load<T>(fileName);
    public static string? LoadText(Bundle bundle, string fileName) => bundle.Load<TextAsset>(fileName)?.text;

    public static XmlDocument? LoadXmlDoc(Bundle bundle, string fileName) =>
        bundle.Load<TextAsset>(fileName) is { } asset ? KestXmlRead.ReadContent(fileName, asset.bytes, EncryptionMode.None) : null;

    public static T? LoadXmlData<T>(Bundle bundle, string fileName) =>
        bundle.Load<TextAsset>(fileName) is { } asset
            ? KestXmlSerialize.Deserialize<T>(fileName, asset.bytes, EncryptionMode.None)
            : default;
}
