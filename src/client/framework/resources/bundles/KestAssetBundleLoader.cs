/*
 * Passes assets through as they are, while texts and XML get their bytes from Take and their
 * encryption mode from ModeOf. The entry has to be open beforehand: nothing is opened here, and a
 * closed entry gives null or the default of the type.
 */
using System.Xml;
using static Game.KestFile;

namespace Game;

/// <summary>Reads out of an open bundle and deciphers its texts.</summary>
public sealed class KestAssetBundleLoader : IKestAssetBundleLoader
{
    public EngineObject? LoadAsset(KestAssetBundleInfo bundle, string fileName, Type type) => bundle.assetBundle?.Load(type, fileName);

    public string? LoadText(KestAssetBundleInfo bundle, string fileName) =>
        Take(bundle, fileName) is { } bytes ? TextAsset.Decode(Decryption(bytes, ModeOf(bundle))) : null;

    public XmlDocument? LoadXmlDoc(KestAssetBundleInfo bundle, string fileName) =>
        Take(bundle, fileName) is { } bytes ? KestXmlRead.ReadContent(fileName, bytes, ModeOf(bundle)) : null;

    public T? LoadXmlData<T>(KestAssetBundleInfo bundle, string fileName) =>
        Take(bundle, fileName) is { } bytes ? KestXmlSerialize.Deserialize<T>(fileName, bytes, ModeOf(bundle)) : default;

    private static EncryptionMode ModeOf(KestAssetBundleInfo bundle) =>
        bundle.disableEncrypt ? EncryptionMode.None : KestURConfig.textFileEncMode;

    /// <summary>
    /// Null when the bundle is closed or lacks the file. The asset is let go at once because the
    /// readers need only its bytes.
    /// </summary>
    private static byte[]? Take(KestAssetBundleInfo bundle, string fileName)
    {
        var asset = bundle.assetBundle?.Load<TextAsset>(fileName);
        if (asset is not null) Assets.Unload(asset);
        return asset?.bytes;
    }
}
