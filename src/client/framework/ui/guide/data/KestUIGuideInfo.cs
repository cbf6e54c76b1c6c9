/*
 * Holds the one loaded table of guide stages and looks them up by name. Both Init methods go
 * through Load, which keeps the first table that was read until an engine reset drops it.
 */
using System.Xml.Serialization;

namespace Game;

/// <summary>All stages of the guide by their names.</summary>
[XmlType("UIGuide")]
public sealed class KestUIGuideInfo : KestXmlDictionary_Item<KestUIGuideStage>
{
    static KestUIGuideInfo() => Engine.OnReset(() => instance = null);

    public static KestUIGuideInfo? instance { get; private set; }

    /// <summary>In the order of the file.</summary>
    public static KestUIGuideStage[] stages => instance is null ? [] : [.. instance.Values];

    public static void Init(string path, string name) =>
        Load($"{path}/{name}", () => KestResourceManager.instance!.LoadXmlData<KestUIGuideInfo>(path, name));

    public static void InitFromResource(string filename) => Load(filename, () => KestResourceLoad.LoadXmlData<KestUIGuideInfo>(filename));

    public static KestUIGuideStage? GetStage(string name) => instance?.GetValueOrDefault(name);

    private static void Load(string file, Func<KestUIGuideInfo?> read)
    {
        // Reads only while nothing is loaded, so a later call with another file changes nothing;
        // after a failure the next call tries again.
        instance ??= read();
        if (instance is null) EngineLog.Error($"Load {file} fail");
    }
}
