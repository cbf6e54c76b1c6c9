namespace Orrery;

/// <summary>All content by path ("GUI/Hit", in any case, without extension), from a stack of sources of which the newest wins.</summary>
public static class Assets
{
    /// <summary>Puts a source on top of the others until it is closed.</summary>
    public static void Open(IContentSource source) => throw new NotImplementedException();

    /// <summary>Takes a source away; what was loaded from it lives on unless it shall go too.</summary>
    public static void Close(IContentSource source, bool destroyLoaded = false) => throw new NotImplementedException();

    /// <summary>One asset, loaded once and then kept; null when there is none of this class.</summary>
    public static T? Load<T>(string path) where T : EngineObject => null;

    /// <summary>All assets of a class in a folder and the folders below it, in the order of their paths.</summary>
    public static IReadOnlyList<T> LoadAll<T>(string folder) where T : EngineObject => [];

    /// <summary>The parts of one asset in stored order, such as the sprites of a sheet.</summary>
    public static IReadOnlyList<T> LoadWithParts<T>(string path) where T : EngineObject => [];

    /// <summary>Destroys a loaded asset; the next load makes it anew.</summary>
    public static void Unload(EngineObject asset) => EngineObject.Destroy(asset);
}
