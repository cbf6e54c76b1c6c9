/*
 * Reads assets, texts and XML by file name from the bundle of an entry; the generic LoadAsset only
 * casts what the typed one returns, so implementers needn't write it.
 */
using System.Xml;

namespace Game;

/// <summary>Reads out of one bundle that is open.</summary>
public interface IKestAssetBundleLoader
{
    EngineObject? LoadAsset(KestAssetBundleInfo bundle, string fileName, Type type);
    T? LoadAsset<T>(KestAssetBundleInfo bundle, string fileName) where T : EngineObject => (T?)LoadAsset(bundle, fileName, typeof(T));
    string? LoadText(KestAssetBundleInfo bundle, string fileName);
    XmlDocument? LoadXmlDoc(KestAssetBundleInfo bundle, string fileName);
    T? LoadXmlData<T>(KestAssetBundleInfo bundle, string fileName);
}
